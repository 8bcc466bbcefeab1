import type { Purse } from '../ledger';
import type { Account } from '../player';
import { ownLine, type Offer } from '../sports/Catalogue';
import { sum } from '../sports/dice';
import { parlayPrice } from '../sports/parlays';
import { returnOf } from '../sports/prices';
import type { SportEvent } from '../sports/SportEvent';
import type { World } from '../world';
import { BetRefused, type Bet, type BetLeg, type Problem, type Referral, type Ticket, type WantedBet } from './Bet';
import { paymentProblems } from './affordable';
import { pastBetsOf } from './pastBets';
import { combinations, returnsOf } from './pricing';
import { outcomeOf, settlementOf } from './settlement';
import { drawTicket, writeTicket, type Drawn } from './ticket';

/** From this stake on a trader looks at the bet. */
const REFERRED_FROM_CENTS = 100_000;

const CASH_OUT_MARGIN = 0.05;

/** How often a match that is being played is asked for decided bets. */
const LOOK_MS = 5000;

const PURSES = { cash: 'cash', freeBet: 'bonus', credits: 'credits' } satisfies Record<Ticket['paidBy'], Purse>;

type Placement = { correlationId: string } & (
  | { bets: Bet[]; referral?: undefined }
  | { bets?: undefined; referral: Referral }
);

type CashOutOffer =
  | { cents: number; refusal?: undefined }
  /** "suspended" may be offered again. */
  | { cents?: undefined; refusal: 'settled' | 'suspended' | 'notOffered' };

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
    return drawTicket(this.world, wanted, account);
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
    if (problems.length === 0) problems.push(...paymentProblems(this.world, account, tickets));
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
    referral.offer = referral.tickets.map((ticket) => {
      const priceOf = (leg: BetLeg) => change.legs?.find(({ selectionId }) => selectionId === leg.selection.id)?.price;
      const legs = ticket.legs.map((leg) => ({ ...leg, price: priceOf(leg) ?? leg.price }));
      const stakePerLineCents = change.stakePerLineCents ?? ticket.stakePerLineCents;
      const { code, groups, paidBy, freeBetId, taxCents } = ticket;
      // The boost was for the bet as it was.
      return writeTicket(
        { ...ticket, legs },
        { code, groups, paidBy, freeBetId, taxCents, stakePerLineCents, boost: undefined },
      );
    });
    this.world.bus.emit('bet.referred', referral);
  }

  /** Takes the trader's offer or, without one, the bets as they were referred. */
  accept(referral: Referral): Bet[] {
    if (!this.referrals.includes(referral)) return [];
    const tickets = [...(referral.offer ?? referral.tickets)];
    const problems = paymentProblems(this.world, referral.account, tickets);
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
    const hasPast = account.player.hasLongHistory || account.player.hasPastYears;
    if (settled === undefined && (!hasPast || this.recalled.has(account))) return;
    this.recalled.add(account);
    const isKnown = new Set(this.bets.map(({ id }) => id));
    const past = pastBetsOf(this.world, account, settled).filter(({ id }) => !isKnown.has(id));
    this.bets = [...past, ...this.bets].sort((one, other) => one.placedAt - other.placedAt);
    this.planLook();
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
    if (status === 'lost' && bet.boost?.tokenType === 'BetReset') {
      this.world.bonuses.grantFreeBet(bet.account, Math.min(bet.stakeCents, bet.boost.maxStakeCents));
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
