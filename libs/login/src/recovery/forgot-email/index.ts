export {
  FORGOT_EMAIL_DEMO_PHONE_DIGITS,
  formatUsPhoneInput,
  INVALID_PHONE_MESSAGE,
  requestForgotEmailSchema,
  toUsPhoneDigits,
} from '@varantis/account-flow';
export { VerifyMFAScreen } from '../parts/VerifyMFAScreen';
export { ForgotEmailLayout } from './ForgotEmailLayout';
export { ForgotEmailProvider, useForgotEmailContext } from './ForgotEmailProvider';
export { ForgotEmailSuccessScreen } from './ForgotEmailSuccessScreen';
export { RequestSecurityCodeScreen } from './RequestSecurityCodeScreen';
