import type { Account } from '../player';
import type { Offer, SelectionIds } from '../sports/Catalogue';
import type { Price } from '../sports/prices';
import type { Result } from '../sports/SportEvent';
import type { BetKind, FlexPosition, Terms } from './pricing';

declare module '../bus' {
  interface SandboxEvents {
    /** Its stake is paid. A bet that went to a trader is placed when both sides have accepted. */
    'bet.placed': Bet;
    /** One of its legs was decided, and it is still open. */
    'bet.changed': Bet;
    'bet.settled': Bet;
    'bet.cashedOut': Bet;
    /** A trader has a new referral, or has made an offer. */
    'bet.referred': Referral;
  }
}

/** `line` is in the selection's own terms, and decides the leg: a teaser's points are in it. */
export interface BetLeg extends Pick<Offer, 'event' | 'market' | 'selection' | 'price' | 'line'> {
  /** The market's main line when the bet was taken, in the same terms. */
  readonly mainLine?: number;
  /** Nothing while it is open. */
  result?: Result;
}

export const hasInjuryProtection = ({ event, market }: BetLeg): boolean =>
  Boolean(market.athlete && event.groups().find(({ markets }) => markets.includes(market))?.hasInjuryProtection);

/** A profit boost as it was applied. */
export interface AppliedBoost {
  campaignId: string;
  tokenType: string;
  /** 0.25 adds a quarter to the profit. */
  percentage: number;
  /** What it adds if everything wins. */
  extraCents: number;
  /** A reset gives back so much of a lost stake at most. */
  maxStakeCents: number;
}

/** All that player and book agree on. */
export interface Ticket extends Terms<BetLeg> {
  /** The slip's code for the kind of bet: "SGL", "DBL", "4F", "BYO", "2" for doubles, "TSR3". */
  readonly code: string;
  /** In a super parlay: the selections that are priced together, a list for each event. */
  readonly groups: readonly (readonly string[])[];
  /** How many bets it is, each with the same stake. */
  readonly lines: number;
  readonly stakePerLineCents: number;
  /** Of all lines. A free bet and reward credits count as what they are worth. */
  readonly stakeCents: number;
  readonly paidBy: 'cash' | 'freeBet' | 'credits';
  readonly freeBetId?: string;
  /** Paid in cash, beside the stake. */
  readonly taxCents: number;
  /** Of one line, without the boost; a round robin's is the average of its lines. */
  readonly price: Price;
  readonly boost?: AppliedBoost;
  /** What the player gets if everything wins. Of a free bet, only the profit is paid. */
  readonly potentialReturnsCents: number;
}

interface Settlement {
  at: number;
  /** What the player got, returned stakes included. */
  payoutCents: number;
}

type BetStatus = 'open' | 'won' | 'lost' | 'push' | 'void' | 'cashedOut';

export interface Bet extends Ticket {
  readonly id: string;
  readonly account: Account;
  /** Of the link that shares it. */
  readonly shortCode: string;
  readonly placedAt: number;
  /** Where it was placed, if that was a counter. */
  readonly retailVenue?: string;
  status: BetStatus;
  /** Also after a cash-out. */
  settlement?: Settlement;
}

/** A placement that waits for a trader. Nothing is paid until it is accepted. */
export interface Referral {
  /** The placement's correlation id. */
  readonly id: string;
  readonly account: Account;
  readonly tickets: readonly Ticket[];
  /** What the trader would take instead. */
  offer?: readonly Ticket[];
}

/** A leg as the slip shows it. What is given must still stand, or the bet is refused. */
export interface WantedLeg extends SelectionIds {
  line?: number;
  /** The player chose another line than the main one. */
  isAlternativeLine?: boolean;
  american?: number;
}

export interface WantedBet {
  kind: BetKind;
  code: string;
  legs: WantedLeg[];
  /** For a round robin. */
  legsPerLine?: number;
  groups?: readonly (readonly string[])[];
  teaserLevel?: number;
  flexPosition?: FlexPosition;
  /** The price of the whole bet that the player saw. */
  american?: number;
  /** Credits in credits, of which 100 are worth a dollar. */
  stakePerLineCents: number;
  paidBy?: Ticket['paidBy'];
  freeBetId?: string;
  /** Of a boost. */
  campaignId?: string;
}

/** Why a bet can't be taken. */
export interface Problem {
  reason: 'price' | 'line' | 'suspended' | 'inactive' | 'combination' | 'funds' | 'limit' | 'bonus' | 'coolOff';
  message: string;
  /** Which of the bets, from 0. */
  bet?: number;
  /** Which of its legs, with what the book offers instead. */
  leg?: WantedLeg;
  offer?: Offer;
  /** The new price of the whole bet. */
  price?: Price;
}

export class BetRefused extends Error {
  constructor(readonly problems: Problem[]) {
    super(problems.map(({ message }) => message).join(', '));
  }
}
