export * from './checks/messages';
export { enterChangeEmailSchema } from './checks/enterChangeEmailSchema';
export { enterVerifiedAddressSchema } from './checks/enterVerifiedAddressSchema';
export { firstMessage } from './checks/firstMessage';
export { formatCaPostal } from './checks/formatCaPostal';
export { isPOBox } from './checks/isPOBox';
export {
  enterChangeMobileSchema,
  FORGOT_EMAIL_DEMO_PHONE_DIGITS,
  requestForgotEmailSchema,
} from './checks/phoneSchemas';
export { formatE164Phone, formatUsPhoneInput, toUsPhoneDigits } from './phone/usPhone';

export * from './notices/selfServiceNotifications';
export {
  classifyAccountChangeFailure,
  type AccountChangeFailure,
  type AccountChangeFailureReason,
} from './notices/classifyAccountChangeFailure';
export type { FlowNotification } from './notices/types';

export { AccountFlowLayout, type AccountFlowLayoutProps } from './frame/AccountFlowLayout';
export { FlowFrame } from './frame/FlowFrame';
export { MenuHeader, type MenuHeaderProps } from './frame/MenuHeader';
export { useCloseFlow } from './frame/useCloseFlow';
export { useInsets } from './frame/useInsets';
export { useStillHere } from './frame/useStillHere';
export { useSystemBack } from './frame/useSystemBack';
export { VerifyMFAScreen } from './frame/VerifyMFAScreen';

export { FlowLinkRow, type FlowLinkRowProps } from './parts/FlowLinkRow';
export { Z_INDEX } from './parts/zIndex';

export * from './navigation/routes';
export * from './support/supportLinks';
