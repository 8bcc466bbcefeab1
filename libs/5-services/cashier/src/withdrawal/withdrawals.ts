/*
 * Defines how a sent withdrawal is followed until its end is known. `createOutcomes` gets the
 * payment rules, the shape of a sent withdrawal, `readRecord` to look up one whose answer was
 * lost, and `tellLateWithdrawal` for an end that comes after the player has left. The form's code
 * sends through the resulting `withdrawals` and uses the same late notice.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { z } from 'zod';
import { cashierApi } from '../api/cashierApi';
import { getApiContextOrThrow } from '../api/context';
import { v2ToV1ResponsePayloadNormalizer, type WithdrawalResult } from '../api/converters';
import { CashierError } from '../api/errors';
import { PAYMENT_RULES } from '../outcomes/paymentRules';
import { tellLateFailure, tellLateSuccess } from '../outcomes/tellLate';

/**
 * Holds what is needed to find the withdrawal again and to name its amount: `reference` must not
 * be empty, and `cents` is a whole number.
 */
const SentWithdrawalSchema = z.object({
  reference: z.string().min(1),
  cents: z.int(),
  /** Sent with the code that the first answer had asked for. */
  hasCode: z.boolean(),
});

type SentWithdrawal = z.infer<typeof SentWithdrawalSchema>;
type WithdrawalOutcome = Outcome<SentWithdrawal, WithdrawalResult>;

/** The service said no, and gave no reason. */
export const REJECTED = 'rejected';

/**
 * `undefined` means that the end isn't known yet, `refused` becomes a failed outcome and `done` a
 * finished one.
 */
async function readRecord({ reference, hasCode }: SentWithdrawal) {
  const record = await cashierApi.findWithdrawal(getApiContextOrThrow(), reference);
  // It still waits for the code that is on its way.
  if (!record || (hasCode && record.status === 'requiresMfa')) return undefined;
  // Settled before the normalizer, so that a cancelled withdrawal keeps its own code and message
  // instead of a bare refusal.
  if (record.status === 'cancelled')
    return { refused: new CashierError('cancelled', 'This withdrawal was cancelled.') };
  // A result that asks for a code also comes back as `done`, so whoever reads the outcome must
  // look at `mfaId` before calling it paid.
  const result = v2ToV1ResponsePayloadNormalizer(record);
  return result.isRejected ? { refused: new CashierError(REJECTED, '') } : { done: result };
}

/** For a player who has closed the cashier since. */
export function tellLateWithdrawal(outcome: WithdrawalOutcome): void {
  const amount = formatDollarDisplay(outcome.request.cents);
  // A withdrawal that still waits for a code is told as not gone through, since the player has
  // left the place to enter it. For `left` nothing is said.
  if (outcome.state === 'done' && !outcome.result.mfaId) {
    tellLateSuccess(`Your withdrawal of ${amount} is on its way`);
  } else if (outcome.state !== 'left') {
    tellLateFailure(`Your withdrawal of ${amount} didn't go through`, 'The money is still in your account.');
  }
}

export const withdrawals = createOutcomes<SentWithdrawal, WithdrawalResult>({
  ...PAYMENT_RULES,
  name: 'withdrawal',
  request: SentWithdrawalSchema,
  readRecord,
  onLateOutcome: tellLateWithdrawal,
});
