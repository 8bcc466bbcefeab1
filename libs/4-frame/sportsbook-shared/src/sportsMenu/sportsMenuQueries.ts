/*
 * Fetches the sports menu and the number of live events, and offers both to the screens as hooks.
 * Each response is checked for its shape before it is used, so a malformed body fails the query
 * instead of reaching the screen. The menu hook also runs the count hook and merges the two, with
 * defaults until data is there.
 */
import { useMemo } from 'react';
import { buildApiEndpoint, safeParse, sbApiKeys, SportsMenuResponseSchema } from '../api';
import type { NavigationCounts } from '../api';
import {
  currentJurisdictionCode,
  expectShape,
  getJson,
  isRecord,
  usePolledQuery,
  useSportsbookQuery,
} from '../queries/sportsbookQuery';
import { transformSportsMenu, type SportsMenuItem } from './transformSportsMenu';

type Code = string | null | undefined;

const LIVE_COUNT_POLL_MS = 120_000;
/**
 * One shared array, since a new [] on each render would defeat the useMemo below.
 */
const NO_SPORTS: SportsMenuItem[] = [];

const selectLiveCount = (counts: NavigationCounts) => counts.liveCount;

/** The number of events in play. */
export function useLiveCountQuery(jurisdictionCode: Code) {
  return usePolledQuery(
    {
      queryKey: sbApiKeys.navigationCounts(jurisdictionCode),
      enabled: Boolean(jurisdictionCode),
      queryFn: async ({ signal }) => {
        const body = await getJson(buildApiEndpoint(jurisdictionCode, 'v4/navigation-items/counts'), {
          signal,
          notOkMessage: 'Navigation counts response was not ok',
        });
        const counts = body as NavigationCounts;
        // A count of 0 passes; a missing body or a count sent as text does not.
        expectShape(typeof counts?.liveCount === 'number', 'navigation counts');
        return counts;
      },
      select: selectLiveCount,
    },
    () => LIVE_COUNT_POLL_MS,
  );
}

export function useAllSportsQuery(jurisdictionCode: Code) {
  const { data, isLoading, isError, refetch } = useSportsbookQuery({
    queryKey: sbApiKeys.allSports(jurisdictionCode),
    enabled: Boolean(jurisdictionCode),
    structuralSharing: true,
    queryFn: async ({ signal }) => {
      const body = await getJson(buildApiEndpoint(currentJurisdictionCode(), 'v3/sports-menu'), {
        signal,
        notOkMessage: 'Sports menu response was not ok',
      });
      expectShape(Array.isArray(body), 'sports menu');
      // Entries that aren't records are dropped here because transformSportsMenu destructures each
      // one, which throws on null.
      return safeParse(SportsMenuResponseSchema, body, 'SportsMenuResponseSchema').filter(isRecord);
    },
    select: transformSportsMenu,
  });
  const liveCount = useLiveCountQuery(jurisdictionCode).data;
  return useMemo(
    () => ({ data: data ?? NO_SPORTS, isLoading, isError, refetch, liveCount: liveCount ?? 0 }),
    [data, isLoading, isError, refetch, liveCount],
  );
}
