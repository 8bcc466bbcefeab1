/*
 * Plain arithmetic without shared state, in two groups: payouts and the stake needed for a win,
 * then the cost of stakes with or without tax.
 */
import { americanToDecimalOdds, fractionToDecimal, type Odds } from '@varantis/ui/sbk/Odds';

// What stakes pay and cost, in dollars. A payout includes the stake.

export const payoutForOddsAmerican = (american: number, stakeCents: number): number =>
  (stakeCents / 100) * americanToDecimalOdds(american);

export const payoutForOddsFractional = (fraction: string, stakeCents: number): number =>
  (stakeCents / 100) * fractionToDecimal(fraction);

/** In dollars, stake included. A fractional price is the exact one, so it goes first. */
export function payoutForWager(odds: Odds, wager: number, lines: number): number {
  // A fraction that can't be read doesn't fall back to `decimal`; the check below then makes the
  // payout 0.
  const decimal = odds.fractional ? fractionToDecimal(odds.fractional) : (odds.decimal ?? 0);
  const payout = wager * decimal * lines;
  return wager > 0 && lines > 0 && decimal > 0 && Number.isFinite(payout) ? payout : 0;
}

/**
 * A win of 15 at 2.5 needs 15 / 1.5 = 10. At 1 or less nothing can be won, and 0 avoids dividing
 * by zero.
 */
export const wagerForWinnings = ({ decimal }: Odds, winnings: number): number =>
  decimal != null && decimal > 1 ? winnings / (decimal - 1) : 0;

export const computeTotalWagerExcludingTax = (wagerPerLine: number, lines: number): number => wagerPerLine * lines;

/**
 * Taxes come in cents: 10 on 3 lines with a tax of 50 costs 30.5.
 */
export const computeTotalWager = (
  wagerPerLine: number,
  lines: number,
  taxes: readonly { amount: number }[] = [],
): number =>
  computeTotalWagerExcludingTax(wagerPerLine, lines) + taxes.reduce((sum, { amount }) => sum + amount, 0) / 100;

interface ProposedBet {
  bettable?: boolean;
  wager: number;
  numOfLines?: number;
  /** In dollars, as the stake. */
  betTax?: number;
}

/**
 * The stake counts once per line, the tax once per bet. Bets not marked `bettable` are left out.
 */
export const totalProposedWager = (bets: readonly ProposedBet[], includesTax: boolean): number =>
  bets
    .filter(({ bettable }) => bettable)
    .reduce(
      (sum, { wager, numOfLines = 1, betTax = 0 }) =>
        sum + computeTotalWagerExcludingTax(wager, numOfLines) + (includesTax ? betTax : 0),
      0,
    );
