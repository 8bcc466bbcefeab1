import { useMemo } from 'react';
import { buildApiEndpoint, safeParse, sbApiKeys, V4DtosOddsBoostSchema } from '../api';
import { oddsBoostResponseTransformer } from '../markets';
import { currentOddsType } from '../odds';
import { expectShape, getJson, isRecord, useSportsbookQuery } from '../queries/sportsbookQuery';

type Id = string | null | undefined;

const ALL = 'all';

function useBoostList(jurisdictionCode: Id, filterPath: string | undefined) {
  return useSportsbookQuery({
    queryKey: sbApiKeys.oddsBoost(jurisdictionCode, filterPath),
    enabled: Boolean(jurisdictionCode),
    keepPrevious: true,
    queryFn: async ({ signal }) => {
      const url = buildApiEndpoint(jurisdictionCode, filterPath ? `v4/boosts/${filterPath}` : 'v4/boosts');
      const page = safeParse(V4DtosOddsBoostSchema, await getJson(url, { signal }), 'V4DtosOddsBoostSchema');
      expectShape(isRecord(page), 'boosts');
      return oddsBoostResponseTransformer(page, currentOddsType(), filterPath);
    },
  });
}

/**
 * The boosts page. A primary tab is a competition, picked out of the cached list; a secondary tab is a
 * filter that the back-end applies, given by its `dataPath`. The primary tabs are always those of the
 * unfiltered page, so that a filter takes none away.
 */
export function useOddsBoostQuery(jurisdictionCode: Id, selectedTabId?: Id, selectedSecondaryTabId?: Id) {
  const base = useBoostList(jurisdictionCode, undefined);
  // Without a filter both are one query.
  const filtered = useBoostList(jurisdictionCode, selectedSecondaryTabId || undefined);

  const tabId = selectedTabId || ALL;
  const data = useMemo(() => {
    if (!base.data) return undefined;
    const page = filtered.data ?? base.data;
    const competitions = tabId === ALL ? page.competitions : page.competitions.filter(({ id }) => id === tabId);
    return { ...page, competitions, tabs: base.data.tabs, selectedTabId: tabId };
  }, [base.data, filtered.data, tabId]);

  const isFetching = base.isFetching || filtered.isFetching;
  const isLoading = base.isLoading || filtered.isLoading;
  const isRefetching = base.isRefetching || filtered.isRefetching;
  const isSuccess = base.isSuccess && filtered.isSuccess;
  // Until a filter has loaded, and when it fails, `data` holds another list than the one that was asked for.
  const isFilterLoading = filtered.isPlaceholderData;
  const isFilterMissing = !filtered.data;
  const error = base.error ?? filtered.error;
  const { refetch: refetchBase } = base;
  const { refetch: refetchFiltered } = filtered;

  return useMemo(() => {
    const refetch = async (): Promise<void> => {
      // The second call joins the first one's request when they are the same query.
      await Promise.all([refetchBase(), refetchFiltered({ cancelRefetch: false })]);
    };
    return { data, isFetching, isLoading, error, isSuccess, isRefetching, isFilterLoading, isFilterMissing, refetch };
  }, [
    data,
    isFetching,
    isLoading,
    error,
    isSuccess,
    isRefetching,
    isFilterLoading,
    isFilterMissing,
    refetchBase,
    refetchFiltered,
  ]);
}
