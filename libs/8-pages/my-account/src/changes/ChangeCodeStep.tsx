import { BackToStart, useCloseFlow, useOnFirstShow, useStillHere } from '@varantis/account-flow';
import {
  reportProfileUpdateError,
  trackAccountProfileChangeCompleted,
  trackCtaClick,
  trackFlowErrorEvent,
  trackFormFlow,
  trackFormNext,
  trackVerificationCodeSent,
  trackVerificationCompleted,
  type ChangedField,
} from '@varantis/account-flow/analytics';
import { elapsedSecondsSince, maskPhoneLast4, verificationChannelFromContact } from '@varantis/account-flow/format';
import { authService, authState } from '@varantis/core-auth';
import {
  normalizeMfaError,
  useMfaFlow,
  useMfaUpdatePlayerStrategy,
  type MfaErrorMessages,
} from '@varantis/core-auth/mfa';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { NobodyWaitsError } from '@varantis/core-networking';
import { VerifyMFAScreen } from '@varantis/login/VerifyMFAScreen';
import { playerScope, useIsShown } from '@varantis/platform';
import { FindingOut } from '@varantis/responsible-gaming/outcomes';
import { showToast } from '@varantis/ui/Toast';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import type { FlowMemory } from './createFlowMemory';

const SCREEN = 'verify_mfa';
const ENTRY_POINT = 'account';
const CHANGED = 'Your details have been changed';
const NOT_CHANGED = 'Your details were not changed';
const MAYBE_CHANGED = 'Your details may have been changed. “My Information” shows what holds.';

interface ChangeCodeStepProps<Value> {
  flow: string;
  start: string;
  successPath: string;
  memory: FlowMemory<Value>;
  patch: (value: Value) => object;
  /** Where the second code goes when the change is itself a way to reach the player. */
  newContact?: (value: Value) => string;
  change?: ChangedField;
  /** Asked when the change is applied, before the player's record is read again. */
  result?: (value: Value) => { address_state_changed?: boolean };
  onChanged?: () => void;
  errorMessages: MfaErrorMessages;
}

/** The platform may still be at work on a change after its answer was lost. */
const LOOK_AGAIN_MS = [0, 2000, 4000, 8000, 16_000];

/** The player's number, or else their e-mail address. */
export function getContact(): string {
  const user = authState.user.peek();
  if (!user) return '';
  return user.countryCallCode && user.mobileNumber ? `${user.countryCallCode}${user.mobileNumber}` : user.email;
}

/** Whoever leaves before the answer has to know what holds. The next player is told nothing. */
export function askWhoLeft(): (text: string) => void {
  const player = playerScope.mark();
  return (text) => void (playerScope.isCurrent(player) && showToast(text));
}

/** What a change can touch, as the platform last told it; empty while it has not. */
function readDetails(): string {
  const { email, mobileNumber, firstName, lastName, address } = authState.user.peek() ?? {};
  return email ? JSON.stringify([email, mobileNumber, firstName, lastName, address]) : '';
}

function CodeStep<Value>(props: ChangeCodeStepProps<Value> & { value: Value }) {
  const { flow, value, memory, change, successPath, errorMessages } = props;
  const router = useRouter();
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const [oldContact] = useState(getContact);
  const [isNewContact, setIsNewContact] = useState(false);
  const contact = isNewContact && props.newContact ? props.newContact(value) : oldContact;
  const resends = useRef(0);
  const [detailsBefore] = useState(readDetails);
  const [doubt, setDoubt] = useState<'findingOut' | 'overdue' | null>(null);
  const [player] = useState(playerScope.mark);
  const isShown = useIsShown();
  const mayBeChanged = useRef(false);
  useOnFirstShow(() => trackFormFlow(flow, SCREEN));

  async function updateProfile(patch: object, mfaProof?: string): Promise<unknown> {
    // Whoever went back while the code was checked has taken the change back.
    if (!isShown.current) throw new NobodyWaitsError();
    const playerId = authState.playerId.peek();
    if (!playerId) throw new Error('Missing playerId — not authenticated');
    const regionCode = (getCurrentApiUniverse() ?? '').toLowerCase();
    try {
      const updatedData = { patch, ...(mfaProof ? { mfaProof } : undefined) };
      return await authService.getPlayerApi().updateAccountInfo({ playerId, regionCode, updatedData });
    } catch (failure) {
      const normalized = normalizeMfaError(failure);
      // Without an answer, or with nothing left to change, it may have been made all the same.
      const isLost = normalized.status === null || normalized.status >= 500;
      const looks = isLost ? LOOK_AGAIN_MS : normalized.status === 422 ? [0] : [];
      const mayHold = Boolean(mfaProof && detailsBefore);
      setDoubt(isLost && mayHold ? 'findingOut' : null);
      for (const pause of mayHold ? looks : []) {
        await new Promise((resolve) => setTimeout(resolve, pause));
        await authService.refreshUser().catch(() => {});
        if (!playerScope.isCurrent(player)) throw new NobodyWaitsError();
        if (readDetails() !== detailsBefore) return {};
      }
      const isOverdue = isLost && Boolean(mfaProof);
      setDoubt(isOverdue ? 'overdue' : null);
      mayBeChanged.current ||= isOverdue;
      const globalId = authState.user.peek()?.globalId;
      reportProfileUpdateError(failure, normalized, { flow, step: 'profile_update', globalId });
      trackFlowErrorEvent(flow, {
        error_location: SCREEN,
        error_message: failure instanceof Error ? failure.message : 'Profile update failed',
        error_type: 'server',
      });
      throw failure;
    }
  }

  function complete() {
    trackFormNext(flow, { location: SCREEN, cta_text: 'Verify', form_status: 'passed' });
    if (change) {
      const channel = verificationChannelFromContact(contact);
      trackVerificationCompleted({
        channel,
        entry_point: ENTRY_POINT,
        verification_success: true,
        resend_count: resends.current,
      });
      trackAccountProfileChangeCompleted(change, {
        verification_method: channel === 'email' ? 'otp_email' : 'otp_sms',
        time_to_complete_s: elapsedSecondsSince(memory.startedAt),
        ...props.result?.(value),
      });
    }
    props.onChanged?.();
    void authService.refreshUser().catch(() => {});
  }

  const isChanged = useRef(false);
  const strategy = useMfaUpdatePlayerStrategy({
    patch: props.patch(value),
    updateProfile,
    initialChallengeId: memory.initialChallengeId,
    onChannelSwitch: () => setIsNewContact(true),
    onSuccess: () => {
      isChanged.current = true;
      // By now the next player may have stored a login of their own on the device.
      if (playerScope.isCurrent(player)) complete();
    },
  });
  const mfa = useMfaFlow({ strategy, errorMessages });

  /** Where a further code is due, the step stays. */
  function goOn(isStillHere: () => boolean, tellWhoLeft: (text: string) => void) {
    if (!isChanged.current) {
      if (!isShown.current) tellWhoLeft(NOT_CHANGED);
    } else if (isStillHere()) {
      memory.setMfaVerified(true);
      // In place of this step: its code is spent.
      router.replace(successPath);
    } else tellWhoLeft(CHANGED);
  }

  async function verify(code: string) {
    trackCtaClick(flow, { cta_text: 'Verify', screen_name: SCREEN });
    setDoubt(null);
    const isStillHere = askStillHere();
    const tellWhoLeft = askWhoLeft();
    try {
      await mfa.handleCodeSubmit(code);
    } catch (failure) {
      if (!isShown.current) tellWhoLeft(mayBeChanged.current ? MAYBE_CHANGED : NOT_CHANGED);
      throw failure;
    }
    goOn(isStillHere, tellWhoLeft);
  }

  async function resend() {
    trackCtaClick(flow, { cta_text: 'Resend Code', screen_name: SCREEN });
    setDoubt(null);
    const isStillHere = askStillHere();
    const tellWhoLeft = askWhoLeft();
    const isSent = await mfa.handleResend();
    if (!isSent) return false;
    if (isChanged.current) {
      goOn(isStillHere, tellWhoLeft);
      return false;
    }
    resends.current += 1;
    if (change) {
      trackVerificationCodeSent({
        channel: verificationChannelFromContact(contact),
        entry_point: ENTRY_POINT,
        resend_count: resends.current,
        phone_number_masked: maskPhoneLast4(contact),
      });
    }
    return true;
  }

  return (
    <VerifyMFAScreen
      // The second code has an empty field of its own, and a text that says where it went.
      key={contact}
      contact={contact}
      sentToNewContact={isNewContact}
      notice={
        doubt && <FindingOut what="your details have changed" isOverdue={doubt === 'overdue'} advice={MAYBE_CHANGED} />
      }
      onVerify={verify}
      onResend={resend}
      // Nothing has failed, as far as anybody can tell.
      mfa={doubt ? { ...mfa, displayError: null } : mfa}
      onBack={router.back}
      onClose={closeFlow}
    />
  );
}

/** The code that confirms a change. Opened by its address it has nothing to confirm, and sends nothing. */
export function ChangeCodeStep<Value>(props: ChangeCodeStepProps<Value>) {
  const { value, initialChallengeId } = props.memory;
  if (value === null || !initialChallengeId) return <BackToStart href={props.start} />;
  return <CodeStep {...props} value={value} />;
}
