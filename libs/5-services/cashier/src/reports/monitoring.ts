/*
 * Reports the course of a cashier visit to monitoring: its opening and closing, the errors shown,
 * the fallback to Nuvei, and how long submits and page loads take. The session id in the store
 * ties these together: continueSession creates it when there is none, getMonitoringContext adds it
 * to the reports, and reportSessionClose clears it. Single events go through captureEvent, while
 * timings go to monitoring directly and need a start and an end under the same name.
 */
import { authState } from '@varantis/core-auth';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { generateUUID } from '@varantis/platform';
import { assign, getState } from '../store/cashierState';
import type { CashierErrorOrigin, CashierOrigin, CashierView } from '../store/types';
import { captureEvent } from './capture';

type Flow = 'deposit' | 'withdrawal';
type Outcome = 'Success' | 'Failure';

/** Policy or a question, not failures. */
const NON_ERROR_ORIGINS = [
  'permission_deposit',
  'cool_off',
  'identity',
  'identity_review',
  'permission_withdrawal',
  'cashier_disabled',
  'payment_unfinished',
] as const;

/**
 * An undefined origin matches nothing, so an error without an origin is still reported.
 */
const isNoError = (origin: string | undefined) => NON_ERROR_ORIGINS.some((each) => each === origin);

/**
 * The type demands a label for each origin that is not in NON_ERROR_ORIGINS. A new origin
 * therefore fails to compile until it is put in one of the two places.
 */
const ORIGIN_LABELS: Record<Exclude<CashierErrorOrigin, (typeof NON_ERROR_ORIGINS)[number]>, string> = {
  opening: 'Opening',
  deposit: 'Deposit Submit',
  withdrawal: 'Withdrawal Submit',
  late_failure: 'Late Failure',
  deposit_connect: 'Deposit Connect',
  withdrawal_connect: 'Withdrawal Connect',
  delete_method: 'Delete Method',
  cancel_withdrawal: 'Cancel Withdrawal',
  crash: 'Crash',
  nuvei_error: 'Nuvei Error',
  payment_window_closed: 'Payment Window Closed',
  account_connection_closed: 'Account Connection Closed',
  refund: 'Refund',
  popup_blocked: 'Popup Blocked',
};

/**
 * A new view fails to compile until it has a label here.
 */
const VIEW_LABELS: Record<CashierView | 'ERROR_MODAL', string> = {
  QUICK_CASHIER: 'Method Selection',
  FULL_CASHIER: 'All Methods',
  DEPOSIT_FORM: 'Deposit Form',
  SUCCESS: 'Success',
  AEROPAY_CODE_ENTRY: 'Aeropay Code Entry',
  AEROPAY_BANK_SELECTION: 'Aeropay Bank Selection',
  AEROPAY_WIDGET: 'Aeropay Widget',
  WITHDRAWAL_METHODS: 'Withdrawal Methods',
  WITHDRAWAL_FORM: 'Withdrawal Form',
  WITHDRAWAL_PENDING: 'Pending Withdrawals',
  WITHDRAWAL_MFA: 'Withdrawal MFA',
  WITHDRAWAL_SUCCESS: 'Withdrawal Success',
  REFUNDABLE_DEPOSITS: 'Refundable Deposits',
  REFUND_SUCCESS: 'Refund Success',
  NUVEI_CASHIER_DEPOSIT: 'Nuvei Deposit',
  NUVEI_CASHIER_WITHDRAWAL: 'Nuvei Withdrawal',
  ERROR_MODAL: 'Error Modal',
  PENDING_WITHDRAWAL_DETAILS: 'Pending Withdrawal Details',
  PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION: 'Pending Withdrawal Cancellation Confirmation',
  PENDING_WITHDRAWAL_CANCELLATION_SUCCESS: 'Pending Withdrawal Cancellation Success',
};

/** By which one visit is followed across its reports. */
function getMonitoringContext() {
  // Missing values become empty text, so all three keys are present in each report.
  const { monitoringSessionId, entryPoint } = getState().ui;
  return {
    sessionId: monitoringSessionId ?? '',
    entryPoint: entryPoint ?? '',
    playerId: authState.playerId.peek() ?? '',
  };
}

const domainOf = (isWithdrawal: boolean) => (isWithdrawal ? DOMAIN.WITHDRAWAL : DOMAIN.DEPOSIT);

const initSession = (): void => assign('ui', { monitoringSessionId: generateUUID() });

/** Methods that fail while the cashier opens are reported before its sheet is. */
export function continueSession(): void {
  // An id that exists is kept; replacing it would split one visit into two sessions.
  if (!getState().ui.monitoringSessionId) initSession();
}

/**
 * The argument stands after the spread, so it wins over the entry point in the store. No id is
 * created here: without an earlier continueSession the session id goes out empty.
 */
export const reportSessionOpen = (entryPoint: CashierOrigin): void =>
  captureEvent({
    domain: domainOf(entryPoint === 'WITHDRAWAL'),
    metric: 'session.open',
    context: createEventContext({ ...getMonitoringContext(), entryPoint }),
  });

export function reportSessionClose(entryPoint: CashierOrigin, closedFromView?: CashierView | 'ERROR_MODAL'): void {
  // Read before the id is cleared on the next line; the other way round, the closing report would
  // carry an empty session id.
  const context = { ...getMonitoringContext(), entryPoint };
  assign('ui', { monitoringSessionId: null });
  captureEvent({
    domain: domainOf(entryPoint === 'WITHDRAWAL'),
    metric: 'session.close',
    context: createEventContext({
      ...context,
      ...(closedFromView && { closedFromView: VIEW_LABELS[closedFromView] }),
    }),
  });
}

export function reportNuveiFallback(flow: Flow): void {
  // The fallback can come before any session exists, so one is started if needed.
  continueSession();
  captureEvent({
    domain: domainOf(flow === 'withdrawal'),
    metric: 'nuvei.fallback',
    context: createEventContext({ ...getMonitoringContext(), flow }),
  });
}

interface ShownError {
  entryPoint: CashierOrigin | null;
  origin?: CashierErrorOrigin;
  code?: string | number;
  message?: string;
}

export function reportErrorModalShown({ entryPoint, origin, code, message }: ShownError): void {
  // Policy messages and questions use the same modal but are not counted as failures.
  if (isNoError(origin)) return;
  // Widened so that any origin can be looked up; the origins without a label have already returned
  // above.
  const labels: Partial<Record<CashierErrorOrigin, string>> = ORIGIN_LABELS;
  captureEvent({
    domain: domainOf(entryPoint === 'WITHDRAWAL'),
    metric: 'error_modal.shown',
    result: 'Failure',
    context: createEventContext({
      ...getMonitoringContext(),
      entryPoint: entryPoint ?? '',
      origin: origin ? labels[origin] : 'unknown',
      ...(code !== undefined && { errorCode: code }),
      errorReason: message ?? 'Unknown error',
    }),
  });
}

/**
 * Shared start of the three submit timings. The session values are taken now, at the start, and an
 * empty device transaction id is left out.
 */
const startSubmit = (name: string, domain: string, payment_method: string, deviceTransactionId?: string) =>
  monitoring.startTiming(name, {
    domain,
    ...getMonitoringContext(),
    payment_method,
    ...(deviceTransactionId && { deviceTransactionId }),
  });

export const startDepositTiming = (method: string, deviceTransactionId?: string): void =>
  startSubmit('native_submit_deposit', DOMAIN.DEPOSIT, method, deviceTransactionId);
/**
 * The name has to stay the same as in startDepositTiming, since it is what links the end to the
 * start.
 */
export const endDepositTiming = (result: Outcome): void => monitoring.endTiming('native_submit_deposit', { result });

export const startWithdrawalTiming = (method: string, deviceTransactionId?: string): void =>
  startSubmit('native_submit_withdrawal', DOMAIN.WITHDRAWAL, method, deviceTransactionId);
export const endWithdrawalTiming = (result: Outcome): void =>
  monitoring.endTiming('native_submit_withdrawal', { result });

/**
 * Refunds are timed under the withdrawal domain, with a name of their own.
 */
export const startRefundTiming = (method: string): void =>
  startSubmit('native_submit_refund', DOMAIN.WITHDRAWAL, method);
export const endRefundTiming = (result: Outcome): void => monitoring.endTiming('native_submit_refund', { result });

/**
 * Bypasses startSubmit because a page load has no payment method; flow tells deposits and
 * withdrawals apart instead of a domain.
 */
export const startNuveiPageLoadTiming = (flow: Flow): void =>
  monitoring.startTiming('nuvei_page_load', { ...getMonitoringContext(), flow });
export const endNuveiPageLoadTiming = (result: Outcome): void => monitoring.endTiming('nuvei_page_load', { result });
