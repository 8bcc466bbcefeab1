import type { Bus } from '../bus';
import { HOUR_MS, MINUTE_MS, type Clock } from '../clock';
import { LEAGUES, type League } from '../leagues';
import { range } from './dice';
import { eventIdOf } from './fixtures';
import type { Market, Selection } from './markets';
import type { Price } from './prices';
import { competitorsOf, leagueById, programmeAt, type Listing } from './programme';
import { SportEvent, type Result } from './SportEvent';

declare module '../bus' {
  interface SandboxEvents {
    /** It was steered. What follows from the passing of time is not announced. */
    'event.changed': SportEvent;
  }
}

export interface SelectionIds {
  eventId: string;
  marketId: string;
  selectionId: string;
}

/** A selection as it can be bet now. */
export interface Offer {
  event: SportEvent;
  market: Market;
  selection: Selection;
  price: Price;
  /** In the selection's own terms: an away side has the market's handicap with the sign turned. */
  line?: number;
  /** "suspended" may open again. "inactive" won't, and "invalid" is a line that is not offered. */
  status: 'open' | 'suspended' | 'inactive' | 'invalid';
}

/** Turns the market's line into a selection's own, and back. */
export const ownLine = (selection: Selection, line: number | undefined): number | undefined =>
  line && selection.type === 'away' ? -line : line;

/** Every event of the book. Nothing is built until something is asked. */
export class Catalogue {
  readonly leagues: League[] = [...LEAGUES];
  /** Events stay after they end, for the bets on them. */
  private readonly events = new Map<string, SportEvent>();
  private readonly beganAtMs: number;
  private readMinute?: number;
  private added = 0;

  constructor(
    private readonly clock: Clock,
    private readonly bus: Bus,
  ) {
    this.beganAtMs = clock.now();
  }

  /** What the pages list: live events first, then by their start. */
  listed(): SportEvent[] {
    this.readProgramme();
    const earliestMs = this.clock.now() - 5 * HOUR_MS;
    return [...this.events.values()]
      .filter((event) => event.startsAtMs > earliestMs && event.isDisplayed && event.phase !== 'ended')
      .sort((one, other) => one.startsAtMs - other.startsAtMs);
  }

  /** The first matches of a league that begin after a moment, whether they have been played by now or not. */
  next(leagueId: string, count: number, afterMs: number): SportEvent[] {
    this.readProgramme();
    return [...this.events.values()]
      .filter(({ league, startsAtMs, isRemoved, listing }) => {
        return league.id === leagueId && startsAtMs > afterMs && !isRemoved && !listing.title;
      })
      .sort((one, other) => one.startsAtMs - other.startsAtMs)
      .slice(0, count);
  }

  /** Also one that has ended or was removed. */
  find(id: string): SportEvent | undefined {
    this.readProgramme();
    return this.events.get(id);
  }

  /** For tests: the event of an event's, a market's or a selection's id, which must exist. */
  event(id: string): SportEvent {
    const event = this.find(eventIdOf(id));
    if (!event) throw new Error(`There is no event "${id}"`);
    return event;
  }

  /** The one look-up for everything that prices a bet. `line` asks for a moving line, in the selection's own terms. */
  offerOf(ids: SelectionIds, line?: number): Offer | undefined {
    const found = this.lookUp(ids);
    if (!found) return undefined;
    const { event, market, selection } = found;
    const wanted = ownLine(selection, line);
    const isOffered = wanted === undefined || [event.quote(market).line, ...event.movingLines(market)].includes(wanted);
    const quote = event.quote(market, isOffered ? wanted : undefined);
    const { price, active, display } = quote.selections.find((one) => one.selection === selection)!;
    const statusOf = () => {
      if (!event.isDisplayed || !quote.display || !display) return 'inactive';
      if (!quote.active || !active) return 'suspended';
      return isOffered ? 'open' : 'invalid';
    };
    return { ...found, price, line: ownLine(selection, quote.line), status: statusOf() };
  }

  /** For settling a bet taken at `line`, in the selection's own terms. Nothing until the event is over. */
  resultOf(ids: SelectionIds, line?: number): Result | undefined {
    const found = this.lookUp(ids);
    return found?.event.resultOf(found.market, found.selection, ownLine(found.selection, line));
  }

  /** For benchmarks: a basketball competition of its own, all of it within the next 24 hours. */
  addCompetition(events: number, marketsEach = 0): { league: League; events: SportEvent[] } {
    this.added += 1;
    const number = this.added;
    const league = { ...leagueById('pro-basketball'), id: `invitational-${number}`, name: `Invitational ${number}` };
    this.leagues.push(league);
    const teams = competitorsOf(league);
    const listings = range(events).map((index) => {
      const apart = 1 + (Math.floor(index / teams.length) % (teams.length - 1));
      return {
        id: `9${number}${String(index).padStart(4, '0')}`,
        league,
        startsAtMs: this.clock.now() + 2 * HOUR_MS + Math.floor((index * 1200) / events) * MINUTE_MS,
        competitors: [teams[index % teams.length]!, teams[(index + apart) % teams.length]!],
        fillerMarkets: marketsEach,
      };
    });
    return { league, events: listings.map((listing) => this.add(listing)) };
  }

  private lookUp({ eventId, marketId, selectionId }: SelectionIds) {
    const event = this.find(eventId);
    const market = event?.market(marketId);
    const selection = market?.selections.find(({ id }) => id === selectionId);
    return event && market?.id === marketId && selection ? { event, market, selection } : undefined;
  }

  private add(listing: Listing): SportEvent {
    const event: SportEvent = new SportEvent(listing, this.clock, this.beganAtMs, () =>
      this.bus.emit('event.changed', event),
    );
    this.events.set(event.id, event);
    return event;
  }

  private readProgramme(): void {
    const minute = Math.floor((this.clock.now() - this.beganAtMs) / MINUTE_MS);
    if (minute === this.readMinute) return;
    const isFirst = this.readMinute === undefined;
    this.readMinute = minute;
    // The events that tests name are there however late the first question comes.
    for (const atMs of [...(isFirst ? [this.beganAtMs] : []), this.clock.now()]) {
      for (const listing of programmeAt(this.beganAtMs, atMs)) if (!this.events.has(listing.id)) this.add(listing);
    }
  }
}
