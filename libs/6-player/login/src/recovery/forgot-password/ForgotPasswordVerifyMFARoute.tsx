/*
 * Checks the code that was sent to the phone or e-mail address and opens the step for the new
 * password. The contact, its type and the challenge come from the flow's memory, and a resent code
 * puts its own challenge there. Each passcode event, verified, failed or resent, is tracked from
 * here.
 */
import { BackToStart, useCloseFlow, useOnFirstShow, useStillHere } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { useForgotCredentialsMfaStrategy, useMfaFlow } from '@varantis/core-auth/mfa';
import { useRouter } from 'expo-router';
import { emailPush, phonePush } from '../parts/identifiers';
import { VerifyMFAScreen } from '../parts/VerifyMFAScreen';
import { ForgotPasswordScreens, trackFormFlow, trackOneTimePasscode } from './forgotPasswordAnalytics';
import { useForgotPasswordContext } from './ForgotPasswordProvider';

function VerifyStep() {
  const router = useRouter();
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const { phoneDigits, contactType, mfaId, setMfaId, setMfaVerified } = useForgotPasswordContext();
  useOnFirstShow(() => trackFormFlow(ForgotPasswordScreens.VERIFY_MFA));

  const strategy = useForgotCredentialsMfaStrategy({
    contactInfo: phoneDigits,
    createPushBody: contactType === 'email' ? emailPush : phonePush,
    mfaId,
    setMfaId,
    onSuccess: () => trackOneTimePasscode('verified'),
  });
  const flow = useMfaFlow({ strategy, onAuthError: () => trackOneTimePasscode('failed') });

  async function verify(code: string) {
    // Taken before the wait, so that a late answer moves nobody who has left this step.
    const isStillHere = askStillHere();
    await flow.handleCodeSubmit(code);
    if (!isStillHere()) return;
    // The next step lets nobody in without it.
    setMfaVerified(true);
    // In place of this step: its code is spent, and going back leads to the contact.
    router.replace(appRoutePaths.support.forgotPasswordNewPassword);
  }

  // Wraps the flow's resend to count only codes that were really sent, and hands the result on to
  // the screen.
  async function resend() {
    const isSent = await flow.handleResend();
    if (isSent) trackOneTimePasscode('resent');
    return isSent;
  }

  return (
    <VerifyMFAScreen
      contact={phoneDigits}
      onVerify={verify}
      onResend={resend}
      mfa={flow}
      onBack={router.back}
      onClose={closeFlow}
    />
  );
}

/**
 * Without a contact and a challenge there is nothing to check a code against. The check stands
 * outside VerifyStep, so its hooks don't run for such a visit.
 */
export function ForgotPasswordVerifyMFARoute() {
  const { phoneDigits, mfaId } = useForgotPasswordContext();
  return phoneDigits && mfaId ? <VerifyStep /> : <BackToStart href={appRoutePaths.support.forgotPassword} />;
}
