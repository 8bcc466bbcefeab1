/*
 * Takes a phone number, has a security code sent to it and opens the code step. The shared layout
 * gets the validation, the sending and the error texts from here, while the number and its
 * challenge go into the flow's memory for the steps that follow.
 */
import { toUsPhoneDigits, useStillHere } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { useMfaPushV1 } from '@varantis/core-auth/mfa';
import { useRouter } from 'expo-router';
import { trackForgotEmailError, trackForgotEmailRequest } from '../../analytics/loginAnalytics';
import { phonePush } from '../parts/identifiers';
import { RequestSecurityCodeLayout } from '../parts/RequestSecurityCodeLayout';
import { validatePhone } from '../parts/validatePhone';
import { useForgotEmailContext } from './ForgotEmailProvider';
import { getPushErrorMessage } from './getPushErrorMessage';

export function RequestSecurityCodeScreen() {
  const router = useRouter();
  const push = useMfaPushV1();
  const { setPhoneDigits, setMfaId } = useForgotEmailContext();
  const askStillHere = useStillHere();

  async function requestCode(value: string) {
    const isStillHere = askStillHere();
    trackForgotEmailRequest();
    const digits = toUsPhoneDigits(value);
    try {
      const { id } = await push.mutateAsync(phonePush(digits));
      // An answer that comes after the player has left stores nothing and opens nothing.
      if (!isStillHere()) return;
      // In the other order the new challenge would be wiped, and the code step would turn back to
      // this screen.
      setPhoneDigits(digits);
      setMfaId(id);
    } catch (error) {
      trackForgotEmailError(getPushErrorMessage(error));
      // Passed on so that the layout can show the notice. It also skips the move to the code step.
      throw error;
    }
    router.push(appRoutePaths.support.forgotEmailVerifyMfa);
  }

  return (
    <RequestSecurityCodeLayout
      headerTitle="REQUEST A SECURITY CODE"
      subtitle="Please enter your phone number and we'll send you a security code."
      onBack={router.back}
      validate={validatePhone}
      onSubmit={requestCode}
      getErrorMessage={getPushErrorMessage}
    />
  );
}
