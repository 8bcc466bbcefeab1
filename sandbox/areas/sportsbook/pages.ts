/*
 * Writes the pages for browsing the sportsbook, from the sports menu down to a single event. The
 * list pages take the catalogue's listed events, narrow them by sport, league or phase and group
 * them by competition, while `eventPage` is handed its event. Where a page has tabs, it builds
 * them first and then looks the asked one up among them, so an unknown tab falls back to a
 * default. `Records` writes the events and market groups themselves. Nothing is kept between
 * calls, and the small helpers for sports and leagues also serve the quick pick pages.
 */
import type * as Wire from '@varantis/sportsbook-shared/api';
import { HOUR_MS } from '../../world/clock';
import type { League } from '../../world/leagues';
import type { Catalogue } from '../../world/sports/Catalogue';
import { TABS } from '../../world/sports/offer';
import { SPORT_NAMES } from '../../world/sports/programme';
import type { SportEvent } from '../../world/sports/SportEvent';
import { eventSummary, isShown, shownGroups, type Records } from './records';

/** What every page is written from. */
export interface Source {
  catalogue: Catalogue;
  records: Records;
  /**
   * The moment in milliseconds from which "Next 24 Hours" is counted.
   */
  nowMs: number;
}

/**
 * "Player Props" becomes "player-props". Tabs are found again by their slug, so two names that
 * differ only in case or punctuation would share an id.
 */
export const slug = (name: string): string => name.toLowerCase().replace(/\W+/g, '-');

/**
 * Look a sport up just once: `americanfootball` gives `football`, which is itself a key here and
 * stands for `soccer`. Sports not listed use their own id.
 */
const ICONS: Record<string, string> = {
  americanfootball: 'football',
  football: 'soccer',
  icehockey: 'hockey',
  ufcmma: 'mma',
  tabletennis: 'table_tennis',
  rugbyunion: 'rugby_union',
};
export const sportIcon = (sportId: string): string => `icon_sports_${ICONS[sportId] ?? sportId}`;

/**
 * Narrower than the phase alone: an event in play without live scores doesn't count.
 */
export const isLive = (event: SportEvent): boolean => event.phase === 'live' && event.hasLiveScores;
/**
 * Events of the `field` format are the outrights, and pages that need two sides leave them out.
 */
export const isMatch = (event: SportEvent): boolean => event.format !== 'field';
export const ofSport = (sportId: string) => (event: SportEvent) => event.league.sportId === sportId;

/** The sports of these events, in the menu's order. */
export const sportsOf = (events: SportEvent[]): string[] =>
  Object.keys(SPORT_NAMES).filter((sportId) => events.some(ofSport(sportId)));

/**
 * In the catalogue's order, and only leagues with an event among these. Leagues are compared as
 * objects, so an event has to hold the catalogue's own league.
 */
export const leaguesOf = ({ catalogue }: Source, events: SportEvent[]): League[] =>
  catalogue.leagues.filter((league) => events.some((event) => event.league === league));

/**
 * One entry per league that has events, which keep their order. `write` decides how much of each
 * event is shown.
 */
function competitions(source: Source, events: SportEvent[], write: (event: SportEvent) => Wire.SportEvent) {
  return leaguesOf(source, events).map((league): Wire.Competition => ({
    id: league.id,
    name: league.name,
    sportId: league.sportId,
    displayAsEvent: league.sportId === 'golf',
    events: events.filter((event) => event.league === league).map(write),
  }));
}

/**
 * Leagues without an entry have no collection name in the menu.
 */
const COLLECTIONS: Record<string, string> = {
  'crown-league': 'England',
  'liga-dorada': 'Spain',
  'nations-shield': 'International',
  'mens-tennis': 'Men',
  'womens-tennis': 'Women',
};

/**
 * A sport without listed events doesn't appear. One league with a collection name is enough to
 * turn the grouped view on for its sport.
 */
export function sportsMenu(source: Source): Wire.SportsMenu {
  const events = source.catalogue.listed();
  return sportsOf(events).map((sportId, displayOrder) => {
    const own = events.filter(ofSport(sportId));
    const leagues = leaguesOf(source, own).map(({ id, name }) => ({ id, name, collectionName: COLLECTIONS[id] }));
    return {
      sportId,
      name: SPORT_NAMES[sportId]!,
      eventCount: own.length,
      displayOrder,
      groupedCompetitionsView: leagues.some(({ collectionName }) => collectionName),
      competitions: leagues,
    };
  });
}

const FILTERS = ['Live', 'Next 24 Hours', 'Later'];
/**
 * The phase goes before the start time. A match that starts in exactly 24 hours is still in the
 * second filter, one in 25 hours is in "Later".
 */
const filterOf = (event: SportEvent, nowMs: number) =>
  FILTERS[event.phase === 'live' ? 0 : event.startsAtMs - nowMs <= 24 * HOUR_MS ? 1 : 2]!;

/** Other markets than the main lines are listed for so many of a competition's next matches. */
const MATCHES_WITH_PROPS = 4;

export interface SportPageQuery {
  sportId: string;
  competitionId?: string;
  tab?: string;
  secondaryTab?: string;
}

/** Nothing for a sport or a competition that doesn't exist. An unknown tab gives the first. */
export function sportPage(
  source: Source,
  { sportId, competitionId, ...asked }: SportPageQuery,
): Wire.SportPage | undefined {
  const { catalogue, records } = source;
  // Without a competition the league is compared with itself, so every league of the sport
  // matches.
  const isAsked = (league: League) => league.sportId === sportId && (competitionId ?? league.id) === league.id;
  // Asks the leagues and not the events, so a known competition with nothing listed still gets a
  // page, though without tabs.
  if (!catalogue.leagues.some(isAsked)) return undefined;
  const events = catalogue.listed().filter(({ league }) => isAsked(league));
  const matches = events.filter(isMatch);
  const outrights = events.filter((event) => !isMatch(event));
  // The first upcoming match speaks for all when the market tabs are made. Without one there are
  // no such tabs.
  const sample = matches.find(({ phase }) => phase === 'upcoming')?.groups() ?? [];
  const propTabs = [...new Set(sample.map(({ tab }) => tab))].filter(
    (tab) => ![TABS.lines, TABS.boosts, 'Squares'].includes(tab),
  );

  // These paths have to keep in step with the routes under `sb/` that lead back to this page.
  const path = `v4/sports/${sportId}${competitionId ? `/competitions/${competitionId}` : ''}/tabs`;
  // The order matters, as the first tab is the default. Each fixed tab is there only if some event
  // fills it, and the first match decides between "Games" and "Matches".
  const tabs = [
    ...(matches.length > 0 ? [{ id: 'games', displayName: matches[0]!.home.team ? 'Games' : 'Matches' }] : []),
    ...propTabs.map((name) => ({ id: slug(name), displayName: name })),
    ...(matches.some((event) => event.hasLiveScores) ? [{ id: 'quick_picks', displayName: 'Quick Picks' }] : []),
    ...(outrights.length > 0 ? [{ id: 'futures', displayName: matches.length > 0 ? 'Futures' : 'Outrights' }] : []),
  ].map((tab) => ({ ...tab, dataPath: `${path}/${tab.id}` }));
  const tab = tabs.find(({ id }) => id === asked.tab) ?? tabs[0];
  // The market groups of the chosen tab. A tab that no group belongs to has no secondary tabs.
  const secondaryTabs = sample
    .filter((group) => slug(group.tab) === tab?.id)
    .map(({ key, name }) => ({ id: key, displayName: name, dataPath: `${tab?.dataPath}/${key}` }));
  const secondaryTab = secondaryTabs.find(({ id }) => id === asked.secondaryTab) ?? secondaryTabs[0];

  const content = () => {
    if (tab?.id === 'futures') return competitions(source, outrights, (event) => records.listed(event));
    if (tab?.id === 'games') {
      return competitions(source, matches, (event) => {
        const record = records.listed(event);
        // The record is copied along with its `eventDisplay`, so the one from `records.listed`
        // stays unchanged.
        const navigationFilters = [filterOf(event, source.nowMs)];
        return { ...record, eventDisplay: { ...record.eventDisplay, navigationFilters } };
      });
    }
    // Without a secondary tab no key matches, and the list of competitions comes out empty.
    const groupsOf = (event: SportEvent) => shownGroups(event, ({ key }) => key === secondaryTab?.id);
    // The limit is applied per league before matches without the group are dropped, so a league
    // shows four at most and may show fewer.
    const next = leaguesOf(source, matches)
      .flatMap((league) => matches.filter((event) => event.league === league).slice(0, MATCHES_WITH_PROPS))
      .filter((event) => groupsOf(event).length > 0);
    return competitions(source, next, (event) => records.listed(event, groupsOf(event), 'titled'));
  };
  // In the order of `FILTERS`, and only those that some match falls under. They are offered on the
  // games tab alone, and only from two up, since a single filter would narrow nothing.
  const filters = FILTERS.filter((name) => matches.some((event) => filterOf(event, source.nowMs) === name));
  return {
    sportId,
    name: SPORT_NAMES[sportId],
    tabs,
    secondaryTabs,
    selectedTabId: tab?.id,
    selectedSecondaryTabId: secondaryTab?.id,
    competitions: content(),
    navigationFilterOptions: tab?.id === 'games' && filters.length > 1 ? filters : [],
  };
}

export function livePage(source: Source, askedTab?: string): Wire.LivePage {
  const live = source.catalogue.listed().filter(isLive);
  const summary = {
    isLiveNavDynamicOrder: false,
    hasSpotlightTabs: false,
    liveNavSpotlightMax: 0,
    liveNavTotalDemand: live.length,
    liveNavDemandWindowMinutes: 15,
  };
  // The share is out of all live events: 3 of 12 gives 0.25. Dividing by at least 1 keeps it at 0
  // rather than NaN when nothing is live.
  const tabOf = (id: string, displayName: string, iconId: string, { length }: SportEvent[]) => ({
    id,
    displayName,
    iconId,
    dataPath: `v4/live/tabs/${id}`,
    trackingMetadata: {
      isSpotlightTab: false,
      tabDemand: length,
      tabDemandShare: length / (live.length || 1),
      summary,
    },
  });
  const sports = sportsOf(live);
  // Only a sport with a live event can be selected. Anything else shows all of them under the tab
  // `all`.
  const selected = sports.find((sportId) => sportId === askedTab);
  return {
    tabs: [
      tabOf('all', 'All Live', 'icon_ui_live', live),
      ...sports.map((id) => tabOf(id, SPORT_NAMES[id]!, sportIcon(id), live.filter(ofSport(id)))),
    ],
    secondaryTabs: [],
    selectedTabId: selected ?? 'all',
    sports: (selected ? [selected] : sports).map((sportId) => ({
      sportId,
      name: SPORT_NAMES[sportId],
      competitions: competitions(source, live.filter(ofSport(sportId)), (event) => source.records.listed(event)),
    })),
  };
}

export const boostsOf = (event: SportEvent) => event.boosts.filter((group) => isShown(event, group));

export function boostsPage(source: Source, filter?: string): Wire.OddsBoostPage {
  const boosted = source.catalogue.listed().filter((event) => boostsOf(event).length > 0);
  // Taken before the filter is applied, so the other sports stay on offer while one is chosen.
  const sports = sportsOf(boosted);
  const events = filter && filter !== 'all' ? boosted.filter(ofSport(filter)) : boosted;
  return {
    competitions: competitions(source, events, (event) => source.records.listed(event, boostsOf(event), 'bare')),
    boostFilters: [
      { displayName: 'All', datapath: 'all' },
      ...sports.map((sportId) => ({ displayName: SPORT_NAMES[sportId]!, datapath: sportId })),
    ],
  };
}

/**
 * A flat list with a few fields of each match. A sport without matches gives an empty list, not a
 * missing page.
 */
export function schedule({ catalogue }: Source, sportId: string, competitionId?: string): Wire.SportSchedule {
  return catalogue
    .listed()
    .filter(
      (event) => ofSport(sportId)(event) && isMatch(event) && (!competitionId || event.league.id === competitionId),
    )
    .map((event) => {
      const { id, name, startTime, started, eventDisplay, metadata } = eventSummary(event);
      return { eventId: id, eventName: name, startTime, started, eventDisplay, metadata };
    });
}

/** So many of a tab's groups start unfolded. */
const OPEN_GROUPS = 4;

export function eventPage(
  { records }: Source,
  event: SportEvent,
  asked: { tab?: string; secondaryTab?: string },
): Wire.EventDetailPage {
  const groups = shownGroups(event, () => true);
  // With three groups or fewer "Popular" is the only tab.
  const tabs = ['Popular', ...new Set(groups.length > 3 ? groups.map(({ tab }) => tab) : [])].map((displayName) => ({
    id: slug(displayName),
    displayName,
    dataPath: `v4/events/${event.id}?tab=${slug(displayName)}`,
  }));
  const { id, dataPath } = tabs.find((tab) => tab.id === asked.tab) ?? tabs[0]!;
  // "Popular" goes by a flag and not by the group's own tab, so a group can be listed under both.
  const ofTab = groups.filter((group) => (id === 'popular' ? group.isPopular : slug(group.tab) === id));
  // Only player props are split further, and only when there are at least two groups. "All" comes
  // first and is thereby the default.
  const kinds = id === 'player-props' && ofTab.length > 1 ? [{ key: 'all', name: 'All' }, ...ofTab] : [];
  const secondaryTabs = kinds.map(({ key, name }) => ({
    id: key,
    displayName: name,
    dataPath: `${dataPath}&secondaryTab=${key}`,
  }));
  const secondaryTab = secondaryTabs.find((tab) => tab.id === asked.secondaryTab) ?? secondaryTabs[0];
  // A group stays if there is no secondary tab, if "All" is selected or if its own key is.
  const own = ofTab.filter(({ key }) => !secondaryTab || ['all', key].includes(secondaryTab.id));
  return {
    tabs,
    secondaryTabs,
    selectedTabId: id,
    selectedSecondaryTabId: secondaryTab?.id,
    event: {
      ...eventSummary(event),
      keyMarketGroups: own.map((group, index) => {
        // Everything under "Popular" starts open. In other tabs that holds for the indexes 0 to 3
        // of the groups left after filtering.
        const isOpen = id === 'popular' || index < OPEN_GROUPS;
        return records.group(event, group, isOpen ? 'open' : 'folded');
      }),
    },
  };
}
