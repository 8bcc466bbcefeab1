/*
 * Builds the sportsbook's home page, its tabs, quick picks and quick links from the catalogue in a
 * Source. Blocks are worked out afresh on each call as plain lists of events, and groupRecord then
 * writes them out in the wire format. Tabs and blocks without events are dropped in between, and
 * the later steps rely on that when they take a first tab or event. With a player id, the finished
 * groups or links are reordered by ranked; without one they keep the order written here.
 */
import type * as Wire from '@varantis/sportsbook-shared/api';
import { HOUR_MS } from '../../world/clock';
import { Dice } from '../../world/sports/dice';
import { EVENTS } from '../../world/sports/fixtures';
import { leagueById, SPORT_NAMES } from '../../world/sports/programme';
import type { SportEvent } from '../../world/sports/SportEvent';
import { boostsOf, isLive, isMatch, leaguesOf, ofSport, sportIcon, sportsOf, type Source } from './pages';
import { quickPicksAcross } from './quickPickPages';
import { shownGroups } from './records';

/**
 * Caps the events written out in full for a group, and those a block gives to the featured quick
 * picks.
 */
const EVENTS_IN_A_GROUP = 4;

/** One block of the home page, before it is written out. */
interface Block {
  id: string;
  type: 'MARQUEE_EVENT' | 'TABBED_COMPETITION' | 'TABBED_SPORT' | 'EVENT_COLLECTION';
  name: string;
  shortName?: string;
  iconId: string;
  /**
   * Decides on which sport's tab the block appears; a block without it shows up on the featured
   * tab alone.
   */
  sportId?: string;
  competitionId?: string;
  /** A single one is not shown as a tab. */
  tabs: { id: string; name: string; events: SportEvent[] }[];
}

/** The first event of each sport. */
const oneOfEachSport = (events: SportEvent[]) => sportsOf(events).map((sportId) => events.find(ofSport(sportId))!);

function blocks(source: Source): Block[] {
  const matches = source.catalogue.listed().filter(isMatch);
  const upcoming = matches.filter(({ phase }) => phase === 'upcoming');
  const live = matches.filter(isLive);
  // Wraps a plain list as a single tab, which groupRecord then keeps out of the answer's tabs.
  const only = (events: SportEvent[]) => [{ id: 'all', name: 'All', events }];

  const marquee = (id: string, name: string, events: SportEvent[], wantedId: string): Block => {
    // Takes the wanted event if it is in the list, otherwise the first one whose home side is a
    // team. If neither exists the block has no events and is dropped at the end.
    const event = events.find((one) => one.id === wantedId) ?? events.find((one) => one.home.team);
    const { sportId, id: competitionId } = event?.league ?? {};
    const iconId = sportIcon(sportId ?? '');
    return { id, type: 'MARQUEE_EVENT', name, iconId, sportId, competitionId, tabs: only(event ? [event] : []) };
  };
  const competition = (competitionId: string): Block => {
    const { name, shortName, sportId } = leagueById(competitionId);
    const isOwn = (event: SportEvent) => event.league.id === competitionId;
    // Upcoming stands first and is therefore the default tab. When a league has live matches
    // alone, the empty tab is dropped and Live becomes the default, with no tabs shown.
    const tabs = [
      { id: 'upcoming', name: 'Upcoming', events: upcoming.filter(isOwn) },
      { id: 'live', name: 'Live', events: live.filter(isOwn) },
    ];
    const iconId = sportIcon(sportId);
    return { id: competitionId, type: 'TABBED_COMPETITION', name, shortName, iconId, sportId, competitionId, tabs };
  };
  const sport = (sportId: string): Block => {
    const own = upcoming.filter(ofSport(sportId));
    // One tab per league, built from upcoming matches alone, so a live match doesn't appear in
    // these blocks.
    const tabs = leaguesOf(source, own).map((league) => ({
      id: league.id,
      name: league.name,
      events: own.filter((event) => event.league === league),
    }));
    return {
      id: sportId,
      type: 'TABBED_SPORT',
      name: SPORT_NAMES[sportId]!,
      iconId: sportIcon(sportId),
      sportId,
      tabs,
    };
  };
  const collection = (id: string, name: string, iconId: string, events: SportEvent[]): Block => ({
    id,
    type: 'EVENT_COLLECTION',
    name,
    iconId,
    tabs: only(events),
  });

  // Of the live matches, the one that began last has the most to come.
  const featured = marquee('featured', 'Featured', live.toReversed(), EVENTS.liveBasketball);
  // Leaves out the featured sport, so Live Now doesn't repeat it. Sorting by id settles which
  // match stands for each sport, since oneOfEachSport takes the first; filter has made a new
  // array, so live keeps its order.
  const otherSports = live
    .filter(({ league }) => league.sportId !== featured.sportId)
    .sort((one, other) => one.id.localeCompare(other.id));
  const boosted = upcoming.filter((event) => event.hasBoosts);
  // Means the next 24 hours from the source's clock, not the rest of the calendar day.
  const tonight = upcoming.filter(({ startsAtMs }) => startsAtMs < source.nowMs + 24 * HOUR_MS);
  // The order matters: the first block left after the empty ones are dropped is the one that
  // ranked keeps in place.
  return [
    featured,
    collection('live-now', 'Live Now', 'icon_ui_live', oneOfEachSport(otherSports)),
    marquee('big-game', 'Big Game', boosted, EVENTS.showcase),
    competition('pro-football'),
    competition('pro-basketball'),
    sport('football'),
    competition('pro-hockey'),
    competition('pro-baseball'),
    sport('tennis'),
    collection('fight-night', 'Fight Night', sportIcon('ufcmma'), tonight.filter(ofSport('ufcmma'))),
  ]
    .map((block) => ({ ...block, tabs: block.tabs.filter(({ events }) => events.length > 0) }))
    .filter(({ tabs }) => tabs.length > 0);
}

const eventsOf = (block: Block) => block.tabs[0]!.events.slice(0, EVENTS_IN_A_GROUP);

function groupRecord({ records }: Source, block: Block, askedTab?: string): Wire.EventDisplayGroup {
  // An unknown tab, or one dropped for being empty, falls back to the first.
  const tab = block.tabs.find(({ id }) => id === askedTab) ?? block.tabs[0]!;
  // Just the first four events are written out, while eventIds below names all of the tab's: with
  // seven matches, four records and seven ids.
  const events = tab.events.slice(0, EVENTS_IN_A_GROUP);
  // The cast holds because blocks has removed tabs without events.
  const [first] = events as [SportEvent];
  const isMarquee = block.type === 'MARQUEE_EVENT';
  const dataPath = `v4/home/groups/${block.id}`;
  // Boosts and microbetting markets are looked up for the first event of a marquee alone; other
  // blocks get empty lists.
  const boosts = isMarquee ? boostsOf(first) : [];
  const micro = isMarquee ? shownGroups(first, ({ layout }) => layout === 'microbetting') : [];
  return {
    type: block.type,
    collectionId: block.id,
    displayName: block.name,
    displayNameShort: block.shortName ?? block.name,
    iconId: block.iconId,
    sportId: block.sportId,
    competitionId: block.competitionId,
    competitionName: block.competitionId && first.league.name,
    dataPath,
    tabs: (block.tabs.length > 1 ? block.tabs : []).map(({ id, name }) => ({
      id,
      displayName: name,
      dataPath: `${dataPath}?tab=${id}`,
    })),
    selectedTabId: block.tabs.length > 1 ? tab.id : undefined,
    events: events.map((event) => ({
      ...records.listed(event),
      secondaryMarketGroups: micro.length > 0 ? micro.map((group) => records.group(event, group, 'bare')) : undefined,
    })),
    eventIds: tab.events.map(({ id }) => id),
    useMarqueeHeader: isMarquee,
    promotedBoosts: boosts.map((group) => records.group(first, group, 'bare')),
    promotedBoostEvent: boosts.length > 0 ? records.listed(first, boosts, 'bare') : undefined,
  };
}

/** The first item stays; the others stand in an order of the player's own. */
function ranked<Item extends object>(items: Item[], playerId: string | undefined, summary: object): Item[] {
  if (!playerId) return items;
  // The shuffle is seeded with the player id, and the first item is kept out of it.
  const order = [...items.slice(0, 1), ...new Dice('ranking', playerId).shuffled(items.slice(1))];
  return order.map((item, position) => {
    // Falls evenly from 1 with the position: three items score 1, 0.67 and 0.33.
    const score = Number((1 - position / items.length).toFixed(2));
    // The change in position is positive for an item that moved up: from index 3 to position 1
    // gives 2. The old place is found by identity, so items must be distinct objects.
    const personalizationMetadata = {
      summary,
      isPinned: position === 0,
      nonPersonalizedPosition: items.indexOf(item),
      personalizedPosition: position,
      personalizedPositionChange: items.indexOf(item) - position,
      personalizedAffinityScore: score,
      personalizedRankScore: score,
    };
    return { ...item, personalizationMetadata };
  });
}

const groupRecords = (source: Source, chosen: Block[], playerId?: string) =>
  ranked(
    chosen.map((block) => groupRecord(source, block)),
    playerId,
    { eventDisplayGroupsPersonalized: true },
  );

export const homePage = (source: Source, playerId?: string): Wire.HomePage => ({
  eventDisplayGroups: groupRecords(source, blocks(source), playerId),
});

/**
 * Gives undefined for an unknown id and also for a known block that has no events at the moment.
 */
export function homeGroup(source: Source, id: string, tab?: string): Wire.EventDisplayGroup | undefined {
  const block = blocks(source).find((one) => one.id === id);
  return block && groupRecord(source, block, tab);
}

const HOME_SPORTS = ['americanfootball', 'basketball', 'football', 'icehockey', 'baseball', 'tennis'];
const FIRST_TAB = 'featured';
const isHomeTab = (tab: string) => tab === FIRST_TAB || HOME_SPORTS.includes(tab);

export function homeQuickPicks(source: Source, tab = FIRST_TAB): Wire.QuickPickDto[] | undefined {
  if (!isHomeTab(tab)) return undefined;
  // The featured tab gathers up to four events from each block's first tab, and the Set removes a
  // match that stands in several blocks. A sport's tab takes all listed events of the sport, live
  // ones included.
  const events =
    tab === FIRST_TAB ? [...new Set(blocks(source).flatMap(eventsOf))] : source.catalogue.listed().filter(ofSport(tab));
  return quickPicksAcross(source, `home-${tab}`, events);
}

export function homeTab(source: Source, playerId?: string, tab = FIRST_TAB): Wire.HomePageTabsResponse | undefined {
  if (!isHomeTab(tab)) return undefined;
  // Filtering comes before ranking, so on a sport's tab the first block of that sport is the
  // pinned one, not the first of the whole page.
  const chosen = blocks(source).filter(({ sportId }) => tab === FIRST_TAB || sportId === tab);
  return {
    tabs: [FIRST_TAB, ...HOME_SPORTS].map((id) => ({
      id,
      displayName: SPORT_NAMES[id] ?? 'Featured',
      dataPath: `v5/home/tabs/${id}`,
    })),
    selectedTabId: tab,
    eventDisplayGroups: groupRecords(source, chosen, playerId),
    quickPicks: homeQuickPicks(source, tab),
  };
}

export function quickLinks(source: Source, helpUrl: string, playerId?: string): Wire.QuickLink[] {
  const events = source.catalogue.listed();
  const internal = (path: string, displayName: string, iconId: string, badge?: number): Wire.QuickLink => ({
    type: 'INTERNAL',
    path,
    displayName,
    iconId,
    badge: badge ? String(badge) : undefined,
  });
  const competition = (id: string): Wire.QuickLink => {
    const { shortName, name, sportId } = leagueById(id);
    return { type: 'COMPETITIONS', path: id, typeIds: [id], sportId, displayName: shortName, competitionName: name };
  };
  const sport = (id: string): Wire.QuickLink => ({
    type: 'SPORT',
    path: id,
    sportId: id,
    displayName: SPORT_NAMES[id]!,
  });
  // Returns a list so that a missing match spreads into no link at all. Events passed in need a
  // team on each side used, as its name and abbreviation are read unchecked.
  const match = (event: SportEvent | undefined, isMatchUp: boolean): Wire.QuickLink[] => {
    if (!event) return [];
    const teams = (isMatchUp ? event.sides : (['home'] as const)).map((side) => event[side].team!);
    const link = {
      type: 'EVENT',
      path: `event-${event.id}`,
      typeIds: [event.id],
      sportId: event.league.sportId,
      displayName: isMatchUp ? teams.map(({ abbreviation }) => abbreviation).join(' @ ') : event.home.shortName,
      iconId: teams.map(({ name }) => `team###${name}###${event.league.competitionType}`).join('@'),
    };
    return [link];
  };
  // Keeps the catalogue's order and includes live matches, which is why the football link below
  // filters them out itself.
  const next = (leagueId: string) => events.filter((event) => event.league.id === leagueId && isMatch(event));
  const links = [
    internal('live', 'Live', 'icon_ui_live', events.filter(isLive).length),
    internal('boost', 'Boosts', 'icon_ui_boost', events.flatMap(boostsOf).flatMap(({ markets }) => markets).length),
    competition('pro-football'),
    competition('pro-basketball'),
    ...match(
      next('pro-football').find((event) => event.hasBoosts && !isLive(event)),
      true,
    ),
    internal('quick_pick_hub', 'Quick Picks', 'icon_ui_parlay'),
    competition('pro-hockey'),
    competition('pro-baseball'),
    ...match(next('pro-basketball')[0], false),
    ...['football', 'tennis', 'golf', 'ufcmma'].map(sport),
    internal('casino', 'Casino', 'icon_ui_casino'),
    internal('promotions', 'Promos', 'icon_ui_promotions'),
    internal('all_sports_menu', 'All Sports', 'icon_ui_all_sports'),
    { type: 'EXTERNAL', path: helpUrl, displayName: 'Help', iconId: 'icon_ui_help' },
  ];
  // Live is the first link, so it stays in front for every player.
  return ranked(links, playerId, { quickLinksPersonalized: true });
}
