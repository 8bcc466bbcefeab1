/*
 * Turns a wanted bet into a ticket at the current offers and prices, together with the reasons the
 * book would refuse it. Each wanted leg is looked up in the catalogue first, and the drawn legs
 * then feed the combination checks, the price, the boost and finally the ticket's sums. One list
 * of problems is passed along and filled on the way, and later checks look at whether it is still
 * empty, so their order matters. Problems are returned, not thrown, beside a ticket that is
 * written either way.
 */
import type { Offer } from '../sports/Catalogue';
import { clash } from '../sports/parlays';
import type { Account } from '../player';
import type { World } from '../world';
import type { BetLeg, Problem, Ticket, WantedBet, WantedLeg } from './Bet';
import { freeBetProblems } from './affordable';
import { applyBoost, canBeBoosted, isForBet } from './boosts';
import { centsFor, FEWEST_FLEX_LEGS, linesOf, priceOf, returnsOf, type BetKind, type Terms } from './pricing';
import { canBeTeased, teased } from './teasers';

/**
 * Below its three legs a flex has no bands for a lost leg; flexBands would price it as a plain
 * parlay.
 */
const FEWEST_LEGS: Record<BetKind, number> = {
  straight: 1,
  parlay: 2,
  sameGame: 2,
  superParlay: 3,
  flex: FEWEST_FLEX_LEGS,
  roundRobin: 3,
  teaser: 2,
};

type Agreed = 'code' | 'groups' | 'stakePerLineCents' | 'paidBy' | 'freeBetId' | 'taxCents' | 'boost';

/** Works out all that follows from a bet's terms, its stake and its boost. */
export function writeTicket(terms: Terms<BetLeg>, agreed: Pick<Ticket, Agreed>): Ticket {
  const { stakePerLineCents, paidBy, boost } = agreed;
  const lines = linesOf(terms);
  const stakeCents = stakePerLineCents * lines;
  // The sum of all lines is rounded once. If three lines return 4, 4 and 6 for each cent staked,
  // 100 cents a line stakes 300 and returns 1400; paid by a free bet, 1100 remain, as settlement
  // also keeps that stake back.
  const returnsCents = centsFor(
    stakePerLineCents,
    returnsOf(terms, () => 'won'),
  );
  return {
    ...terms,
    ...agreed,
    lines,
    stakeCents,
    price: priceOf(terms),
    potentialReturnsCents: returnsCents + (boost?.extraCents ?? 0) - (paidBy === 'freeBet' ? stakeCents : 0),
  };
}

export interface Drawn {
  ticket: Ticket;
  /** What keeps the book from taking it. */
  problems: Problem[];
}

/** A bet as the book would take it now. */
export function drawTicket(world: World, wanted: WantedBet, account?: Account): Drawn {
  const { kind, campaignId, freeBetId, paidBy = 'cash', stakePerLineCents } = wanted;
  const problems: Problem[] = [];
  const legs = wanted.legs.flatMap((leg) => drawLeg(world, wanted, leg, problems) ?? []);
  // Each leg is compared only with those before it, so a pair is checked once and no leg meets
  // itself.
  const isClashing = legs.some((leg, index) => legs.slice(0, index).some((other) => clash(leg, other)));
  if (kind !== 'straight' && isClashing) {
    problems.push({ reason: 'combination', message: 'These selections can’t be combined' });
  }
  // A leg that was dropped has already left its own problem, so a short bet is reported only when
  // nothing else explains it.
  if (problems.length === 0 && legs.length < FEWEST_LEGS[kind]) {
    problems.push({ reason: 'combination', message: 'There are not enough selections for this bet' });
  }

  // Without a wanted line size, the legs that were actually drawn make one line: four wanted and
  // one gone gives a single line of three.
  const terms: Terms<BetLeg> = {
    kind,
    legs,
    legsPerLine: wanted.legsPerLine ?? legs.length,
    teaserLevel: wanted.teaserLevel,
    flexPosition: wanted.flexPosition,
  };
  const price = priceOf(terms);
  // After any earlier problem the price may differ for that reason alone, so a change of odds is
  // not reported on top.
  if (problems.length === 0 && wanted.american !== undefined && wanted.american !== price.american) {
    problems.push({ reason: 'price', message: 'The odds have changed', price });
  }

  const boosts = account && paidBy === 'cash' && canBeBoosted(kind) ? world.bonuses.boostsOf(account) : [];
  const boost = boosts.find((one) => one.campaignId === campaignId && isForBet(one, legs, world.catalogue));
  // With a free bet, a wanted campaign is passed over without a problem and the ticket has no
  // boost.
  if (campaignId !== undefined && paidBy === 'cash' && !boost) {
    problems.push({ reason: 'bonus', message: 'This bonus can’t be used on this bet' });
  }
  const ticket = writeTicket(terms, {
    code: wanted.code,
    groups: wanted.groups ?? [],
    stakePerLineCents,
    paidBy,
    freeBetId,
    taxCents: stakePerLineCents > 0 ? world.bets.wagerTaxCents : 0,
    boost: boost && applyBoost(boost, legs.length, stakePerLineCents * linesOf(terms), price),
  });
  const freeBets = account ? world.bonuses.freeBetsOf(account) : [];
  return { ticket, problems: [...problems, ...freeBetProblems(freeBets, [ticket])] };
}

function drawLeg({ catalogue }: World, wanted: WantedBet, leg: WantedLeg, problems: Problem[]): BetLeg | undefined {
  const main = catalogue.offerOf(leg);
  if (!main) {
    problems.push({ reason: 'inactive', message: 'This selection is no longer offered', leg });
    return undefined;
  }
  const offer = leg.isAlternativeLine ? catalogue.offerOf(leg, leg.line)! : main;
  const problem = problemOf(offer, leg, wanted.kind === 'teaser');
  if (problem) problems.push({ ...problem, leg, offer });
  // Keeps the main line beside the chosen one, which differs for an alternative line.
  const taken = { ...offer, mainLine: main.line };
  if (wanted.kind === 'teaser' && (leg.isAlternativeLine || !canBeTeased(offer))) {
    problems.push({ reason: 'combination', message: 'Only a main line can be teased', leg });
  }
  // Points are added last, since the checks above compare the wanted line with the untouched
  // offer.
  return wanted.kind === 'teaser' ? teased(taken, wanted.teaserLevel) : taken;
}

function problemOf(
  { status, line, price }: Offer,
  wanted: WantedLeg,
  isTeaser: boolean,
): Pick<Problem, 'reason' | 'message'> | undefined {
  if (status === 'suspended') return { reason: 'suspended', message: 'This selection is suspended' };
  if (status === 'inactive') return { reason: 'inactive', message: 'This selection is no longer offered' };
  // Nobody is moved to a line that they didn't choose.
  if (status === 'invalid') return { reason: 'suspended', message: 'This line is not offered at the moment' };
  // Only the first reason is given: if both line and odds moved, the player hears of the line.
  if (wanted.line !== undefined && wanted.line !== line) return { reason: 'line', message: 'The line has changed' };
  // A teaser has a price of its own, whatever its legs cost.
  const isMoved = !isTeaser && wanted.american !== undefined && wanted.american !== price.american;
  return isMoved ? { reason: 'price', message: 'The odds have changed' } : undefined;
}
