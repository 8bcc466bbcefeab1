export {
  detailAccessibilityLabel,
  detailStateIconMap,
  resolveDetailIconColor,
  resolveDetailTextColorClass,
} from './detailStates';
export { StatusMessage } from './StatusMessage';
export { StatusMessageDetail } from './StatusMessageDetail';
export type { StatusMessageDetailProps } from './StatusMessageDetail';
export { StatusMessageDetailStyles, StatusMessageStyles, StatusMessageValidationStyles } from './StatusMessageStyles';
export { StatusMessageValidation } from './StatusMessageValidation';
export type { StatusMessageValidationProps } from './StatusMessageValidation';
export { useStatusMessage } from './useStatusMessage';
export type { StatusMessageProps } from './useStatusMessage';
