export {
  FORGOT_EMAIL_DEMO_PHONE_DIGITS,
  formatUsPhoneInput,
  INVALID_PHONE_MESSAGE,
  requestForgotEmailSchema,
  toUsPhoneDigits,
} from '@varantis/account-flow';
export { VerifyMFAScreen } from '../parts/VerifyMFAScreen';
export {
  ForgotPasswordScreens,
  trackFormFlow,
  trackOneTimePasscode,
  trackCtaClick,
  trackFormNext,
  trackPasswordChanged,
  trackFormStepField,
  trackErrorEvent,
} from './forgotPasswordAnalytics';
export { ForgotPasswordLayout } from './ForgotPasswordLayout';
export { ForgotPasswordProvider, useForgotPasswordContext } from './ForgotPasswordProvider';
export { ForgotPasswordSuccessScreen } from './ForgotPasswordSuccessScreen';
export { RequestForgotPasswordScreen, RequestSecurityCodeScreen } from './RequestSecurityCodeScreen';
