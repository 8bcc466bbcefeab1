/*
 * Finds events and their groups by typed words and answers with tabs for each sport and a ranked
 * list of hits. Matching narrows step by step: words that the event's names don't cover must be
 * found in a group's names, and what is still left in a single row. Nothing is kept between calls,
 * so each search walks the listed events afresh.
 */
import type * as Wire from '@varantis/sportsbook-shared/api';
import { Dice } from '../../world/sports/dice';
import type { MarketGroup } from '../../world/sports/markets';
import { SPORT_NAMES } from '../../world/sports/programme';
import type { SportEvent } from '../../world/sports/SportEvent';
import { slug, sportsOf, type Source } from './pages';

const MOST_HITS = 20;
/**
 * The order is the ranking: the index sorts the hits, and the index plus one is sent.
 */
const RANKINGS = ['EVENT_STATIC', 'MARKET_STATIC', 'SELECTION_STATIC'] as const;

/**
 * Accents are split off and dropped, so "Atlético" and "atletico" give the same word. Text of
 * punctuation only gives no words.
 */
const wordsOf = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Mark}/gu, '')
    .toLowerCase()
    .match(/[\p{Letter}\d]+/gu) ?? [];

/** The typed words that begin no word of the text. */
function unmatched(typed: string[], text: string): string[] {
  const words = wordsOf(text);
  return typed.filter((one) => !words.some((word) => word.startsWith(one)));
}

interface Hit {
  event: SportEvent;
  type: (typeof RANKINGS)[number];
  objectId: string;
  group?: MarketGroup;
}

/** What the event's own names leave of the typed words must be found in one of its groups, or in one row of it. */
function hitsIn(event: SportEvent, typed: string[]): Hit[] {
  const { league, sides } = event;
  const abbreviations = event.listing.title ? [] : sides.map((side) => event[side].team?.abbreviation);
  const names = [event.name, league.name, league.shortName, SPORT_NAMES[league.sportId], ...abbreviations];
  // If the names cover everything typed, the event is the one hit and its groups are not searched.
  const rest = unmatched(typed, names.join(' '));
  if (rest.length === 0) return [{ event, type: 'EVENT_STATIC', objectId: event.id }];
  return event.groups().flatMap((group): Hit[] => {
    // A streamed group would be replaced by a whole one at its first push; a slider gets its lines on the event page only.
    if (group.layout === 'microbetting' || group.layout === 'moving_lines_slider') return [];
    const restOfGroup = unmatched(
      rest,
      [group.name, ...(group.layout.endsWith('pack') ? group.markets.map(({ name }) => name) : [])].join(' '),
    );
    // With no words left each row passes, so the group stays whole; otherwise one row must hold
    // all that remain.
    const rows = group.rows.filter(({ label }) => unmatched(restOfGroup, label ?? '').length === 0);
    // Compares by identity: a row's cells must be the same objects as the market's selections.
    const markets = group.markets.filter(({ selections }) =>
      rows.some(({ cells }) => cells.some((cell) => selections.includes(cell))),
    );
    if (!markets.some((market) => event.quote(market).display)) return [];
    const type = restOfGroup.length === 0 ? 'MARKET_STATIC' : 'SELECTION_STATIC';
    // This copy is never the event's main group itself, so the list shows it under a header that
    // names the event.
    return [{ event, type, objectId: `${event.id}-${group.key}`, group: { ...group, rows, markets } }];
  });
}

export interface SearchQuery {
  query: string;
  tab?: string;
  context?: { type: string; id: string };
}

export function search({ catalogue, records }: Source, { query, tab, context }: SearchQuery): Wire.SearchResponse {
  const typed = wordsOf(query);
  // An unknown context type looks up undefined, which equals no id, so nothing is found.
  const isInContext = ({ id, league }: SportEvent) =>
    !context || { event: id, competition: league.id, sport: league.sportId }[context.type] === context.id;
  const found = (typed.length > 0 ? catalogue.listed().filter(isInContext) : [])
    .flatMap((event) => hitsIn(event, typed))
    .sort((one, other) => RANKINGS.indexOf(one.type) - RANKINGS.indexOf(other.type));

  const path = `v2${context ? `/context/${context.type}/${context.id}` : ''}/tabs`;
  // Taken before the tab filter and the cut to 20 hits, so choosing one sport keeps the others on
  // offer.
  const sports = sportsOf(found.map(({ event }) => event));
  // A tab without hits falls back to "all".
  const selected = sports.find((sportId) => sportId === tab);
  const tabs = [
    ...(found.length > 0 ? [{ tabId: 'all', displayName: 'All' }] : []),
    ...sports.map((sportId) => ({ tabId: sportId, displayName: SPORT_NAMES[sportId]!, sportId })),
  ];
  const queryId = Math.floor(new Dice(path, query, selected ?? '').next() * 2 ** 32).toString(16);
  return {
    query,
    selectedTabId: selected ?? 'all',
    tabs: tabs.map((one) => ({ ...one, dataPath: `${path}/${one.tabId}?${new URLSearchParams({ query })}` })),
    hits: found
      .filter(({ event }) => !selected || event.league.sportId === selected)
      .slice(0, MOST_HITS)
      .map(({ event, type, objectId, group }, index) => ({
        queryId,
        objectId,
        recordType: { ranking: RANKINGS.indexOf(type) + 1, name: type },
        originalPosition: index + 1,
        event: records.listed(event, group && [group]),
        selectedTabId: group && slug(group.tab),
        dataPath: group && `v4/events/${event.id}?tab=${slug(group.tab)}`,
      })),
  };
}
