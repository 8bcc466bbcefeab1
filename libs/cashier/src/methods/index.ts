export {
  getCashierType,
  getRequiresAmount,
  hasVarantisCashierSupport,
  isKnownPaymentMethod,
  PAYMENT_METHOD_NAMES,
  type CashierType,
  type PaymentMethodName,
} from './catalogue';
export {
  getBrandIcon,
  getCashierMethodDisplayInfo,
  getCashierMethodIcon,
  getPaymentMethodIcon,
  getPaymentMethodTitleAndSubtitle,
  savedMethodToCashierMethod,
} from './display';
export type { CashierMethod, MethodRestriction, PaymentProvider } from './types';
