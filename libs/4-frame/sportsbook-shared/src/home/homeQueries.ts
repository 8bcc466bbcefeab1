/*
 * Defines the queries behind the home page, in its plain and its tabbed form, and the hooks that
 * run them. The two page queries have option builders that take jurisdiction and personalisation
 * as arguments, so code outside a component can build the same key and fetch as the hook. A fetch
 * passes through the transformers before it is cached, so components read views and not API
 * bodies. The odds type is read once the response has arrived.
 */
import {
  buildApiEndpoint,
  safeParse,
  sbApiKeys,
  V4DtosEventDisplayGroupSchema,
  type HomePage,
  type HomePageTabsResponse,
} from '../api';
import { FINDABILITY_METRICS, FINDABILITY_SCREENS, findabilityMeta } from '../findability';
import { currentOddsType } from '../odds';
import { personalisationHeaders, useIsPersonalised } from '../queries/personalisation';
import { currentJurisdictionCode, getJson, useSportsbookQuery } from '../queries/sportsbookQuery';
import { toActiveQuickPickCards, toQuickPickCards } from '../quickPicks/quickPick.transformer';
import { transformEventDisplayGroupResponse, transformHomeResponse } from './home.transformer';

type Id = string | null | undefined;

/**
 * The signal is the query's own, so cancelling the query aborts the request.
 */
const getHome = (jurisdictionCode: Id, path: string, isPersonalised: boolean, signal: AbortSignal) =>
  getJson(buildApiEndpoint(jurisdictionCode, path), { signal, headers: personalisationHeaders(isPersonalised) });

/**
 * A type assertion with no check at run time; transformHomeResponse tests the groups afterwards.
 */
const asTabsResponse = (body: unknown) => body as HomePageTabsResponse;

/**
 * Personalisation is part of the key because it changes the request's headers, and so the answer
 * may differ. Without a jurisdiction the query stays disabled, even when the caller passes enabled
 * as true.
 */
export const homeOptions = (jurisdictionCode: Id, isPersonalised: boolean, enabled = true) => ({
  queryKey: sbApiKeys.home(jurisdictionCode, isPersonalised),
  enabled: enabled && Boolean(jurisdictionCode),
  keepPrevious: true,
  meta: findabilityMeta(FINDABILITY_METRICS.HOME_PAGE_CALL, FINDABILITY_SCREENS.HOME),
  queryFn: async ({ signal }: { signal: AbortSignal }) => {
    const body = await getHome(jurisdictionCode, 'v4/home', isPersonalised, signal);
    return transformHomeResponse(body as HomePage, currentOddsType());
  },
});

/** The home page as one list of groups. */
export function useHomeQuery(jurisdictionCode: Id, { enabled = true }: { enabled?: boolean } = {}) {
  return useSportsbookQuery(homeOptions(jurisdictionCode, useIsPersonalised(), enabled));
}

export const homeTabsOptions = (jurisdictionCode: Id, isPersonalised: boolean, enabled = true) => ({
  queryKey: sbApiKeys.homeTabs(jurisdictionCode, isPersonalised),
  enabled: enabled && Boolean(jurisdictionCode),
  keepPrevious: true,
  meta: findabilityMeta(FINDABILITY_METRICS.HOME_TABS_CALL, FINDABILITY_SCREENS.HOME),
  queryFn: async ({ signal }: { signal: AbortSignal }) => {
    const page = asTabsResponse(await getHome(jurisdictionCode, 'v5/home/tabs', isPersonalised, signal));
    // Only the groups are converted by the shared transformer; the tabs and the selected id are
    // copied from the response, and the quick picks have a converter of their own.
    return {
      ...transformHomeResponse(page, currentOddsType()),
      tabs: page.tabs,
      selectedTabId: page.selectedTabId,
      quickPicks: toQuickPickCards(page.quickPicks),
    };
  },
});

/** The tabbed home page: its tabs, with the content of the one that is selected. */
export function useHomeTabsQuery(jurisdictionCode: Id, { enabled = true }: { enabled?: boolean } = {}) {
  return useSportsbookQuery(homeTabsOptions(jurisdictionCode, useIsPersonalised(), enabled));
}

/**
 * The path comes from the caller, and while there is none the query is disabled. With gcTime at 0
 * the cache drops a tab's content as soon as no component uses it, so coming back to the tab
 * fetches again.
 */
export function useHomeTabContentQuery(dataPath: Id) {
  const isPersonalised = useIsPersonalised();
  return useSportsbookQuery({
    queryKey: sbApiKeys.homeTabContent(dataPath),
    enabled: Boolean(dataPath),
    gcTime: 0,
    meta: findabilityMeta(FINDABILITY_METRICS.HOME_TAB_CONTENT_CALL, FINDABILITY_SCREENS.HOME),
    queryFn: async ({ signal }) => {
      // The jurisdiction is read when the fetch runs. The empty fallback satisfies the type, since
      // enabled holds the query back without a path.
      const page = asTabsResponse(await getHome(currentJurisdictionCode(), dataPath ?? '', isPersonalised, signal));
      return { ...transformHomeResponse(page, currentOddsType()), quickPicks: toActiveQuickPickCards(page.quickPicks) };
    },
  });
}

/** One group of the home page, with the events of the tab whose data path is given. */
export function useEventDisplayGroupQuery({ dataPath }: { dataPath: Id }) {
  return useSportsbookQuery({
    queryKey: sbApiKeys.eventDisplayGroup(dataPath),
    enabled: Boolean(dataPath),
    keepPrevious: true,
    gcTime: 60_000,
    queryFn: async ({ signal }) => {
      const body = await getJson(buildApiEndpoint(currentJurisdictionCode(), dataPath ?? ''), { signal });
      // Unlike the page queries, this one puts the body through a schema before it is transformed.
      const group = safeParse(V4DtosEventDisplayGroupSchema, body, 'V4DtosEventDisplayGroupSchema');
      return transformEventDisplayGroupResponse(group, currentOddsType());
    },
  });
}
