import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { z } from 'zod';
import { cashierApi } from '../api/cashierApi';
import { getApiContextOrThrow } from '../api/context';
import { CashierError } from '../api/errors';
import { PAYMENT_RULES } from '../outcomes/paymentRules';
import { tellLateFailure, tellLateSuccess } from '../outcomes/tellLate';
import { assign, getState } from '../store/cashierState';
import { closeModal } from '../store/navigation';

/** The deposit that is sent back, and the key of this try. */
const SentRefundSchema = z.object({ reference: z.string().min(1), cents: z.int(), key: z.string() });

type RefundOutcome = Outcome<z.infer<typeof SentRefundSchema>, true>;

export const DECLINED = 'declined';

/** Whether the player still looks at the question whose answer this is. */
export const isAskedAbout = (reference: string): boolean =>
  getState().ui.modal?.type === 'REFUND_CONFIRM' &&
  getState().transaction.selectedRefundDeposit?.paymentReference === reference;

export function forgetDeposit(reference: string): void {
  const refundableDeposits = getState().withdrawal.refundableDeposits.filter(
    ({ paymentReference }) => paymentReference !== reference,
  );
  assign('withdrawal', { refundableDeposits });
}

/** For a player who has closed the cashier, or its question, since. */
export function tellLateRefund(outcome: RefundOutcome): void {
  const { cents, reference } = outcome.request;
  const amount = formatDollarDisplay(cents);
  if (outcome.state === 'done') {
    // After a restart they may have come as far as the same question again.
    if (isAskedAbout(reference)) closeModal();
    forgetDeposit(reference);
    tellLateSuccess(`Your refund of ${amount} is on its way`);
  }
  if (outcome.state === 'failed') {
    tellLateFailure(`Your refund of ${amount} didn't go through`, 'The money is still in your account.');
  }
}

/** By the deposit's reference. */
export const refunds = createOutcomes<z.infer<typeof SentRefundSchema>, true>({
  ...PAYMENT_RULES,
  name: 'refund',
  request: SentRefundSchema,
  async readRecord({ reference, key }) {
    const deposit = await cashierApi.findDeposit(getApiContextOrThrow(), reference);
    if (deposit?.isRefunded) return { done: true };
    if (deposit?.declinedRefund === key) return { refused: new CashierError(DECLINED, DECLINED) };
    if (deposit && deposit.isRefunded !== false) throw new Error('The record does not say whether it was refunded');
    return undefined;
  },
  onLateOutcome: tellLateRefund,
});
