/*
 * Runs the new-password step: it holds both typed passwords and their errors, sends the reset and
 * decides what the player is told. A press goes through `handleContinue`, which validates, then
 * `submit`, which starts the single run in `change`, which in turn calls `resetPassword`. The run
 * ends as saved, maybe saved, left or failed, and `submit` turns that into a notification, a move
 * to the success screen or nothing. While the fate of an unanswered reset is being looked up, the
 * form is usable again, so the player can send another.
 */
import { formatE164Phone, toUsPhoneDigits, useStillHere, type FlowNotification } from '@varantis/account-flow';
import { findFirstPasswordRuleError, validatePassword } from '@varantis/account-flow/password';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authState } from '@varantis/core-auth';
import { useIdentityMfaApi } from '@varantis/core-auth/mfa';
import { useIsShown, useOneRun } from '@varantis/platform';
import { useValue, when } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { biometricService } from '../../biometrics/service';
import { currentUniverse } from '../parts/identifiers';
import {
  ForgotPasswordScreens,
  trackCtaClick,
  trackErrorEvent,
  trackFormNext,
  trackFormStepField,
  trackPasswordChanged,
} from './forgotPasswordAnalytics';
import { useForgotPasswordContext } from './ForgotPasswordProvider';
import { isFindingOut, resetPassword } from './passwordResets';

export const CHANGE_PASSWORD_CTA = 'Change Password';
const CHANGED = 'Your password has been changed. From now on, log in with the new one.';
const MAYBE_CHANGED = 'Your new password may have been saved. If the old one doesn’t work, use the new one.';
const MISMATCH = 'Passwords must match';
const SCREEN = ForgotPasswordScreens.NEW_PASSWORD;
const FAILED = 'We could not reset your password. Please try again or contact support.';

const noErrors = { newPasswordError: '', confirmError: '' };
const failure: FlowNotification = { status: 'negative', title: 'Something went wrong', description: FAILED };
const doubt: FlowNotification = {
  status: 'info',
  title: 'One moment',
  description:
    'The connection was lost. We are finding out whether your new password was saved. You can also send it again.',
};

/** Whether the device is still theirs whose password was reset, as far as anybody can tell. */
async function isStillTheirs(contact: string): Promise<boolean> {
  // A login tells only at its end who it is.
  await when(() => !authState.sessionToken.get() || authState.user.get() !== null);
  // By now either no session is left, or the user is known. No user means nobody else has taken
  // over the device, which counts as still theirs.
  const user = authState.user.peek();
  // The contact may be an email address or phone digits, and nothing here says which, so both are
  // compared. Email addresses match regardless of case.
  return !user || user.email.toLowerCase() === contact.toLowerCase() || toUsPhoneDigits(user.mobileNumber) === contact;
}

/** The new-password step: what is typed, what is wrong with it, and the reset itself. */
export function useNewPassword() {
  const router = useRouter();
  const api = useIdentityMfaApi();
  const askStillHere = useStillHere();
  const isShown = useIsShown();
  const { phoneDigits, contactType, mfaId, setIsConfirmed } = useForgotPasswordContext();
  const [newPassword, setNewPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  const [errors, setErrors] = useState(noErrors);
  const [notification, setNotification] = useState<FlowNotification | null>(null);
  const [validated, setValidated] = useState(false);
  // While this is true, `isPending` is off and the `doubt` notice takes the place of
  // `notification`.
  const isInDoubt = useValue(() => isFindingOut(mfaId));
  // Remembers that the doubt notice was dismissed. Each new submission clears it, so a later doubt
  // shows again.
  const [isDoubtRead, setIsDoubtRead] = useState(false);

  // Holds the password of the render it was created in. When `passwordResets` calls it again, the
  // same password goes out, even if the field has been edited since. Despite its name,
  // `phoneDigits` holds the email address when the contact type is `email`.
  const sendReset = () =>
    api.forgotPassword({
      userIdentifier: contactType === 'email' ? { email: phoneDigits } : { phone: formatE164Phone(phoneDigits) },
      password: newPassword,
      universe: currentUniverse(),
      mfaId,
    });

  const change = useOneRun(async (isStillHere: () => boolean) => {
    // A link leads here, too, and then no login gives anything up.
    const wasLoggedIn = Boolean(authState.sessionToken.peek());
    // Read anew on each call, since the answer changes while the reset is under way. For a player
    // without a session at the start, a login in the meantime gives the reset up, as does leaving
    // the screen. With a session at the start, only leaving does.
    const isGivenUp = () => !isShown.current || (!wasLoggedIn && Boolean(authState.sessionToken.peek()));
    const result = await resetPassword(mfaId, sendReset, isGivenUp);
    // Must come before the toasts and the biometric change below: if another account has logged in
    // meanwhile, they would reach the wrong player. The account check is skipped for a session
    // that existed at the start.
    if (result === 'left' || !(wasLoggedIn || (await isStillTheirs(phoneDigits)))) return 'left';
    // Given up and uncertain: the old password may still be valid, so the biometric login stays
    // and no success is tracked.
    if (result === 'maybeSaved' && isGivenUp()) {
      showToast(MAYBE_CHANGED);
      return result;
    }
    // The stored password is wrong from now on, whatever becomes of this screen.
    void Promise.resolve(biometricService.disableBiometric('password_changed_in_app')).catch(() => undefined);
    // An uncertain result still passes the form, but only a confirmed one is tracked as a changed
    // password.
    trackFormNext(SCREEN, CHANGE_PASSWORD_CTA, 'passed');
    if (result === 'saved') trackPasswordChanged('success');
    // Whoever left before the answer would log in with the old one.
    if (result === 'saved' && !isStillHere()) showToast(CHANGED);
    return result;
  });

  async function submit() {
    const isStillHere = askStillHere();
    const outcome = await change.run(isStillHere);
    // Without an outcome there is nothing to tell, so notification, context and analytics stay
    // untouched.
    if (!outcome) return;
    if ('failed' in outcome) {
      setNotification(failure);
      trackFormNext(SCREEN, CHANGE_PASSWORD_CTA, 'failed');
      trackPasswordChanged('error', undefined, FAILED);
      trackErrorEvent(undefined, SCREEN, FAILED, 'server');
      return;
    }
    if (outcome.done === 'left') return;
    // Both results lead to the success screen. The flag tells them apart there, so it is set
    // before the navigation.
    setIsConfirmed(outcome.done === 'saved');
    if (isStillHere()) router.replace(appRoutePaths.support.forgotPasswordSuccess);
  }

  function handleContinue() {
    // A second press is ignored while the first answer is pending, but let through once the app is
    // finding out what became of it.
    if (change.isRunning && !isFindingOut(mfaId)) return;
    trackCtaClick(CHANGE_PASSWORD_CTA, SCREEN);
    setErrors({ ...noErrors, newPasswordError: findFirstPasswordRuleError(newPassword) ?? '' });
    setNotification(null);
    setIsDoubtRead(false);
    setValidated(true);
    // The rules come before the comparison, so a mismatch is reported only for a password that
    // passes them.
    if (!validatePassword(newPassword)) return;
    if (confirmPassword !== newPassword) {
      setErrors({ ...noErrors, confirmError: MISMATCH });
      trackFormStepField(SCREEN, 'confirm_password', 'invalid', MISMATCH);
      trackErrorEvent(undefined, SCREEN, MISMATCH, 'validation');
      return;
    }
    // Only then: until another one is sent, the player still waits for the first.
    if (isFindingOut(mfaId)) change.letGo();
    void submit();
  }

  function onNewPasswordBlur() {
    const ruleError = findFirstPasswordRuleError(newPassword) ?? '';
    // Why the button stays off, where the checklist does not say it.
    setErrors((held) => ({ ...held, newPasswordError: ruleError }));
    const status = newPassword === '' ? 'empty' : validatePassword(newPassword) ? 'valid' : 'invalid';
    trackFormStepField(SCREEN, 'new_password', status, ruleError);
  }

  function onConfirmPasswordBlur() {
    // Leaving this field only tracks its status. The mismatch text itself appears on submission.
    if (confirmPassword === '') trackFormStepField(SCREEN, 'confirm_password', 'empty');
    else if (confirmPassword === newPassword) trackFormStepField(SCREEN, 'confirm_password', 'valid');
    else trackFormStepField(SCREEN, 'confirm_password', 'invalid', MISMATCH);
  }

  return {
    fields: {
      newPassword,
      confirmPassword,
      ...errors,
      validated,
      // Typing clears this field's error only. The updater form keeps the other one as it stands.
      onNewPasswordChange: (text: string) => {
        setNewPassword(text);
        setErrors((held) => ({ ...held, newPasswordError: '' }));
      },
      onConfirmPasswordChange: (text: string) => {
        setConfirmPassword(text);
        setErrors((held) => ({ ...held, confirmError: '' }));
      },
      onNewPasswordBlur,
      onConfirmPasswordBlur,
      onSubmit: handleContinue,
    },
    handleContinue,
    isReady: validatePassword(newPassword),
    isPending: change.isRunning && !isInDoubt,
    notification: isInDoubt && !isDoubtRead ? doubt : notification,
    // Covers both kinds of notice, as the caller can't tell which one was showing.
    dismissNotification() {
      setNotification(null);
      setIsDoubtRead(true);
    },
  };
}
