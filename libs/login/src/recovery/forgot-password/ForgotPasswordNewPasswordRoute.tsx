/*
 * Lets the new-password form show only after the code was verified; anyone who arrives earlier
 * gets the way back to the flow's start.
 */
import { appRoutePaths } from '@varantis/account-flow/routes';
import { BackToStart } from '../parts/BackToStart';
import { useForgotPasswordContext } from './ForgotPasswordProvider';
import { NewPasswordScreen } from './NewPasswordScreen';

export function ForgotPasswordNewPasswordRoute() {
  const { mfaVerified } = useForgotPasswordContext();
  return mfaVerified ? <NewPasswordScreen /> : <BackToStart href={appRoutePaths.support.forgotPassword} />;
}
