/*
 * Changes the password, with a code only if the platform asks for one. The enter step sends both
 * passwords straight away: success leads to the last page, a challenge leads to the code step,
 * which sends them again with the challenge's id, and other refusals are explained on the form. An
 * answer can get lost, so that nobody knows which password holds; the flow's memory carries that
 * doubt from one try to the next. Players who leave during a request are told the outcome
 * elsewhere, and the stored biometric sign-in is dropped after each successful change.
 */
import {
  AccountFlowLayout,
  BackToStart,
  classifyAccountChangeFailure,
  type FlowNotification,
  PASSWORD_UPDATE_FAILED_NOTIFICATION,
  useCloseFlow,
  useOnFirstShow,
  useStillHere,
} from '@varantis/account-flow';
import {
  reportPasswordUpdateError,
  trackCtaClick,
  trackFormFlow,
  trackFormNext,
} from '@varantis/account-flow/analytics';
import { findFirstPasswordRuleError, NewPasswordFields, validatePassword } from '@varantis/account-flow/password';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authState, extractMfaIdFromUnknown } from '@varantis/core-auth';
import {
  normalizeMfaError,
  useIdentityMfaApi,
  useMfaChangePasswordStrategy,
  useMfaFlow,
} from '@varantis/core-auth/mfa';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { isUnanswered, NobodyWaitsError } from '@varantis/core-networking';
import { biometricService } from '@varantis/login/biometrics';
import { VerifyMFAScreen } from '@varantis/login/VerifyMFAScreen';
import { useIsShown } from '@varantis/platform';
import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { askWhoLeft, getContact } from './ChangeCodeStep';
import { ChangeStack } from './ChangeStack';
import { ChangeSuccess } from './ChangeSuccess';
import { ContinueButton, errorProps } from './ContinueButton';
import { createFlowMemory } from './createFlowMemory';
import { useEnterStep } from './useEnterStep';

const paths = appRoutePaths.accountFlows;
const flow = 'change_password';
const change = { field_type: 'password', screen_name: 'account_change_password' } as const;

const WRONG_PASSWORD = 'The current password is not correct';
/**
 * Used when the current password is refused after a try whose answer was lost: the earlier try may
 * have gone through, so the new password may be the current one by now.
 */
const MAYBE_CHANGED =
  'The current password is not correct. Your last change may have been saved: try the new password here.';
/** No record tells a password. The next try does: it is refused when the new one holds. */
const MAYBE_SAVED: FlowNotification = {
  status: 'alert',
  title: 'We didn’t get an answer',
  description: 'Your new password may be saved all the same. Press “Continue” again to find out.',
};
const REFUSED_PASSWORD = 'This password can’t be used. Please choose another one.';
const CHANGED = 'Your password has been changed';
const NOT_CHANGED = 'Your password was not changed';
/**
 * For players who have left the page while the outcome is unknown; neither "changed" nor "not
 * changed" could be claimed.
 */
const EITHER_HOLDS = 'Your password may have been changed. If the new one doesn’t work, use the old one.';
const MISMATCH = 'Passwords must match';

/**
 * Both passwords are kept, because the code step has to send the whole change again and has no
 * fields to read them from.
 */
interface Passwords {
  currentPassword: string;
  newPassword: string;
  /** The answer was lost, so that either of the two may be the player's password now. */
  isUnanswered?: boolean;
}

/**
 * Kept in the memory of the layout only, so the passwords go when the flow's layout does.
 */
const [ChangePasswordProvider, useChangePasswordContext] = createFlowMemory<Passwords>('ChangePassword');

export const ChangePasswordLayout = () => (
  <ChangePasswordProvider>
    <ChangeStack label="Change password" first="enter-password" />
  </ChangePasswordProvider>
);

/** The stored password is wrong from now on, whatever becomes of the screen. */
const forgetStoredPassword = () =>
  void Promise.resolve(biometricService.disableBiometric('password_changed_in_app')).catch(() => undefined);

/**
 * These keys name the messages, not the inputs; enter pairs each input with its own.
 */
const noMessages = { current: '', newPasswordError: '', confirmError: '' };

export function EnterPasswordScreen() {
  const router = useRouter();
  const api = useIdentityMfaApi();
  const memory = useChangePasswordContext();
  const step = useEnterStep({
    flow,
    screen: 'enter_password',
    change,
    memory,
    verifyPath: paths.changePasswordVerifyMfa,
  });
  const [entered, setEntered] = useState({ current: '', next: '', confirmation: '' });
  const [messages, setMessages] = useState(noMessages);
  // Turned on by the first Continue and left on, so the new password fields know that an attempt
  // has been made.
  const [validated, setValidated] = useState(false);
  const current = useRef<TextFieldHandle>(null);

  // Replaces all messages at once, so one error shows at a time and the others are cleared.
  const say = (message: Partial<typeof noMessages>) => setMessages({ ...noMessages, ...message });
  const weak = (error_message?: string, error_code?: number) =>
    step.fail({ failure_reason: 'weak_password', error_message, error_code });

  // Sorts a failed request by its status. A 403 with a challenge is not an error but the way to
  // the code step; 401 blames the current password, 400 the new one, and the rest get a notice on
  // the page.
  function onRefused(failure: unknown): void {
    const { status } = normalizeMfaError(failure);
    // A 403 without a challenge id cannot lead to the code step, so it goes on as an ordinary
    // failure.
    const challengeId = status === 403 ? extractMfaIdFromUnknown(failure) : null;
    if (challengeId) {
      // The id and the passwords must both be stored, because the code page goes back to the start
      // if either is missing. Storing the value also clears an earlier doubt, as isUnanswered is
      // not set here.
      memory.setInitialChallengeId(challengeId);
      memory.setValue({ currentPassword: entered.current, newPassword: entered.next });
      step.next('passed');
      router.push(paths.changePasswordVerifyMfa);
      return;
    }
    reportPasswordUpdateError(failure, { httpStatus: status, globalId: step.globalId() });
    // No status means no answer, and a server error does not say whether the change was made
    // before it. So null and 503 count as lost, while 429 is a clear refusal.
    const isLost = status === null || status >= 500;
    // Remembers the doubt for the next try. Setting a value also resets mfaVerified, so this
    // cannot open the success page.
    if (isLost) memory.setValue({ currentPassword: entered.current, newPassword: entered.next, isUnanswered: true });
    if (status === 401) {
      // Reads what an earlier try left behind; a 401 is not a lost answer, so this try has not set
      // the flag itself.
      const text = memory.value?.isUnanswered ? MAYBE_CHANGED : WRONG_PASSWORD;
      say({ current: text });
      step.tell(text, 'validation', '401');
      current.current?.focus();
    } else if (status === 400) {
      say({ newPasswordError: REFUSED_PASSWORD });
      step.tell(REFUSED_PASSWORD, 'validation', '400');
      weak(REFUSED_PASSWORD, 400);
    } else {
      // A lost answer must not be called a failure, since the new password may already hold.
      step.setNotification(isLost ? MAYBE_SAVED : PASSWORD_UPDATE_FAILED_NOTIFICATION);
      step.tell('Password update failed', 'server');
      step.fail(classifyAccountChangeFailure(failure, 'submit'));
    }
  }

  const send = () =>
    step.run(async (isStillHere) => {
      const tellWhoLeft = askWhoLeft();
      try {
        await api.changePassword({ oldPassword: entered.current, newPassword: entered.next });
      } catch (failure) {
        // The form is only touched while the player is still on it. After that the outcome goes
        // through tellWhoLeft, and a challenge is not followed up.
        if (isStillHere()) return onRefused(failure);
        // After an earlier try without an answer, a refusal says little.
        const isUnknown = memory.value?.isUnanswered || isUnanswered(failure);
        return tellWhoLeft(isUnknown ? EITHER_HOLDS : NOT_CHANGED);
      }
      // Comes before the check for the player's presence: the password has changed either way, and
      // the stored one no longer fits.
      forgetStoredPassword();
      if (!isStillHere()) return tellWhoLeft(CHANGED);
      // The order counts: setValue resets mfaVerified to false. The other way round, ChangeSuccess
      // would find the change unconfirmed and go back to the start. No code was asked for here,
      // but the success page needs the flag all the same.
      memory.setValue({ currentPassword: entered.current, newPassword: entered.next });
      memory.setMfaVerified(true);
      step.next('passed');
      // Replaces the form, so that going back does not return to a filled-in password page.
      router.replace(paths.changePasswordSuccess);
    });

  /** What is wrong with the entry, or nothing. */
  function findProblem(): (() => void) | undefined {
    // The new password is judged first, then a missing current one, then the repetition. Each
    // problem comes back as a function, so that the caller can report the failed step before
    // anything is shown.
    if (!validatePassword(entered.next)) {
      const ruleError = findFirstPasswordRuleError(entered.next);
      return () => {
        if (ruleError) say({ newPasswordError: ruleError });
        if (ruleError) step.tell(ruleError, 'validation');
        // Reported as weak even if no single rule can be named; then there is no text to show.
        weak(ruleError ?? undefined);
      };
    }
    if (!entered.current) return () => say({ current: 'Please enter your current password' });
    if (entered.confirmation !== entered.next) {
      return () => {
        say({ confirmError: MISMATCH });
        step.tell(MISMATCH, 'validation');
      };
    }
    return undefined;
  }

  function handleContinue() {
    if (step.isBusyNow()) return;
    step.pressed();
    // Cleared before the problem is told, or the new message would be wiped out with the old ones.
    setMessages(noMessages);
    step.setNotification(null);
    setValidated(true);
    // Nothing returned means that the entry is good and can be sent.
    const tellProblem = findProblem();
    if (!tellProblem) {
      void send();
      return;
    }
    step.next('failed');
    tellProblem();
  }

  // Takes two names because state and messages use different keys: typing in "next" clears
  // "newPasswordError".
  const enter = (field: keyof typeof entered, message: keyof typeof noMessages) => (text: string) => {
    setEntered((held) => ({ ...held, [field]: text }));
    setMessages((held) => ({ ...held, [message]: '' }));
  };

  return (
    <AccountFlowLayout
      {...step.frame}
      headerTitle="PASSWORD"
      subtitle="Strong passwords keep your account safer."
      cta={<ContinueButton isBusy={step.isBusy} onPress={handleContinue} />}
    >
      <TextField
        ref={current}
        label="Current Password"
        labelTextSize="sm-bold"
        testID="current-password"
        type="password"
        textContentType="password"
        autoFocus
        value={entered.current}
        onChange={enter('current', 'current')}
        onBlur={() => step.leftField('current_password', entered.current, messages.current)}
        {...errorProps(messages.current)}
      />
      <NewPasswordFields
        newPassword={entered.next}
        onNewPasswordChange={enter('next', 'newPasswordError')}
        onNewPasswordBlur={() => step.leftField('new_password', entered.next, messages.newPasswordError)}
        newPasswordError={messages.newPasswordError}
        confirmPassword={entered.confirmation}
        onConfirmPasswordChange={enter('confirmation', 'confirmError')}
        onConfirmPasswordBlur={() => step.leftField('confirm_password', entered.confirmation, messages.confirmError)}
        confirmError={messages.confirmError}
        validated={validated}
        onSubmit={handleContinue}
      />
    </AccountFlowLayout>
  );
}

/**
 * Mounted only with both passwords and a challenge id at hand, so nothing in here has to deal with
 * their absence.
 */
function CodeStep({ currentPassword, newPassword }: Passwords) {
  const router = useRouter();
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const api = useIdentityMfaApi();
  const memory = useChangePasswordContext();
  // Read once and kept, so the contact on the screen stays the same while the step is open.
  const [contact] = useState(getContact);
  // A ref and not state, because verify has to see the value in the same run in which the request
  // set it, before any new render.
  const isUnknown = useRef(false);
  const isShown = useIsShown();
  useOnFirstShow(() => trackFormFlow(flow, 'verify_mfa'));

  const strategy = useMfaChangePasswordStrategy({
    phoneNumber: authState.user.peek()?.mobileNumber,
    universe: getCurrentApiUniverse() ?? '',
    currentPassword,
    newPassword,
    mfaId: memory.initialChallengeId,
    setMfaId: memory.setInitialChallengeId,
    // Sends the same change as the enter step, now with the id of the challenge.
    async changePassword({ mfaId }) {
      // Whoever went back while the code was checked has taken the change back.
      if (!isShown.current) throw new NobodyWaitsError();
      try {
        return await api.changePassword({ oldPassword: currentPassword, newPassword, mfaId });
      } catch (failure) {
        const { status } = normalizeMfaError(failure);
        // The same rule as on the form: without a status, or with one from 500 up, the change may
        // have been made.
        if (status === null || status >= 500) {
          isUnknown.current = true;
          // Leaves the doubt in memory for the enter step, which words a later 401 accordingly.
          memory.setValue({ currentPassword, newPassword, isUnanswered: true });
        }
        // Thrown on, so that the flow around this still sees the failure and does not take it for
        // a success.
        throw failure;
      }
    },
    onSuccess: forgetStoredPassword,
  });
  const mfa = useMfaFlow({ strategy });

  // Submits the code and settles what follows. Presence is asked for again after the wait, because
  // the player may leave in the meantime.
  async function verify(code: string) {
    trackCtaClick(flow, { cta_text: 'Verify', screen_name: 'verify_mfa' });
    const isStillHere = askStillHere();
    const tellWhoLeft = askWhoLeft();
    try {
      await mfa.handleCodeSubmit(code);
    } catch (failure) {
      // With an unknown outcome, another code would not help, so the step goes back to the form.
      // With a clear refusal the player stays here, and only someone who has left is told.
      if (isUnknown.current) {
        tellWhoLeft(EITHER_HOLDS);
        // The step before can find out: it refuses the old password when the new one holds.
        if (isStillHere()) router.back();
      } else if (!isStillHere()) tellWhoLeft(NOT_CHANGED);
      // Passed on even after it was dealt with here, so that the code screen does not treat the
      // code as accepted.
      throw failure;
    }
    trackFormNext(flow, { location: 'verify_mfa', cta_text: 'Verify', form_status: 'passed' });
    if (!isStillHere()) return tellWhoLeft(CHANGED);
    // The passwords were stored before this page opened, so only the confirmation is missing.
    // Storing them again after this line would take it back.
    memory.setMfaVerified(true);
    router.replace(paths.changePasswordSuccess);
  }

  return <VerifyMFAScreen contact={contact} onVerify={verify} mfa={mfa} onBack={router.back} onClose={closeFlow} />;
}

export function ChangePasswordVerifyMFARoute() {
  const { value, initialChallengeId } = useChangePasswordContext();
  // Both are needed: passwords alone also stay in memory after a lost answer, when there may be no
  // challenge to answer.
  if (!value || !initialChallengeId) return <BackToStart href={paths.changePasswordEnterPassword} />;
  return <CodeStep {...value} />;
}

/**
 * The message ignores the value it is given, so no password reaches the screen. The value still
 * has to be in memory, because ChangeSuccess takes its absence for a page opened without a change.
 */
export function ChangePasswordSuccessScreen() {
  return (
    <ChangeSuccess
      flow={flow}
      start={paths.changePasswordEnterPassword}
      memory={useChangePasswordContext()}
      message={() => 'Your password has been successfully changed'}
      note="You'll use this password to sign in from now on."
    />
  );
}
