/*
 * Lets the player pick the one email address or phone number that all accounts are to keep, and
 * syncs it to them. Both routes share one component, and the leg decides the options, the texts
 * and the field that is patched. A confirmed choice goes to the server with all global ids. The
 * answer leads to the code step, to the success page or to an error notice on this page. The
 * choice is written to the merge context before the route changes, since SyncSuccessScreen reads
 * it from there.
 */
import {
  GENERIC_ERROR_NOTIFICATION,
  useOnFirstShow,
  useStillHere,
  type FlowNotification,
} from '@varantis/account-flow';
import {
  reportProfileUpdateError,
  trackCtaClick,
  trackFlowErrorEvent,
  trackFormFlow,
  trackFormNext,
  trackOneTimePasscode,
} from '@varantis/account-flow/analytics';
import { formatPhone } from '@varantis/account-flow/format';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authService, authState } from '@varantis/core-auth';
import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { Button } from '@varantis/ui/Button';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { MergeFlow } from './deriveMergeFlow';
import { useMergeAccountsContext, type MergeLeg } from './MergeAccountsProvider';
import { MergeStep, WithMatch } from './MergeStep';

const paths = appRoutePaths.accountFlows;
const CONFIRM = 'Confirm Selection';
const REJECTED = 'Profile sync rejected';

const texts = {
  email: { screen: 'confirm_email', name: 'email address', plural: 'email addresses' },
  phone: { screen: 'confirm_phone', name: 'phone number', plural: 'phone numbers' },
} as const;

/**
 * Raises the first letter of each word: "email address" becomes "Email Address".
 */
const inCapitals = (text: string) => text.replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

function Selection({ type, derived }: { type: MergeLeg; derived: MergeFlow }) {
  const { screen, name, plural } = texts[type];
  const options = type === 'email' ? derived.emailOptions : derived.phoneOptions;
  const router = useRouter();
  const askStillHere = useStillHere();
  const merge = useMergeAccountsContext();
  const [value, setValue] = useState<string>();
  const [notification, setNotification] = useState<FlowNotification | null>(null);
  const [isBusy, setIsBusy] = useState(false);
  // A ref changes at once, while isBusy changes with the next render. Two quick taps within one
  // render both see isBusy as false, and the ref stops the second.
  const isRunning = useRef(false);
  useOnFirstShow(() => trackFormFlow('merge_accounts', screen));

  const next = (form_status: 'passed' | 'failed') =>
    trackFormNext('merge_accounts', { location: screen, cta_text: CONFIRM, form_status });

  // One path for a refused sync and for a thrown error: it reports the failure, shows the generic
  // notice and sends both tracking events. The message goes to tracking alone; the player reads
  // the generic text.
  function fail(failure: unknown, message: string) {
    const normalized = normalizeMfaError(failure);
    const globalId = authState.user.peek()?.globalId;
    reportProfileUpdateError(failure, normalized, { flow: 'merge_accounts', step: 'profile_sync', globalId });
    setNotification(GENERIC_ERROR_NOTIFICATION);
    next('failed');
    trackFlowErrorEvent('merge_accounts', {
      error_location: screen,
      error_message: message,
      error_type: 'server',
      error_code: normalized.status === null ? undefined : String(normalized.status),
    });
  }

  async function confirm(): Promise<void> {
    // The value is looked up among the options again, so that nothing is sent before a choice is
    // made or for a value that isn't offered.
    const option = options.find((one) => one.value === value);
    if (!option || isRunning.current) return;
    trackCtaClick('merge_accounts', { cta_text: CONFIRM, screen_name: screen });
    setNotification(null);
    // Taken before the request, to tell afterwards whether the player is still on this screen.
    const isStillHere = askStillHere();
    isRunning.current = true;
    setIsBusy(true);
    try {
      const patch = type === 'email' ? { email: option.value } : { phone: option.value };
      const answer = await authService.getGlobalAccountsApi().syncProfile({ patch, globalIds: derived.globalIds });
      // Whoever has left gets no selection stored, no event and no jump to another page. The
      // finally block still runs and frees the button.
      if (!isStillHere()) return;
      // A challenge is looked at before success: an answer that carries one leads to the code step
      // whatever else it says. The leg isn't marked as synced here, as the code has yet to be
      // entered.
      if (answer.mfaChallenge) {
        merge.select(type, option);
        merge.setInitialChallengeId(answer.mfaChallenge.id);
        trackOneTimePasscode('merge_accounts', { otp_status: 'requested', screen_name: `select_${type}_mfa` });
        next('passed');
        router.push(paths.mergeAccountsVerifyMfa);
      } else if (answer.success) {
        merge.select(type, option);
        // Has to be set before the success page is continued: that page reads synced.phone to
        // decide whether the phone is still to be asked. An answer with neither a challenge nor
        // success ends in fail below.
        merge.markLegSynced(type);
        next('passed');
        router.push(paths.mergeAccountsSyncSuccess);
      } else fail(new Error(REJECTED), REJECTED);
    } catch (failure) {
      // A failure after the player has left is dropped without a notice or an event.
      if (isStillHere()) fail(failure, failure instanceof Error ? failure.message : 'Profile sync failed');
    } finally {
      // Runs after every way out of the try block, the early return included. Without it the ref
      // would block each later attempt on this screen.
      isRunning.current = false;
      setIsBusy(false);
    }
  }

  // The onBack given here replaces the one of MergeStep, which spreads its props after its own
  // default. So back goes to the previous page at once, while closing still asks whether to leave
  // the merge.
  return (
    <MergeStep
      headerTitle={`CONFIRM ${name.toUpperCase()}`}
      title={`Confirm ${inCapitals(name)}`}
      showBackButton
      onBack={router.back}
      notification={notification}
      onDismissNotification={() => setNotification(null)}
      cta={
        <Button
          fluid
          size="lg"
          type="primary"
          text={CONFIRM}
          testID="merge-confirm-selection"
          disabled={!value || isBusy}
          status={isBusy ? 'pending' : undefined}
          onPress={() => void confirm()}
        />
      }
    >
      <Body size="md" color="fg-moderate">
        {`We've found multiple ${plural} linked to your accounts. Please select `}
        <Body size="md-bold">{`one ${name}`}</Body>
        {' to use going forward.'}
      </Body>
      <Body size="md" color="fg-moderate">
        {`After confirming your selection, we will send a verification code to the selected ${name}.`}
      </Body>
      <View className="gap-xs">
        <Body size="xs-bold" color="fg-moderate">
          {`SELECT ${name.toUpperCase()}`}
        </Body>
        <RadioGroup
          accessibilityLabel={inCapitals(name)}
          options={options.map((option) => ({
            value: option.value,
            label: type === 'phone' ? formatPhone(option.value) : option.value,
          }))}
          value={value}
          onChange={setValue}
        />
      </View>
    </MergeStep>
  );
}

const SelectionScreen = ({ type }: { type: MergeLeg }) => (
  <WithMatch>{(derived) => <Selection type={type} derived={derived} />}</WithMatch>
);
export const ConfirmEmailRoute = () => <SelectionScreen type="email" />;
export const ConfirmPhoneRoute = () => <SelectionScreen type="phone" />;
