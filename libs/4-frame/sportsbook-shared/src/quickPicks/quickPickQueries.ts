/*
 * Provides the polled queries for quick picks of a sport or competition, of a home tab and of an
 * event. The first two share one fetch that keeps only active picks and ask again every minute.
 * The event's query keeps every pick it can convert and takes its polling interval from the
 * response. In each hook the second argument of `usePolledQuery` gives the interval, with false
 * meaning no polling.
 */
import { sportsbookConfig } from '@varantis/core-buildtime-config';
import {
  buildApiEndpoint,
  pathSegment,
  safeParse,
  sbApiKeys,
  V3DtosAutomatedQuickPickDtoSchema,
  type QuickPickDto,
} from '../api';
import { FINDABILITY_METRICS, FINDABILITY_SCREENS, findabilityMeta } from '../findability';
import { currentJurisdictionCode, expectShape, getJson, isRecord, usePolledQuery } from '../queries/sportsbookQuery';
import { toActiveQuickPickCards, toQuickPickCards, type QuickPickCard } from './quickPick.transformer';

type Id = string | null | undefined;

/** The sport under which the home page's picks are asked for. */
export const HOMEPAGE_SPORT = 'homepage';

const POLL_MS = 60_000;

/**
 * A null body means no picks. Whether a pick is active is judged once, when the response arrives,
 * so a pick whose window closes later stays in the stored list until the next fetch.
 */
async function fetchActivePicks(jurisdictionCode: Id, path: string, signal: AbortSignal) {
  const body = (await getJson(buildApiEndpoint(jurisdictionCode, path), { signal })) ?? [];
  expectShape(Array.isArray(body), 'quick picks');
  return toActiveQuickPickCards(body as QuickPickDto[]);
}

/**
 * The home page is recognised by its sport id before the competition is looked at.
 */
function screenOf(sportId: string, competitionId: Id) {
  if (sportId === HOMEPAGE_SPORT) return FINDABILITY_SCREENS.HOME;
  return competitionId ? FINDABILITY_SCREENS.COMPETITION : FINDABILITY_SCREENS.SPORT;
}

export const quickPicksOptions = (sportId: string, jurisdictionCode: Id, competitionId?: Id, enabled = true) => ({
  queryKey: sbApiKeys.quickPicks(sportId, jurisdictionCode, competitionId),
  enabled: enabled && Boolean(jurisdictionCode),
  meta: findabilityMeta(FINDABILITY_METRICS.QUICK_PICKS_CALL, screenOf(sportId, competitionId)),
  // For the plain ids "tennis" and "7" the path is v4/sports/tennis/competitions/7/quick-picks;
  // without a competition that middle part is left out.
  queryFn: ({ signal }: { signal: AbortSignal }) => {
    const competition = competitionId ? `/competitions/${pathSegment(competitionId)}` : '';
    const path = `v4/sports/${pathSegment(sportId)}${competition}/quick-picks`;
    return fetchActivePicks(jurisdictionCode, path, signal);
  },
});

export function useQuickPicksQuery(
  sportId: string,
  jurisdictionCode: Id,
  competitionId?: Id,
  { enabled = true }: { enabled?: boolean } = {},
) {
  return usePolledQuery(quickPicksOptions(sportId, jurisdictionCode, competitionId, enabled), () => POLL_MS);
}

/** A home tab's picks. `initialData` are those that came with its content: they serve for the first minute. */
export function useQuickPicksForTabQuery(
  tabId: Id,
  jurisdictionCode: Id,
  { initialData, enabled = true }: { initialData?: QuickPickCard[]; enabled?: boolean } = {},
) {
  // Picks that came with the tab's content count as fetched now, so they stay fresh for 60 seconds
  // and mounting asks for nothing. With an empty list the update time is 0, which makes it stale
  // at once, and mounting fetches.
  const cameWithPicks = Boolean(initialData?.length);
  // With `gcTime` 0 the entry is dropped once nobody uses it, so a later visit starts from the
  // content's picks again. Retries are off and an error status ends the polling, so a failing tab
  // is not asked over and over.
  return usePolledQuery(
    {
      queryKey: sbApiKeys.quickPicksForTab(tabId, jurisdictionCode),
      enabled: enabled && Boolean(tabId && jurisdictionCode),
      meta: findabilityMeta(FINDABILITY_METRICS.QUICK_PICKS_FOR_TAB_CALL, FINDABILITY_SCREENS.HOME),
      // The empty fallback only satisfies the type, since the query is not enabled without a tab
      // id.
      queryFn: ({ signal }) =>
        fetchActivePicks(jurisdictionCode, `v5/home/tabs/${pathSegment(tabId ?? '')}/quick-picks`, signal),
      initialData,
      // An empty list counts as long out of date, so that it is asked for at once.
      initialDataUpdatedAt: cameWithPicks ? undefined : 0,
      staleTime: POLL_MS,
      gcTime: 0,
      retry: false,
      refetchOnMount: !cameWithPicks,
      refetchOnWindowFocus: false,
    },
    ({ status }) => status !== 'error' && POLL_MS,
  );
}

async function fetchAutomatedPicks(eventId: string, inPlay: boolean, signal: AbortSignal) {
  const { numberOfLegs, numberOfBets, sortBy, order } = sportsbookConfig.automatedQuickPicksConfig;
  const query = `numberOfLegs=${numberOfLegs}&numberOfBets=${numberOfBets}&sortBy=${sortBy}&order=${order}&inPlay=${inPlay}`;
  const url = buildApiEndpoint(currentJurisdictionCode(), `v3/events/${pathSegment(eventId)}/quick-picks?${query}`);
  // Unlike in `fetchActivePicks`, a null body is not read as an empty list here: an object is
  // expected, because the interval travels with the picks.
  const body = await getJson(url, { signal });
  expectShape(isRecord(body), 'automated quick picks');
  const { pollInterval, quickPicks } = safeParse(
    V3DtosAutomatedQuickPickDtoSchema,
    body,
    'V3DtosAutomatedQuickPickDtoSchema',
  );
  // No check for active picks is made, so one with a closed leg stays in the list as a disabled
  // card.
  return { pollInterval, quickPicks: toQuickPickCards(quickPicks) };
}

/**
 * Picks out the cards for the caller while the interval stays in the stored data, where the
 * polling function reads it. Being defined once, it keeps the same identity between renders.
 */
const selectPicks = (stored: { pollInterval: number | undefined; quickPicks: QuickPickCard[] }) => stored.quickPicks;

/** An event's trending bets, as the back-end sends them and as often as it says. */
export function useGetAutomatedQuickPicksQuery(eventId: Id, inPlay: boolean) {
  // Until the first response, or when the interval is missing or 0, the polling function gives
  // false and nothing is repeated.
  return usePolledQuery(
    {
      queryKey: sbApiKeys.eventQuickPicks(eventId, inPlay),
      enabled: Boolean(eventId),
      meta: findabilityMeta(FINDABILITY_METRICS.TRENDING_BETS_CALL, FINDABILITY_SCREENS.EVENT_DETAIL),
      queryFn: ({ signal }) => fetchAutomatedPicks(eventId ?? '', inPlay, signal),
      select: selectPicks,
    },
    ({ data }) => data?.pollInterval || false,
  );
}
