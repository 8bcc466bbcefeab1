/*
 * Lets only a player with a verified code choose a new password. Others, such as those who open
 * its address directly, start again.
 */
import { BackToStart } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { useForgotPasswordContext } from './ForgotPasswordProvider';
import { NewPasswordScreen } from './NewPasswordScreen';

export function ForgotPasswordNewPasswordRoute() {
  const { mfaVerified } = useForgotPasswordContext();
  return mfaVerified ? <NewPasswordScreen /> : <BackToStart href={appRoutePaths.support.forgotPassword} />;
}
