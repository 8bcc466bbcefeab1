/*
 * Turns a referral, a bet that waits for a trader's word, into the message the app's referral
 * schema takes as input. The header carries the id, type and time. The player's tickets and the
 * trader's offered ones go through the same mapping, so the two lists have one shape.
 */
import type { BetReferralResponseSchema, ReferralMessageType } from '@varantis/betslip-data/referral';
import type { z } from 'zod';
import type { Referral, Ticket } from '../../world/betting/Bet';
import { isoTime } from '../../world/clock';
import { signed, type Price } from '../../world/sports/prices';

type Message = z.input<typeof BetReferralResponseSchema>;

/**
 * The American price goes out twice, as `a` and as signed text: a price of -200 gives
 * `americanOdds` '-200'.
 */
const oddsOf = (price: Price) => ({
  a: price.american,
  d: price.decimal,
  f: price.fraction,
  americanOdds: signed(price),
});

/**
 * Amounts stay in cents, so $1,000 leaves as 100000. A ticket without leg groups gets no `betLegs`
 * list, not an empty one.
 */
const referredBet = ({ code, legs, price, ...ticket }: Ticket) => ({
  type: code,
  legs: legs.map(({ event, market, selection, line, price: legPrice }) => ({
    event: { id: event.id, name: event.name },
    market: { id: market.id, name: market.name },
    selection: { id: selection.id, name: selection.name },
    price: oddsOf(legPrice),
    line,
  })),
  price: oddsOf(price),
  betLegs: ticket.groups.length > 0 ? ticket.groups.map((legRefs) => ({ type: 'leg-group', legRefs })) : undefined,
  stakePerLine: ticket.stakePerLineCents,
  totalStake: ticket.stakeCents,
  potentialReturns: ticket.potentialReturnsCents,
  freebetTokenId: ticket.freeBetId,
});

/** `expiresAt` ends the wait, for the trader or, with an offer, for the player. */
export const referralMessage = (
  type: ReferralMessageType,
  { id, tickets, offer }: Referral,
  at: number,
  expiresAt?: number,
  body: object = {},
): Message => ({
  header: { id, type, timestamp: isoTime(at) },
  body: {
    ...body,
    referredBetslip: {
      bets: tickets.map(referredBet),
      offers: offer?.map(referredBet),
      expiresAt: expiresAt === undefined ? undefined : isoTime(expiresAt),
    },
  },
});
