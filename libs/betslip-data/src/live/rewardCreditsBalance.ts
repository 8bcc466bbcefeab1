/*
 * Copies the player's reward credits into the betslip store and clears them when the player scope
 * resets.
 */
import { playerScope } from '@varantis/platform';

import type { RewardCreditsBalance } from '../bets';
import { onRewardCreditBalanceChanged } from '../bonuses';
import { betslipStore$ } from '../store';

export function hydrateRewardCreditsBalance(balance: RewardCreditsBalance): void {
  const { rewardCreditBalance, isUserBannedFromCR, betWithRewardCreditsAllowed } = balance;
  // If the permission is missing, the balance decides: 5 credits allow the bet, 0 do not.
  betslipStore$.assign({
    rewardCreditsBalance: rewardCreditBalance,
    isUserBannedFromCR: isUserBannedFromCR ?? false,
    betWithRewardCreditsAllowed: betWithRewardCreditsAllowed ?? rewardCreditBalance > 0,
  });
  // Called after the assignment, so the store already holds the new balance by then.
  onRewardCreditBalanceChanged(rewardCreditBalance);
}

export function resetRewardCreditsBalance(): void {
  betslipStore$.assign({ rewardCreditsBalance: 0, isUserBannedFromCR: false, betWithRewardCreditsAllowed: false });
}

playerScope.register({ name: 'reward credits on the betslip', reset: resetRewardCreditsBalance });
