import type { ReferralMessageType } from '@varantis/betslip-data/referral';
import { BetRefused, type Bet, type Referral } from '../../world/betting/Bet';
import type { Account } from '../../world/player';
import { priceOfReturn, returnOf } from '../../world/sports/prices';
import type { World } from '../../world/world';
import { placedBet } from '../betting/placement';
import type { PushSocket } from '../push/PushHub';
import { referralMessage } from './referralMessages';

const REVIEW_MS = 90_000;
const OFFER_MS = 30_000;
/** A trader left to themselves looks at a bet after the first wait and decides after the second. */
const LOOKS_AFTER_MS = 3000;
const DECIDES_AFTER_MS = 6000;
/** What is left of a price that a trader shortens. */
const SHORTENED = 0.85;

interface Case {
  referral: Referral;
  stage: 'RECEIVED' | 'IN_REVIEW' | 'OFFER';
  expiresAt: number;
  cancelExpiry: () => void;
  /** What the trader would do by themselves. */
  cancelTrader: () => void;
}

export interface OfferChange {
  stakePerLineCents?: number;
  /** American prices by selection. */
  prices?: Record<string, number>;
}

/** Traders who look at referred bets, and the sockets on which players wait for them. */
export class TraderDesk {
  private readonly cases = new Map<Account, Case>();
  private readonly followers = new Map<PushSocket, Account | undefined>();

  constructor(private readonly world: World) {
    world.bus.on('bet.referred', (referral) => {
      if (!referral.offer) this.open(referral);
    });
  }

  /** Speaks the few frames of the event protocol that the app uses. */
  connect(socket: PushSocket): void {
    this.followers.set(socket, undefined);
    socket.on('close', () => this.followers.delete(socket));
    socket.on('message', (data) => this.receive(socket, String(data)));
    socket.send('0{"sid":"desk","upgrades":[],"pingInterval":25000,"pingTimeout":60000}');
    socket.send('40');
  }

  /** Without a word, as a lost network does. Returns how many there were. */
  cutConnections(): number {
    const sockets = [...this.followers.keys()];
    for (const socket of sockets) socket.terminate();
    return sockets.length;
  }

  caseOf(account: Account): Case | undefined {
    return this.cases.get(account);
  }

  review(account: Account): void {
    const open = this.take(account);
    if (open.stage !== 'RECEIVED') return;
    open.stage = 'IN_REVIEW';
    this.tellStage(open);
  }

  /** Other prices, another stake, or both. */
  offer(account: Account, { stakePerLineCents, prices = {} }: OfferChange): void {
    const open = this.take(account);
    const legs = open.referral.tickets.flatMap((ticket) => ticket.legs);
    this.world.bets.offer(open.referral, {
      stakePerLineCents,
      legs: legs.flatMap(({ selection }) => {
        const american = prices[selection.id];
        return american === undefined ? [] : { selectionId: selection.id, price: priceOfAmerican(american) };
      }),
    });
    open.stage = 'OFFER';
    this.expireAfter(open, OFFER_MS, 'OFFER_EXPIRED');
    this.tellStage(open);
  }

  /** The bet is placed as it was referred. */
  accept(account: Account): void {
    const { referral } = this.take(account);
    const bets = this.place(account);
    if (bets) this.tell(referral, 'ACCEPTED', undefined, { placedBets: bets.map(placedBet) });
    else this.tell(referral, 'REJECTED');
  }

  /** The trader's refusal, or the end of a wait. */
  end(account: Account, type: 'REJECTED' | 'TIMED_OUT' | 'OFFER_EXPIRED'): void {
    const { referral } = this.take(account);
    this.close(account);
    this.tell(referral, type);
  }

  /** The player takes what was offered. Nothing without an offer, or when they can't pay for it. */
  acceptOffer(account: Account): Bet[] | undefined {
    return this.cases.get(account)?.stage === 'OFFER' ? this.place(account) : undefined;
  }

  close(account: Account): void {
    const open = this.cases.get(account);
    if (!open) return;
    open.cancelExpiry();
    open.cancelTrader();
    this.cases.delete(account);
    this.world.bets.reject(open.referral);
  }

  reset(): void {
    this.cases.clear();
  }

  private open(referral: Referral): void {
    const { account } = referral;
    this.close(account);
    const nothing = () => undefined;
    const open: Case = { referral, stage: 'RECEIVED', expiresAt: 0, cancelExpiry: nothing, cancelTrader: nothing };
    this.cases.set(account, open);
    this.expireAfter(open, REVIEW_MS, 'TIMED_OUT');
    open.cancelTrader = this.world.clock.after(LOOKS_AFTER_MS, () => {
      this.review(account);
      open.cancelTrader = this.world.clock.after(DECIDES_AFTER_MS, () => this.decide(open));
    });
    this.tellStage(open);
  }

  private decide({ referral }: Case): void {
    const { account, tickets } = referral;
    const chance = this.world.clock.chance('trader');
    if (chance < 0.4) this.accept(account);
    else if (chance > 0.85) this.end(account, 'REJECTED');
    else {
      const { selection, price } = tickets[0]!.legs[0]!;
      const shorter = priceOfReturn(1 + (returnOf(price) - 1) * SHORTENED);
      this.offer(account, { prices: { [selection.id]: shorter.american } });
    }
  }

  /** Whoever steers a case takes it over from the trader. */
  private take(account: Account): Case {
    const open = this.cases.get(account);
    if (!open) throw new Error('This player has no bet with a trader');
    open.cancelTrader();
    return open;
  }

  private place(account: Account): Bet[] | undefined {
    const open = this.cases.get(account);
    if (!open) return undefined;
    try {
      return this.world.bets.accept(open.referral);
    } catch (error) {
      if (error instanceof BetRefused) return undefined;
      throw error;
    } finally {
      this.close(account);
    }
  }

  private expireAfter(open: Case, ms: number, type: 'TIMED_OUT' | 'OFFER_EXPIRED'): void {
    open.cancelExpiry();
    open.expiresAt = this.world.clock.now() + ms;
    open.cancelExpiry = this.world.clock.after(ms, () => this.end(open.referral.account, type));
  }

  private receive(socket: PushSocket, frame: string): void {
    if (frame === '2') socket.send('3');
    if (!frame.startsWith('42')) return;
    const [name, content] = JSON.parse(frame.slice(2)) as [string, string];
    if (name === 'auth') {
      const account = this.world.sessionOf(content)?.account;
      this.followers.set(socket, account);
      if (account) socket.send('42["auth",{"status":"ok"}]');
      else socket.close();
    }
    const account = this.followers.get(socket);
    const open = account && this.cases.get(account);
    // The bet was referred before its player could listen.
    if (name === 'subscribe' && open && content === topicOf(account)) this.tellStage(open, [socket]);
  }

  private tellStage({ referral, stage, expiresAt }: Case, sockets?: PushSocket[]): void {
    this.tell(referral, stage, expiresAt, {}, sockets);
  }

  private tell(
    referral: Referral,
    type: ReferralMessageType,
    expiresAt?: number,
    body: object = {},
    sockets = [...this.followers].flatMap(([socket, account]) => (account === referral.account ? [socket] : [])),
  ): void {
    const message = referralMessage(type, referral, this.world.clock.now(), expiresAt, body);
    for (const socket of sockets) socket.send(`42${JSON.stringify([topicOf(referral.account), message])}`);
  }
}

const topicOf = ({ playerId }: Account): string => `${playerId}:RefBet`;
const priceOfAmerican = (american: number) => priceOfReturn(1 + (american > 0 ? american / 100 : 100 / -american));
