/*
 * Builds ready-made bets out of the catalogue's open offers, either within one match or across a
 * list of them. Legs are looked up first, and a missing one is undefined; a single step then drops
 * legs that clash, refuses a bet that has come out short, and prices the rest. Nothing is kept
 * between calls, so the prices are those of the moment.
 */
import type { Athlete } from '../leagues';
import type { Catalogue, Offer } from './Catalogue';
import type { Market, Selection } from './markets';
import { TABS } from './offer';
import { combinable, parlayPrice } from './parlays';
import { returnOf, type Price } from './prices';
import type { SportEvent } from './SportEvent';

export interface QuickPick {
  /**
   * Made of the page's scope or the event's id and a fixed key, so it stays the same when the legs
   * change.
   */
  id: string;
  title: string;
  kind: 'single' | 'sameGame' | 'parlay' | 'flex';
  legs: Offer[];
  price: Price;
  athlete?: Athlete;
}

/** A flex parlay also pays when a leg loses, and so pays less when none does. */
const FLEX_SHARE = 0.55;

/** Ready-made bets on the book's present prices. */
export class QuickPicks {
  constructor(private readonly catalogue: Catalogue) {}

  /** For a page that lists these events: some across them, and some of the first few matches. */
  across(scope: string, events: SportEvent[]): QuickPick[] {
    const matches = events.filter(({ phase, format }) => phase === 'upcoming' && format !== 'field');
    // In a list of 30 matches or more, only those with boosts get picks of their own.
    const soon = matches.filter((event) => event.hasBoosts || matches.length < 30);
    // Matches without an open leg drop out, so positions below count legs, not matches. The treble
    // takes the first three and the six the last six, so they share legs only when there are fewer
    // than nine.
    const favourites = matches.slice(0, 12).flatMap((event) => this.favourite(event) ?? []);
    const overs = matches.slice(0, 12).flatMap((event) => this.leg(event, 'total', 0) ?? []);
    const underdogs = matches.slice(3, 12).flatMap((event) => this.favourite(event, true) ?? []);
    const [first = [], second = [], third = []] = soon.slice(0, 3).map((event) => this.ofEvent(event));
    return [
      first[0],
      this.pick(`${scope}-favorites`, 'Favorites Treble', 'parlay', favourites.slice(0, 3), 3),
      second.find(({ kind }) => kind === 'single'),
      this.pick(`${scope}-six`, 'The Big Six', 'parlay', favourites.slice(-6), 6),
      second.find(({ legs }) => legs.length === 2),
      this.pick(`${scope}-flex`, 'Overs Flex', 'flex', overs.slice(0, 4), 4),
      third[0],
      this.pick(`${scope}-underdogs`, 'Underdog Double', 'parlay', underdogs.slice(0, 2), 2),
    ].filter((pick) => pick !== undefined);
  }

  ofEvent(event: SportEvent): QuickPick[] {
    if (!event.hasLiveScores) return [];
    const [favourite, underdog] = [this.favourite(event), this.favourite(event, true)];
    const [over, under] = [this.leg(event, 'total', 0), this.leg(event, 'total', 1)];
    const [star, rival] = [favourite, underdog].map((leg) => this.starOf(event, leg?.selection));
    const nameOf = (leg?: Offer) => event[leg?.selection.side ?? 'home'].shortName;
    // A missing leg still counts towards the size, so the pick is dropped rather than shortened,
    // and a title made without its favourite or star never shows.
    const sameGame = (key: string, title: string, legs: (Offer | undefined)[]) =>
      this.pick(`${event.id}-${key}`, title, legs.length > 1 ? 'sameGame' : 'single', legs, legs.length);
    return [
      sameGame('statement', `${nameOf(favourite)} Statement Win`, [favourite, over, star]),
      sameGame('star', `${star?.market.athlete?.lastName} Takes Over`, [star]),
      sameGame('upset', `${nameOf(underdog)} Upset`, [underdog, under]),
      sameGame('duel', 'Battle of the Stars', [star, rival, over]),
      sameGame('control', `${nameOf(favourite)} in Control`, [favourite, under]),
    ].filter((pick) => pick !== undefined);
  }

  /** Nothing unless it has `size` legs that go together. */
  private pick(id: string, title: string, kind: QuickPick['kind'], offers: (Offer | undefined)[], size: number) {
    const legs = combinable(offers.filter((offer) => offer !== undefined));
    if (legs.length !== size) return undefined;
    // Four flex legs that return 2 each multiply to 16, and the flex pays 1 + 0.55 * 15 = 9.25,
    // which is +825.
    const price = parlayPrice(legs, kind === 'flex' ? FLEX_SHARE : 1);
    const athlete = legs.find(({ market }) => market.athlete)?.market.athlete;
    return { id, title, kind, legs, price, athlete } satisfies QuickPick;
  }

  /**
   * A negative index counts from the last selection. An offer that isn't open is treated like one
   * that doesn't exist.
   */
  private leg(event: SportEvent, market: Market | string, index: number): Offer | undefined {
    const found = typeof market === 'string' ? event.market(market) : market;
    const selection = found?.selections.at(index);
    const ids = found && selection && { eventId: event.id, marketId: found.id, selectionId: selection.id };
    const offer = ids && this.catalogue.offerOf(ids);
    return offer?.status === 'open' ? offer : undefined;
  }

  /** By the opening prices, so that a pick keeps its legs while prices sway. */
  private favourite(event: SportEvent, theOther = false): Offer | undefined {
    // Equal scores make the home side the favourite. With 25.5 to 22 expected, `theOther` turns
    // true into false and so means the away side, which is the last selection if home is listed
    // first and the first one if not.
    const isHome = event.opening.expected.home >= event.opening.expected.away !== theOther;
    return this.leg(event, 'moneyline', isHome === (event.sides[0] === 'home') ? 0 : -1);
  }

  /** The first open bet on a player of the selection's side that is not a sure thing. */
  private starOf(event: SportEvent, selection: Selection | undefined): Offer | undefined {
    const group = event.groups().find(({ tab }) => tab === TABS.players);
    const own = group?.markets.filter((_, index) => group.rows[index]?.side === selection?.side) ?? [];
    // A price of -400 returns 1.25 and is passed over, while -300 returns 1.33 and will do.
    return own.map((market) => this.leg(event, market, 0)).find((offer) => offer && returnOf(offer.price) > 1.3);
  }
}
