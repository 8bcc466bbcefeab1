/*
 * Checks the code that was sent to the phone, looks up the e-mail address under the same challenge
 * and opens the success step. The look-up hangs on the strategy's onSuccess, so it runs only for a
 * right code, and its result goes into the flow's memory for the next screen. When the code or the
 * look-up fails, the player stays on this step.
 */
import { BackToStart, formatE164Phone, useCloseFlow, useOnFirstShow, useStillHere } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authService } from '@varantis/core-auth';
import { normalizeMfaError, useForgotCredentialsMfaStrategy, useMfaFlow } from '@varantis/core-auth/mfa';
import { useRouter } from 'expo-router';
import { phonePush } from '../parts/identifiers';
import { VerifyMFAScreen } from '../parts/VerifyMFAScreen';
import {
  ForgotEmailScreens,
  trackForgotEmailError,
  trackForgotEmailSuccess,
  trackFormFlow,
} from './forgotEmailAnalytics';
import { useForgotEmailContext } from './ForgotEmailProvider';

/**
 * A missing or empty address becomes null, which the success step reads as "it was sent to your
 * email".
 */
async function findEmail(phoneDigits: string, mfaId: string): Promise<string | null> {
  try {
    return (await authService.forgotEmail(formatE164Phone(phoneDigits), { mfaId })).email || null;
  } catch (cause) {
    // Without the answer's status: the code screen would take a 404 for a wrong code.
    throw new Error('The e-mail address was not found', { cause });
  }
}

function VerifyStep() {
  const router = useRouter();
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const { phoneDigits, mfaId, setMfaId, setMfaVerified, setRecoveredEmail } = useForgotEmailContext();
  useOnFirstShow(() => trackFormFlow(ForgotEmailScreens.VERIFY_MFA));

  const strategy = useForgotCredentialsMfaStrategy({
    contactInfo: phoneDigits,
    createPushBody: phonePush,
    mfaId,
    setMfaId,
    // A resend stores its new challenge through setMfaId, and the next render hands that one to
    // the look-up.
    onSuccess: async () => setRecoveredEmail(await findEmail(phoneDigits, mfaId)),
  });
  const flow = useMfaFlow({
    strategy,
    onAuthError: (error) => trackForgotEmailError(normalizeMfaError(error).message),
  });

  async function verify(code: string) {
    // Taken before the wait and asked after it, so that a player who has left meanwhile is not
    // pulled to the success step.
    const isStillHere = askStillHere();
    await flow.handleCodeSubmit(code);
    // Counts for a player who has left too, as the code was right and the look-up done.
    trackForgotEmailSuccess();
    if (!isStillHere()) return;
    // The success step turns back to the start as long as this is false.
    setMfaVerified(true);
    // In place of this step: its code is spent, and going back leads to the phone number.
    router.replace(appRoutePaths.support.forgotEmailSuccess);
  }

  return (
    <VerifyMFAScreen contact={phoneDigits} onVerify={verify} mfa={flow} onBack={router.back} onClose={closeFlow} />
  );
}

export function ForgotEmailVerifyMFARoute() {
  const { phoneDigits, mfaId } = useForgotEmailContext();
  return phoneDigits && mfaId ? <VerifyStep /> : <BackToStart href={appRoutePaths.support.forgotEmailAddress} />;
}
