/*
 * Fetches the sport, live and event pages, a competition's schedule and the replacement markets of
 * a quick pick. Each query builds an endpoint, gets its JSON with the query's abort signal and
 * puts it through a schema; all but the schedule are then transformed with the odds type current
 * at that moment. The sport and live pages poll and take the jurisdiction from their caller, while
 * the others read it when the fetch runs.
 */
import { ResponseNotOKError } from '@varantis/core-networking';
import { useMemo } from 'react';
import {
  buildApiEndpoint,
  pathSegment,
  safeParse,
  sbApiKeys,
  V4DtosEventDetailPageSchema,
  V4DtosEventForSportDtoSchema,
  V4DtosLivePageDtoSchema,
  V4DtosSportPageDtoSchema,
  V4DtosSportScheduleDtoSchema,
} from '../api';
import { FINDABILITY_METRICS, FINDABILITY_SCREENS, findabilityMeta } from '../findability';
import {
  transformEventDetailResponse,
  transformGetMarketDisplayGroupResponse,
  transformLivePageData,
  transformSportResponse,
} from '../markets';
import { currentOddsType } from '../odds';
import {
  currentJurisdictionCode,
  expectShape,
  getJson,
  isRecord,
  usePolledQuery,
  useSportsbookQuery,
} from '../queries/sportsbookQuery';

/**
 * Callers may pass an id that isn't there yet: the hooks keep their query disabled until it is.
 */
type Id = string | null | undefined;

const LIST_STALE_MS = 30_000;
/** No push tells that an event has joined the live page or left it. */
const LIVE_POLL_MS = 60_000;
/** A match that has ended stays on a sport's page, locked and marked as live, until the page is fetched again. */
const IN_PLAY_POLL_MS = 120_000;

/**
 * One started event in any competition is enough. Before the first response there is no page, and
 * the answer is false, which also turns the polling off.
 */
const hasMatchInPlay = (page: ReturnType<typeof transformSportResponse> | undefined): boolean =>
  !!page?.competitions.some(({ events }) => events.some(({ started }) => started));

/** A tab's data path wins over the ids: key the screen by its ids, or it goes on loading the previous sport. */
function buildSportCompUrl(sportId: Id, competitionId?: Id, dataPath?: Id): string {
  if (dataPath) return dataPath;
  const competition = competitionId ? `/competitions/${pathSegment(competitionId)}` : '';
  // Sport "golf" with competition "7" gives v4/sports/golf/competitions/7/tabs, and without a
  // competition v4/sports/golf/tabs.
  return `v4/sports/${pathSegment(sportId ?? '')}${competition}/tabs`;
}

/**
 * The sport id is needed even when a data path supplies the whole URL, because the query is
 * enabled by the sport and the jurisdiction. The data path is part of the key, so the tabs of a
 * sport don't share an entry.
 */
export function useSportCompetitionQuery({
  jurisdictionCode,
  sportId,
  competitionId,
  dataPath,
}: {
  jurisdictionCode: Id;
  sportId: Id;
  competitionId?: Id;
  dataPath?: Id;
}) {
  return usePolledQuery(
    {
      structuralSharing: false,
      queryKey: sbApiKeys.sportCompetition(jurisdictionCode, sportId, competitionId, dataPath),
      enabled: Boolean(sportId && jurisdictionCode),
      keepPrevious: true,
      staleTime: LIST_STALE_MS,
      gcTime: 60_000,
      meta: findabilityMeta(
        FINDABILITY_METRICS.SPORT_COMPETITION_CALL,
        competitionId ? FINDABILITY_SCREENS.COMPETITION : FINDABILITY_SCREENS.SPORT,
      ),
      queryFn: async ({ signal }) => {
        const url = buildApiEndpoint(jurisdictionCode, buildSportCompUrl(sportId, competitionId, dataPath));
        const body = await getJson(url, { signal, notOkMessage: 'Sport competition response was not ok' });
        const page = safeParse(V4DtosSportPageDtoSchema, body, 'V4DtosSportPageDtoSchema');
        // The transform reads fields of the page, so it must be known to be an object first.
        expectShape(isRecord(page), 'sport page');
        return transformSportResponse(page, currentOddsType());
      },
    },
    ({ data }) => hasMatchInPlay(data) && IN_PLAY_POLL_MS,
  );
}

/**
 * Polls whatever the page holds, unlike the sport page, which polls only with a match in play.
 */
export function useLivePageQuery({ jurisdictionCode, dataPath }: { jurisdictionCode: Id; dataPath?: Id }) {
  return usePolledQuery(
    {
      structuralSharing: false,
      queryKey: sbApiKeys.livePage(jurisdictionCode, dataPath),
      enabled: Boolean(jurisdictionCode),
      keepPrevious: true,
      staleTime: LIST_STALE_MS,
      meta: findabilityMeta(FINDABILITY_METRICS.LIVE_EVENTS_CALL, FINDABILITY_SCREENS.INPLAY),
      queryFn: async ({ signal }) => {
        // An empty data path counts as none and falls back to the default tabs.
        const url = buildApiEndpoint(jurisdictionCode, dataPath || 'v4/live/tabs');
        const body = await getJson(url, { signal, notOkMessage: 'Live page response was not ok' });
        const page = safeParse(V4DtosLivePageDtoSchema, body, 'V4DtosLivePageDtoSchema');
        expectShape(isRecord(page), 'live page');
        return transformLivePageData(page, currentOddsType());
      },
    },
    () => LIVE_POLL_MS,
  );
}

export function useGetEventQuery({ eventId, dataPath }: { eventId: Id; dataPath?: Id }) {
  const {
    data,
    isLoading,
    isFetching,
    isRefetching,
    isError,
    error,
    isPending,
    isPlaceholderData,
    fetchStatus,
    refetch,
  } = useSportsbookQuery({
    queryKey: sbApiKeys.event(eventId, dataPath),
    enabled: Boolean(eventId),
    keepPrevious: true,
    gcTime: 0,
    meta: findabilityMeta(FINDABILITY_METRICS.EVENT_DETAILS_CALL, FINDABILITY_SCREENS.EVENT_DETAIL),
    queryFn: async ({ signal }) => {
      const base = dataPath || `v4/events/${pathSegment(eventId ?? '')}`;
      // A data path may bring its own query string: "v4/events/9" is continued with "?",
      // "v4/events/9?tab=2" with "&".
      const path = `${base}${base.includes('?') ? '&' : '?'}useEventPayloadWithTabNav=true`;
      const body = await getJson(buildApiEndpoint(currentJurisdictionCode(), path), { signal });
      const page = safeParse(V4DtosEventDetailPageSchema, body, 'V4DtosEventDetailPageSchema');
      expectShape(isRecord(page), 'event page');
      return transformEventDetailResponse(page, currentOddsType());
    },
  });
  // Pending and idle together mean that no fetch has begun, as without an event id. A fetch paused
  // for lack of a network has the status "paused" and doesn't count.
  const isUninitialized = isPending && fetchStatus === 'idle';
  // Lets the page tell an event that doesn't exist from a request that failed in another way.
  const isNotFound = error instanceof ResponseNotOKError && error.response.status === 404;
  // The result stays the same object until one of these fields changes, so it can stand in a
  // dependency list. A new field has to be added to both lists, or it goes stale.
  return useMemo(
    () => ({
      data,
      error,
      isLoading,
      isFetching,
      isRefetching,
      isPlaceholderData,
      isError,
      isNotFound,
      isUninitialized,
      refetch,
    }),
    [
      data,
      error,
      isLoading,
      isFetching,
      isRefetching,
      isPlaceholderData,
      isError,
      isNotFound,
      isUninitialized,
      refetch,
    ],
  );
}

export function useGetCompetitionScheduleQuery({ sportId, competitionId }: { sportId: Id; competitionId: Id }) {
  const { data, isLoading } = useSportsbookQuery({
    queryKey: sbApiKeys.competitionSchedule(sportId, competitionId),
    enabled: Boolean(sportId && competitionId),
    structuralSharing: true,
    queryFn: async ({ signal }) => {
      // The competition goes into the query string here, not into the path, hence the other
      // encoding.
      const query = `competitionId=${encodeURIComponent(competitionId ?? '')}`;
      const path = `v4/sports/${pathSegment(sportId ?? '')}/schedule?${query}`;
      const body = await getJson(buildApiEndpoint(currentJurisdictionCode(), path), { signal });
      expectShape(Array.isArray(body), 'schedule');
      // Entries that aren't objects are dropped, so callers can read fields of what is left.
      return safeParse(V4DtosSportScheduleDtoSchema, body, 'V4DtosSportScheduleDtoSchema').filter(isRecord);
    },
  });
  return useMemo(() => ({ data, isLoading }), [data, isLoading]);
}

/** The markets from which a leg of a quick pick can be replaced. */
export function useGetMarketDisplayGroupQuery({
  dataPath,
  inactiveSelectionIds,
}: {
  dataPath: Id;
  inactiveSelectionIds: readonly string[];
}) {
  // The ids are sorted so that ["b", "a"] and ["a", "b"] share one entry. The copy is needed
  // because sort works in place and the array belongs to the caller.
  return useSportsbookQuery({
    queryKey: sbApiKeys.marketDisplayGroup(dataPath, [...inactiveSelectionIds].sort()),
    enabled: Boolean(dataPath),
    gcTime: 0,
    queryFn: async ({ signal }) => {
      // The empty string only satisfies the type: without a data path the query is disabled.
      const body = await getJson(buildApiEndpoint(currentJurisdictionCode(), dataPath ?? ''), { signal });
      const event = safeParse(V4DtosEventForSportDtoSchema, body, 'V4DtosEventForSportDtoSchema');
      return transformGetMarketDisplayGroupResponse(event, currentOddsType(), inactiveSelectionIds);
    },
  });
}
