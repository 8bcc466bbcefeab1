export { ErrorDisplay, SessionExpiredDisplay } from './displays';
export { GamingLimitsAccountMenuView } from './GamingLimitsAccountMenuView';
export { GamingLimitsView } from './GamingLimitsView';
export {
  DepositLimitsSchema,
  LoginLimitsSchema,
  WagerLimitsSchema,
  WalletLimitsSchema,
  type DepositLimitOptions,
  type WagerLimitOptions,
  type WalletLimitOptions,
} from './limitSchemas';
export { createLocationLabel } from './limitTexts';
