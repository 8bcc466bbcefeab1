/*
 * Loads four separate histories for the current player and merges them into one list, the newest
 * first. Each source is a query of its own that fetches, checks the answer with a schema and maps
 * the entries to `HistoryItem`. Because the queries are independent, loading, failure and retry
 * are worked out across them at the end. The filter options come from the loss limits flag and not
 * from what was loaded.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useEnableRGLossLimitsFlag } from '@varantis/feature-flags';
import { platformNow, playerScope } from '@varantis/platform';
import { useState } from 'react';

import {
  controlledFetchDepositLimitsHistory,
  controlledFetchExclusionHistory,
  controlledFetchLoginLimitsHistory,
  controlledFetchWagerLimitsHistoryV2,
} from '../controlled-responsible-gaming';
import { ResponsibleGamingHistoryDateUtils } from './dateUtils';
import {
  depositLimitItem,
  exclusionItem,
  ExclusionHistorySchema,
  LimitHistorySchema,
  loginLimitItem,
  RESPONSIBLE_GAMING_HISTORY_ITEM_TYPES,
  wagerLimitsHistoryResponseNormalizer,
  type HistoryItem,
} from './historyItems';

const BASE = 'responsible-gaming-history';
// `BASE` also stands first in every key that `useSource` builds, so this one-part key is the
// prefix of all four queries.
playerScope.register({ name: BASE, keys: [[BASE]] });

interface Who {
  jurisdiction: string;
  playerId: string;
}
type Window = Who & { startDate: string; endDate: string };

/**
 * A refused request, a body that isn't JSON and a schema mismatch all reject the same promise,
 * which the query reports as `isError` after its one retry.
 */
const bodyOf = async (response: Promise<Response>): Promise<unknown> => (await response).json();

const fetchExclusionHistory = async ({ jurisdiction, playerId }: Who) =>
  ExclusionHistorySchema.parse(await bodyOf(controlledFetchExclusionHistory(jurisdiction, playerId)));
const fetchLoginLimitsHistory = async ({ jurisdiction, playerId }: Who) =>
  LimitHistorySchema.parse(await bodyOf(controlledFetchLoginLimitsHistory(jurisdiction, playerId)));
const fetchDepositLimitsHistory = async ({ jurisdiction, playerId }: Who) =>
  LimitHistorySchema.parse(await bodyOf(controlledFetchDepositLimitsHistory(jurisdiction, playerId)));
/**
 * The end date goes before the start date here. Both are strings, so the compiler wouldn't notice
 * a swap.
 */
const fetchWagerLimitsHistory = async ({ jurisdiction, playerId, endDate, startDate }: Window) =>
  LimitHistorySchema.parse(
    await bodyOf(controlledFetchWagerLimitsHistoryV2(jurisdiction, playerId, endDate, startDate)),
  );

/** Idle until all parameters are there, and read anew at every visit. */
function useSource<Parameters extends object, Entry>(
  name: string,
  parameters: Parameters | undefined,
  fetchEntries: (parameters: Parameters) => Promise<Entry[]>,
  toItem: (entry: Entry) => HistoryItem,
) {
  // The parameters are part of the key, so another player or jurisdiction gets a cache entry of
  // its own and never sees the previous one's items.
  const query = useQuery({
    queryKey: [BASE, name, parameters],
    queryFn: parameters ? () => fetchEntries(parameters) : skipToken,
    staleTime: 0,
    refetchOnMount: 'always',
    retry: 1,
  });
  return { ...query, items: (query.data ?? []).map(toItem) };
}

export const useResponsibleGamingFilterOptions = () =>
  useEnableRGLossLimitsFlag()
    ? RESPONSIBLE_GAMING_HISTORY_ITEM_TYPES.whenLossLimitsAreEnabled
    : RESPONSIBLE_GAMING_HISTORY_ITEM_TYPES.whenLossLimitAreDisabled;

/**
 * From 29 February the same day a year earlier usually doesn't exist, and `setFullYear` rolls the
 * start over to 1 March.
 */
function lastYear() {
  const start = new Date(platformNow());
  start.setFullYear(start.getFullYear() - 1);
  return { startDate: start.toISOString(), endDate: new Date(platformNow()).toISOString() };
}

/** The last twelve months, the newest first. A source that fails leaves the others as they are. */
export function useResponsibleGamingHistoryList() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id;
  // Worked out once per mount. The window is part of the wager query's key, so a new one at each
  // render would start a new fetch each time.
  const [window] = useState(lastYear);
  const who = jurisdictionCode && playerId ? { jurisdiction: jurisdictionCode, playerId } : undefined;
  // Each entry calls a hook, so all four must run at every render and in this order. Missing
  // parameters are passed on as undefined instead of skipping a call.
  const sources = [
    useSource('exclusionHistory', who, fetchExclusionHistory, exclusionItem),
    useSource('sessionLimitHistory', who, fetchLoginLimitsHistory, loginLimitItem),
    useSource('paymentLimitHistory', who, fetchDepositLimitsHistory, depositLimitItem),
    useSource(
      'walletLimitHistory',
      who && { ...who, ...window },
      fetchWagerLimitsHistory,
      wagerLimitsHistoryResponseNormalizer,
    ),
  ];
  const { getDifferenceBetweenDatesInMilliseconds: difference } = ResponsibleGamingHistoryDateUtils;
  // Only the wager source is sent the window, so the filter cuts the others to the same year. It
  // compares text, which follows time as long as `createdAt` has the form of `toISOString`. For
  // two entries of one moment, A before B in a source, the reversal gives B, A and the stable sort
  // keeps B on top.
  return {
    items: sources
      .flatMap(({ items }) => items)
      .filter(({ createdAt }) => createdAt >= window.startDate)
      // Each source tells its oldest first, and two of one moment keep their order.
      .reverse()
      .sort((one, other) => difference(one.createdAt, other.createdAt)),
    isLoading: sources.some(({ isLoading }) => isLoading),
    hasFailed: sources.some(({ isError }) => isError),
    // Sources that have answered are left alone, so their items stay while the failed ones are
    // read again.
    retry: () => sources.filter(({ isError }) => isError).forEach(({ refetch }) => void refetch()),
  };
}
