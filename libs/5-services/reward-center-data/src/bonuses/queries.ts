/*
 * Hooks through which the pages read a player's bonuses: those of the sportsbook, bonus spins of
 * the casino and picks of pick-and-win games. The signed-in player goes into the query key, for
 * the casino with the jurisdiction, so another player gets another cache entry. Queries stay off
 * while nobody is signed in. A single bonus or game is looked up in its cached list instead of
 * being asked for by itself. The three kinds of key share one prefix, so one invalidation reaches
 * them all.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useCasinoFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { ASKING_LATER } from '@varantis/sportsbook-shared/queries';
import { useEffect, useMemo, useRef, useState } from 'react';

import { rewardCenterQueryKeys } from '../growth/queryKeys';
import type { TransformedBonus } from './bonusModel';
import { type BonusPick, rewardsOf, selectAvailablePicks } from './casinoBonuses';
import type { CasinoBonus, CasinoBonusesResponse, SportsbookBonus } from './records';
import { getBonusPicks, getCasinoBonuses, getSportsbookBonuses } from './requests';
import { transformBonus } from './transformBonus';

export function useSportsbookBonuses({ skip = false } = {}): UseQueryResult<SportsbookBonus[]> {
  const { isAuthenticated, user } = useAuthState();
  return useQuery({
    ...ASKING_LATER,
    queryKey: rewardCenterQueryKeys.bonuses.sportsbook(user?.id),
    queryFn: getSportsbookBonuses,
    enabled: isAuthenticated && !skip,
  });
}

/** Ends when the new lists are there. */
export const refetchBonuses = () => queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.bonuses.all });

/** All bonuses, those of the casino too. */
export function invalidateSportsbookBonuses(): void {
  // The promise is dropped on purpose. Whoever has to wait for the new lists calls
  // `refetchBonuses` instead.
  void refetchBonuses();
}

/** One bonus by its id. One that the list doesn't know may be newer than the list, which is then asked for once more. */
export function useSportsbookBonus(
  bonusId: string | undefined,
): Omit<UseQueryResult<SportsbookBonus[]>, 'data'> & { data: TransformedBonus | null } {
  const query = useSportsbookBonuses();
  const found = query.data?.find(({ id }) => id === bonusId);
  // A ref, because the effect must see the change at once and no render depends on it. It limits
  // the extra request to one per mounted component, so an id that never turns up can't cause a
  // loop.
  const hasAsked = useRef(false);
  const [hasLookedAgain, setHasLookedAgain] = useState(false);
  // `isLoading` is false after a failed first load too, so that counts as missing and leads to the
  // second look.
  const isMissing = !found && !query.isLoading;

  useEffect(() => {
    if (!isMissing || hasAsked.current) return;
    hasAsked.current = true;
    // `finally` and not `then`: the second look must end the loading state whatever comes of it,
    // or the page would wait forever.
    void refetchBonuses().finally(() => setHasLookedAgain(true));
  }, [isMissing]);

  const data = useMemo(() => (found ? transformBonus(found) : null), [found]);
  // The last part bridges the render between a list that lacks the bonus and the start of the
  // second request. There `isLoading` and `isFetching` are both false, and without it the page
  // would briefly show that the bonus doesn't exist.
  const isLoading = query.isLoading || query.isFetching || (isMissing && !hasLookedAgain);
  return { ...query, data, isLoading } as ReturnType<typeof useSportsbookBonus>;
}

function useCasinoPlayer() {
  const { isAuthenticated, playerId } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const id = isAuthenticated ? playerId : null;
  // Both are needed before a casino service can be asked, as its address names the place and the
  // player.
  return { jurisdictionCode, playerId: id ?? null, isKnown: Boolean(id) && jurisdictionCode !== '' };
}

/** Bonus spins, where there is a casino. */
export function useCasinoBonusesQuery(bonusBase: string): UseQueryResult<CasinoBonusesResponse> {
  const { jurisdictionCode, playerId, isKnown } = useCasinoPlayer();
  const isCasinoEnabled = useCasinoFlag();
  return useQuery({
    ...ASKING_LATER,
    queryKey: rewardCenterQueryKeys.bonuses.casino(jurisdictionCode, playerId),
    queryFn: () => getCasinoBonuses({ bonusBase, playerId: playerId ?? '' }),
    enabled: isKnown && isCasinoEnabled,
  });
}

/**
 * Shared by the two hooks below, so that they use one cache entry and one request. The cache holds
 * the answer as it came: `select` works for its own hook only, and `useHeldPicks` still searches
 * the whole answer.
 */
const picksQuery = (jurisdictionCode: string | null, playerId: string | null) => ({
  ...ASKING_LATER,
  queryKey: rewardCenterQueryKeys.bonuses.picks(jurisdictionCode, playerId),
  queryFn: () => getBonusPicks({ deviceType: 'android', playerId: playerId ?? '' }),
});

/** Picks of pick-and-win games, which only casino apps list among the bonuses. */
export function useBonusPicksQuery(): UseQueryResult<BonusPick[]> {
  const { jurisdictionCode, playerId, isKnown } = useCasinoPlayer();
  return useQuery({
    ...picksQuery(jurisdictionCode, playerId),
    select: selectAvailablePicks,
    enabled: isKnown && isCasinoOnly,
  });
}

/** What the player holds of one pick-and-win game. Nothing while that isn't known. */
export function useHeldPicks(bannerId: string): CasinoBonus | undefined {
  const { jurisdictionCode, playerId, isKnown } = useCasinoPlayer();
  const { data } = useQuery({ ...picksQuery(jurisdictionCode, playerId), enabled: isKnown });
  return rewardsOf(data).find((reward) => reward.bannerId === bannerId);
}

playerScope.register({ name: 'bonuses', keys: [[...rewardCenterQueryKeys.bonuses.all]] });
