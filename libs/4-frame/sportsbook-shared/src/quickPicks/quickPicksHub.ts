/*
 * Loads the quick picks hub: its tabs, its filters and the cards of the picks active at that
 * moment. The chosen tab and filter are first merged into one data path, which serves both as part
 * of the query key and as the address to fetch. Each combination is thus stored separately.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { buildApiEndpoint, safeParse, sbApiKeys, V4DtosQuickPickHubSchema, type QuickPickHub } from '../api';
import { FINDABILITY_METRICS, FINDABILITY_SCREENS, findabilityMeta } from '../findability';
import {
  currentJurisdictionCode,
  expectShape,
  getJson,
  isRecord,
  useSportsbookQuery,
} from '../queries/sportsbookQuery';
import { toActiveQuickPickCards } from './quickPick.transformer';

type Path = string | null | undefined;

const DEFAULT_PATH = 'v4/parlay-hub/quick-picks';

/**
 * Only the first "?" divides path from query, and later ones stay in the query: "x?a=1?b" gives
 * the path "x" and the value "1?b" for a.
 */
function splitPath(dataPath: string): [path: string, query: URLSearchParams] {
  const [path = '', ...query] = dataPath.split('?');
  return [path, new URLSearchParams(query.join('?'))];
}

/** A tab and a filter each bring a whole path. Together they mean the tab's path with the parameters of both. */
export function resolveHubDataPath(tabPath: Path, filterPath: Path): string {
  if (!tabPath || !filterPath) return tabPath || filterPath || DEFAULT_PATH;
  const [path, query] = splitPath(tabPath);
  // Only the filter's parameters are used; its own path is dropped. "tab?a=1&b=2" with
  // "filter?b=3&c=" becomes "tab?a=1&b=3".
  splitPath(filterPath)[1].forEach((value, name) => {
    if (value) query.set(name, value);
  });
  return `${path}?${query}`;
}

/**
 * The data path doubles as the id, so a selected id is also the path to load. The first entry of
 * each list is the selected one, or an empty text if the list has none.
 */
function toNavigationData({ parlayHubTabs, parlayHubFilters }: QuickPickHub) {
  const tabs = (parlayHubTabs ?? [])
    .filter(isRecord)
    .map(({ displayName, dataPath, iconId }) => ({ id: dataPath, displayName, dataPath, iconId }));
  const secondaryTabs = (parlayHubFilters ?? [])
    .filter(isRecord)
    .map(({ displayName, dataPath }) => ({ id: dataPath, displayName, dataPath }));
  return { tabs, secondaryTabs, selectedTabId: tabs[0]?.id ?? '', selectedSecondaryTabId: secondaryTabs[0]?.id ?? '' };
}

async function fetchHub(dataPath: string, signal: AbortSignal) {
  const jurisdictionCode = currentJurisdictionCode();
  try {
    const body = await getJson(buildApiEndpoint(jurisdictionCode, dataPath), {
      signal,
      notOkMessage: `Quick Picks Hub fetch failed for dataPath: ${dataPath}`,
    });
    // A null body is a hub without content and not a failure, so it is neither checked nor
    // reported.
    if (body === null) return { navigationData: undefined, quickPicks: [] };
    expectShape(isRecord(body), 'quick picks hub');
    const hub = safeParse(V4DtosQuickPickHubSchema, body, 'V4DtosQuickPickHubSchema');
    return { navigationData: toNavigationData(hub), quickPicks: toActiveQuickPickCards(hub.quickPicks) };
  } catch (error) {
    // The request is aborted when the player leaves or chooses another tab: nothing failed.
    if (!signal.aborted) {
      monitoring.captureError(error as Error, {
        domain: DOMAIN.BETTING,
        metric: 'quick_picks.fetch_error',
        context: createEventContext({ dataPath, jurisdictionCode }),
      });
    }
    // Thrown again even after an abort, so that the query never takes a failed request for an
    // empty hub.
    throw error;
  }
}

export function useQuickPicksHubQuery(jurisdictionCode: Path, tabDataPath?: Path, filterDataPath?: Path) {
  const dataPath = resolveHubDataPath(tabDataPath, filterDataPath);
  // Stored data is stale at once and every mount fetches again, while results already held can be
  // shown meanwhile. Structural sharing keeps the references of parts that came back equal, which
  // spares their views a new render.
  return useSportsbookQuery({
    queryKey: sbApiKeys.quickPicksHub(jurisdictionCode, dataPath),
    enabled: Boolean(jurisdictionCode),
    meta: findabilityMeta(FINDABILITY_METRICS.QUICK_PICKS_CALL, FINDABILITY_SCREENS.PARLAY_HUB),
    queryFn: ({ signal }) => fetchHub(dataPath, signal),
    keepPrevious: true,
    staleTime: 0,
    refetchOnMount: 'always',
    structuralSharing: true,
  });
}
