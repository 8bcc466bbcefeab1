/*
 * Holds the limits and conversions for staking reward credits, as functions that read only their
 * arguments and leave the store alone. Typed text is checked first, amounts are converted between
 * credits and dollars, and a bet is then judged by its odds, the balance and what the service
 * allows. The minimum stake is one constant, used here and by the code that applies and takes back
 * credits.
 */
import { getDecimalOdds, type Odds } from '@varantis/ui/sbk/Odds';

const DOLLARS_TO_RC_CONVERSION_RATE = 100;
export const MIN_REWARD_CREDITS_TO_BET = 100;
/**
 * In dollars this is 99,999,999, the same limit as `MAX_CASH_INPUT`.
 */
const MAX_RC_INPUT = 9999999900;
const MAX_CASH_INPUT = 99999999;
/** American odds below it may not be paid with credits. */
const MAX_ODDS_FOR_RC_BET = -300;
/** The same in decimal odds, which have to be higher. */
export const MIN_DECIMAL_ODDS_FOR_RC = 1.33;

export const rcToDollars = (credits: number): number => credits / DOLLARS_TO_RC_CONVERSION_RATE;
/**
 * Rounds because a product such as 1.15 * 100 comes out just below 115.
 */
export const dollarsToRc = (dollars: number): number => Math.round(dollars * DOLLARS_TO_RC_CONVERSION_RATE);
export const rcToCentsString = (credits: number): string => rcToDollars(credits).toFixed(2);

/**
 * Odds of exactly -300 pass, only those below are refused.
 */
export const isBetEligibleForRewardCredits = (bet: {
  isUserBannedFromCR: boolean;
  hasBetWithRewardCreditsFeature: boolean;
  betWithRewardCreditsAllowed: boolean;
  americanOdds: number;
}): boolean =>
  !bet.isUserBannedFromCR &&
  bet.hasBetWithRewardCreditsFeature &&
  bet.betWithRewardCreditsAllowed &&
  !(bet.americanOdds < MAX_ODDS_FOR_RC_BET);

interface Credits {
  rewardCreditBalance: number;
  rcAlreadyApplied: number;
}

/**
 * With 300 credits and 250 staked elsewhere, 50 are left. When more is staked than the balance
 * holds, the result is 0 and not negative.
 */
export const availableRewardCredits = ({ rewardCreditBalance, rcAlreadyApplied }: Credits): number =>
  Math.max(0, rewardCreditBalance - rcAlreadyApplied);

export const hasEnoughRcForBet = (credits: Credits): boolean =>
  availableRewardCredits(credits) >= MIN_REWARD_CREDITS_TO_BET;

/** The credits staked on all bets but, when an id is given, that one. */
export const sumRcAppliedToSelections = <B extends { rewardCreditsStakePerLine: number }>(
  bets: readonly B[],
  skipId?: string,
  idOf?: (bet: B) => string,
): number =>
  bets
    .filter((bet) => skipId === undefined || idOf?.(bet) !== skipId)
    .reduce((sum, { rewardCreditsStakePerLine }) => sum + rewardCreditsStakePerLine, 0);

/** Reward credits are kept in the player's account wallet. */
export const computeWalletType = (credits: number): 'account' | undefined => (credits > 0 ? 'account' : undefined);

/** Whole credits as they are typed. */
export function validateRcInput(text: string): boolean {
  const credits = text.replaceAll(',', '');
  // An empty field and a single 0 pass, though neither is enough to bet. Other numbers may not
  // start with 0.
  return credits === '' || credits === '0' || (/^[1-9]\d*$/.test(credits) && Number(credits) <= MAX_RC_INPUT);
}

/** Dollars as they are typed, so "." and "5." pass. */
export function validateCashInputForRc(text: string): boolean {
  const amount = text.replaceAll(',', '');
  // `Number(".")` is NaN, and the negated comparison lets it pass where `<=` would refuse it.
  return /^(0|[1-9]\d*)?(\.\d{0,2})?$/.test(amount) && !(Number(amount) > MAX_CASH_INPUT);
}

export const clampRcToBalance = (credits: number, balance: number): number => Math.max(0, Math.min(credits, balance));

interface RewardCreditsEligibility {
  isEligible: boolean;
  balance: number;
  appliedAmount: number;
  oddsAboveMinimum: boolean;
  apiAllowed: boolean;
}

export function deriveRewardCreditsEligibility(
  bet: { odds?: Odds | null; rewardCreditsStakePerLine?: number },
  balance: number,
  apiAllowed: boolean,
): RewardCreditsEligibility {
  // The limit itself is not enough: 1.33 fails and 1.34 passes.
  const oddsAboveMinimum = getDecimalOdds(bet.odds) > MIN_DECIMAL_ODDS_FOR_RC;
  // The balance is compared as given, so credits staked on other bets are not taken off here.
  return {
    isEligible: apiAllowed && oddsAboveMinimum && balance >= MIN_REWARD_CREDITS_TO_BET,
    balance,
    appliedAmount: bet.rewardCreditsStakePerLine ?? 0,
    oddsAboveMinimum,
    apiAllowed,
  };
}
