import type {
  Ach,
  CheckoutSession,
  DepositMethods,
  PaymentOption,
  PendingWithdrawal,
  Permissions,
  RedirectUrls,
  RefundableDeposit,
  WalletBalance,
} from '../api/schemas';
import type { WithdrawalRequest } from '../api/converters';
import type { CashierApiError } from '../api/errors';
import type { DailyDepositBanners } from '../methods/dailyDepositBanners';
import type { CashierMethod } from '../methods/types';
import type { RefundInfoType } from '../modals/refundInfo';

const CASHIER_VIEWS = [
  'QUICK_CASHIER',
  'FULL_CASHIER',
  'DEPOSIT_FORM',
  'SUCCESS',
  'AEROPAY_CODE_ENTRY',
  'AEROPAY_BANK_SELECTION',
  'AEROPAY_WIDGET',
  'WITHDRAWAL_METHODS',
  'WITHDRAWAL_FORM',
  'WITHDRAWAL_PENDING',
  'WITHDRAWAL_MFA',
  'WITHDRAWAL_SUCCESS',
  'REFUNDABLE_DEPOSITS',
  'REFUND_SUCCESS',
  'NUVEI_CASHIER_DEPOSIT',
  'NUVEI_CASHIER_WITHDRAWAL',
  'PENDING_WITHDRAWAL_DETAILS',
  'PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION',
  'PENDING_WITHDRAWAL_CANCELLATION_SUCCESS',
] as const;

export type CashierView = (typeof CASHIER_VIEWS)[number];

/** Where the cashier was opened from. "FTQD" is the first deposit of a new player. */
export type CashierOrigin = 'HEADER' | 'ACCOUNT' | 'BETSLIP' | 'IGAME' | 'FTQD' | 'WITHDRAWAL' | 'REGISTRATION';

/** What failed: it picks the texts and buttons of the error modal. */
export type CashierErrorOrigin =
  | 'opening'
  | 'deposit'
  | 'withdrawal'
  | 'late_failure'
  | 'deposit_connect'
  | 'withdrawal_connect'
  | 'delete_method'
  | 'cancel_withdrawal'
  | 'payment_unfinished'
  | 'payment_window_closed'
  | 'popup_blocked'
  | 'account_connection_closed'
  | 'nuvei_error'
  | 'refund'
  | 'crash'
  | 'permission_deposit'
  | 'cool_off'
  | 'identity'
  | 'identity_review'
  | 'permission_withdrawal'
  | 'cashier_disabled';

/** A title or message of its own takes the place of the origin's. */
export interface CashierErrorData extends Partial<CashierApiError> {
  origin: CashierErrorOrigin;
  /** For "openAgain". */
  retry?: () => void;
}

export type CashierModal =
  | { type: 'CASHIER_ERROR'; data: CashierErrorData }
  | { type: 'DELETE_SAVED_PAYMENT'; data: { methodId: string; displayName: string; methodType: string } }
  | { type: 'REFUND_INFO'; data: { infoType: RefundInfoType } }
  | { type: 'LIMITED_WITHDRAWALS' | 'REFUND_CONFIRM' | 'RETAIL_TRANSACTION_INSTRUCTIONS'; data?: undefined };

export type CashierModalType = CashierModal['type'];

/** Why the deposit methods are being fetched; the second renews a deposit session that has lapsed. */
export type FetchReason = 'default' | 'token-expiration';

export interface DepositFetchParams {
  isFirstDeposit?: boolean;
  /** In cents. */
  minAmount?: number;
}

export interface SuccessPayload {
  /** In cents; absent when the service did not tell. */
  newBalance?: number;
  amount?: number;
  deviceTransactionId?: string;
  isPending?: boolean;
  /** What paid; absent when the player chose it on a provider's page. */
  method?: CashierMethod;
  [detail: string]: unknown;
}

// All money is in cents.

export interface PaymentMethodsState {
  available: readonly CashierMethod[];
  saved: readonly CashierMethod[];
  suggestedAmounts: readonly number[];
  openedOrder?: DepositMethods['openedOrder'];
  checkoutSession: CheckoutSession | null;
  deviceTransactionId?: string;
  fee: number | null;
  nbQuickMethods?: number | null;
  cvvRequired: boolean;
  ach?: Ach | null;
  error: CashierApiError | null;
  quotaBannerMessage: string | null;
  message: string | null;
  isFirstDeposit: boolean;
  dailyDepositLimit:
    | (Pick<DailyDepositBanners, 'methodListBanner' | 'formBanner'> & {
        limitReached: boolean;
      })
    | null;
  _fetchParams?: { isFirstDeposit: boolean; minAmountInCents?: number };
  _fetchReason?: FetchReason;
}

/** What the player chose, whatever the form has by now. */
export interface WithdrawalOrder {
  cents: number;
  method: CashierMethod;
}

export interface WithdrawalState {
  methods: readonly CashierMethod[];
  savedMethods: readonly CashierMethod[];
  pendingWithdrawals: readonly PendingWithdrawal[];
  withdrawableBalance?: number;
  cancelWithdrawalsLocked: boolean;
  ach?: Ach | null;
  deviceTransactionId?: string;
  /** What was sent last. One that waits for a code is sent again with the code's id, under its reference. */
  sent?: WithdrawalOrder & { request: WithdrawalRequest };
  /** From the press until it is known what became of the withdrawal. */
  isSubmitting: boolean;
  /** The code that a held withdrawal waits for. */
  mfaId: string | null;
  isLoading: boolean;
  error: CashierApiError | null;
  quotaBannerMessage: string | null;
  balanceBannerMessage: string | null;
  refundableDeposits: readonly RefundableDeposit[];
  walletBalance: WalletBalance | null;
}

/** The payment that is being made. */
export interface TransactionState {
  selectedMethod: CashierMethod | null;
  amount?: number;
  /** Of the suggested amounts; -1 for none, their number for an amount that the player typed. */
  amountIndex?: number | null;
  /** True unless the player says no. */
  savePayment?: boolean;
  /** Under which the last payment was sent: the next one needs another. */
  reference?: string;
  /** From the press until it is known what became of the payment. */
  isSubmitting?: boolean;
  /** The provider's page that waits to be opened, and where it sends the player back to. */
  redirectUrl?: string;
  redirectUrls?: RedirectUrls;
  /** The page links a bank account for withdrawals, and takes no payment. */
  redirectMode?: 'account-connection';
  /** `blocked`: the browser opened no window for it. `returned`: it led back, and not with a no. */
  pageEnd?: 'blocked' | 'returned';
  selectedRefundDeposit?: RefundableDeposit;
  successPayload?: SuccessPayload;
  /** In the provider's own cashier, by what it says. */
  isPaidOnPage?: boolean;
}

interface UiState {
  view: CashierView;
  /** The last one was left last. */
  viewHistory: readonly CashierView[];
  isOpen: boolean;
  entryPoint: CashierOrigin | null;
  modal: CashierModal | null;
  /** The cashier is being prepared, before it opens. */
  isPreloading: boolean;
  /** The hosted cashier stands in for the native one. */
  nuveiIsFallback: boolean;
  monitoringSessionId: string | null;
  fundsNeeded?: number;
  /** Where the player goes on once a first deposit is made. */
  onComplete?: () => void;
  /** Whose row shows a spinner while its account is being linked. */
  connectingMethodId: string | null;
}

export type PendingWithdrawalsEntryPoint = 'withdrawal' | 'account-menu';

interface PendingWithdrawalsState {
  /** Absent until they are loaded. */
  data?: readonly PendingWithdrawal[];
  entryPoint?: PendingWithdrawalsEntryPoint;
  /** The `paymentReference` of the one whose details or cancellation is shown. */
  openedId?: string;
}

export interface CashierState {
  paymentMethods: PaymentMethodsState;
  withdrawal: WithdrawalState;
  permissions: Permissions & { isLoading: boolean; error: CashierApiError | null };
  transaction: TransactionState;
  ui: UiState;
  aeropay: { bankAccounts: readonly PaymentOption[]; token: string | null };
  /** Outlives a visit: the account menu counts them too. */
  pendingWithdrawalsQuery: PendingWithdrawalsState;
  dailyDepositLimitBannerDismissed: boolean;
  hasCompletedDeposit: boolean;
}
