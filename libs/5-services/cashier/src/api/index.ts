export { cashierApi } from './cashierApi';
export { getApiContext, getApiContextOrThrow, type CashierApiContext } from './context';
export { CashierError, toApiError, type CashierApiError } from './errors';
export type {
  MethodQuota,
  PaymentMethod,
  PaymentOption,
  Ach,
  FirstDepositMethods,
  DepositMethods,
  PendingWithdrawal,
  WithdrawalMethods,
  Permissions,
  RefundableDeposit,
  RefundResponsePayload,
  WalletBalance,
  RedirectUrls,
  DepositInstrument,
  DepositRecord,
  DepositResponse,
  WithdrawalResponsePayload,
  BankCredentials,
  BankLinkResponse,
  LinkedAccounts,
  PaymentsPreferences,
} from './schemas';
