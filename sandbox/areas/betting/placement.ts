/*
 * Turns what the book decided about a placement into the answers the app reads. refusal() lists
 * one error per problem, each with a code, a pointer to the bet by its index when there is one,
 * and the ids of the leg concerned. The price that stands now goes along only for a moved price or
 * line. placedBet() reduces an accepted bet to ids and amounts in cents.
 */
import type { BetslipAPIErrorResponseSchema } from '@varantis/betslip-data/api';
import type { z } from 'zod';
import type { Bet, Problem } from '../../world/betting/Bet';
import { signed } from '../../world/sports/prices';

/**
 * The record is complete on purpose of its type: a new reason in Problem does not compile until it
 * has a code here.
 */
const CODES: Record<Problem['reason'], string> = {
  price: 'PRICE_CHANGED',
  line: 'LINE_CHANGED',
  suspended: 'SUSPENDED',
  inactive: 'INACTIVE',
  combination: 'NOT_COMBINABLE',
  funds: 'INSUFFICIENT_FUNDS',
  limit: 'LIMIT_EXCEEDED',
  bonus: 'BONUS_UNAVAILABLE',
  coolOff: 'COOL_OFF',
};

/** A moved price or line comes with what the book would take now. */
export const refusal = (problems: Problem[]): z.input<typeof BetslipAPIErrorResponseSchema> => ({
  errors: problems.map(({ reason, message, bet, leg, offer, price = offer?.price }) => ({
    code: CODES[reason],
    message,
    pointer: bet === undefined ? undefined : `/bets/${bet}`,
    selectionId: leg?.selectionId,
    marketId: leg?.marketId,
    eventId: leg?.eventId,
    details: {
      message,
      line: reason === 'line' ? String(offer?.line) : undefined,
      newValue:
        price && (reason === 'price' || reason === 'line')
          ? { americanOdds: signed(price), f: price.fraction, d: price.decimal }
          : undefined,
    },
  })),
});

/** A bet as the placement answers it: the transform makes a card of it. */
export const placedBet = ({ id, code, legs, stakePerLineCents, stakeCents, potentialReturnsCents }: Bet) => ({
  id,
  type: code,
  stakePerLine: stakePerLineCents,
  totalStake: stakeCents,
  potentialReturns: potentialReturnsCents,
  legs: legs.map(({ event, market, selection }) => ({
    eventId: event.id,
    marketId: market.id,
    selectionId: selection.id,
  })),
});
