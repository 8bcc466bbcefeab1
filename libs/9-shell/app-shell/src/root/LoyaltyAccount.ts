import { betslipKeys, type RewardCreditsBalance } from '@varantis/betslip-data/bets';
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { useCashierStore } from '@varantis/cashier/store';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useCasinoFlag } from '@varantis/feature-flags';
import { headerRewards$, TIER_COLORS, tierColor$ } from '@varantis/global-header';
import {
  invalidateCasinoBonusBalance,
  useCasinoBonusBalanceBreakdown,
} from '@varantis/reward-center-data/bonusBalance';
import { invalidateVarantisRewards, useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { setTierColor, usePublishRewardsTierState } from '@varantis/reward-center-data/routes';
import { queryClient } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { useEffect } from 'react';

/** The betslip reads its own record, and must not offer credits that were spent elsewhere. */
function tellBetslip(rewardCreditBalance: number): void {
  const queryKey = betslipKeys.rewardCreditsBalance();
  const known = queryClient.getQueryData<RewardCreditsBalance>(queryKey);
  if (!known || known.rewardCreditBalance === rewardCreditBalance) return;
  queryClient.setQueryData(queryKey, { ...known, rewardCreditBalance });
  void queryClient.invalidateQueries({ queryKey });
}

function useCasinoBonusCents(): number {
  const { data } = useCasinoBonusBalanceBreakdown();
  const hasCasino = useCasinoFlag();
  const dollars = Number(data?.totalBonusBalance ?? 0);
  return hasCasino && Number.isFinite(dollars) ? Math.round(dollars * 100) : 0;
}

/** Keeps the loyalty account read while a player is logged in, and shows the others what concerns them. */
export function LoyaltyAccount(): null {
  const account = useVarantisRewards();
  usePublishRewardsTierState(account);
  const { tier, rewardCreditBalance } = account.data ?? {};

  useEffect(() => {
    const color = TIER_COLORS[tier?.toLowerCase() ?? ''];
    tierColor$.set(color);
    setTierColor(color);
  }, [tier]);

  useEffect(() => {
    headerRewards$.credits.set(rewardCreditBalance);
    if (rewardCreditBalance !== undefined) tellBetslip(rewardCreditBalance);
  }, [rewardCreditBalance]);

  const casinoBonusCents = useCasinoBonusCents();
  useEffect(() => headerRewards$.casinoBonusCents.set(casinoBonusCents), [casinoBonusCents]);

  // A bet may be paid with credits, or refused because they were spent on another device.
  const hasEnded = useValue(() => ['placedSuccess', 'error'].includes(placeWagerStore$.placementState.get()));
  useEffect(() => {
    if (hasEnded) invalidateVarantisRewards();
  }, [hasEnded]);

  // A casino bonus may have bound the money at once: the cash is then the same as before.
  const deposit = useCashierStore(({ transaction }) => transaction.successPayload);
  useEffect(() => {
    if (!deposit) return;
    invalidateCasinoBonusBalance();
    messageBus.emit(forYouRefreshRequestedTopic, {});
  }, [deposit]);
  return null;
}
