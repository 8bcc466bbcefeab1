import { betslipStore$, setPendingPriceOrLineChange } from './betslipStore';
import type { PriceChangeDirection } from './models';
import { shouldAutoAcceptOddsChange } from './placeWagerStore';

/**
 * Asks the player to accept a change, unless their preference already does. It speaks of odds only: a new
 * line is always asked about.
 */
export function notePriceOrLineChange(direction: PriceChangeDirection, isLineChange = false): void {
  const isAccepted = shouldAutoAcceptOddsChange(betslipStore$.oddsPreference.peek(), direction);
  if (isLineChange || !isAccepted) setPendingPriceOrLineChange(true);
}
