import {
  useInfiniteQuery,
  useQuery,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryResult,
  type UseQueryResult,
} from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { useGlobalBetsFlag, useVarantisRewardsFlag } from '@varantis/feature-flags';
import { millisecondsSince } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { REQUEST_RULES } from '@varantis/sportsbook-shared/queries';

import { trackOpenBetStatsLoad } from '../analytics';
import { readBettingSession } from './betHeaders';
import {
  fetchBetConfig,
  fetchGlobalBetHistory,
  fetchGlobalBetStats,
  fetchGlobalSettledBets,
  fetchMyBets,
  fetchRewardCreditsBalance,
  fetchUpsellQuickPicks,
  type UpsellRequest,
} from './betsApi';
import { betslipKeys } from './betslipKeys';
import { GlobalBetsPaginationService, SPECIAL_UNIVERSES } from './locations/GlobalBetsPaginationService';
import type { BetHistoryCard, GlobalBetStats, MyBetsPage } from './records/bet';

export const DEFAULT_PAGE_SIZE = 10;

const MINUTE = 60_000;

interface GlobalBetsPage {
  bets: BetHistoryCard[];
  /** From 0. */
  pageIndex: number;
  hasNextPage: boolean;
}

export const useBetConfigQuery = () =>
  useQuery({
    ...REQUEST_RULES,
    queryKey: betslipKeys.config(),
    queryFn: fetchBetConfig,
    staleTime: 10 * MINUTE,
    // Who looks around without a state can't bet.
    enabled: useApiUniverse() !== null,
  });

/** Mounted once: whoever reads a limit or a text of the rules takes it from the cache, which this one fills. */
export function BetRules(): null {
  useBetConfigQuery();
  return null;
}

/** The next page's cursor, out of the link to it. */
export function extractNextPageParam({ bets, next }: Partial<MyBetsPage>): string | undefined {
  if (!next || !bets?.length) return undefined;
  try {
    const { searchParams } = new URL(next, 'https://relative.invalid');
    return searchParams.get('pagingState') || searchParams.get('page_number') || undefined;
  } catch {
    console.error('Error parsing next URL:', { hasNext: true });
    return undefined;
  }
}

/** Digits alone are a page number: an opaque cursor such as "12e4" would read as a number too. */
export const cursorOf = (cursor: string | undefined) =>
  cursor && /^\d+$/.test(cursor) ? { pageNumber: cursor } : { pagingState: cursor };

/** The player's bets in this state. */
export const useMyBetsQuery = (
  status: 'open' | 'settled',
  enabled = true,
): UseInfiniteQueryResult<InfiniteData<MyBetsPage>> =>
  useInfiniteQuery({
    ...REQUEST_RULES,
    queryKey: betslipKeys.myBets(status),
    queryFn: ({ pageParam }) => fetchMyBets({ status, pageSize: DEFAULT_PAGE_SIZE, ...cursorOf(pageParam) }),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: extractNextPageParam,
    refetchOnMount: false,
    enabled,
  });

async function fetchOpenBetStats(): Promise<GlobalBetStats> {
  const startedAt = performance.now();
  const facts = () => ({
    duration: millisecondsSince(startedAt),
    source: 'my-bets',
    playerId: readBettingSession().externalId ?? undefined,
  });
  try {
    const statistics = await fetchGlobalBetStats();
    trackOpenBetStatsLoad({ ...facts(), result: 'Success' });
    return statistics;
  } catch (error) {
    trackOpenBetStatsLoad({ ...facts(), result: 'Failure', failureReason: (error as Error).message });
    throw error;
  }
}

const globalStatistics = {
  ...REQUEST_RULES,
  queryKey: betslipKeys.globalBetStats(),
  queryFn: fetchOpenBetStats,
};

const eventStatistics = (eventId: string) => ({
  ...REQUEST_RULES,
  queryKey: betslipKeys.eventBetStats(eventId),
  queryFn: () => fetchGlobalBetStats(eventId),
});

export function useGlobalBetStatsQuery(
  enabled = true,
): UseQueryResult<GlobalBetStats> & { localUniverse: string | null } {
  const localUniverse = useApiUniverse();
  return { ...useQuery({ ...globalStatistics, enabled }), localUniverse };
}

export const useEventBetStatsQuery = (eventId: string, enabled = true): UseQueryResult<GlobalBetStats> =>
  useQuery({ ...eventStatistics(eventId), enabled: enabled && eventId !== '' });

interface BetsByIdOptions {
  queryKey: QueryKey;
  statistics: typeof globalStatistics | ReturnType<typeof eventStatistics>;
  selection: string;
  status: string;
  enabled: boolean;
  refetchOnMount: false | 'always';
}

/** So that a list which loads with the statistics shares their request, and one that is refreshed has new ones. */
const FIRST_PAGE = { staleTime: 5000 };

/**
 * Bets of all states, whose ids stand in the statistics. Each page asks for these itself: it takes
 * the cached ones while they hold and waits for those under way, so it never shows an old list of
 * ids, and when they fail, so does the page.
 */
const useBetsById = (options: BetsByIdOptions): UseInfiniteQueryResult<InfiniteData<GlobalBetsPage>> =>
  useInfiniteQuery({
    ...REQUEST_RULES,
    queryKey: options.queryKey,
    queryFn: async ({ pageParam: pageIndex }): Promise<GlobalBetsPage> => {
      const statistics = await queryClient.fetchQuery<GlobalBetStats>({
        ...options.statistics,
        ...(pageIndex === 0 && FIRST_PAGE),
      });
      const ids = GlobalBetsPaginationService.extractAndSortBetIds(statistics, options.selection);
      const wanted = GlobalBetsPaginationService.getPageOfBetIds(ids, pageIndex);
      if (wanted.length === 0) return { bets: [], pageIndex, hasNextPage: false };
      const { bets } = await fetchGlobalBetHistory(wanted, options.status);
      return { bets, pageIndex, hasNextPage: GlobalBetsPaginationService.hasNextPage(ids, pageIndex) };
    },
    initialPageParam: 0,
    getNextPageParam: ({ pageIndex, hasNextPage }) => (hasNextPage ? pageIndex + 1 : undefined),
    enabled: options.enabled,
    refetchOnMount: options.refetchOnMount,
  });

/** `selection` is a universe, "all" or "retail". */
export const useGlobalMyBetsQuery = (selection: string, status: string, enabled = true) =>
  useBetsById({
    queryKey: betslipKeys.globalMyBets(selection, status),
    statistics: globalStatistics,
    selection,
    status,
    enabled,
    refetchOnMount: false,
  });

/** The open bets on one event, for its page. */
export const useEventOpenBetsQuery = (eventId: string, enabled = true) =>
  useBetsById({
    queryKey: [...betslipKeys.globalMyBets(eventId, 'open'), 'event'],
    statistics: eventStatistics(eventId),
    selection: SPECIAL_UNIVERSES.ALL,
    status: 'open',
    enabled: enabled && eventId !== '',
    refetchOnMount: 'always',
  });

export function useGlobalSettledBetsQuery(enabled = true): UseInfiniteQueryResult<InfiniteData<MyBetsPage>> {
  const isGlobal = useGlobalBetsFlag();
  return useInfiniteQuery({
    ...REQUEST_RULES,
    queryKey: betslipKeys.globalSettledBets(),
    queryFn: ({ pageParam }) =>
      fetchGlobalSettledBets({ page_size: DEFAULT_PAGE_SIZE, placed_before: pageParam }, isGlobal),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ bets }) => bets?.findLast(({ placedAt }) => placedAt)?.placedAt ?? undefined,
    refetchOnMount: false,
    enabled,
  });
}

export function useUpsellQuickPicksQuery(request: UpsellRequest, enabled = true) {
  const { selectionId, sportId, competitionId, eventId } = request;
  return useQuery({
    ...REQUEST_RULES,
    queryKey: betslipKeys.upsell(selectionId),
    queryFn: () => fetchUpsellQuickPicks(request),
    enabled: enabled && Boolean(selectionId && sportId && competitionId && eventId),
    staleTime: 0,
  });
}

/** What the player could stake in reward credits. */
export function useRewardCreditsBalanceQuery(enabled = true) {
  const { isAuthenticated, sessionToken } = useAuthState();
  const isOffered = useVarantisRewardsFlag();
  const isKnown = Boolean(sessionToken && readBettingSession().externalId);
  return useQuery({
    ...REQUEST_RULES,
    queryKey: betslipKeys.rewardCreditsBalance(),
    queryFn: fetchRewardCreditsBalance,
    enabled: enabled && isAuthenticated && isKnown && isOffered,
    staleTime: 2 * MINUTE,
    gcTime: 5 * MINUTE,
  });
}
