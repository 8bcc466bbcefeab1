/*
 * Turns the picks made by `QuickPicks` into the records that the app shows, for a list of events,
 * a single event and the parlay hub. All three writers end in `quickPickRecord`, which adds names
 * and icons for the legs, prices in three notations, the time window for display, and the events
 * with the markets that the legs refer to. The makers of picks are created per call from the
 * catalogue, so nothing is held here between requests.
 */
import type * as Wire from '@varantis/sportsbook-shared/api';
import { HOUR_MS, isoTime } from '../../world/clock';
import { portraitUrl } from '../../world/leagues';
import type { Offer } from '../../world/sports/Catalogue';
import type { MarketGroup } from '../../world/sports/markets';
import { americanPrice, returnOf, signed, type Price } from '../../world/sports/prices';
import { SPORT_NAMES } from '../../world/sports/programme';
import { QuickPicks, type QuickPick } from '../../world/sports/quickPicks';
import type { SportEvent } from '../../world/sports/SportEvent';
import { ofSport, sportIcon, sportsOf, type Source } from './pages';
import { eventSummary, marketRecord } from './records';

/**
 * A stake of ten whole units, and the payout worked out from it is in cents as well.
 */
const QUOTED_STAKE_CENTS = 1000;

export const longPrice = (price: Price) =>
  ({ american: signed(price), decimal: price.decimal, fractional: price.fraction }) satisfies Wire.PriceDto;

/** As a leg reads outside its market. */
export function legName({ event, market, selection, line }: Offer): string {
  // Only totals need their name put together, because "Over" alone says neither the line nor what
  // is counted.
  if (market.kind !== 'total') return selection.legName ?? selection.name;
  // "Over" with a line of 24.5 in the market "Total Points" becomes "Over 24.5 Points:" and both
  // short names. For an athlete's market the bet goes right after the name, as in "Name Over 24.5
  // Points".
  const bet = `${selection.name} ${line}`;
  if (market.athlete) return market.name.replace(market.athlete.name, (name) => `${name} ${bet}`);
  return `${bet} ${market.name.replace('Total ', '')}: ${event.sides.map((side) => event[side].shortName).join('/')}`;
}

function legRecord({ records }: Source, leg: Offer): Wire.QuickPickLegDto {
  const { event, market, selection } = leg;
  const holdsIt = ({ markets }: MarketGroup) => markets.includes(market);
  // Groups are searched for the market object itself, the main group first. A leg whose market is
  // in no group of its event would fail at `group.key`.
  const group = holdsIt(event.mainGroup) ? event.mainGroup : event.groups().find(holdsIt)!;
  const competitor = selection.side && event[selection.side];
  // A market about an athlete goes first, then a competitor who is one. Without either the leg
  // gets a team icon and no portrait.
  const athlete = market.athlete ?? competitor?.athlete;
  return {
    eventId: event.id,
    marketId: market.id,
    selectionId: selection.id,
    selectionDisplayName: legName(leg),
    dataPath: `v4/events/${event.id}/market-groups/${group.key}`,
    legIcon: {
      type: athlete ? 'player' : 'team',
      team: athlete?.team?.name ?? competitor?.name,
      imageUrl: athlete && portraitUrl(records.origin, athlete),
      sportId: event.league.sportId,
      competitionType: event.league.competitionType,
      competitionName: event.league.name,
    },
  };
}

function eventOfLegs(event: SportEvent, legs: Offer[]): Wire.QuickPickEvent {
  const markets = legs.filter((leg) => leg.event === event).map(({ market }) => marketRecord(event, market));
  // The market's records carry a short price, so each selection is given the long form here,
  // worked out from its American figure.
  return {
    ...eventSummary(event),
    markets: markets.map((market) => ({
      ...market,
      selections: market.selections.map((one) => ({ ...one, price: longPrice(americanPrice(one.price.a)) })),
    })),
  };
}

export function quickPickRecord(
  source: Source,
  { id, title, kind, legs, price, athlete }: QuickPick,
): Wire.QuickPickDto {
  // Legs of the same event share one entry, in the order the legs name them.
  const events = [...new Set(legs.map(({ event }) => event))];
  const sports = sportsOf(events);
  // The window closes at the earliest time among the events, where a live one counts as an hour
  // from now: with one live and another starting in 30 minutes, it closes in 30 minutes. A pick
  // needs at least one leg, as there is no earliest time of nothing. A price that returns 3 times
  // the stake gives a payout of 1000 × (3 − 1) = 2000 cents.
  return {
    id,
    title,
    betType: { single: 'single', sameGame: 'sgp', parlay: 'parlay', flex: 'flex' }[kind],
    legs: legs.map((leg) => legRecord(source, leg)),
    price: longPrice(price),
    // Wide, because the app compares it with the device's clock, and a test may advance only one of the two.
    displayFrom: isoTime(source.nowMs - 24 * HOUR_MS),
    displayTo: isoTime(
      Math.min(...events.map((one) => (one.phase === 'live' ? source.nowMs + HOUR_MS : one.startsAtMs))),
    ),
    display: true,
    events: events.map((event) => eventOfLegs(event, legs)),
    playerImageUrl: athlete && portraitUrl(source.records.origin, athlete),
    iconId: sports.length === 1 ? sportIcon(sports[0]!) : 'icon_ui_parlay',
    editable: kind === 'sameGame' || kind === 'parlay',
    isFlex: kind === 'flex',
    potentialPayoutStake: QUOTED_STAKE_CENTS,
    // Shown after "Bet Wins", which leaves the stake out wherever the app works it out itself.
    potentialPayout: Math.round(QUOTED_STAKE_CENTS * (returnOf(price) - 1)),
  };
}

/** The picks of a page that lists these events. `scope` keeps their ids apart from those of other pages. */
export const quickPicksAcross = (source: Source, scope: string, events: SportEvent[]): Wire.QuickPickDto[] =>
  new QuickPicks(source.catalogue).across(scope, events).map((pick) => quickPickRecord(source, pick));

export function eventQuickPicks(source: Source, event: SportEvent, most: number): Wire.AutomatedQuickPicks {
  // Sorted before the cut, so a limit keeps the picks with the highest prices.
  const picks = new QuickPicks(source.catalogue)
    .ofEvent(event)
    .sort((one, other) => other.price.decimal - one.price.decimal);
  return {
    quickPicks: picks.slice(0, most).map((pick) => quickPickRecord(source, pick)),
    pollInterval: event.phase === 'live' ? 15_000 : undefined,
  };
}

const HUB_PATH = 'v4/parlay-hub/quick-picks';
/**
 * Apart from `all`, the keys must equal the kinds of `QuickPick`, because they come back as `kind`
 * and are compared with it.
 */
const HUB_FILTERS: Record<string, string> = {
  all: 'All',
  sameGame: 'Same Game',
  parlay: 'Parlays',
  flex: 'Flex',
  single: 'Singles',
};

export function hubPage(source: Source, asked: { sport?: string; kind?: string }): Wire.QuickPickHub {
  const events = source.catalogue.listed().filter((event) => event.hasLiveScores);
  const sports = sportsOf(events);
  const maker = new QuickPicks(source.catalogue);
  // No kind and `all` both let every pick through.
  const isOfKind = ({ kind }: QuickPick) => [undefined, 'all', kind].includes(asked.kind);
  // Without a sport each one adds up to three picks, with a sport all of its picks are shown. The
  // kind is filtered before the cut, so the three are already of the kind asked for.
  const picks = sports
    .filter((sportId) => (asked.sport ?? sportId) === sportId)
    .flatMap((sportId) =>
      maker
        .across(sportId, events.filter(ofSport(sportId)))
        .filter(isOfKind)
        .slice(0, asked.sport ? undefined : 3),
    );
  // The tabs list every sport with events, whichever was asked for, so the others stay within
  // reach.
  return {
    parlayHubTabs: [
      { displayName: 'Featured', dataPath: HUB_PATH, iconId: 'icon_ui_flame' },
      ...sports.map((id) => ({
        displayName: SPORT_NAMES[id]!,
        dataPath: `${HUB_PATH}?sport=${id}`,
        iconId: sportIcon(id),
      })),
    ],
    parlayHubFilters: Object.entries(HUB_FILTERS).map(([kind, displayName]) => ({
      displayName,
      dataPath: `${HUB_PATH}?kind=${kind}`,
    })),
    quickPicks: picks.map((pick) => quickPickRecord(source, pick)),
  };
}
