/*
 * Derives from the cashier's state what the deposit views ask: which saved methods to offer,
 * whether methods or session are being fetched, whether the session has lapsed and whether the
 * form may submit. Nothing here changes the state; one list is cached beside it.
 */
import { platformNow } from '@varantis/platform';

import { getRequiresAmount } from '../methods/catalogue';
import type { CashierMethod } from '../methods/types';
import { DEPOSIT_MIN_CENTS } from '../money/smallestAmounts';
import type { CashierState } from './types';

export const WITHDRAWAL_PROCESSING_TIME = '2-4 Days';

/**
 * Keyed by the `saved` array itself: a new fetch stores a new array and so misses the cache.
 * Changing an array in place would leave the old list in use.
 */
const offered = new WeakMap<readonly CashierMethod[], readonly CashierMethod[]>();

/** The saved methods that may be offered, as one list until the methods are fetched again. */
export function selectAvailableDepositMethods({ paymentMethods: { saved } }: CashierState): readonly CashierMethod[] {
  let list = offered.get(saved);
  if (!list) {
    list = saved.filter(({ restriction }) => restriction.severity !== 'hidden');
    offered.set(saved, list);
  }
  return list;
}

export const selectIsDepositMethodsLoading = ({ paymentMethods }: CashierState): boolean =>
  paymentMethods._fetchReason === 'default';

export const selectIsDepositSessionRefreshing = ({ paymentMethods }: CashierState): boolean =>
  paymentMethods._fetchReason === 'token-expiration';

export function selectIsDepositSessionExpired({ paymentMethods }: CashierState): boolean {
  const expiresAt = Date.parse(paymentMethods.openedOrder?.expiresAt ?? '');
  // A date that can't be parsed gives NaN, and comparing with NaN is false, so it doesn't count as
  // expired.
  return expiresAt <= platformNow();
}

interface DepositCheck {
  amountInCents: number;
  hasReachedMaxDepositCountPerDay: boolean;
  /** Inclusive, as the minimum is. */
  maxAmountInCents?: number;
  minAmountInCents: number;
  paymentMethodName: string;
}

export function depositValidator(check: DepositCheck): { isValid: boolean } {
  const { amountInCents, minAmountInCents, maxAmountInCents = Infinity } = check;
  if (check.hasReachedMaxDepositCountPerDay) return { isValid: false };
  const isInBounds = amountInCents >= minAmountInCents && amountInCents <= maxAmountInCents;
  // With bounds of 1000 and 5000, both of these pass and 5001 fails, unless the method requires no
  // amount. The daily limit above refuses either kind.
  return { isValid: isInBounds || !getRequiresAmount(check) };
}

/** Whether the deposit form may submit. The submit button asks it too: a form knows nothing of the amount. */
export function selectDepositValidation({ transaction, paymentMethods }: CashierState): { valid: boolean } {
  const { selectedMethod, amount = 0 } = transaction;
  if (!selectedMethod) return { valid: false };
  // A `maxAmount` of 0 is passed on as undefined and becomes Infinity in the validator, so it sets
  // no upper bound.
  const { isValid } = depositValidator({
    paymentMethodName: selectedMethod.type,
    hasReachedMaxDepositCountPerDay: paymentMethods.dailyDepositLimit?.limitReached ?? false,
    amountInCents: amount,
    minAmountInCents: DEPOSIT_MIN_CENTS,
    maxAmountInCents: selectedMethod.maxAmount || undefined,
  });
  return { valid: isValid };
}
