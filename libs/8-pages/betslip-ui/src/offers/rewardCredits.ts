import {
  clampRcToBalance,
  deriveRewardCreditsEligibility,
  MIN_REWARD_CREDITS_TO_BET,
  rewardCreditsEligibilityBySelection$,
  sumRcAppliedToSelections,
} from '@varantis/betslip-data/bonuses';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { authState, AuthStatus } from '@varantis/core-auth';
import { watchBet } from '../numpad/bets';
import type { BetRef } from '../numpad/target';

// They may be read in an event handler as well as by an observer.

/** Whole credits that this bet may stake: the balance without what the other bets of its kind stake already. */
export function availableCredits({ betType, id }: BetRef): number {
  if (betType === 'straight') return rewardCreditsEligibilityBySelection$.get()[id]?.availableRc ?? 0;
  if (betType !== 'parlay') return 0;
  const parlays = betslipStore$.parlays.get();
  const balance = betslipStore$.rewardCreditsBalance.get();
  return clampRcToBalance(balance - sumRcAppliedToSelections(parlays, id, (parlay) => parlay.id), balance);
}

/** Whether credits are on offer for this bet. */
export function canStakeCredits(ref: BetRef): boolean {
  const { betType, id } = ref;
  if (betType === 'straight') {
    return rewardCreditsEligibilityBySelection$.get()[id]?.canBetWithRewardCredits ?? false;
  }
  const bet = watchBet(ref);
  if (betType !== 'parlay' || !bet) return false;
  const isAllowed =
    authState.status.get() === AuthStatus.AUTHENTICATED &&
    betslipStore$.betWithRewardCreditsAllowed.get() &&
    !betslipStore$.isUserBannedFromCR.get() &&
    bet.betWithRewardCreditsAllowed !== false;
  const available = availableCredits(ref);
  return available >= MIN_REWARD_CREDITS_TO_BET && deriveRewardCreditsEligibility(bet, available, isAllowed).isEligible;
}
