/*
 * Carries the reward credits balance from its query into the betslip store, and has it read again
 * after a bet was placed. A change of player sets the stored values back to zero and false through
 * the registered reset.
 */
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { useEffect } from 'react';

import { betslipKeys, useRewardCreditsBalanceQuery, type RewardCreditsBalance } from '../bets';
import { onRewardCreditBalanceChanged } from '../bonuses';
import { betslipStore$, placeWagerStore$ } from '../store';

/**
 * A missing permission is derived from the balance: 500 allows betting with credits, 0 does not.
 * An explicit `false` stays, whatever the balance.
 */
export function hydrateRewardCreditsBalance(balance: RewardCreditsBalance): void {
  const { rewardCreditBalance, isUserBannedFromCR, betWithRewardCreditsAllowed } = balance;
  betslipStore$.assign({
    rewardCreditsBalance: rewardCreditBalance,
    isUserBannedFromCR: isUserBannedFromCR ?? false,
    betWithRewardCreditsAllowed: betWithRewardCreditsAllowed ?? rewardCreditBalance > 0,
  });
  onRewardCreditBalanceChanged(rewardCreditBalance);
}

function resetRewardCreditsBalance(): void {
  betslipStore$.assign({ rewardCreditsBalance: 0, isUserBannedFromCR: false, betWithRewardCreditsAllowed: false });
}

playerScope.register({ name: 'reward credits on the betslip', reset: resetRewardCreditsBalance });

/** Each balance that is read reaches the betslip, where it decides what the player may stake. */
export function useRewardCreditsFeed(): void {
  const { data } = useRewardCreditsBalanceQuery();
  useEffect(() => {
    // Until the first answer there is no data, and the store keeps what it has.
    if (data) hydrateRewardCreditsBalance(data);
  }, [data]);

  // The bet may have been paid with some of them.
  const isPlaced = useValue(() => placeWagerStore$.placementState.get() === 'placedSuccess');
  // Acts only when `isPlaced` turns true; it has to turn false before another placement can
  // trigger a new read.
  useEffect(() => {
    if (isPlaced) void queryClient.invalidateQueries({ queryKey: betslipKeys.rewardCreditsBalance() });
  }, [isPlaced]);
}
