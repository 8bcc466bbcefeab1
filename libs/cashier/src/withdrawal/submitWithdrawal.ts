import { brandCode } from '@varantis/core-buildtime-config';
import { centsToDollars, playerScope } from '@varantis/platform';
import { cashierApi } from '../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../api/context';
import type { WithdrawalRequest } from '../api/converters';
import { CashierError, isOutcomeUnknown, toApiError, type CashierApiError } from '../api/errors';
import { isCashierDisabled } from '../flags/cashierFlags';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import { trackWithdrawalAttempt, trackWithdrawalFailure, trackWithdrawalSuccess } from '../reports/analytics';
import { endWithdrawalTiming, startWithdrawalTiming } from '../reports/monitoring';
import { assign, getState, markVisit } from '../store/cashierState';
import { clearViewHistory, goBack, navigate, navigateWithoutHistory, openModal } from '../store/navigation';
import { initializePendingWithdrawals } from '../store/pendingWithdrawals';
import { WITHDRAWAL_MIN_CENTS } from '../store/selectors';
import type { CashierErrorData, CashierState } from '../store/types';
import { refreshWithdrawalMethods } from '../store/withdrawalActions';
import { buildWithdrawalRequest } from './buildWithdrawalRequest';

/** The request on its way, which may outlive the visit that sent it. */
let underWay: Promise<unknown> = Promise.resolve();
playerScope.register({ name: 'withdrawal under way', reset: () => void (underWay = Promise.resolve()) });

/** A player who closes the cashier too early and opens it again finds the balance that came of it. */
export const whenWithdrawalAnswered = (): Promise<unknown> => underWay;

export function selectMayWithdraw({ transaction, withdrawal }: CashierState): boolean {
  const { selectedMethod, amount = 0 } = transaction;
  const { withdrawableBalance = 0 } = withdrawal;
  return selectedMethod !== null && amount >= WITHDRAWAL_MIN_CENTS && amount <= withdrawableBalance;
}

/** The first try's request for the same withdrawal; a new reference for any other, since each stands for one. */
async function requestFor(amountCents: number, paymentInstrumentId: string): Promise<WithdrawalRequest> {
  const last = getState().withdrawal.request;
  if (last?.amount.amount === -amountCents && last.paymentInstrumentId === paymentInstrumentId) return last;
  const isUsed = () => {
    const { deviceTransactionId } = getState().withdrawal;
    return !deviceTransactionId || deviceTransactionId === last?.deviceTransactionId;
  };
  if (isUsed()) await refreshWithdrawalMethods();
  const { deviceTransactionId } = getState().withdrawal;
  if (!deviceTransactionId || isUsed()) {
    throw new CashierError('NO_REFERENCE', 'Your withdrawal was not sent. Please try again.');
  }
  const brand = resolveAPIBrand(brandCode);
  return buildWithdrawalRequest({ amountCents, brand, paymentInstrumentId, deviceTransactionId });
}

function showAccepted(): void {
  // The next withdrawal is another one, even of the same amount.
  assign('withdrawal', { request: undefined, deviceTransactionId: undefined });
  clearViewHistory();
  navigateWithoutHistory('WITHDRAWAL_SUCCESS');
  initializePendingWithdrawals({ entryPoint: 'withdrawal' }).catch(() => undefined);
}

/** Back to the form: the code has been used, and another one is sent with the next try. */
function leaveCodeScreen(): void {
  if (getState().ui.view === 'WITHDRAWAL_MFA') goBack();
}

function showFailure(data: CashierErrorData): void {
  leaveCodeScreen();
  openModal({ type: 'CASHIER_ERROR', data });
  // The balance may have gone down since the form was opened: tried again as it is, it would be refused again.
  void refreshWithdrawalMethods();
}

/** Whether the withdrawal is among the pending ones although its answer was lost. */
async function hasArrived({ deviceTransactionId }: WithdrawalRequest): Promise<boolean> {
  if (!(await refreshWithdrawalMethods())) return false;
  return getState().withdrawal.pendingWithdrawals.some((each) => each.paymentReference === deviceTransactionId);
}

async function send(
  context: CashierApiContext,
  prepare: () => WithdrawalRequest | Promise<WithdrawalRequest>,
  mfaId?: string,
): Promise<void> {
  const isSameVisit = markVisit();
  const { amount: cents = 0, selectedMethod } = getState().transaction;
  const amount = centsToDollars(cents);
  const fail = ({ code, message }: CashierApiError, errorType: string) => {
    endWithdrawalTiming('Failure');
    trackWithdrawalFailure({ amount, errorCode: code, errorMessage: message, errorType });
  };
  const succeed = () => {
    endWithdrawalTiming('Success');
    trackWithdrawalSuccess({ amount });
    if (isSameVisit()) showAccepted();
  };

  let request: WithdrawalRequest | undefined;
  try {
    request = await prepare();
    if (!isSameVisit()) return;
    assign('withdrawal', { request });
    startWithdrawalTiming(selectedMethod?.type ?? '', request.deviceTransactionId);
    trackWithdrawalAttempt({ amount });
    const answer = await cashierApi.submitWithdrawal(context, request, mfaId);
    if (answer.isRejected) {
      fail({ code: 'rejected', message: '' }, 'rejected');
      if (isSameVisit()) showFailure({ origin: 'withdrawal' });
    } else if (!answer.mfaId) {
      succeed();
    } else if (isSameVisit()) {
      assign('withdrawal', { mfaId: answer.mfaId });
      if (getState().ui.view !== 'WITHDRAWAL_MFA') navigate('WITHDRAWAL_MFA');
    }
  } catch (thrown) {
    const error = await toApiError(thrown);
    const isUnknown = request !== undefined && isOutcomeUnknown(thrown);
    if (request && isUnknown && isSameVisit()) {
      leaveCodeScreen();
      if (await hasArrived(request)) return succeed();
    }
    fail(error, 'error');
    if (!isSameVisit()) return;
    showFailure(
      isUnknown ? { code: error.code, origin: 'withdrawal_unconfirmed' } : { ...error, origin: 'withdrawal' },
    );
  }
}

async function submit(...order: Parameters<typeof send>): Promise<void> {
  if (getState().withdrawal.isSubmitting) return;
  if (isCashierDisabled()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
    return;
  }
  const isSameVisit = markVisit();
  assign('withdrawal', { isSubmitting: true });
  const sending = send(...order);
  underWay = sending;
  await sending;
  if (isSameVisit()) assign('withdrawal', { isSubmitting: false });
}

/** Withdraws what the player has chosen, once however often it is pressed. Every end of it is shown here. */
export async function submitWithdrawal(): Promise<void> {
  const context = getApiContext();
  const state = getState();
  const { selectedMethod, amount = 0 } = state.transaction;
  const instrument = selectedMethod?.identifier || selectedMethod?.id;
  if (!context || !instrument || !selectMayWithdraw(state)) return;
  await submit(context, () => requestFor(amount, instrument));
}

/** Sends the withdrawal that waits for a code again, with the code's id. */
export async function completeWithdrawal(mfaId: string): Promise<void> {
  const context = getApiContext();
  const { request } = getState().withdrawal;
  if (context && request) await submit(context, () => request, mfaId);
}
