/*
 * Ends the password recovery: confirms the change, then leads back to the login with what it needs
 * to know. Without a verified code in the context it shows the way back to the start instead.
 */
import { BackToStart, useOnFirstShow } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { loginPasswordOutdated$, loginPrefillUsername$ } from '../../login/loginObservables';
import { RecoverySuccess } from '../parts/RecoverySuccess';
import { ForgotPasswordScreens, trackCtaClick, trackFormFlow } from './forgotPasswordAnalytics';
import { useForgotPasswordContext } from './ForgotPasswordProvider';

/**
 * Kept apart from the exported screen so that its hooks run only after verification; otherwise the
 * success step would be tracked for visitors who are sent back.
 */
function Changed() {
  const router = useRouter();
  const { contactType, phoneDigits } = useForgotPasswordContext();
  useOnFirstShow(() => trackFormFlow(ForgotPasswordScreens.SUCCESS));
  const toLogin = () => {
    trackCtaClick('Continue', ForgotPasswordScreens.SUCCESS);
    // With contactType 'email' the field phoneDigits holds the address, which the login takes over
    // as username. After recovery by phone nothing is prefilled, since digits are no login name.
    if (contactType === 'email' && phoneDigits) loginPrefillUsername$.set(phoneDigits);
    loginPasswordOutdated$.set(true);
    // Comes after the stores are set, so the login finds their values when it shows.
    router.dismissTo('/login');
  };
  return (
    <RecoverySuccess
      badge={<SuccessMark />}
      title="Success"
      action="Continue"
      actionLabel="Continue to login page"
      onAction={toLogin}
    >
      <Body size="lg" className="text-center">
        {'Your password has been changed.\nClick Continue to sign in.'}
      </Body>
    </RecoverySuccess>
  );
}

export function ForgotPasswordSuccessScreen() {
  const { mfaVerified } = useForgotPasswordContext();
  return mfaVerified ? <Changed /> : <BackToStart href={appRoutePaths.support.forgotPassword} />;
}
