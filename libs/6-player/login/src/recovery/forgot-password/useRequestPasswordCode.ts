/*
 * Requests a security code for an email address or phone number and, once it is sent, opens the
 * verification step. Contact, contact type and code id go into the shared context, where the later
 * steps find them. Failures are tracked and rethrown.
 */
import { toUsPhoneDigits, useStillHere } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { useMfaPushV1 } from '@varantis/core-auth/mfa';
import { useRouter } from 'expo-router';
import { trackForgotPasswordError, trackForgotPasswordRequest } from '../../analytics/loginAnalytics';
import { emailPush, phonePush } from '../parts/identifiers';
import { ForgotPasswordScreens, trackCtaClick, trackErrorEvent, trackFormNext } from './forgotPasswordAnalytics';
import { useForgotPasswordContext, type ContactType } from './ForgotPasswordProvider';
import { getPushErrorMessage } from './getPushErrorMessage';

const CTA = 'Next';
const SCREEN = ForgotPasswordScreens.REQUEST_SECURITY_CODE;

export function useRequestPasswordCode(mode: ContactType) {
  const router = useRouter();
  const push = useMfaPushV1();
  const askStillHere = useStillHere();
  const { setPhoneDigits, setContactType, setMfaId } = useForgotPasswordContext();

  async function requestCode(value: string) {
    const isStillHere = askStillHere();
    trackCtaClick(CTA, SCREEN);
    trackForgotPasswordRequest();
    const contact = mode === 'email' ? value.trim() : toUsPhoneDigits(value);
    try {
      const { id } = await push.mutateAsync(mode === 'email' ? emailPush(contact) : phonePush(contact));
      // Whoever has left keeps the context as it was and isn't pulled to the next screen. No
      // passed event is tracked either.
      if (!isStillHere()) return;
      // These three belong together: the new-password step builds its request from them. An email
      // address is stored under `setPhoneDigits`, too.
      setPhoneDigits(contact);
      setContactType(mode);
      setMfaId(id);
    } catch (error) {
      trackFormNext(SCREEN, CTA, 'failed');
      const message = getPushErrorMessage(error, mode);
      trackErrorEvent(undefined, SCREEN, message, 'server');
      trackForgotPasswordError(message);
      // Rethrown so that the caller learns of the failure, and so that the passed event and the
      // navigation below are not reached.
      throw error;
    }
    trackFormNext(SCREEN, CTA, 'passed');
    router.push(appRoutePaths.support.forgotPasswordVerifyMfa);
  }

  return { requestCode, isSending: push.isPending };
}
