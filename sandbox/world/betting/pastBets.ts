/*
 * Makes up a player's earlier bets. For a settled bet it plays a finished match, picks selections
 * that ended as a recipe asks, and runs them through the same pricing, ticket and settlement
 * functions as real bets. Open bets are drawn by the book on fixtures instead. `pastBetsOf` puts
 * both together and gives them ids that stay the same from call to call, which `Book.recallPast`
 * relies on to drop bets it already has. No money is posted here.
 */
import { HOUR_MS } from '../clock';
import type { Account } from '../player';
import { ownLine } from '../sports/Catalogue';
import { Dice, range } from '../sports/dice';
import { EVENTS, linesOf as linesOfEvent } from '../sports/fixtures';
import { TABS } from '../sports/offer';
import { priceOfChance } from '../sports/prices';
import { competitorsOf, leagueById } from '../sports/programme';
import { SportEvent, type Result } from '../sports/SportEvent';
import type { World } from '../world';
import { BOOSTS } from '../bonuses/Bonuses';
import type { Bet, BetLeg, Ticket, WantedBet, WantedLeg } from './Bet';
import { applyBoost } from './boosts';
import { priceOf, type BetKind, type Terms } from './pricing';
import { settlementOf } from './settlement';
import { teased } from './teasers';
import { writeTicket } from './ticket';

/**
 * A recipe for one settled bet. `settledBet` finds matches and selections to fit it.
 */
interface PastBet {
  kind: BetKind;
  /** How each leg ended. */
  legs: Result[];
  paidBy?: Ticket['paidBy'];
  boost?: keyof typeof BOOSTS;
  /**
   * Replaces the status and payout that the legs would give.
   */
  isCashedOut?: boolean;
  isRetail?: boolean;
}

const RETAIL_VENUE = 'Magnolia Pier Sportsbook, Biloxi';

/** The newest first; a longer history repeats them. */
const SETTLED: PastBet[] = [
  { kind: 'straight', legs: ['won'] },
  { kind: 'parlay', legs: ['won', 'won', 'lost'] },
  { kind: 'sameGame', legs: ['won', 'won', 'won'] },
  { kind: 'straight', legs: ['lost'], isCashedOut: true },
  { kind: 'straight', legs: ['push'] },
  { kind: 'flex', legs: ['won', 'won', 'lost', 'won'] },
  { kind: 'superParlay', legs: ['won', 'won', 'won', 'won'] },
  { kind: 'straight', legs: ['void'] },
  { kind: 'straight', legs: ['won'], paidBy: 'freeBet' },
  { kind: 'parlay', legs: ['won', 'void', 'won'] },
  { kind: 'roundRobin', legs: ['won', 'won', 'lost'] },
  { kind: 'straight', legs: ['lost'], paidBy: 'credits' },
  { kind: 'straight', legs: ['won'], boost: 'profit' },
  { kind: 'teaser', legs: ['won', 'won'] },
  { kind: 'parlay', legs: ['won', 'won', 'won', 'won'], boost: 'tiered' },
  { kind: 'flex', legs: ['lost', 'won', 'lost', 'lost'] },
  { kind: 'straight', legs: ['won'], isRetail: true },
  { kind: 'parlay', legs: ['won', 'lost'], isCashedOut: true },
  { kind: 'sameGame', legs: ['won', 'lost'] },
  { kind: 'straight', legs: ['lost'] },
];

/**
 * More than the 20 recipes, so they wrap: bet 20 uses the first one again, but on day 11 and with
 * a stake of 2500.
 */
const USUAL_HISTORY = 34;
const STAKES_CENTS = [1000, 500, 2500, 2000, 1500, 5000];
const LEAGUES = ['pro-basketball', 'pro-football', 'pro-hockey', 'pro-baseball'];

const CODES = { 1: 'SGL', 2: 'DBL', 3: 'TBL' } as Record<number, string>;

/**
 * Four legs give "4F", a teaser of two gives "TSR2". A round robin is "2" however many legs it
 * has, because its lines are doubles.
 */
function codeOf(kind: BetKind, legs: number): string {
  if (kind === 'sameGame') return 'BYO';
  if (kind === 'teaser') return `TSR${legs}`;
  return kind === 'roundRobin' ? '2' : (CODES[legs] ?? `${legs}F`);
}

/** Matches that are over, played anew for each history. */
class PastMatches {
  /**
   * Legs that share a match must hold the same `SportEvent`, so each one is kept by its id.
   */
  private readonly matches = new Map<string, SportEvent>();

  constructor(private readonly world: World) {}

  /** Each leg of a day has a match of its own. */
  on(day: number, leg: number, isRemoved = false): SportEvent {
    // Adding 1000 keeps the day four digits wide, so the parts can't run together: leg 4 of day 3
    // is "8401003". A removed match has its own digit, so voiding it leaves the other bets of that
    // day alone.
    const id = `8${leg}${isRemoved ? 1 : 0}${day + 1000}`;
    const known = this.matches.get(id);
    if (known) return known;
    const { clock } = this.world;
    const league = leagueById(LEAGUES[(day + leg) % LEAGUES.length]!);
    const competitors = new Dice(id).shuffled(competitorsOf(league)).slice(0, 2);
    // Day 1 is 30 hours ago. The six extra hours leave room for the settlement, three hours after
    // the start, to lie in the past too.
    const startsAtMs = clock.now() - (day * 24 + 6) * HOUR_MS;
    const match = new SportEvent({ id, league, startsAtMs, competitors }, clock, startsAtMs, () => undefined);
    if (isRemoved) match.remove();
    this.matches.set(id, match);
    return match;
  }
}

/** A leg on the side that had this result, at the line and price of before the start. */
function pastLeg(event: SportEvent, code: string, wanted: Result): BetLeg {
  // A push is forced by taking the total at exactly the points scored: 3 to 2 gives a line of 5.
  // Other results use the line of the opening, if the market has one.
  const market = event.market(wanted === 'push' ? 'total' : code)!;
  const { home, away } = event.state().score;
  const line = wanted === 'push' ? home + away : market.lineAt?.(event.opening);
  const resultOf = (selection: BetLeg['selection']) => event.resultOf(market, selection, line);
  // If no selection ended as wanted, the first one is taken. The leg then carries its real result,
  // not the wanted one, so the bet settles by what happened in the match.
  const selection = market.selections.find((one) => resultOf(one) === wanted) ?? market.selections[0]!;
  // The leg stores the line in the selection's terms, while `resultOf` and `chance` take the
  // market's.
  const own = ownLine(selection, line);
  const price = priceOfChance(selection.chance(event.opening, line ?? 0));
  return { event, market, selection, price, line: own, mainLine: own, result: resultOf(selection) };
}

/**
 * Indexed by leg: 0 is the spread, 1 the total. Only a third leg in the same match gets to the
 * player market.
 */
const SAME_GAME_CODES = ['spread', 'total'];

/** The third leg of a same-game parlay is about a player. */
const codeOfLeg = (event: SportEvent, leg: number): string =>
  SAME_GAME_CODES[leg] ?? event.groups().find(({ tab }) => tab === TABS.players)!.markets[0]!.code;

/**
 * The id, dates and uses are fillers that `applyBoost` doesn't read. Without a name there is no
 * boost.
 */
const boostOf = (name: PastBet['boost'], price: Ticket['price'], legs: number, stakeCents: number) =>
  name && applyBoost({ ...BOOSTS[name], id: 'past', grantedAt: 0, endsAt: 0, usesLeft: 0 }, legs, stakeCents, price);

/** Where legs share a match; a super parlay here is two same-game parlays of two legs each. */
const MATCH_AND_LEG: Partial<Record<BetKind, (index: number) => [match: number, leg: number]>> = {
  // Legs 0 to 3 of a super parlay become match 0 legs 0 and 1, then match 1 legs 0 and 1. Kinds
  // not listed get a match for each leg.
  sameGame: (index) => [0, index],
  superParlay: (index) => [Math.floor(index / 2), index % 2],
};

/**
 * By default two bets fall on each day, going back: 0 and 1 on day 1, 2 and 3 on day 2. `index`
 * also chooses the recipe and the stake, unless the recipe is passed in.
 */
function settledBet(
  matches: PastMatches,
  index: number,
  past = SETTLED[index % SETTLED.length]!,
  day = Math.floor(index / 2) + 1,
): Omit<Bet, 'id' | 'shortCode' | 'account'> {
  const { kind, paidBy = 'cash', isCashedOut, isRetail } = past;
  const legs = past.legs.map((wanted, index): BetLeg => {
    // Starting at 4 keeps these legs off matches 0 and 1, which same-game and super parlays use on
    // the same day.
    const [match, leg] = MATCH_AND_LEG[kind]?.(index) ?? [index + 4, index % 2];
    const event = matches.on(day, match, wanted === 'void');
    const taken = pastLeg(event, codeOfLeg(event, leg), wanted);
    if (kind !== 'teaser') return taken;
    // The teaser moves the line, so the result has to be worked out again. `ownLine` turns the
    // leg's line back into the market's terms for that.
    const { selection, market, line, ...rest } = teased(taken, 1);
    return { ...rest, selection, market, line, result: event.resultOf(market, selection, ownLine(selection, line)) };
  });
  const terms: Terms<BetLeg> = {
    kind,
    legs,
    legsPerLine: kind === 'roundRobin' ? 2 : legs.length,
    teaserLevel: kind === 'teaser' ? 1 : undefined,
  };
  // This is the stake of one line. A round robin of three legs in pairs has three lines, so 1500
  // here costs 4500 in all.
  const stakeCents = STAKES_CENTS[index % STAKES_CENTS.length]!;
  // The boost is figured from the price of the whole bet, so it must come before the ticket that
  // includes it.
  const boost = boostOf(past.boost, priceOf(terms), legs.length, stakeCents);
  const ids = legs.map(({ selection }) => selection.id);
  const groups = kind === 'superParlay' ? [ids.slice(0, 2), ids.slice(2)] : [];
  const ticket = writeTicket(terms, {
    code: codeOf(kind, legs.length),
    groups,
    stakePerLineCents: stakeCents,
    paidBy,
    freeBetId: undefined,
    taxCents: 0,
    boost,
  });
  const { status, payoutCents } = settlementOf(ticket);
  const lastStartMs = Math.max(...legs.map(({ event }) => event.startsAtMs));
  // Matches of one day start together, so a bet placed three or four hours before the last start
  // precedes all its legs. A cash-out pays 70% of the stake, 1400 for 2000, whatever the legs did.
  return {
    ...ticket,
    placedAt: lastStartMs - (3 + (index % 2)) * HOUR_MS,
    retailVenue: isRetail ? RETAIL_VENUE : undefined,
    status: isCashedOut ? 'cashedOut' : status,
    settlement: {
      at: lastStartMs + 3 * HOUR_MS,
      payoutCents: isCashedOut ? Math.round(stakeCents * 0.7) : payoutCents,
    },
  };
}

/** On matches to come and one that is played, all of them as the book would take them now. */
function openBets({ catalogue, bets: book }: World): Ticket[] {
  // The event's id is the part of the market's id before the first dash.
  const leg = (marketId: string, selectionId: string, more?: Partial<WantedLeg>): WantedLeg => ({
    eventId: marketId.split('-')[0]!,
    marketId,
    selectionId,
    ...more,
  });
  const [showcase, live, soon, baseball] = [
    EVENTS.showcase,
    EVENTS.liveBasketball,
    EVENTS.in23Hours,
    EVENTS.baseball,
  ].map(linesOfEvent);
  const prop = catalogue
    .event(EVENTS.showcase)
    .groups()
    .find(({ hasInjuryProtection }) => hasInjuryProtection)!.markets[0]!;
  const over = leg(prop.id, prop.selections[0]!.id);
  const spread = leg(showcase!.spread.id, showcase!.spread.home);
  const total = leg(showcase!.total.id, showcase!.total.over);
  const winner = leg(soon!.moneyline.id, soon!.moneyline.home);
  const pitching = leg(baseball!.moneyline.id, baseball!.moneyline.away);
  const liveWinner = leg(live!.moneyline.id, live!.moneyline.home);
  const runs = leg(baseball!.total.id, baseball!.total.under);
  // The first bet below takes a line one point lower than this one, -4.5 for -3.5, and is marked
  // as alternative because it isn't the main line.
  const { line = 0 } = catalogue.offerOf(spread)!;

  const wanted: (Omit<WantedBet, 'code' | 'stakePerLineCents'> & { cents: number })[] = [
    { kind: 'straight', cents: 2500, legs: [{ ...spread, line: line - 1, isAlternativeLine: true }] },
    { kind: 'straight', cents: 1000, legs: [liveWinner] },
    { kind: 'straight', cents: 1500, legs: [over] },
    { kind: 'parlay', cents: 1000, legs: [spread, winner, pitching] },
    { kind: 'sameGame', cents: 500, legs: [spread, total, over] },
    {
      kind: 'superParlay',
      cents: 500,
      legs: [spread, total, pitching, runs, winner],
      groups: [[spread.selectionId, total.selectionId], [pitching.selectionId, runs.selectionId], [winner.selectionId]],
    },
    { kind: 'flex', cents: 1000, legs: [spread, winner, pitching, liveWinner] },
    { kind: 'roundRobin', cents: 300, legsPerLine: 2, legs: [total, winner, pitching] },
    { kind: 'straight', cents: 1000, paidBy: 'freeBet', legs: [pitching] },
    { kind: 'straight', cents: 2000, paidBy: 'credits', legs: [winner] },
    { kind: 'teaser', cents: 1000, teaserLevel: 1, legs: [spread, total] },
    { kind: 'straight', cents: 5000, legs: [total] },
  ];
  // Drawn without an account, and only the ticket is kept. Nothing goes through `place`, so no
  // stake is paid.
  return wanted.map(
    ({ cents, ...bet }) =>
      book.draw({ ...bet, code: codeOf(bet.kind, bet.legs.length), stakePerLineCents: cents }).ticket,
  );
}

/** Against all odds: the kind of win that has to be declared. */
const LONG_SHOT: PastBet = { kind: 'parlay', legs: Array.from({ length: 10 }, () => 'won' as const) };
const DAYS_SINCE_LONG_SHOT = 5;
/** A month apart, they reach back into the last tax year whatever the day. */
const MONTHLY_BETS = 24;

/**
 * The long shot on day 5, then one bet every 30 days from day 20 to day 710. Passing `undefined`
 * keeps the usual recipes while the day is set.
 */
const yearsOfBets = (matches: PastMatches) => [
  settledBet(matches, 0, LONG_SHOT, DAYS_SINCE_LONG_SHOT),
  ...range(MONTHLY_BETS).map((index) => settledBet(matches, index, undefined, 20 + 30 * index)),
];

/** `settled` asks for so many settled bets, and no open ones. */
export function pastBetsOf(world: World, account: Account, settled?: number): Bet[] {
  const matches = new PastMatches(world);
  const now = world.clock.now();
  const name = (number: number) => ({ id: String(number), shortCode: number.toString(36).toUpperCase(), account });
  // Each player has 10,000 numbers: player 12 starts at 120000, with open bets from 129000. The
  // player id must be numeric for this.
  const owner = Number(account.playerId) * 10_000;
  // Asking for a number of settled bets takes precedence over the years of history.
  if (settled === undefined && account.player.hasPastYears)
    return yearsOfBets(matches).map((bet, index): Bet => ({ ...bet, ...name(owner + index) }));
  return [
    ...range(settled ?? USUAL_HISTORY).map((index): Bet => ({ ...settledBet(matches, index), ...name(owner + index) })),
    ...(settled === undefined ? openBets(world) : []).map((ticket, index): Bet => {
      // Spaced 24 minutes apart: the first was placed 24 minutes ago, the twelfth 4.8 hours ago.
      const placedAt = now - (index + 1) * 0.4 * HOUR_MS;
      return { ...ticket, ...name(owner + 9000 + index), placedAt, status: 'open' };
    }),
  ];
}
