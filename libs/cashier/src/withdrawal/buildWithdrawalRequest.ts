import type { WithdrawalRequest } from '../api/converters';

/** What leaves the account is below zero. */
export const buildWithdrawalRequest = <Rest extends Omit<WithdrawalRequest, 'amount'>>({
  amountCents,
  ...rest
}: Rest & { amountCents: number }) => ({
  ...rest,
  amount: { amount: amountCents === 0 ? 0 : -amountCents, currency: 'USD' },
});
