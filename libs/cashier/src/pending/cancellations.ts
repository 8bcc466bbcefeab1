/*
 * Describes to createOutcomes how the cancelling of a withdrawal is followed up: the shape of the
 * request, how its result is read from the service, and what the player is told when the outcome
 * comes late. The shared PAYMENT_RULES fill in the rest.
 */
import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { z } from 'zod';
import { cashierApi } from '../api/cashierApi';
import { getApiContextOrThrow } from '../api/context';
import { PAYMENT_RULES } from '../outcomes/paymentRules';
import { moneyText, tellLateFailure, tellLateSuccess } from '../outcomes/tellLate';

/** The withdrawal that is cancelled. */
const SentCancellationSchema = z.object({ reference: z.string().min(1), cents: z.int() });

/** For a player who has gone elsewhere since. */
export function tellLateCancellation(outcome: Outcome<z.infer<typeof SentCancellationSchema>, true>): void {
  const amount = moneyText(outcome.request.cents);
  // An outcome in a state other than done or failed is passed over in silence.
  if (outcome.state === 'done') tellLateSuccess(`Your withdrawal of ${amount} was cancelled`);
  if (outcome.state === 'failed') {
    tellLateFailure(`Your withdrawal of ${amount} wasn't cancelled`, 'The money is still on its way.');
  }
}

/** By the withdrawal's reference. */
export const cancellations = createOutcomes<z.infer<typeof SentCancellationSchema>, true>({
  ...PAYMENT_RULES,
  name: 'cancelled-withdrawal',
  request: SentCancellationSchema,
  // Nothing but the status 'cancelled' counts as done. A withdrawal that isn't found, or has
  // another status, gives undefined, which is no answer rather than a failure.
  readRecord: async ({ reference }) =>
    (await cashierApi.findWithdrawal(getApiContextOrThrow(), reference))?.status === 'cancelled'
      ? { done: true }
      : undefined,
  onLateOutcome: tellLateCancellation,
});
