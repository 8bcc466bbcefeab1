/*
 * Turns events, markets and their quotes into the records that the app reads. The data is built
 * from the inside out: a quoted selection becomes a record, selections go into a market, markets
 * into a display group, and groups into a listed event. State such as price, active and display is
 * read through the event's quote at the time of the call, and no copy of it is kept here. The
 * plain functions need no host; the class exists because portraits in rows need one.
 */
import type * as Wire from '@varantis/sportsbook-shared/api';
import { isoTime } from '../../world/clock';
import { portraitUrl } from '../../world/leagues';
import type { Market, MarketGroup, MarketRow } from '../../world/sports/markets';
import type { Price } from '../../world/sports/prices';
import type { SelectionQuote, SportEvent } from '../../world/sports/SportEvent';
import { streamProviderOf } from '../video/coverage';

/**
 * Takes a single parameter so that it can also serve as a callback of replace, whose further
 * arguments it then ignores.
 */
const piped = (name: string) => `|${name}|`;

export const shortPrice = ({ american, decimal, fraction }: Price) => ({ a: american, d: decimal, f: fraction });

export const microTopic = (event: SportEvent): string => `?microbetting/${event.id}`;

/**
 * Keyed by the market's kind, so a new kind fails to compile until it gets a type here.
 */
const MARKET_TYPES: Record<Market['kind'], string> = {
  winner: 'standard-market-template',
  handicap: 'two-way-handicap',
  total: 'over-under',
};

function selectionRecord(event: SportEvent, market: Market, { selection, price, active, display }: SelectionQuote) {
  return {
    id: selection.id,
    marketId: market.id,
    eventId: event.id,
    name: piped(selection.name),
    type: selection.type,
    price: shortPrice(price),
    active,
    display,
  } satisfies Wire.Selection;
}

export function movingLinesRecord(event: SportEvent, market: Market) {
  const { active, display } = event.quote(market);
  const linePrices = event.movingLines(market).map((line) => {
    const { selections } = event.quote(market, line);
    // One closed selection closes the whole line.
    const isOpen = selections.every((one) => one.active);
    // A closed line drops out of display, except the one the market is quoted at now, so a
    // suspended slider still has that line to show.
    return {
      line,
      active: isOpen,
      display: isOpen || line === event.quote(market).line,
      selections: selections.map(({ selection, price }) => ({
        selectionType: selection.type,
        price: shortPrice(price),
      })),
    };
  });
  return { active, display, linePrices } satisfies Wire.MarketMovingLines;
}

/** A grid's named cells, or the lines that a slider goes on showing while it is suspended. */
function cellsOf(event: SportEvent, { layout, markets: [market] }: MarketGroup, { cells }: MarketRow) {
  if (layout === 'selection_grid') return cells.map(({ id, name }) => ({ id, displayName: name }));
  // Other layouts get undefined, which JSON leaves out. A slider needs its market and a first
  // cell, whose type decides the sign below.
  if (layout !== 'moving_lines_slider' || !market || !cells[0]) return undefined;
  const { id, type } = cells[0];
  const isTotal = type === 'over' || type === 'under';
  return event.movingLines(market).map((line) => {
    // Lines count from the home side, so the away cell turns them round: -3.5 reads "-3.5" for
    // home and "+3.5" for away. A total of 47.5 stays "47.5" without a sign, and 0 reads "0.0" on
    // both sides.
    const own = type === 'away' ? -line : line;
    return { id, line: `${own > 0 && !isTotal ? '+' : ''}${own.toFixed(1)}` };
  });
}

/**
 * The flag decides only whether the lines are sent along, which costs a quote for each of them;
 * hasMovingLines tells the app that they exist either way.
 */
export function marketRecord(event: SportEvent, market: Market, withMovingLines = false) {
  const { active, display, line, selections } = event.quote(market);
  const tradedInPlay = event.hasLiveScores && !market.isPreMatchOnly;
  // Putting "Player" for the athlete's name gives the same market of two athletes one template. "X
  // Points" of athlete X becomes "|Player Points|", and its id "_7cPlayer_20Points_7c", with each
  // sign outside letters, digits and underscore written as its hex code.
  const templateName = piped(market.athlete ? market.name.replace(`${market.athlete.name} `, 'Player ') : market.name);
  return {
    id: market.id,
    name: piped(market.name),
    type: MARKET_TYPES[market.kind],
    line,
    active,
    display,
    phases: tradedInPlay ? ['PreMatch', 'InPlay'] : ['PreMatch'],
    tradedInPlay,
    templateId: templateName.replace(/\W/g, (sign) => `_${sign.charCodeAt(0).toString(16)}`),
    templateName,
    byoEligible: event.hasLiveScores && !market.standsAlone,
    cashoutAvailable: !market.isBoost,
    hasMovingLines: market.lineStep !== undefined,
    movingLines: withMovingLines ? movingLinesRecord(event, market) : undefined,
    metadata: { marketCode: market.code, playerId: market.athlete?.id },
    selections: selections.map((quote) => selectionRecord(event, market, quote)),
  } satisfies Wire.Market;
}

function metadataOf(event: SportEvent): Record<string, unknown> {
  // Baseball returns here, so it carries no stream data. The first of each roster counts as the
  // starter; an empty roster leaves the field out of the JSON.
  if (event.format === 'baseball') {
    const [home, away] = [event.home.roster[0]?.name, event.away.roster[0]?.name];
    return { currentHomeStartingPitcher: home, currentAwayStartingPitcher: away };
  }
  const provider = streamProviderOf(event);
  if (!provider) return {};
  // The back-end spells this mark in two ways.
  const geniusMark = event.format === 'americanfootball' ? 'true' : true;
  // When the provider is another one, the spread gets false and adds nothing.
  return {
    streamProvider: provider.toUpperCase(),
    ...(provider === 'genius' && { geniusStreamingAvailable: geniusMark }),
  };
}

/**
 * An event listed under a title has no teams, and its name is then piped as a whole.
 */
const teamsOf = (event: SportEvent) => (event.listing.title ? [] : event.sides.map((side) => event[side].name));

/** An event without its markets. */
export function eventSummary(event: SportEvent) {
  // Each team is marked where it first occurs in the name, so "A v B" becomes "|A| v |B|". A team
  // that the name doesn't contain changes nothing.
  const teams = teamsOf(event);
  return {
    id: event.id,
    name: teams.reduce((name, team) => name.replace(team, piped), teams.length > 0 ? event.name : piped(event.name)),
    sportId: event.league.sportId,
    competitionId: event.league.id,
    competitionName: event.league.name,
    competitionType: event.league.competitionType,
    startTime: isoTime(event.startsAtMs),
    started: event.phase !== 'upcoming',
    active: event.isActive,
    display: event.isDisplayed,
    tradedInPlay: event.hasLiveScores,
    byoEligible: event.hasLiveScores,
    metadata: metadataOf(event),
    eventDisplay: { showEventHeader: false, teams },
  } satisfies Wire.SportEvent;
}

/**
 * One displayed market is enough; a group without markets is not shown.
 */
export const isShown = (event: SportEvent, { markets }: MarketGroup): boolean =>
  markets.some((market) => event.quote(market).display);

/**
 * The caller's test runs first, so unwanted groups are not quoted. Its undefined counts as no.
 */
export const shownGroups = (event: SportEvent, wanted: (group: MarketGroup) => boolean | undefined): MarketGroup[] =>
  event.groups().filter((group) => wanted(group) && isShown(event, group));

/** How a page presents a group: as it is, under its name, or under a header that folds it. */
export type Framing = 'bare' | 'titled' | 'open' | 'folded';

const LAYOUTS_WITH_BOTH_TEAMS = ['standard_three_pack', 'squares'];

/** Writes the records that hold pictures, which lie on the host that the app asked. */
export class Records {
  constructor(readonly origin: string) {}

  group(event: SportEvent, group: MarketGroup, framing: Framing): Wire.MarketDisplayGroup {
    const markets = group.markets
      .filter((market) => event.quote(market).display)
      .map((market) => marketRecord(event, market, group.layout === 'moving_lines_slider'));
    // Ids of the displayed selections. Rows and cells are checked against this set, so a row can't
    // point at a selection that is hidden or whose market was left out.
    const shown = new Set(
      markets.flatMap(({ selections }) => selections.flatMap(({ id, display }) => (display ? id : []))),
    );
    // A row with nothing to show goes, but packs keep theirs, since their rows have fixed places
    // and a gap is sent as null.
    const rows = group.rows.filter(
      ({ cells }) => group.layout.endsWith('pack') || cells.some(({ id }) => shown.has(id)),
    );
    // Both team names are sent once more than two rows belong to an athlete with a side.
    const listsPlayers =
      group.layout !== 'microbetting' && rows.filter(({ athlete, side }) => athlete && side).length > 2;
    return {
      marketDisplayTypeId: group.layout,
      marketDisplayGroupDisplayName: group.name,
      markets: group.conditions ? markets.map((one) => ({ ...one, specialConditions: group.conditions })) : markets,
      columnHeaders: group.columns?.map((name) => ({ name, hasSGP: markets.some((one) => one.byoEligible) })),
      marketDisplayRows: rows.map((row) => this.row(event, group, row, shown)),
      teams: listsPlayers || LAYOUTS_WITH_BOTH_TEAMS.includes(group.layout) ? teamsOf(event) : undefined,
      streamingTopic: group.layout === 'microbetting' ? microTopic(event) : undefined,
      isOddsBoost: group.markets.some(({ isBoost }) => isBoost),
      injuryProtectionEligible: group.hasInjuryProtection,
      marketDisplayGroupTiles: group.hasTiles,
      contextDisplay: {
        useMarketTitle: framing === 'titled',
        useMarketHeader: framing === 'open' || framing === 'folded',
        expandMarkets: framing !== 'folded',
      },
    };
  }

  /** As a list shows an event: with its main lines, or with other groups under a header that names it. */
  listed(event: SportEvent, groups?: MarketGroup[], framing: Framing = 'open'): Wire.SportEvent {
    const summary = eventSummary(event);
    const main = event.mainGroup;
    // The main group alone needs no header, except in a field event. An empty list of groups gives
    // neither header nor groups there.
    const showEventHeader = event.format === 'field' || (groups ?? [main]).some((group) => group !== main);
    return {
      ...summary,
      eventDisplay: { ...summary.eventDisplay, showEventHeader },
      keyMarketGroups: (groups ?? [main]).map((group) => this.group(event, group, group === main ? 'bare' : framing)),
    };
  }

  private row(event: SportEvent, group: MarketGroup, row: MarketRow, shown: Set<string>): Wire.MarketDisplayRow {
    // What the row itself names wins; the competitor on its side only fills in a missing athlete
    // or team.
    const competitor = row.side && event[row.side];
    const athlete = row.athlete ?? competitor?.athlete;
    // Hidden cells become null instead of being dropped, so the others stay under their columns.
    return {
      selectionIds: row.cells.map(({ id }) => (shown.has(id) ? id : null)),
      selections: cellsOf(event, group, row),
      displayName: row.label,
      secondaryDisplayName: row.description,
      footer: row.footer,
      team: row.team ?? competitor?.name,
      ...(athlete
        ? {
            type: 'player',
            isTeam: false,
            imageUrl: portraitUrl(this.origin, athlete),
            jerseyNumber: athlete.jerseyNumber,
          }
        : { isTeam: competitor || row.team ? true : undefined }),
      initialScrolledSelectionIndex: group.layout === 'single_row_scroll' ? 3 : undefined,
    };
  }
}
