import { getDecimalOdds } from '@varantis/ui/sbk/Odds';

import type { Bet, BetslipBonus, FreebetToken } from '../store/models';
import { MIN_DECIMAL_ODDS_FOR_RC, MIN_REWARD_CREDITS_TO_BET } from './rewardCreditRules';

/** Its boost grows with the legs of the parlay, so it has to outlive each new one. */
const TIERED_BOOST = 'tiered-profit-boost';
/** Its win field stays open: it gives a lost stake back and adds nothing to a win. */
export const BET_RESET = 'BetReset';

/** Whether an applied bonus stays when selections come or go. */
export const shouldBonusPersist = (bonus: BetslipBonus | null | undefined): boolean =>
  bonus?.tokenType === TIERED_BOOST;

/** A straight holds the token that pays for it beside the offered ones, the other bets among them. */
type BonusBet = Partial<Bet> & { selectedToken?: FreebetToken | null };

interface BonusEligibility {
  canApplyBonus: boolean;
  canApplyFreebet: boolean;
  canApplyRewardCredits: boolean;
  hasBonusApplied: boolean;
  hasFreebetApplied: boolean;
  hasRewardCreditsApplied: boolean;
  totalBonusCount: number;
  isWagerLocked: boolean;
  isWinLocked: boolean;
}

export type BetKind = 'straight' | 'parlay' | 'roundRobin' | 'teaser';

export function deriveBonusEligibility(
  bet: BonusBet,
  rewardCreditsBalance: number | null | undefined,
  kind: BetKind,
): BonusEligibility {
  const bonuses = bet.availableBonuses?.length ?? 0;
  const tokens = bet.freebetTokens?.activeTokens?.length ?? 0;
  const takesBonuses = kind === 'straight' || kind === 'parlay';
  const hasFreebetApplied = !!(bet.selectedToken ?? bet.freebetTokens?.selectedToken);
  const hasRewardCreditsApplied = (bet.rewardCreditsStakePerLine ?? 0) > 0;
  return {
    canApplyBonus: takesBonuses && bonuses > 0,
    canApplyFreebet: kind !== 'roundRobin' && tokens > 0,
    canApplyRewardCredits:
      takesBonuses &&
      getDecimalOdds(bet.odds) > MIN_DECIMAL_ODDS_FOR_RC &&
      (rewardCreditsBalance ?? 0) >= MIN_REWARD_CREDITS_TO_BET,
    hasBonusApplied: !!bet.selectedBonus,
    hasFreebetApplied,
    hasRewardCreditsApplied,
    totalBonusCount: bonuses + tokens,
    isWagerLocked: hasFreebetApplied || hasRewardCreditsApplied,
    isWinLocked: !!bet.selectedBonus && bet.selectedBonus.tokenType !== BET_RESET,
  };
}

interface ParlayEscalatorState {
  isEscalator: true;
  /** Fractions: 0.25 is 25%. */
  currentBoostPercentage: number;
  nextBoostPercentage: number;
  isMaxReached: boolean;
}

/** Null for any other bonus than a boost that grows with the legs. */
export function deriveParlayEscalatorState(bonus: BetslipBonus | null | undefined): ParlayEscalatorState | null {
  if (bonus?.tokenType !== TIERED_BOOST) return null;
  const currentBoostPercentage = bonus.boostPercentage ?? 0;
  const nextBoostPercentage = bonus.nextBoostPercentage ?? currentBoostPercentage;
  return {
    isEscalator: true,
    currentBoostPercentage,
    nextBoostPercentage,
    isMaxReached: nextBoostPercentage === currentBoostPercentage || nextBoostPercentage === 0,
  };
}
