/*
 * Adds up the bets of a slip in whole cents and puts the sums into one line of text. sumBets walks
 * the models once and asks tokenOf whether a free bet pays, and returnedStake how much stake comes
 * back with a win. buildWagerDescription takes such sums as plain numbers, so the two are joined
 * by their caller. isBettable stands apart from the sums and looks at one model.
 */
import { centsToCurrencyString, dollarsToPennies, type Currency } from '@varantis/betslip-data/math';
import type { Bet, ParlayModel, StraightModel } from '@varantis/betslip-data/store';

type Model = Bet & Partial<Pick<StraightModel, 'selectedToken' | 'modelChangeReason'>> & Pick<ParlayModel, 'flex'>;

interface Totals {
  wagerCents: number;
  /** Stakes that free bets pay. */
  freebetCents: number;
  /** A credit is worth a cent of stake. */
  rewardCredits: number;
  /** What the player's own money has to cover. */
  cashCents: number;
  /** With the stakes that come back. */
  payoutCents: number;
  isFlexSliderEnabled: boolean;
}

/**
 * A token set on the model itself goes before the one kept under freebetTokens.
 */
export const tokenOf = (model: Model) => model.selectedToken ?? model.freebetTokens?.selectedToken;

/**
 * With flex on, flex.bettable decides and the general flag counts just where flex leaves it
 * undefined or null. A missing bettable means yes, but a suspended bet is refused whatever the
 * flags say.
 */
export function isBettable({ isSuspended, bettable = true, flex }: Model): boolean {
  return !isSuspended && (flex?.enabled ? (flex.bettable ?? bettable) : bettable);
}

/**
 * The stake to add to a win, in cents: a $5 wager on 3 lines gives 1500, on a flex parlay with
 * payout options 500, and with a free-bet token 0.
 */
function returnedStake(model: Model, lines: number): number {
  const cents = dollarsToPennies(model.wager);
  if (tokenOf(model)) return 0;
  // A flex parlay names its stake for all lines, and its lowest payout may be less than that.
  if (model.flex?.enabled) return model.flex.payoutSliderOptions.length > 0 ? cents : 0;
  return cents * lines;
}

export function sumBets(models: readonly Model[]): Totals {
  const totals: Totals = {
    wagerCents: 0,
    freebetCents: 0,
    rewardCredits: 0,
    cashCents: 0,
    payoutCents: 0,
    isFlexSliderEnabled: false,
  };
  for (const model of models) {
    // A line count of 0 or none is taken as 1, or the stake would vanish from the sums.
    const lines = model.numOfLines || 1;
    const stake = dollarsToPennies(model.wager) * lines;
    const credits = (model.rewardCreditsStakePerLine ?? 0) * lines;
    const win = dollarsToPennies(model.payout);
    const token = tokenOf(model);
    totals.wagerCents += stake;
    totals.freebetCents += token?.amount ?? 0;
    totals.rewardCredits += credits;
    // Held at zero bet by bet, so surplus credits on one bet never lower the cash due for another.
    // A stake of 1500 with 300 credits leaves 1200.
    if (!token) totals.cashCents += Math.max(0, stake - credits);
    if (win > 0) totals.payoutCents += win + returnedStake(model, lines);
    totals.isFlexSliderEnabled ||= Boolean(model.flex?.enabled && model.flex.payoutSliderOptions.length > 0);
  }
  return totals;
}

interface WagerDescriptionInput {
  totalWagerCents: number;
  bonusCents: number;
  rewardCreditsRaw: number;
  totalPayoutCents: number;
  currency: Currency;
  isFlexSliderEnabled: boolean;
}

/**
 * Whole credits go without decimals, others with two: 1000 gives "1,000" and 12.5 gives "12.50".
 */
function creditsText(credits: number): string {
  const decimals = Number.isInteger(credits) ? 0 : 2;
  return credits.toLocaleString('en-US', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
}

/** Stakes and payout in one line: "Total: $5.00 | Total Payout: $15.00". */
export function buildWagerDescription(input: WagerDescriptionInput): string | undefined {
  const { totalWagerCents, bonusCents, rewardCreditsRaw, totalPayoutCents, currency } = input;
  const money = (cents: number) => centsToCurrencyString(cents, currency);
  const cash = Math.max(0, totalWagerCents - bonusCents - rewardCreditsRaw);
  const parts = input.isFlexSliderEnabled
    ? [
        totalWagerCents > 0 && `Wager: ${money(totalWagerCents)}`,
        totalPayoutCents > 0 && `Max Payout: ${money(totalPayoutCents)}`,
      ]
    : [
        cash > 0 && `Total: ${money(cash)}`,
        bonusCents > 0 && `Bonus Bets: ${money(bonusCents)}`,
        rewardCreditsRaw > 0 && `RCs: ${creditsText(rewardCreditsRaw)}`,
        totalPayoutCents > 0 && `Total Payout: ${money(totalPayoutCents)}`,
      ];
  // Parts whose amount is zero are false and drop out; with none left the result is undefined, not
  // an empty string.
  return parts.filter(Boolean).join(' | ') || undefined;
}
