export {
  getCashierType,
  getRequiresAmount,
  hasVarantisCashierSupport,
  isKnownPaymentMethod,
  PAYMENT_METHOD_NAMES,
} from './catalogue';
export {
  getBrandIcon,
  getCashierMethodDisplayInfo,
  getCashierMethodIcon,
  getPaymentMethodIcon,
  getPaymentMethodTitleAndSubtitle,
  savedMethodToCashierMethod,
} from './display';
export type { CashierMethod, MethodRestriction } from './types';
