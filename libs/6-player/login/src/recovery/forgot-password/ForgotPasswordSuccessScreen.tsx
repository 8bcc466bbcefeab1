/*
 * Ends the password reset and leads to the login. It tells two outcomes apart by isConfirmed: the
 * service said that the password is saved, or its answer was lost and only a login can tell. A
 * visit without a verified code goes back to the first step.
 */
import { BackToStart, useOnFirstShow } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { Icon } from '@varantis/ui/Icon';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { loginPasswordOutdated$, loginPrefillUsername$ } from '../../login/loginObservables';
import { RecoverySuccess } from '../parts/RecoverySuccess';
import { returnToLogin } from '../parts/returnToLogin';
import { ForgotPasswordScreens, trackCtaClick, trackFormFlow } from './forgotPasswordAnalytics';
import { useForgotPasswordContext } from './ForgotPasswordProvider';

function Changed() {
  const router = useRouter();
  const { contactType, phoneDigits, isConfirmed } = useForgotPasswordContext();
  useOnFirstShow(() => trackFormFlow(ForgotPasswordScreens.SUCCESS));
  const toLogin = () => {
    trackCtaClick('Continue', ForgotPasswordScreens.SUCCESS);
    // For an e-mail contact phoneDigits holds the address, which is also what the player logs in
    // with. A phone number prefills nothing.
    if (contactType === 'email' && phoneDigits) loginPrefillUsername$.set(phoneDigits);
    // Set for both outcomes, as the password may have changed even when nobody confirmed it.
    loginPasswordOutdated$.set(true);
    returnToLogin(router);
  };
  return (
    <RecoverySuccess
      badge={isConfirmed ? <SuccessMark /> : <Icon name="icon_ui_info" size="3xl" color="fg-moderate" decorative />}
      title={isConfirmed ? 'Success' : 'Try your new password'}
      action="Continue"
      actionLabel="Continue to login page"
      onAction={toLogin}
    >
      <Body size="lg" className="text-center">
        {isConfirmed
          ? 'Your password has been changed.\nClick Continue to sign in.'
          : 'The connection was lost, but your new password may be saved. Sign in with it. If that doesn’t work, ask for a new code.'}
      </Body>
    </RecoverySuccess>
  );
}

/**
 * Changed is mounted only after the check, so a visit that is sent back does not track the success
 * screen.
 */
export function ForgotPasswordSuccessScreen() {
  const { mfaVerified } = useForgotPasswordContext();
  return mfaVerified ? <Changed /> : <BackToStart href={appRoutePaths.support.forgotPassword} />;
}
