/*
 * Loads what the withdrawal views show, and sends deposits back. loadWithdrawalMethods does the
 * reading for two callers: fetchWithdrawalMethods turns to the hosted cashier when there is no
 * method or an error, while refreshWithdrawalMethods leaves the view alone. prepareWithdraw puts
 * the refundable deposits in the store, and submitRefund takes one off again once sendRefund has
 * settled what became of it. The exported functions mark their visit before the first wait and ask
 * it again before they write afterwards.
 */
import { brandCode } from '@varantis/core-buildtime-config';
import { centsToDollars } from '@varantis/platform';
import { cashierApi } from '../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../api/context';
import { isOutcomeUnknown, toApiError } from '../api/errors';
import type { RefundableDeposit } from '../api/schemas';
import { isCashierDisabled } from '../flags/cashierFlags';
import { buildCashierMethods } from '../methods/buildCashierMethods';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import { trackRefundFailure, trackRefundSuccess } from '../reports/analytics';
import { endRefundTiming, reportNuveiFallback, startRefundTiming } from '../reports/monitoring';
import { assign, getState, markVisit } from './cashierState';
import { closeModal, navigateWithoutHistory, openModal } from './navigation';
import { initializePendingWithdrawals } from './pendingWithdrawals';
import { fetchPermissions } from './permissions';

/**
 * The literal false lets a caller return this call directly as its own answer, that the native
 * views can't show.
 */
function showHostedWithdrawal(): false {
  assign('ui', { nuveiIsFallback: true, isOpen: true });
  navigateWithoutHistory('NUVEI_CASHIER_WITHDRAWAL');
  reportNuveiFallback('withdrawal');
  return false;
}

/** Reads methods, balance and pending withdrawals. False when there is no method at all; fails by throwing. */
async function loadWithdrawalMethods(context: CashierApiContext, isSameVisit: () => boolean): Promise<boolean> {
  // The pending withdrawals are awaited but their result isn't used here. If either read fails,
  // nothing below is stored.
  const [answer] = await Promise.all([
    cashierApi.getWithdrawalMethods(context, resolveAPIBrand(brandCode)),
    initializePendingWithdrawals({ entryPoint: 'withdrawal' }),
  ]);
  // This false means an ended visit, not a lack of methods, so the callers ask isSameVisit again
  // before they act on it.
  if (!isSameVisit()) return false;
  const { available, saved, quotaBannerMessage } = buildCashierMethods({
    methods: answer.paymentMethods,
    savedMethods: answer.paymentOptions,
    regionCode: context.jurisdictionCode,
  });
  const { pendingWithdrawals, withdrawableBalance, cancelWithdrawalsLocked, ach, deviceTransactionId } = answer;
  assign('withdrawal', {
    methods: available,
    savedMethods: saved,
    pendingWithdrawals,
    withdrawableBalance,
    cancelWithdrawalsLocked,
    ach,
    deviceTransactionId,
    isLoading: false,
    error: null,
    quotaBannerMessage,
    balanceBannerMessage: withdrawableBalance === 0 ? 'You have no funds available to withdraw at this time.' : null,
  });
  // Saved methods count too: none available and one saved still gives true.
  return available.length + saved.length > 0;
}

/** True when the native withdrawal views can show; otherwise the hosted cashier has taken over. */
export async function fetchWithdrawalMethods(): Promise<boolean> {
  const context = getApiContext();
  if (!context) return false;
  const isSameVisit = markVisit();
  assign('withdrawal', { isLoading: true, error: null, mfaId: null });
  try {
    const hasMethods = await loadWithdrawalMethods(context, isSameVisit);
    if (!isSameVisit()) return false;
    // The hosted cashier is opened only if hasMethods is false, since || stops at the first true
    // value.
    return hasMethods || showHostedWithdrawal();
  } catch (thrown) {
    const error = await toApiError(thrown);
    if (!isSameVisit()) return false;
    assign('withdrawal', { isLoading: false, error });
    return showHostedWithdrawal();
  }
}

/** The same behind a view that stays, whatever comes of it. False when nothing new is known. */
export async function refreshWithdrawalMethods(): Promise<boolean> {
  const context = getApiContext();
  if (!context) return false;
  const isSameVisit = markVisit();
  try {
    // The returned boolean is ignored on purpose: an answer without methods is still news, and it
    // is in the store by now.
    await loadWithdrawalMethods(context, isSameVisit);
    return isSameVisit();
  } catch {
    return false;
  }
}

/** What a withdrawal begins with: deposits that can still be sent back go before it. */
export async function prepareWithdraw(): Promise<{ canWithdraw: boolean; hasDeposits: boolean }> {
  const context = getApiContext();
  if (!context) return { canWithdraw: false, hasDeposits: false };
  const isSameVisit = markVisit();
  // The first two reads swallow their own failures, so a lost list counts as no deposits and a
  // lost balance as null. fetchPermissions has no such catch, and its rejection would reach the
  // caller.
  const [refundableDeposits, walletBalance] = await Promise.all([
    cashierApi.getRefundableDeposits(context).catch(() => []),
    cashierApi.getWalletBalance(context).catch(() => null),
    fetchPermissions(),
  ]);
  if (!isSameVisit()) return { canWithdraw: false, hasDeposits: false };
  assign('withdrawal', { refundableDeposits, walletBalance });
  return { canWithdraw: getState().permissions.canWithdraw, hasDeposits: refundableDeposits.length > 0 };
}

/**
 * Whether the deposit was sent back. When the answer is lost it may have been, so the list decides:
 * the service takes a refunded deposit off it. Without the list nobody knows.
 */
async function sendRefund(context: CashierApiContext, deposit: RefundableDeposit): Promise<boolean | 'unknown'> {
  const { paymentReference, refundableAmount, currency, universe } = deposit;
  const request = { paymentReference, amountToRefund: refundableAmount, currency, universe };
  try {
    // A status other than 'Approved' gives false, which submitRefund reports as declined.
    return (await cashierApi.submitRefund(context, request)).ppStatus === 'Approved';
  } catch (thrown) {
    // A clear refusal is passed on. Only a lost answer is worth looking up in the list.
    if (!isOutcomeUnknown(thrown)) throw thrown;
    const left = await cashierApi.getRefundableDeposits(context).catch(() => undefined);
    if (!left) return 'unknown';
    // Say the answer for deposit A is lost. If A is still listed, the first error is thrown again;
    // if A is gone, the refund counts as done; if the list can't be read either, the result is
    // 'unknown'.
    if (left.some((each) => each.paymentReference === paymentReference)) throw thrown;
    return true;
  }
}

const REFUND_DECLINED = {
  title: 'Refund Declined',
  message: 'Your refund was declined by the bank, please contact support for additional help.',
};
const REFUND_UNCONFIRMED = {
  title: "We couldn't confirm your refund",
  message:
    'We lost the connection before the answer came. Your refund may be on its way, so check your balance before you try again.',
};

export async function submitRefund(): Promise<void> {
  const deposit = getState().transaction.selectedRefundDeposit;
  const context = getApiContext();
  // isModalLoading is the lock: it is raised below before the first wait, so a second press
  // returns here and sends no second refund.
  if (!deposit || !context || getState().ui.isModalLoading) return;
  if (isCashierDisabled()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
    return;
  }
  const isSameVisit = markVisit();
  const report = { paymentType: deposit.paymentMethod, amount: centsToDollars(deposit.refundableAmount) };
  assign('ui', { isModalLoading: true });
  startRefundTiming(deposit.paymentMethod);
  try {
    const isRefunded = await sendRefund(context, deposit);
    // The comparison with true is needed, because 'unknown' is a non-empty string and would pass
    // as truthy.
    if (isRefunded === true) {
      endRefundTiming('Success');
      trackRefundSuccess(report);
      // The refund has succeeded by now, so a failed balance read gives null instead of leading to
      // the catch. The success is tracked above, before the visit is checked, so it counts even if
      // the player has left.
      const walletBalance = await cashierApi.getWalletBalance(context).catch(() => null);
      if (!isSameVisit()) return;
      // The list is taken from the store after the waits, so changes made in the meantime are
      // kept.
      const refundableDeposits = getState().withdrawal.refundableDeposits.filter(
        ({ paymentReference }) => paymentReference !== deposit.paymentReference,
      );
      assign('withdrawal', { refundableDeposits, walletBalance });
      closeModal();
      navigateWithoutHistory('REFUND_SUCCESS');
      return;
    }
    endRefundTiming('Failure');
    trackRefundFailure({ ...report, errorMessage: isRefunded === 'unknown' ? 'unconfirmed' : 'declined' });
    if (!isSameVisit()) return;
    const texts = isRefunded === 'unknown' ? REFUND_UNCONFIRMED : REFUND_DECLINED;
    openModal({ type: 'CASHIER_ERROR', data: { ...texts, origin: 'refund' } });
  } catch (thrown) {
    const { code, message } = await toApiError(thrown);
    endRefundTiming('Failure');
    trackRefundFailure({ ...report, errorMessage: message });
    if (isSameVisit()) openModal({ type: 'CASHIER_ERROR', data: { code, message, origin: 'refund' } });
  } finally {
    // The lock is released on success, decline and error alike, but not for a visit that has
    // ended.
    if (isSameVisit()) assign('ui', { isModalLoading: false });
  }
}
