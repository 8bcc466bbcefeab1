import type { Boost } from '../bonuses/Bonuses';
import { HOUR_MS } from '../clock';
import type { Purse } from '../ledger';
import type { Account } from '../player';
import { ownLine, type Offer } from '../sports/Catalogue';
import { sum } from '../sports/dice';
import { clash, parlayPrice } from '../sports/parlays';
import { returnOf } from '../sports/prices';
import type { SportEvent } from '../sports/SportEvent';
import type { World } from '../world';
import {
  BetRefused,
  type Bet,
  type BetLeg,
  type Problem,
  type Referral,
  type Ticket,
  type WantedBet,
  type WantedLeg,
} from './Bet';
import { applyBoost, canBeBoosted, percentageOf } from './boosts';
import { pastBetsOf } from './pastBets';
import {
  centsFor,
  combinations,
  FEWEST_FLEX_LEGS,
  linesOf,
  priceOf,
  returnsOf,
  type BetKind,
  type Terms,
} from './pricing';
import { outcomeOf, settlementOf } from './settlement';
import { teased } from './teasers';

/** Of one bet, over all its lines. */
export const LIMITS = { minStakeCents: 10, maxStakeCents: 500_000, maxWinCents: 25_000_000 };

/** From this stake on a trader looks at the bet. */
export const REFERRED_FROM_CENTS = 100_000;

const CASH_OUT_MARGIN = 0.05;

/** How often a match that is being played is asked for decided bets. */
const LOOK_MS = 5000;

const FEWEST_LEGS: Record<BetKind, number> = {
  straight: 1,
  parlay: 2,
  sameGame: 2,
  superParlay: 3,
  flex: FEWEST_FLEX_LEGS,
  roundRobin: 3,
  teaser: 2,
};

const PURSES = { cash: 'cash', freeBet: 'bonus', credits: 'credits' } satisfies Record<Ticket['paidBy'], Purse>;
const PERIODS_MS = { day: 24 * HOUR_MS, week: 7 * 24 * HOUR_MS, month: 30 * 24 * HOUR_MS };

export type Placement = { correlationId: string } & (
  | { bets: Bet[]; referral?: undefined }
  | { bets?: undefined; referral: Referral }
);

export type CashOutOffer =
  | { cents: number; refusal?: undefined }
  /** "suspended" may be offered again. */
  | { cents?: undefined; refusal: 'settled' | 'suspended' | 'notOffered' };

export interface Drawn {
  ticket: Ticket;
  /** What keeps the book from taking it. */
  problems: Problem[];
}

/** Every bet of every account: prices it, takes it, settles it and buys it back. */
export class Book {
  /** On each bet, beside its stake. */
  wagerTaxCents = 0;
  /** The next placement goes to a trader, whatever its stake. */
  refersNext = false;

  private bets: Bet[] = [];
  private referrals: Referral[] = [];
  private placements = new Map<string, Placement>();
  private readonly recalled = new Set<Account>();
  private cancelLook?: () => void;

  constructor(private readonly world: World) {
    world.bus.on('event.changed', (event) => this.look(event));
  }

  /** The newest first. */
  betsOf(account: Account): Bet[] {
    this.recallPast(account);
    return this.bets.filter((bet) => bet.account === account).reverse();
  }

  find(id: string): Bet | undefined {
    return this.bets.find((bet) => bet.id === id || bet.shortCode === id);
  }

  /** As the book would take it now. Without a stake it is a mere price. */
  draw(wanted: WantedBet, account?: Account): Drawn {
    const problems: Problem[] = [];
    const legs = wanted.legs.flatMap((leg) => this.drawLeg(wanted, leg, problems) ?? []);
    if (problems.length === 0 && legs.length < FEWEST_LEGS[wanted.kind]) {
      problems.push({ reason: 'combination', message: 'There are not enough selections for this bet' });
    } else if (
      wanted.kind !== 'straight' &&
      legs.some((leg, index) => legs.slice(0, index).some((other) => clash(leg, other)))
    ) {
      problems.push({ reason: 'combination', message: 'These selections can’t be combined' });
    }
    const terms: Terms<BetLeg> = {
      kind: wanted.kind,
      legs,
      legsPerLine: wanted.legsPerLine ?? legs.length,
      teaserLevel: wanted.teaserLevel,
      flexPosition: wanted.flexPosition,
    };
    const { stakePerLineCents, paidBy = 'cash', freeBetId } = wanted;
    const lines = linesOf(terms);
    const price = priceOf(terms);
    const stakeCents = stakePerLineCents * lines;
    if (wanted.american !== undefined && wanted.american !== price.american && problems.length === 0) {
      problems.push({ reason: 'price', message: 'The odds have changed', price });
    }

    const boost = this.boostFor(wanted, account);
    if (wanted.campaignId !== undefined && paidBy === 'cash' && !boost) {
      problems.push({ reason: 'bonus', message: 'This bonus can’t be used on this bet' });
    }
    const freeBet = account && this.world.bonuses.freeBetsOf(account).find(({ id }) => id === freeBetId);
    if (paidBy === 'freeBet' && freeBet?.amountCents !== stakeCents) {
      problems.push({ reason: 'bonus', message: 'This bonus bet is no longer available' });
    }

    const applied = boost && applyBoost(boost, legs.length, stakeCents, price);
    const returnsCents = centsFor(
      stakePerLineCents,
      returnsOf(terms, () => 'won'),
    );
    return {
      problems,
      ticket: {
        ...terms,
        code: wanted.code,
        groups: wanted.groups ?? [],
        lines,
        stakePerLineCents,
        stakeCents,
        paidBy,
        freeBetId,
        taxCents: stakeCents > 0 ? this.wagerTaxCents : 0,
        price,
        boost: applied,
        potentialReturnsCents: returnsCents + (applied?.extraCents ?? 0) - (paidBy === 'freeBet' ? stakeCents : 0),
      },
    };
  }

  /**
   * Takes all of the bets or, with a `BetRefused`, none. A known key returns the first placement.
   * Whether the player may bet at all is for `mayPlay`.
   */
  place(account: Account, key: string, wanted: WantedBet[], correlationId = key): Placement {
    const placementKey = `${account.playerId}/${key}`;
    const first = this.placements.get(placementKey);
    if (first) return first;

    const drawn = wanted.map((one) => this.draw(one, account));
    const problems: Problem[] = drawn.flatMap((one, bet) => one.problems.map((problem) => ({ ...problem, bet })));
    const tickets = drawn.map(({ ticket }) => ticket);
    if (problems.length === 0) problems.push(...this.moneyProblems(account, tickets));
    if (problems.length > 0) throw new BetRefused(problems);

    const isReferred = this.refersNext || tickets.some(({ stakeCents }) => stakeCents >= REFERRED_FROM_CENTS);
    this.refersNext = false;
    const placement = isReferred
      ? { correlationId, referral: this.refer(account, correlationId, tickets) }
      : { correlationId, bets: tickets.map((ticket) => this.take(account, ticket)) };
    this.placements.set(placementKey, placement);
    return placement;
  }

  hasPlaced(account: Account, key: string): boolean {
    return this.placements.has(`${account.playerId}/${key}`);
  }

  /** The one that still waits. */
  referralOf(account: Account): Referral | undefined {
    return this.referrals.find((referral) => referral.account === account);
  }

  /** The trader would take the same bets at another stake or at other prices. */
  offer(
    referral: Referral,
    change: { stakePerLineCents?: number; legs?: { selectionId: string; price: Offer['price'] }[] },
  ) {
    referral.offer = referral.tickets.map((ticket) => this.changed(ticket, change));
    this.world.bus.emit('bet.referred', referral);
  }

  /** Takes the trader's offer or, without one, the bets as they were referred. */
  accept(referral: Referral): Bet[] {
    if (!this.referrals.includes(referral)) return [];
    const tickets = [...(referral.offer ?? referral.tickets)];
    const problems = this.moneyProblems(referral.account, tickets);
    if (problems.length > 0) throw new BetRefused(problems);
    this.reject(referral);
    return tickets.map((ticket) => this.take(referral.account, ticket));
  }

  /** Ends it, whoever refused or let it expire. */
  reject(referral: Referral): void {
    this.referrals = this.referrals.filter((other) => other !== referral);
  }

  /** What the book would pay for an open bet now: its chances at today's prices, less a margin. */
  cashOutOffer(bet: Bet): CashOutOffer {
    if (bet.status !== 'open') return { refusal: 'settled' };
    const isPlain = bet.paidBy === 'cash' && !bet.boost && bet.kind !== 'teaser' && bet.kind !== 'flex';
    if (!isPlain || bet.legs.some(({ market }) => market.isBoost)) return { refusal: 'notOffered' };

    const present = new Map(bet.legs.filter(({ result }) => !result).map((leg) => [leg, presentPrice(leg)]));
    if ([...present.values()].includes(undefined)) return { refusal: 'suspended' };
    const worth = combinations(bet.legs, bet.legsPerLine).map((line) => {
      const returns = returnsOf({ ...bet, legs: line }, outcomeOf);
      const open = line.flatMap((leg) => {
        const price = present.get(leg);
        return price ? { ...leg, price } : [];
      });
      return open.length > 0 ? returns / returnOf(parlayPrice(open)) : returns;
    });
    const cents = Math.floor(bet.stakePerLineCents * sum(worth) * (1 - CASH_OUT_MARGIN));
    return cents > 0 ? { cents } : { refusal: 'notOffered' };
  }

  /** Pays what the player was shown, unless the bet is worth less by now. Then nothing happens but the new offer. */
  cashOut(bet: Bet, cents: number): CashOutOffer & { isPaid: boolean } {
    const offer = this.cashOutOffer(bet);
    if (offer.cents === undefined || offer.cents < cents || cents <= 0) return { ...offer, isPaid: false };
    this.world.ledger.post(bet.account, {
      reference: `bet:${bet.id}:cash-out`,
      kind: 'payout',
      cents: { cash: cents },
    });
    this.close(bet, 'cashedOut', cents);
    this.world.bus.emit('bet.cashedOut', bet);
    return { cents, isPaid: true };
  }

  reset(): void {
    this.wagerTaxCents = 0;
    this.refersNext = false;
    this.bets = [];
    this.referrals = [];
    this.placements.clear();
    this.recalled.clear();
    this.cancelLook = undefined;
  }

  /**
   * Bets from before the world began, whose money is in the opening balance. They are made up when
   * somebody asks for the player's bets: without `settled`, only for a player who has a past.
   */
  recallPast(account: Account, settled?: number): void {
    if (settled === undefined && (!account.player.hasLongHistory || this.recalled.has(account))) return;
    this.recalled.add(account);
    const isKnown = new Set(this.bets.map(({ id }) => id));
    const past = pastBetsOf(this.world, account, settled).filter(({ id }) => !isKnown.has(id));
    this.bets = [...past, ...this.bets].sort((one, other) => one.placedAt - other.placedAt);
    this.planLook();
  }

  private drawLeg(wanted: WantedBet, leg: WantedLeg, problems: Problem[]): BetLeg | undefined {
    const { catalogue } = this.world;
    const main = catalogue.offerOf(leg);
    if (!main) {
      problems.push({ reason: 'inactive', message: 'This selection is no longer offered', leg });
      return undefined;
    }
    const offer = leg.isAlternativeLine ? catalogue.offerOf(leg, leg.line)! : main;
    const note = (reason: Problem['reason'], message: string) => problems.push({ reason, message, leg, offer });
    if (offer.status === 'suspended') note('suspended', 'This selection is suspended');
    else if (offer.status === 'inactive') note('inactive', 'This selection is no longer offered');
    // Nobody is moved to a line that they didn't choose.
    else if (offer.status === 'invalid') note('suspended', 'This line is not offered at the moment');
    else if (leg.line !== undefined && leg.line !== offer.line) note('line', 'The line has changed');
    else if (wanted.kind !== 'teaser' && leg.american !== undefined && leg.american !== offer.price.american)
      note('price', 'The odds have changed');
    const taken = { ...offer, mainLine: main.line };
    return wanted.kind === 'teaser' ? teased(taken, wanted.teaserLevel) : taken;
  }

  private boostFor({ campaignId, kind, paidBy = 'cash', legs }: WantedBet, account?: Account): Boost | undefined {
    if (!account || campaignId === undefined || paidBy !== 'cash' || !canBeBoosted(kind)) return undefined;
    const isMeant = (boost: Boost) => boost.campaignId === campaignId && percentageOf(boost, legs.length) > 0;
    return this.world.bonuses.boostsOf(account).find(isMeant);
  }

  private moneyProblems(account: Account, tickets: Ticket[]): Problem[] {
    const owned = this.world.ledger.balanceCents(account);
    const due = (paidBy: Ticket['paidBy']) =>
      sum(tickets.map((ticket) => (ticket.paidBy === paidBy ? ticket.stakeCents : 0)));
    const tax = sum(tickets.map(({ taxCents }) => taxCents));
    const isShort = owned.cash < due('cash') + tax || owned.credits < due('credits') || owned.bonus < due('freeBet');
    const limits = tickets.flatMap(({ stakeCents, potentialReturnsCents }, bet): Problem[] => {
      const message =
        stakeCents < LIMITS.minStakeCents
          ? 'The stake is below the minimum'
          : stakeCents > LIMITS.maxStakeCents
            ? 'The stake is above the maximum'
            : potentialReturnsCents > LIMITS.maxWinCents
              ? 'The bet could win more than the maximum'
              : undefined;
      return message ? [{ reason: 'limit', message, bet }] : [];
    });
    const { wager } = account.player.limits;
    if (wager && this.stakedSince(account, PERIODS_MS[wager.period]) + due('cash') > wager.valueCents) {
      limits.push({ reason: 'limit', message: `This bet would exceed your wager limit for the ${wager.period}` });
    }
    return isShort ? [...limits, { reason: 'funds', message: 'You do not have enough funds' }] : limits;
  }

  private stakedSince(account: Account, periodMs: number): number {
    const from = this.world.clock.now() - periodMs;
    const stakes = this.world.ledger.entries(account).filter(({ kind, at }) => kind === 'stake' && at >= from);
    return -sum(stakes.map(({ cents }) => cents.cash ?? 0));
  }

  private refer(account: Account, id: string, tickets: Ticket[]): Referral {
    const referral = { id, account, tickets };
    this.referrals = [...this.referrals.filter((other) => other.account !== account), referral];
    this.world.bus.emit('bet.referred', referral);
    return referral;
  }

  private take(account: Account, ticket: Ticket): Bet {
    const { clock, ledger, bonuses, bus } = this.world;
    const number = 810_204_117 + 4_217 * this.bets.length;
    const bet: Bet = {
      ...ticket,
      id: String(number),
      shortCode: number.toString(36).toUpperCase(),
      account,
      placedAt: clock.now(),
      status: 'open',
    };
    const { stakeCents, taxCents, paidBy } = bet;
    const cents = { [PURSES[paidBy]]: -stakeCents };
    if (taxCents > 0) cents.cash = (cents.cash ?? 0) - taxCents;
    ledger.post(account, { reference: `bet:${bet.id}:stake`, kind: 'stake', cents });
    const freeBet = bonuses.freeBetsOf(account).find(({ id }) => id === bet.freeBetId);
    if (freeBet) freeBet.isUsed = true;
    const boost = bonuses.boostsOf(account).find(({ campaignId }) => campaignId === bet.boost?.campaignId);
    if (boost) boost.usesLeft -= 1;
    this.bets.push(bet);
    bus.emit('bet.placed', bet);
    this.planLook();
    return bet;
  }

  private changed(ticket: Ticket, change: Parameters<Book['offer']>[1]): Ticket {
    const legs = ticket.legs.map((leg) => ({
      ...leg,
      price: change.legs?.find(({ selectionId }) => selectionId === leg.selection.id)?.price ?? leg.price,
    }));
    const stakePerLineCents = change.stakePerLineCents ?? ticket.stakePerLineCents;
    const stakeCents = stakePerLineCents * ticket.lines;
    const terms = { ...ticket, legs };
    const price = priceOf(terms);
    const returnsCents = centsFor(
      stakePerLineCents,
      returnsOf(terms, () => 'won'),
    );
    return {
      ...terms,
      stakePerLineCents,
      stakeCents,
      price,
      // The trader's offer is for the plain bet.
      boost: undefined,
      potentialReturnsCents: returnsCents - (ticket.paidBy === 'freeBet' ? stakeCents : 0),
    };
  }

  /** Settles what was decided. Without an event it looks at all of them. */
  private look(event?: SportEvent): void {
    for (const bet of this.bets) {
      if (bet.status !== 'open' || (event && !bet.legs.some((leg) => leg.event === event))) continue;
      const decided = bet.legs.filter((leg) => !leg.result);
      for (const leg of decided)
        leg.result = leg.event.resultOf(leg.market, leg.selection, ownLine(leg.selection, leg.line));
      const isOpen = bet.legs.some(({ result }) => !result);
      if (!isOpen || returnsOf(bet, outcomeOf) === 0) this.settle(bet);
      else if (decided.some(({ result }) => result)) this.world.bus.emit('bet.changed', bet);
    }
    this.planLook();
  }

  private settle(bet: Bet): void {
    const { ledger, bus } = this.world;
    const { status, payoutCents, isRefund } = settlementOf(bet);
    if (isRefund) {
      const cents = { [PURSES[bet.paidBy]]: bet.stakeCents };
      if (bet.taxCents > 0) cents.cash = (cents.cash ?? 0) + bet.taxCents;
      ledger.post(bet.account, { reference: `bet:${bet.id}:refund`, kind: 'refund', cents });
      this.world.bonuses.giveBack(bet.account, bet.freeBetId);
    } else if (payoutCents > 0) {
      ledger.post(bet.account, { reference: `bet:${bet.id}:payout`, kind: 'payout', cents: { cash: payoutCents } });
    }
    this.close(bet, status, payoutCents);
    bus.emit('bet.settled', bet);
  }

  private close(bet: Bet, status: Bet['status'], payoutCents: number): void {
    bet.status = status;
    bet.settlement = { at: this.world.clock.now(), payoutCents };
  }

  /** Looks again when the next match with an open bet starts, and every few seconds while one is played. */
  private planLook(): void {
    const { clock } = this.world;
    this.cancelLook?.();
    const open = this.bets.filter(({ status }) => status === 'open').flatMap(({ legs }) => legs);
    const starts = open.flatMap(({ event, result }) => (result ? [] : event.startsAtMs));
    if (starts.length === 0) return;
    this.cancelLook = clock.after(Math.max(LOOK_MS, Math.min(...starts) - clock.now()), () => this.look());
  }
}

/** Of a leg at the line it was taken at, unless nobody can bet on it now. */
function presentPrice({ event, market, selection, line }: BetLeg): Offer['price'] | undefined {
  const quote = event.quote(market, ownLine(selection, line));
  const own = quote.selections.find((one) => one.selection === selection);
  return quote.active && own?.active ? own.price : undefined;
}
