/*
 * Turns sportsbook page responses into what the views draw, with each event's market groups
 * replaced by props. The page functions walk from sports or competitions down to events;
 * transformListEvent handles an event in a list and transformDetailedEvent one on its own page.
 * Both reach transformMarketGroup through convertGroups. What differs between pages travels as a
 * GroupOptions callback, asked for each group. Results are new objects spread from the received
 * ones, so nothing received is written to here.
 */
import type { OddsType } from '../api/marketTypes';
import type { Competition, EventSummary, MarketDisplayGroup, SportEvent } from '../api/records';
import type { EventDetailPage, LivePage, OddsBoostPage, PageTab, SportRecord } from '../api/responses';
import { convertEach } from '../queries/convertEach';
import { liveEventDetails, transformEventHeaderProps, type EventHeaderProps } from './eventHeader';
import { isStandardSixPack } from './templateOptions';
import { transformMarketGroup, type MarketGroupInput, type MarketGroupProps } from './transformMarketGroup';

// Order and membership stay as received, hidden events included. Only an event or a group that can't be
// read is left out, and reported; a page that lacks its lists throws, so that its query fails.

export interface ViewEvent extends Omit<SportEvent, 'keyMarketGroups'> {
  /**
   * Undefined where a list's event came without groups, which keeps that apart from an empty list.
   */
  keyMarketGroups?: MarketGroupProps[];
  eventHeaderProps?: EventHeaderProps;
}

/**
 * The sport's id is required here: it is filled in from the sport or from an event, and is an
 * empty string when neither has one.
 */
export type ViewCompetition = Omit<Competition, 'events' | 'sportId'> & { sportId: string; events: ViewEvent[] };
type SportView<Sport extends SportRecord = SportRecord> = Omit<Sport, 'competitions'> & {
  competitions: ViewCompetition[];
};
type LivePageView = Omit<LivePage, 'sports'> & { sports: SportView[] };
export type EventWithGroups = Omit<SportEvent, 'keyMarketGroups'> & { keyMarketGroups: MarketGroupProps[] };

export interface EventPageView extends Omit<EventDetailPage, 'event'> {
  /** The received groups stand at the same positions as those made from them. */
  event: EventWithGroups & { originalMarketDisplayGroups: MarketDisplayGroup[] };
}

interface OddsBoostPageView {
  tabs: PageTab[];
  secondaryTabs: PageTab[];
  selectedTabId: string;
  selectedSecondaryTabId: string | undefined;
  competitions: ViewCompetition[];
}

/**
 * The type leaves out the three inputs that convertGroups fills in itself, because the callback's
 * result is spread after them and would win.
 */
type GroupOptions = (group: MarketDisplayGroup) => Omit<MarketGroupInput, 'event' | 'group' | 'oddsFormat'>;

function listOf<Item>(items: Item[] | undefined, what: string): Item[] {
  // Also refuses null or an object. Callers that accept an absent list put `?? []` in front, so
  // for them only a wrong kind of value throws.
  if (!Array.isArray(items)) throw new Error(`The response has no list of ${what}`);
  return items;
}

/** Each readable group of an event, beside what it was made from. */
function convertGroups(event: SportEvent, oddsFormat: OddsType | undefined, options: GroupOptions) {
  // For an event in a list this throws inside the convertEach callback of that list; an event
  // converted alone passes the error straight to its caller.
  if (!event?.id) throw new Error('The response has an event without an id');
  return convertEach(listOf(event.keyMarketGroups ?? [], 'market groups'), 'market group', (group) => ({
    group,
    props: transformMarketGroup({ event, group, oddsFormat, ...options(group) }),
  }));
}

export const transformEventGroups = (
  event: SportEvent,
  oddsFormat: OddsType | undefined,
  options: GroupOptions,
): MarketGroupProps[] => convertGroups(event, oddsFormat, options).map(({ props }) => props);

/**
 * The group's own wish comes first, even when it is false: `??` falls back to the page's default
 * only on null or undefined.
 */
const asTheGroupAsks =
  (isOpenByDefault: boolean): GroupOptions =>
  ({ contextDisplay }) => ({
    showExpanderHeader: contextDisplay?.useMarketHeader ?? false,
    initiallyOpen: contextDisplay?.expandMarkets ?? isOpenByDefault,
  });

/** An event of a list. Its live details go to its header or, without one, to each of its groups. */
function transformListEvent(event: SportEvent, oddsType?: OddsType, options = asTheGroupAsks(true)): ViewEvent {
  const eventHeaderProps = transformEventHeaderProps(event);
  const eventDetails = eventHeaderProps ? undefined : liveEventDetails(event);
  const groups = transformEventGroups(event, oddsType, (group) => ({ eventDetails, ...options(group) }));
  // convertGroups makes an empty list of absent groups, so the received value is asked again here.
  return { ...event, keyMarketGroups: event.keyMarketGroups ? groups : undefined, eventHeaderProps };
}

/** Every type of display group takes its events as a sport's page does. */
export const transformHomeEventToVuiEvent = (event: SportEvent, oddsType?: OddsType): ViewEvent =>
  transformListEvent(event, oddsType);

/**
 * Spread after the converted event, so these replace the received markets and counts. All events
 * share the one empty array, so it must not be changed in place.
 */
const NO_FURTHER_MARKETS = {
  markets: [],
  marketCountActivePreMatch: 0,
  marketCountActiveInPlay: 0,
} satisfies Partial<EventSummary>;

export function transformSportResponse<Sport extends SportRecord>(sport: Sport, oddsType?: OddsType): SportView<Sport> {
  // A plain map, unlike that of the events: one competition without its list of events fails the
  // whole sport.
  const competitions = listOf(sport.competitions, 'competitions').map((competition) => ({
    ...competition,
    sportId: sport.sportId ?? '',
    events: convertEach(listOf(competition.events, 'events'), 'event', (event) => ({
      ...transformListEvent(event, oddsType),
      ...NO_FURTHER_MARKETS,
    })),
  }));
  return { ...sport, competitions };
}

const transformSportForLiveResponse = transformSportResponse;

/**
 * A page without sports gives an empty list, but a sport without competitions still throws.
 */
export const transformLivePageData = (page: LivePage, oddsType?: OddsType): LivePageView => ({
  ...page,
  sports: listOf(page.sports ?? [], 'sports').map((sport) => transformSportForLiveResponse(sport, oddsType)),
});

/** An event of its own page: its groups as props, beside the received ones. */
export function transformDetailedEvent(event: SportEvent, oddsType?: OddsType): EventPageView['event'] {
  // Both lists below are read from these pairs, so a group that was left out is missing from both
  // and the positions keep matching. Groups start closed here unless they ask otherwise, and only
  // a standard six pack gets live details.
  const groups = convertGroups(event, oddsType, (group) => ({
    ...asTheGroupAsks(false)(group),
    eventDetails: isStandardSixPack(group.marketDisplayTypeId)
      ? { isLive: event.started, startTime: event.startTime }
      : undefined,
  }));
  return {
    ...event,
    keyMarketGroups: groups.map(({ props }) => props),
    originalMarketDisplayGroups: groups.map(({ group }) => group),
  };
}

export function transformEventDetailResponse(page: EventDetailPage, oddsType?: OddsType): EventPageView {
  // Picked by name, so a further field of the response reaches the view only once it is added
  // here.
  const { tabs, secondaryTabs, selectedTabId, selectedSecondaryTabId, event } = page;
  return {
    tabs,
    secondaryTabs,
    selectedTabId,
    selectedSecondaryTabId,
    event: transformDetailedEvent(event, oddsType),
  };
}

const ALL_TAB = { id: 'all', displayName: 'All', dataPath: '' };

export function oddsBoostResponseTransformer(
  page: OddsBoostPage,
  oddsType?: OddsType,
  selectedSecondaryTabId?: string,
): OddsBoostPageView {
  const competitions = listOf(page.competitions ?? [], 'competitions').map((competition) => {
    // Empty options: the expander header and the initial opening are left to transformMarketGroup.
    const events = convertEach(listOf(competition.events, 'events'), 'event', (event) =>
      transformListEvent(event, oddsType, () => ({})),
    );
    // Taken from the first event that has one: ids of '' and '7' give '7', and no events give ''.
    return { ...competition, sportId: events.find(({ sportId }) => sportId)?.sportId ?? '', events };
  });
  // A filter's path doubles as its id. The name must match exactly, so "all" would keep its own
  // path.
  const secondaryTabs = listOf(page.boostFilters ?? [], 'filters').map(({ displayName, datapath }) =>
    displayName === ALL_TAB.displayName ? ALL_TAB : { id: datapath, displayName, dataPath: datapath },
  );
  // The first filter is selected when the caller names none or passes an empty string; without
  // filters the selection is undefined.
  return {
    tabs: [ALL_TAB, ...competitions.map(({ id, name }) => ({ id, displayName: name ?? '', dataPath: id }))],
    secondaryTabs,
    selectedTabId: ALL_TAB.id,
    selectedSecondaryTabId: selectedSecondaryTabId || secondaryTabs[0]?.id,
    competitions,
  };
}

export const transformGetMarketDisplayGroupResponse = (
  event: SportEvent,
  oddsType?: OddsType,
  inactiveSelections?: readonly string[],
): EventWithGroups => ({
  ...event,
  keyMarketGroups: transformEventGroups(event, oddsType, () => ({ inactiveSelections })),
});
