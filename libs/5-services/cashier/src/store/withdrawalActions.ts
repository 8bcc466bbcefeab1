/*
 * Reads what the withdrawal views show and writes it into the `withdrawal` part of the store.
 * Opening goes through `fetchWithdrawalMethods`, which ends in the hosted cashier when the reading
 * fails or yields no method, while `refreshWithdrawalMethods` repeats the reading without leaving
 * the view. Each exported function takes a visit mark before its first wait and checks it
 * afterwards, so an answer that comes after the visit has ended is not written into `withdrawal`.
 */
import { brandCode } from '@varantis/core-buildtime-config';
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { cashierApi } from '../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../api/context';
import { toApiError } from '../api/errors';
import { buildCashierMethods } from '../methods/buildCashierMethods';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import { WITHDRAWAL_MIN_CENTS } from '../money/smallestAmounts';
import { reportNuveiFallback } from '../reports/monitoring';
import { assign, getState, markVisit } from './cashierState';
import { navigateWithoutHistory } from './navigation';
import { initializePendingWithdrawals } from './pendingWithdrawals';
import { fetchPermissions } from './permissions';

function showHostedWithdrawal(): false {
  assign('ui', { nuveiIsFallback: true, isOpen: true });
  navigateWithoutHistory('NUVEI_CASHIER_WITHDRAWAL');
  reportNuveiFallback('withdrawal');
  return false;
}

/** Why no method can be pressed. */
function explainBalance(cents: number): string | null {
  // Zero is below the minimum too, so it is told apart first; a balance of exactly the minimum
  // gives null.
  if (cents <= 0) return 'You have no funds available to withdraw at this time.';
  return cents < WITHDRAWAL_MIN_CENTS
    ? `The smallest withdrawal is ${formatDollarDisplay(WITHDRAWAL_MIN_CENTS)}.`
    : null;
}

/** Reads methods, balance and pending withdrawals. False when there is no method at all; fails by throwing. */
async function loadWithdrawalMethods(context: CashierApiContext, isSameVisit: () => boolean): Promise<boolean> {
  // A failed read of the pending list becomes `hasPending` false instead of rejecting the pair; a
  // failed read of the methods still throws to the caller.
  const [answer, hasPending] = await Promise.all([
    cashierApi.getWithdrawalMethods(context, resolveAPIBrand(brandCode)),
    initializePendingWithdrawals({ entryPoint: 'withdrawal' }).then(
      () => true,
      () => false,
    ),
  ]);
  // False here only means a late answer, so callers ask `isSameVisit` again before they take it
  // for a lack of methods.
  if (!isSameVisit()) return false;
  // The same list comes with the methods.
  if (!hasPending) assign('pendingWithdrawalsQuery', { data: answer.pendingWithdrawals, entryPoint: 'withdrawal' });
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
    balanceBannerMessage: explainBalance(withdrawableBalance),
  });
  // A saved method that is hidden does not count: with no available method and two hidden saved
  // ones this is false.
  return available.length > 0 || saved.some(({ restriction }) => restriction.severity !== 'hidden');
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
    return hasMethods || showHostedWithdrawal();
  } catch (thrown) {
    // Converting the error waits as well, so the visit is checked after it, not before.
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
    await loadWithdrawalMethods(context, isSameVisit);
    // Having no methods counts as success here; the result only says whether the answer was for
    // this visit.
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
  // A failed read of the deposits counts as none and a failed balance as null; neither stops the
  // withdrawal, but a failure of `fetchPermissions` rejects the whole call.
  const [refundableDeposits, walletBalance] = await Promise.all([
    cashierApi.getRefundableDeposits(context).catch(() => []),
    cashierApi.getWalletBalance(context).catch(() => null),
    fetchPermissions(),
  ]);
  if (!isSameVisit()) return { canWithdraw: false, hasDeposits: false };
  assign('withdrawal', { refundableDeposits, walletBalance });
  return { canWithdraw: getState().permissions.canWithdraw, hasDeposits: refundableDeposits.length > 0 };
}
