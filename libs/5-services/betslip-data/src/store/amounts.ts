import { getDecimalOdds, getFractionalOdds, normalizePrice, type Odds } from '@varantis/ui/sbk/Odds';

import {
  amountText,
  calculateOriginalPayoutFromOdds,
  calculateWin,
  computeBonusPayoutDelta,
  computeWinFromPotentialReturns,
  deriveWagerFromWin,
  dollarsToPennies,
  parseAmount,
  penniesToDollars,
  roundToCents,
  type NumpadInputEvent,
} from '../math';
import { applyModelWagerInput } from '../math/wager';
import { getBetConfig } from '../config';
import { getSlipSymbol } from './currency';
import type { Bet, BetslipPrice } from './models';

// How the amounts of a bet follow from each other, for all kinds of bets. A bet's `payout` is always
// the win without the stake: the screens add the stake for the total payout.

type Amounts = Partial<Bet>;

const linesOf = ({ numOfLines }: Bet) => numOfLines ?? 1;

export const NO_AMOUNTS = {
  wager: 0,
  payout: 0,
  userEnteredWagerString: '',
  userEnteredWinString: '',
  potentialReturns: undefined,
};

/** What a stake per line wins at the bet's price, a profit boost included. */
function winOf(bet: Bet, wager: number): Pick<Bet, 'payout' | 'originalPayout'> {
  const { odds, selectedBonus } = bet;
  const lines = linesOf(bet);
  const fraction = getFractionalOdds(odds);
  if (!selectedBonus?.boostPercentage || !fraction || wager <= 0) {
    return { payout: calculateWin(wager, getDecimalOdds(odds), lines), originalPayout: undefined };
  }
  const stake = wager * lines;
  const { payout } = computeBonusPayoutDelta(dollarsToPennies(stake), fraction, selectedBonus);
  return {
    payout: roundToCents(penniesToDollars(payout) - stake),
    originalPayout: calculateOriginalPayoutFromOdds(stake, fraction),
  };
}

/** After a typed stake, which stays as typed. */
export function amountsForStake(bet: Bet, text: string): Amounts {
  const wager = parseAmount(text);
  const win = winOf(bet, wager);
  return {
    userEnteredWagerString: text,
    userEnteredWinString: amountText(win.payout),
    wager,
    ...win,
    potentialReturns: undefined,
  };
}

/** After a typed win, which stays as typed. The stake is a whole number of cents, so it may win a little more or less. */
export function amountsForWin(bet: Bet, text: string): Amounts {
  const wager = deriveWagerFromWin(parseAmount(text), getDecimalOdds(bet.odds), linesOf(bet));
  return {
    userEnteredWinString: text,
    userEnteredWagerString: amountText(wager),
    wager,
    ...winOf(bet, wager),
    potentialReturns: undefined,
  };
}

/** After a key on the stake field. */
export function amountsForKey(bet: Bet, input: NumpadInputEvent): Amounts {
  const { userEnteredWagerString, hasError, errorMessage } = applyModelWagerInput(
    bet,
    input,
    getBetConfig().betLimits,
    getSlipSymbol(),
  );
  return { ...amountsForStake(bet, userEnteredWagerString), hasError, errorMessage };
}

/** After a new price: the stake stays, and so does a win that is being typed. */
export function amountsForOdds(bet: Bet, odds: BetslipPrice | undefined, isTypingWin: boolean): Amounts {
  const win = winOf({ ...bet, odds }, bet.wager);
  return {
    odds,
    ...win,
    ...(isTypingWin ? undefined : { userEnteredWinString: amountText(win.payout) }),
    potentialReturns: undefined,
  };
}

/** Without decimal odds, which arrive as 0, nothing can be said of a price: it must not show as even odds. */
export const readQuotedPrice = (price: Odds | null | undefined): BetslipPrice | undefined =>
  price && getDecimalOdds(price) > 0 ? normalizePrice(price) : undefined;

interface Quote {
  potentialReturns?: number | null;
  /** In cents. */
  stakePerLine?: number | null;
}

/**
 * After a quote. The back-end's own figure counts, unless it was worked out for a stake that has changed
 * since. A free bet's returns come without its stake.
 */
export function amountsForQuote(
  bet: Bet,
  odds: BetslipPrice | undefined,
  { potentialReturns, stakePerLine }: Quote,
  { isTypingWin, isFreebet }: { isTypingWin: boolean; isFreebet: boolean },
): Amounts {
  const amounts = amountsForOdds(bet, odds, isTypingWin);
  const isSameStake = stakePerLine == null || stakePerLine === dollarsToPennies(bet.wager);
  if (!potentialReturns || bet.wager <= 0 || !isSameStake) return amounts;
  const payout = computeWinFromPotentialReturns(potentialReturns, bet.wager, linesOf(bet), isFreebet);
  return {
    ...amounts,
    payout,
    ...(isTypingWin ? undefined : { userEnteredWinString: amountText(payout) }),
    potentialReturns,
  };
}

/** Without a limit of the operator's. */
const MAX_WAGER = 999999;

/** The stake is kept as typed when it is too high, so that the player sees what to change. */
export function checkMaxWager(amounts: Amounts): Amounts & { hasError: boolean; errorMessage: string | null } {
  const limit = getBetConfig().betLimits?.maxStake ?? MAX_WAGER;
  if ((amounts.wager ?? 0) <= limit) return { ...amounts, hasError: false, errorMessage: null };
  const text = limit.toLocaleString('en-US', { minimumFractionDigits: 2 });
  return { ...amounts, payout: 0, hasError: true, errorMessage: `Maximum wager is ${getSlipSymbol()}${text}` };
}
