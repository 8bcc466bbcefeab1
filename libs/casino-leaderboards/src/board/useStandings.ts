import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { queryClient } from '@varantis/sportsbook-shared';
import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import type { BoardEntry, ScoresSnapshot } from '../api/records';
import { boardKeys, useLeaderboardPlayer, useLeaderboardsService } from '../boards/service';

/** Ranks are fetched in pieces: a board may have thousands. */
export const PAGE = 50;
const REFRESH_MS = 30_000;

export const pageOf = (rank: number): number => Math.floor((rank - 1) / PAGE);

export interface Standings {
  /** By rank, those that were fetched. */
  entries: Readonly<Record<number, BoardEntry>>;
  totalCount: number;
  /** The player's own entry. */
  own: BoardEntry | undefined;
  isPending: boolean;
  isError: boolean;
  retry: () => void;
  /** Asks for the ranks in view. */
  show: (firstRank: number, lastRank: number) => void;
}

type Page = Pick<UseQueryResult<ScoresSnapshot>, 'data' | 'dataUpdatedAt' | 'isPending' | 'isError'>;

export function rankingOf(pages: Page[]) {
  const entries: Record<number, BoardEntry> = {};
  for (const { data } of pages) for (const entry of data?.rangeScores ?? []) entries[entry.rank] = entry;
  // The newest answer knows best where the player stands. One that doesn't say leaves them where they were.
  const newestFirst = [...pages].sort((one, other) => other.dataUpdatedAt - one.dataUpdatedAt);
  const own = newestFirst.find(({ data }) => data?.currentScore)?.data?.currentScore ?? undefined;
  // The page that holds their rank may be older, and have somebody else there.
  if (own) entries[own.rank] = own;
  const [first] = pages;
  return {
    entries,
    totalCount: newestFirst[0]?.data?.totalCount ?? 0,
    own,
    isPending: first!.isPending,
    isError: first!.isError && !first!.data,
  };
}

/** The ranking of one board, as far as somebody looks at it. It is renewed while it runs. */
export function useStandings(boardId: string, source: string, isRunning: boolean): Standings {
  const { service, place } = useLeaderboardsService(source);
  const player = useLeaderboardPlayer();
  // A board left open behind a game rests, and catches up when the player is back.
  const isFocused = useIsFocused();
  const [visible, setVisible] = useState<readonly number[]>([0]);
  // The last ranking before the end isn't the final one.
  const keyOf = (page: number) => boardKeys.scores(place, player, boardId, isRunning, page);
  const ranking = useQueries({
    // The first page always: it tells how many there are, and where the player stands.
    queries: [...new Set([0, ...visible])].map((page) => ({
      queryKey: keyOf(page),
      queryFn: () => service!.getScores(boardId, page * PAGE + 1, (page + 1) * PAGE),
      enabled: Boolean(service) && player !== undefined && isFocused,
      refetchInterval: isRunning ? REFRESH_MS : (false as const),
      staleTime: REFRESH_MS,
    })),
    combine: rankingOf,
  });

  return {
    ...ranking,
    own: player ? ranking.own : undefined,
    retry: () => void queryClient.refetchQueries({ queryKey: keyOf(0) }),
    show: (firstRank, lastRank) => {
      const pages: number[] = [];
      for (let page = pageOf(firstRank); page <= pageOf(lastRank); page += 1) pages.push(page);
      setVisible((old) => (old.join() === pages.join() ? old : pages));
    },
  };
}
