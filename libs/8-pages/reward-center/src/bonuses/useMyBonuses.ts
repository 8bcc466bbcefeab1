import { isCoolingOff$ } from '@varantis/cashier/open';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import {
  BONUS_ENGINE_PATH,
  MIN_REWARD_CREDITS_FOR_REDEMPTION,
  rewardsOf,
  useBonusPicksQuery,
  useCasinoBonusesQuery,
  useSportsbookBonuses,
} from '@varantis/reward-center-data/bonuses';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { useValue } from '@varantis/state';
import { useMemo } from 'react';
import { buildBonusEntries } from './bonusEntries';

/** They come from several services, of which one may fail alone. */
export const SOME_BONUSES_MISSING = 'Some of your bonuses are missing';

/** All that the player can use now, of every kind. */
export function useMyBonuses() {
  const sportsbook = useSportsbookBonuses({ skip: isCasinoOnly });
  const casino = useCasinoBonusesQuery(BONUS_ENGINE_PATH);
  const picks = useBonusPicksQuery();
  const { data: loyalty } = useVarantisRewards();
  const isCoolingOff = useValue(isCoolingOff$);
  const entries = useMemo(
    () =>
      buildBonusEntries({
        // The sheet of a single one may have read them.
        sportsbook: isCasinoOnly ? [] : (sportsbook.data ?? []),
        casino: rewardsOf(casino.data),
        picks: picks.data ?? [],
      }),
    [sportsbook.data, casino.data, picks.data],
  );
  const sources = [sportsbook, casino, picks];
  return {
    entries,
    // One that failed is asked for again by itself, and counts as failed until it comes: the page stands still.
    isLoading: sources.some(({ isLoading, isFetched }) => isLoading && !isFetched),
    /** Some may be missing, so nobody is told that there are none. */
    isError: sources.some(({ isFetched, data }) => isFetched && data === undefined),
    isRefetching: sources.some(({ isFetching, isFetched }) => isFetching && isFetched),
    // They buy play above all.
    canRedeemCredits: !isCoolingOff && (loyalty?.rewardCreditBalance ?? 0) >= MIN_REWARD_CREDITS_FOR_REDEMPTION,
  };
}
