/*
 * Ends the e-mail recovery: shows the address that the look-up found, or says that it was sent by
 * e-mail, and leads back to the login. The answer comes from the flow's memory, which the code
 * step filled. A visit without a verified code goes back to the first step.
 */
import { BackToStart, useOnFirstShow } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { loginPrefillUsername$ } from '../../login/loginObservables';
import { RecoverySuccess } from '../parts/RecoverySuccess';
import { returnToLogin } from '../parts/returnToLogin';
import { ForgotEmailScreens, trackFormFlow } from './forgotEmailAnalytics';
import { useForgotEmailContext } from './ForgotEmailProvider';

function Found({ email }: { email: string | null }) {
  const router = useRouter();
  useOnFirstShow(() => trackFormFlow(ForgotEmailScreens.SUCCESS));
  const toLogin = () => {
    // Done before the move, so that the login finds the address. Without one, an earlier prefill
    // stays as it is.
    if (email) loginPrefillUsername$.set(email);
    returnToLogin(router);
  };
  return (
    <RecoverySuccess badge={<SuccessMark outlined />} title="We Found Your Email" action="Login" onAction={toLogin}>
      {email ? (
        <Body size="lg" className="text-center">
          {'The email associated with your account is:\n'}
          <Body size="lg-bold">{email}</Body>
        </Body>
      ) : (
        <Body size="lg" className="text-center">
          {'We sent the username associated to this\naccount to your email.'}
        </Body>
      )}
    </RecoverySuccess>
  );
}

export function ForgotEmailSuccessScreen() {
  const { mfaVerified, recoveredEmail } = useForgotEmailContext();
  // The check stands outside Found, so a visit that is sent back is not tracked as a success.
  if (!mfaVerified) return <BackToStart href={appRoutePaths.support.forgotEmailAddress} />;
  return <Found email={recoveredEmail} />;
}
