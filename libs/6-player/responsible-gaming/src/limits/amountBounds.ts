/*
 * Checks an entered amount against the range on offer and returns the message to show, or
 * undefined if it can stand. All comparing is done in cents, whatever unit the form uses.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { dollarsToCents } from '@varantis/platform';

import { getMaxFromOptions, NO_LIMIT, type LimitGroup } from './limitForm';
import type { DepositLimitOptions, WalletLimitOptions } from './limitSchemas';

const LEAST_CENTS = 100;

/**
 * Either part may be missing, for instance before its options have arrived. The upper bound then
 * falls back to the default of getMaxFromOptions.
 */
export interface AmountBounds {
  deposit?: DepositLimitOptions;
  wallet?: { wagering: WalletLimitOptions['wagering']; loss?: WalletLimitOptions['loss'] };
}

function rangeOf({ deposit, wallet }: AmountBounds, group: LimitGroup, period: string): [number, number] {
  if (period === 'perwager') {
    const { min, max } = wallet?.wagering.perwager ?? { min: 0, max: 0 };
    // A maximum of 0 counts as none given, and the empty list then yields 1,000,000 cents. The
    // minimum can raise the floor of 100 cents but not lower it.
    return [Math.max(min, LEAST_CENTS), max || getMaxFromOptions([])];
  }
  const options = { depositLimits: deposit, wagerLimits: wallet?.wagering, lossLimits: wallet?.loss, loginLimits: {} };
  return [LEAST_CENTS, getMaxFromOptions((options[group] as Record<string, string[]> | undefined)?.[period])];
}

/** Why an amount can't be a limit. To have none always works. */
export function problemWith(bounds: AmountBounds, group: LimitGroup, period: string, value: string) {
  if (group === 'loginLimits' || value === '' || value === NO_LIMIT) return undefined;
  // A single wager is typed in dollars: "25" becomes 2500 before it is compared. The other amounts
  // are in cents already.
  const cents = period === 'perwager' ? dollarsToCents(Number(value)) : Number(value);
  const [least, most] = rangeOf(bounds, group, period);
  if (cents < least) return `Enter at least ${formatDollarDisplay(least)}`;
  return cents > most ? `Enter at most ${formatDollarDisplay(most)}` : undefined;
}
