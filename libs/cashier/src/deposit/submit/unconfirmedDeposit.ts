import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { z } from 'zod';
import { cashierApi } from '../../api/cashierApi';
import type { CashierApiContext } from '../../api/context';

const PaymentSchema = z.object({
  reference: z.string().min(1),
  /** Amount and method: another payment gets another reference. */
  referenceFor: z.string(),
});

type SentPayment = z.infer<typeof PaymentSchema>;

const storage = createPersistentStorage('unconfirmed_deposit_');

const keyOf = ({ globalId, universe }: CashierApiContext) => `${globalId}.${universe}`;

/** From before it is sent until its outcome is known. What the device can't keep is no reason to refuse a deposit. */
export const keepPayment = (context: CashierApiContext, payment: SentPayment): Promise<void> =>
  storage.set(keyOf(context), JSON.stringify(payment)).catch(() => undefined);

export const forgetPayment = (context: CashierApiContext): Promise<void> =>
  storage.remove(keyOf(context)).catch(() => undefined);

/**
 * The payment whose answer never came, also when the cashier or the app was closed since: sent again under its
 * reference, it is booked once. Null when there is none, or when it turns out to have gone through.
 */
export async function recallPayment(context: CashierApiContext): Promise<SentPayment | null> {
  const read = (stored: unknown) => PaymentSchema.nullable().parse(stored);
  const payment = await readStoredRecord(storage, keyOf(context), read, null);
  if (!payment) return null;
  const { payments } = await cashierApi.getCompletedDeposits(context).catch(() => ({ payments: [] }));
  if (!payments.some(({ reference }) => reference === payment.reference)) return payment;
  await forgetPayment(context);
  return null;
}
