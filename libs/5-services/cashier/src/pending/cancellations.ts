import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { createOutcomes, RequestFailedError, type Outcome } from '@varantis/core-networking';
import { z } from 'zod';
import { cashierApi } from '../api/cashierApi';
import { getApiContextOrThrow, type CashierApiContext } from '../api/context';
import { PAYMENT_RULES } from '../outcomes/paymentRules';
import { tellLateFailure, tellLateSuccess } from '../outcomes/tellLate';
import { getState } from '../store/cashierState';
import { navigateWithoutHistory } from '../store/navigation';
import type { CashierView } from '../store/types';

/** The withdrawal that is cancelled. */
const SentCancellationSchema = z.object({ reference: z.string().min(1), cents: z.int() });

const VIEWS_OF_ONE: ReadonlySet<CashierView> = new Set([
  'PENDING_WITHDRAWAL_DETAILS',
  'PENDING_WITHDRAWAL_CANCELLATION_CONFIRMATION',
]);

/** For a player who has gone elsewhere since. */
export function tellLateCancellation(outcome: Outcome<z.infer<typeof SentCancellationSchema>, true>): void {
  const { cents, reference } = outcome.request;
  const amount = formatDollarDisplay(cents);
  if (outcome.state === 'done') {
    // What these views show of it is about to leave the list.
    const { ui, pendingWithdrawalsQuery } = getState();
    const isShown = VIEWS_OF_ONE.has(ui.view) && pendingWithdrawalsQuery.openedId === reference;
    if (ui.isOpen && isShown) navigateWithoutHistory('PENDING_WITHDRAWAL_CANCELLATION_SUCCESS');
    tellLateSuccess(`Your withdrawal of ${amount} was cancelled`);
  }
  if (outcome.state === 'failed') {
    tellLateFailure(`Your withdrawal of ${amount} wasn't cancelled`, 'The money is still on its way.');
  }
}

const isCancelled = async (context: CashierApiContext, reference: string): Promise<boolean> =>
  (await cashierApi.findWithdrawal(context, reference))?.status === 'cancelled';

/**
 * Only the record proves it. A success holds nothing, so anything on the way may have given it; and what can't be
 * cancelled any more may have been cancelled on another device.
 */
export async function cancelProvably(context: CashierApiContext, reference: string): Promise<true> {
  const failure: unknown = await cashierApi.cancelWithdrawal(context, reference).then(
    () => new RequestFailedError(),
    (error: unknown) => error,
  );
  if (await isCancelled(context, reference).catch(() => false)) return true;
  throw failure;
}

/** By the withdrawal's reference. */
export const cancellations = createOutcomes<z.infer<typeof SentCancellationSchema>, true>({
  ...PAYMENT_RULES,
  name: 'cancelled-withdrawal',
  request: SentCancellationSchema,
  readRecord: async ({ reference }) =>
    (await isCancelled(getApiContextOrThrow(), reference)) ? { done: true } : undefined,
  onLateOutcome: tellLateCancellation,
});
