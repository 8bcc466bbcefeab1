import type { Bet, BetslipBonus, FreebetToken } from '../store/models';

/** Its boost grows with the legs of the parlay, so it has to outlive each new one. */
const TIERED_BOOST = 'tiered-profit-boost';
/** Its win field stays open: it gives a lost stake back and adds nothing to a win. */
const BET_RESET = 'BetReset';

/** Whether an applied bonus stays when selections come or go. */
export const shouldBonusPersist = (bonus: BetslipBonus | null | undefined): boolean =>
  bonus?.tokenType === TIERED_BOOST;

/** A straight holds the token that pays for it beside the offered ones, the other bets among them. */
type BonusBet = Partial<Bet> & { selectedToken?: FreebetToken | null };

/** Which amounts the player can't type, because an offer sets them. */
export function deriveAmountLocks(bet: BonusBet): { isWagerLocked: boolean; isWinLocked: boolean } {
  return {
    isWagerLocked:
      !!(bet.selectedToken ?? bet.freebetTokens?.selectedToken) || (bet.rewardCreditsStakePerLine ?? 0) > 0,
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
