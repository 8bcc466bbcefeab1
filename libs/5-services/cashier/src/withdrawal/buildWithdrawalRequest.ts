import type { WithdrawalRequest } from '../api/converters';

/** What leaves the account is below zero. */
export const buildWithdrawalRequest = <Rest extends Omit<WithdrawalRequest, 'amount'>>({
  amountCents,
  currency,
  ...rest
}: Rest & { amountCents: number; currency: string }) => ({
  ...rest,
  amount: { amount: amountCents === 0 ? 0 : -amountCents, currency },
});
