/*
 * Sends the selected deposit back through the shared refunds outcomes, then times, reports and
 * shows the result. A result goes to the open question, as an error modal or the success view, or
 * to tellLateRefund when the visit or the question has changed. The visit is marked before the
 * first await, so each later step can check whether it still belongs to the player's current
 * visit.
 */
import { centsToDollars, generateUUID } from '@varantis/platform';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { CashierError, hasNeverArrived, toApiError } from '../api/errors';
import type { RefundableDeposit } from '../api/schemas';
import { isCashierDisabled } from '../flags/cashierFlags';
import { trackRefundFailure, trackRefundSuccess } from '../reports/analytics';
import { endRefundTiming, startRefundTiming } from '../reports/monitoring';
import { assign, getState, markVisit } from '../store/cashierState';
import { closeModal, navigateWithoutHistory, openModal } from '../store/navigation';
import { DECLINED, forgetDeposit, isAskedAbout, refunds, tellLateRefund } from './refunds';

const REFUND_DECLINED = {
  title: 'Refund Declined',
  message: 'Your refund was declined by the bank, please contact support for additional help.',
};
const NEVER_ARRIVED = 'Your refund never reached us, and the money is still in your account. Please try again.';

async function showFailure(thrown: unknown): Promise<void> {
  const { code, message } = await toApiError(thrown);
  const texts = { code, message: hasNeverArrived(thrown) ? NEVER_ARRIVED : message };
  // A declined refund shows the fixed title and text without its code; other failures keep their
  // code.
  openModal({ type: 'CASHIER_ERROR', data: { ...(code === DECLINED ? REFUND_DECLINED : texts), origin: 'refund' } });
}

/** Undefined for a second press: the first one's outcome is told once. */
async function send({ paymentReference, refundableAmount, currency, universe }: RefundableDeposit) {
  const context = getApiContext();
  if (!context) return undefined;
  // A new key for each call: readRecord compares it with the deposit's declinedRefund, so the
  // decline of an earlier try is not taken for this one.
  const sent = { reference: paymentReference, cents: refundableAmount, key: generateUUID() };
  const outcome = await refunds.send(paymentReference, sent, async () => {
    const request = { paymentReference, amountToRefund: refundableAmount, currency, universe };
    const { ppStatus } = await cashierApi.submitRefund(context, request, sent.key);
    if (ppStatus !== 'Approved') throw new CashierError(DECLINED, DECLINED);
    return true;
  });
  // Compared by identity: an outcome that carries another request object belongs to an earlier
  // press.
  return outcome.request === sent ? outcome : undefined;
}

/** Sends the chosen deposit back to where it came from. */
export async function submitRefund(): Promise<void> {
  const deposit = getState().transaction.selectedRefundDeposit;
  // A deposit whose refund is still open stops here, before a new visit is marked or a timing
  // started.
  if (!deposit || refunds.open$[deposit.paymentReference]?.peek()) return;
  if (isCashierDisabled()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
    return;
  }
  const isSameVisit = markVisit();
  const report = { paymentType: deposit.paymentMethod, amount: centsToDollars(deposit.refundableAmount) };
  startRefundTiming(deposit.paymentMethod);
  const outcome = await send(deposit);
  if (!outcome || outcome.state === 'left') return;
  endRefundTiming(outcome.state === 'done' ? 'Success' : 'Failure');
  if (outcome.state === 'done') trackRefundSuccess(report);
  else trackRefundFailure({ ...report, errorMessage: (await toApiError(outcome.error)).message });
  if (outcome.state === 'done' && isSameVisit()) forgetDeposit(deposit.paymentReference);
  if (!isSameVisit() || !isAskedAbout(deposit.paymentReference)) {
    tellLateRefund(outcome);
  } else if (outcome.state === 'failed') {
    await showFailure(outcome.error);
  } else {
    closeModal();
    navigateWithoutHistory('REFUND_SUCCESS');
    const context = getApiContext();
    // A failed balance read becomes null, so it can't turn a finished refund into an error.
    const walletBalance = context && (await cashierApi.getWalletBalance(context).catch(() => null));
    // Checked again because the balance read took time.
    if (isSameVisit()) assign('withdrawal', { walletBalance });
  }
}
