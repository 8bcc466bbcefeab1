/*
 * Takes a withdrawal from the press of the button to its end on screen. Both exported actions go
 * through `submit`, which keeps a second one out, and then `send`, which prepares the request,
 * hands it to `withdrawals` under the key `ONE` and acts on the outcome. An answer with an `mfaId`
 * is a stop halfway: the request stays in the store as `sent`, and completing it sends that same
 * request with the code's id. `markVisit` yields a test for whether the player is still in the
 * visit that began the work, and it decides how the end is shown.
 */
import { brandCode } from '@varantis/core-buildtime-config';
import { resolveCurrency } from '@varantis/core-jurisdiction';
import { centsToDollars } from '@varantis/platform';
import { cashierApi } from '../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../api/context';
import type { WithdrawalRequest } from '../api/converters';
import { CashierError, hasNeverArrived, toApiError } from '../api/errors';
import { isCashierDisabled } from '../flags/cashierFlags';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import { useOpenRequest } from '../outcomes/OpenRequestNotice';
import { ONE } from '../outcomes/paymentRules';
import { trackWithdrawalAttempt, trackWithdrawalFailure, trackWithdrawalSuccess } from '../reports/analytics';
import { endWithdrawalTiming, startWithdrawalTiming } from '../reports/monitoring';
import { assign, getState, markVisit } from '../store/cashierState';
import { clearViewHistory, goBack, navigate, navigateWithoutHistory, openModal } from '../store/navigation';
import { initializePendingWithdrawals } from '../store/pendingWithdrawals';
import { WITHDRAWAL_MIN_CENTS } from '../money/smallestAmounts';
import type { CashierState, WithdrawalOrder } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';
import { refreshWithdrawalMethods } from '../store/withdrawalActions';
import { buildWithdrawalRequest } from './buildWithdrawalRequest';
import { REJECTED, tellLateWithdrawal, withdrawals } from './withdrawals';

/**
 * Amounts are in cents and both limits are inclusive: with a balance of 9000, an amount of 9000 is
 * within it and 9001 is not. A missing balance counts as 0, so a positive amount is refused until
 * the balance is known.
 */
export function selectMayWithdraw({ transaction, withdrawal }: CashierState): boolean {
  const { selectedMethod, amount = 0 } = transaction;
  const { withdrawableBalance = 0 } = withdrawal;
  return selectedMethod !== null && amount >= WITHDRAWAL_MIN_CENTS && amount <= withdrawableBalance;
}

/** From the press until it is known what became of the withdrawal. */
export function useIsWithdrawing(): boolean {
  // The flag covers the time before the request is handed over, such as the wait for a reference.
  // The open request covers one that `withdrawals` still holds while the flag is not set.
  const isSubmitting = useCashierStore(({ withdrawal }) => withdrawal.isSubmitting);
  const hasOpenWithdrawal = useOpenRequest(withdrawals, ONE) !== undefined;
  return isSubmitting || hasOpenWithdrawal;
}

/** Under a new reference each time: the service repeats its first answer to whatever comes under one again. */
async function buildRequest(
  { jurisdictionCode }: CashierApiContext,
  amountCents: number,
  paymentInstrumentId: string,
): Promise<WithdrawalRequest> {
  // `send` clears the reference once it is used, so a second try usually comes through this
  // refresh. The state is read again afterwards because a copy from before the wait would still
  // lack the new reference.
  if (!getState().withdrawal.deviceTransactionId) await refreshWithdrawalMethods();
  const { deviceTransactionId } = getState().withdrawal;
  // Nothing has been sent at this point. `send` catches this and shows it through `fail`.
  if (!deviceTransactionId) throw new CashierError('NO_REFERENCE', 'Your withdrawal was not sent. Please try again.');
  const brand = resolveAPIBrand(brandCode);
  const currency = resolveCurrency(jurisdictionCode);
  return buildWithdrawalRequest({ amountCents, currency, brand, paymentInstrumentId, deviceTransactionId });
}

function showAccepted(): void {
  // Emptied before the success view opens, so that going back doesn't lead to the form of a
  // withdrawal that was already accepted.
  clearViewHistory();
  navigateWithoutHistory('WITHDRAWAL_SUCCESS');
  // Neither awaited nor reported: the withdrawal stands, whatever becomes of loading this list.
  initializePendingWithdrawals({ entryPoint: 'withdrawal' }).catch(() => undefined);
}

/** Back to the form: the code has been used, and another one is sent with the next try. */
function leaveCodeScreen(): void {
  if (getState().ui.view === 'WITHDRAWAL_MFA') goBack();
}

const NEVER_ARRIVED = 'Your withdrawal never reached us, and the money is still in your account. Please try again.';

async function fail(thrown: unknown, amount: number, isSameVisit: () => boolean): Promise<void> {
  const { code, message } = await toApiError(thrown);
  endWithdrawalTiming('Failure');
  const errorType = code === REJECTED ? REJECTED : 'error';
  trackWithdrawalFailure({ amount, errorCode: code, errorMessage: message, errorType });
  // The failure is reported above in either case, but the screen belongs to the visit that sent
  // the withdrawal.
  if (!isSameVisit()) return;
  leaveCodeScreen();
  // Asked of the error as it was thrown, not of the converted one. A request that never arrived
  // gets the fixed text and no refresh, since it can't have changed the balance.
  const isRefused = !hasNeverArrived(thrown);
  const text = isRefused ? message : NEVER_ARRIVED;
  openModal({ type: 'CASHIER_ERROR', data: { code, message: text, origin: 'withdrawal' } });
  // The balance may have gone down since the form was opened: tried again as it is, it would be refused again.
  if (isRefused) void refreshWithdrawalMethods();
}

async function send(
  context: CashierApiContext,
  { cents, method }: WithdrawalOrder,
  prepare: () => WithdrawalRequest | Promise<WithdrawalRequest>,
  mfaId?: string,
): Promise<void> {
  // Taken before the first wait, so that it stands for the visit in which the player pressed.
  const isSameVisit = markVisit();
  const amount = centsToDollars(cents);
  let request: WithdrawalRequest;
  try {
    request = await prepare();
  } catch (thrown) {
    await fail(thrown, amount, isSameVisit);
    return;
  }
  // The player left during the preparation. Nothing has been sent yet, so the withdrawal is
  // dropped without a word.
  if (!isSameVisit()) return;
  const reference = request.deviceTransactionId;
  // `sent` is what `completeWithdrawal` sends again. Clearing the reference in the same step makes
  // the next new withdrawal fetch its own.
  assign('withdrawal', { sent: { cents, method, request }, deviceTransactionId: undefined });
  startWithdrawalTiming(method.type, reference);
  trackWithdrawalAttempt({ amount });
  const outcome = await withdrawals.send(ONE, { reference, cents, hasCode: mfaId !== undefined }, async () => {
    const answer = await cashierApi.submitWithdrawal(context, request, mfaId);
    // Thrown so that a refusal ends as `failed`, just like one that `readRecord` finds later.
    if (answer.isRejected) throw new CashierError(REJECTED, '');
    return answer;
  });
  // An earlier one was still open, and its own end has been told.
  if (outcome.state === 'left' || outcome.request.reference !== reference) return;
  // An answer that asks for a code is neither a failure nor a success yet, so it passes both
  // branches and no end is reported.
  if (outcome.state === 'failed') {
    await fail(outcome.error, amount, isSameVisit);
  } else if (!outcome.result.mfaId) {
    endWithdrawalTiming('Success');
    trackWithdrawalSuccess({ amount });
  }
  // When the visit is over, `fail` has only reported, and the notice is given here. A failure
  // within the visit has been shown already and matches none of these branches.
  if (!isSameVisit()) {
    tellLateWithdrawal(outcome);
  } else if (outcome.state === 'done' && outcome.result.mfaId) {
    assign('withdrawal', { mfaId: outcome.result.mfaId });
    // A withdrawal sent from the code screen can be asked for a code again, and the screen must
    // not be opened on top of itself.
    if (getState().ui.view !== 'WITHDRAWAL_MFA') navigate('WITHDRAWAL_MFA');
  } else if (outcome.state === 'done') {
    showAccepted();
  }
}

async function submit(...order: Parameters<typeof send>): Promise<void> {
  // Nothing is awaited between this test and setting the flag below, so two quick presses can't
  // both get through.
  if (getState().withdrawal.isSubmitting || withdrawals.open$[ONE]?.peek()) return;
  if (isCashierDisabled()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
    return;
  }
  const isSameVisit = markVisit();
  assign('withdrawal', { isSubmitting: true });
  await send(...order);
  // After a new visit has begun, the flag is no longer this call's to clear.
  if (isSameVisit()) assign('withdrawal', { isSubmitting: false });
}

/** Withdraws what the player has chosen, once however often it is pressed. Every end of it is shown here. */
export async function submitWithdrawal(): Promise<void> {
  const context = getApiContext();
  const state = getState();
  const { selectedMethod, amount = 0 } = state.transaction;
  // With `||` an empty identifier falls back to the id as well, which `??` would let through.
  const instrument = selectedMethod?.identifier || selectedMethod?.id;
  if (!context || !selectedMethod || !instrument || !selectMayWithdraw(state)) return;
  // Amount and method are fixed here, so a change in the form during the preparation doesn't reach
  // the request.
  const order = { cents: amount, method: selectedMethod };
  await submit(context, order, () => buildRequest(context, amount, instrument));
}

/** Sends the withdrawal that waits for a code again, with the code's id. */
export async function completeWithdrawal(mfaId: string): Promise<void> {
  const context = getApiContext();
  const { sent } = getState().withdrawal;
  // The stored request goes out as it was, with its reference, so `buildRequest` isn't run a
  // second time.
  if (context && sent) await submit(context, sent, () => sent.request, mfaId);
}
