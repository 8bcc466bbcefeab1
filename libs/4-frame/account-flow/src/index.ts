export {
  INVALID_CHANGE_EMAIL_MESSAGE,
  INVALID_CHANGE_MOBILE_MESSAGE,
  INVALID_PHONE_MESSAGE,
  INVALID_STREET_ADDRESS_MESSAGE,
  PO_BOX_MESSAGE,
} from './checks/messages';
export { enterChangeEmailSchema } from './checks/enterChangeEmailSchema';
export { enterVerifiedAddressSchema } from './checks/enterVerifiedAddressSchema';
export { firstMessage } from './checks/firstMessage';
export { formatCaPostal } from './checks/formatCaPostal';
export { isPOBox } from './checks/isPOBox';
export { ACCENTED_LETTERS, findNameError, toPlainText } from './checks/personName';
export { enterChangeMobileSchema, requestForgotEmailSchema } from './checks/phoneSchemas';
export { formatE164Phone, formatUsPhoneInput, toUsPhoneDigits } from './phone/usPhone';

export {
  LIMIT_REACHED_NOTIFICATION,
  GENERIC_ERROR_NOTIFICATION,
  PHONE_TAKEN_NOTIFICATION,
  PHONE_UNIQUENESS_ERROR_NOTIFICATION,
  ADDRESS_UNCHANGED_NOTIFICATION,
  NOTHING_CHANGED_NOTIFICATION,
  PASSWORD_UPDATE_FAILED_NOTIFICATION,
  LIMIT_REACHED_NAME_CHANGE_NOTIFICATION,
} from './notices/selfServiceNotifications';
export { classifyAccountChangeFailure } from './notices/classifyAccountChangeFailure';
export type { FlowNotification } from './notices/types';

export { AccountFlowLayout, type AccountFlowLayoutProps } from './frame/AccountFlowLayout';
export { BackToStart } from './frame/BackToStart';
export { FlowFrame } from './frame/FlowFrame';
export { MenuHeader } from './frame/MenuHeader';
export { useCloseFlow } from './frame/useCloseFlow';
export { useOnFirstShow } from './frame/useOnFirstShow';
export { useStillHere } from './frame/useStillHere';
export { useSheetLook } from './frame/useSheetLook';
export { useSystemBack } from './frame/useSystemBack';

export { FlowLinkRow } from './parts/FlowLinkRow';

export { getHelpTopicUrl, getResponsibleGamingUrl } from './support/supportLinks';
