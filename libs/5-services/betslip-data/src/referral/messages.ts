import { TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

// What a trader's desk pushes about a bet that was referred to it. Money is in whole cents.

/** `header.type`: one for each turn that a review can take. */
const REFERRAL_MESSAGE_TYPES = [
  'RECEIVED',
  'IN_REVIEW',
  'OFFER',
  'OFFER_EXPIRED',
  'ACCEPTED',
  'REJECTED',
  'TIMED_OUT',
] as const;
export type ReferralMessageType = (typeof REFERRAL_MESSAGE_TYPES)[number];

const text = z.string().nullish();
const cents = z.int().nullish();

const BetReferralIdNameSchema = z.object({ id: text, name: text });

const BetReferralLegSchema = z.object({
  event: BetReferralIdNameSchema.nullish(),
  market: BetReferralIdNameSchema.nullish(),
  selection: BetReferralIdNameSchema.nullish(),
  /** Odds as text, or a record of their forms. */
  price: z.unknown().optional(),
  line: z.unknown().optional(),
});

/** A bet as it was referred, or as a trader would take it. */
const BetReferralBetSchema = z.looseObject({
  type: text,
  externalBetType: text,
  legs: z.array(BetReferralLegSchema).nullish(),
  betLegs: z.unknown().optional(),
  stakePerLine: cents,
  totalStake: cents,
  potentialReturns: cents,
  freebetStake: cents,
  freebetTokenId: text,
});

const ReferredBetslipSchema = z.looseObject({
  type: text,
  bets: z.array(BetReferralBetSchema).nullish(),
  offers: z.array(BetReferralBetSchema).nullish(),
  bonuses: z.object({ bop: z.array(z.object({ campaignId: text, tokenType: text })).nullish() }).nullish(),
  /** The end of the wait: for the trader or, with an offer, for the player. */
  expiresAt: TimeSchema.optional(),
});

export const BetReferralResponseSchema = z.looseObject({
  header: z.object({ id: text, type: text, timestamp: z.unknown().optional() }).nullish(),
  body: z.looseObject({ referredBetslip: ReferredBetslipSchema.nullish() }).nullish(),
});

export type ReferralLeg = z.output<typeof BetReferralLegSchema>;
export type ReferralBet = z.output<typeof BetReferralBetSchema>;
/** `__raw` is the message as it came: an acceptance has fields that the schema doesn't list. */
export type ReferralMessage = z.output<typeof BetReferralResponseSchema> & { __raw?: unknown };
