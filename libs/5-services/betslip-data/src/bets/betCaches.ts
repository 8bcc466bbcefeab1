import type { InfiniteData, QueryKey } from '@tanstack/react-query';
import { queryClient } from '@varantis/sportsbook-shared';

import { betPrefixes } from './betslipKeys';

const { myBets, openBets, settledBets, globalMyBets, globalSettledBets, globalBetStats } = betPrefixes;

const forEach = (keys: readonly QueryKey[], act: (filter: { queryKey: QueryKey }) => unknown) => () => {
  for (const queryKey of keys) void act({ queryKey });
};

const createHandle = (keys: readonly QueryKey[]) => ({
  /** Observed lists load again, and show what they have meanwhile. */
  invalidate: forEach(keys, (filter) => queryClient.invalidateQueries(filter)),
  /** Observed lists load again from their first page. */
  reset: forEach(keys, (filter) => queryClient.resetQueries(filter)),
  clear: forEach(keys, (filter) => queryClient.removeQueries(filter)),
});

function withFirstPageOnly(list: InfiniteData<unknown> | undefined) {
  if (!list?.pages?.length) return list;
  return { ...list, pages: list.pages.slice(0, 1), pageParams: list.pageParams.slice(0, 1) };
}

/** A long list is asked for page by page whenever it loads again. */
const resetToFirstPage = (keys: readonly QueryKey[]) =>
  forEach(keys, (filter) => queryClient.setQueriesData<InfiniteData<unknown>>(filter, withFirstPageOnly));

// The statistics come first, because lists take their bets from them.
const myBetsCache = createHandle([globalBetStats, myBets, globalMyBets, globalSettledBets]);
const openBetsCache = {
  ...createHandle([globalBetStats, myBets, globalMyBets]),
  resetToFirstPage: resetToFirstPage([openBets, globalMyBets]),
};
const settledBetsCache = {
  ...createHandle([globalSettledBets, settledBets]),
  resetToFirstPage: resetToFirstPage([globalSettledBets, settledBets]),
};

export const useMyBetsCache = () => myBetsCache;
export const useOpenBetsCache = () => openBetsCache;
export const useSettledBetsCache = () => settledBetsCache;

/** Forgets the bets of one place, or of all of them. */
const removeGlobalMyBets = (selection: string, status: string): void =>
  queryClient.removeQueries({ queryKey: [...globalMyBets, selection, status] });
export const useResetGlobalMyBetsQuery = () => removeGlobalMyBets;
