import { z } from 'zod';

import {
  BetslipBetLegSchema,
  BetslipCombinationErrorSchema,
  BetslipFreeBetTokensSchema,
  BetslipPriceSchema,
  ParlayErrorStatusSchema,
  ParlayPriceStatusSchema,
  TaxPassthroughSchema,
} from './shared';

// POST v2/bets: placing what the slip shows.

const BetslipLegRequestSchema = z.object({
  selectionId: z.string(),
  marketId: z.string(),
  eventId: z.string(),
  type: z.string().nullish(),
  line: z.number().nullish(),
  requestedLine: z.number().nullish(),
  price: BetslipPriceSchema.nullish(),
  originalPrice: BetslipPriceSchema.nullish(),
  priceType: z.string().nullish(),
  eachWay: z.boolean().nullish(),
  parlayStarred: z.boolean().nullish(),
  related: z.boolean().nullish(),
  included: z.boolean().nullish(),
  stakePerLine: z.int().nullish(),
  rewardCreditsStakePerLine: z.int().nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  campaignId: z.string().nullish(),
});

const BetslipSelectedBetRequestSchema = z.object({
  type: z.string(),
  /** In cents, or in reward credits when these pay. */
  stakePerLine: z.int().nullish(),
  legs: z.array(BetslipLegRequestSchema),
  /** A flex parlay's groups have more fields, which go out unchecked. */
  betLegs: z.array(z.looseObject(BetslipBetLegSchema.shape)).nullish(),
  eachWay: z.boolean().nullish(),
  channel: z.string().nullish(),
  channelDetail: z.string().nullish(),
  teaserLevel: z.int().nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  campaignId: z.string().nullish(),
  tokenType: z.string().nullish(),
  price: BetslipPriceSchema.nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  rewardCreditsStakePerLine: z.int().nullish(),
  taxPassthroughs: z.array(TaxPassthroughSchema).nullish(),
  externalBetType: z.string().nullish(),
  priceType: z.string().nullish(),
});

const BetslipBetRequestSchema = z.object({
  /** Straights, parlays, round robins, teaser. */
  bets: z.array(BetslipSelectedBetRequestSchema),
  playerCardId: z.string().nullish(),
});

export const BetslipBetPlacementSchema = z.object({
  /** The bet went to a trader. */
  hasBetReferral: z.boolean().nullish(),
  message: z.string().nullish(),
  totalBetTax: z.int().nullish(),
  correlationId: z.string().nullish(),
});

export const BetslipReceiptV2Schema = z.object({
  /** Cards of the bet history. */
  bets: z.array(z.unknown()).nullish(),
  totalPayout: z.int().nullish(),
  totalStake: z.int().nullish(),
  totalTax: z.int().nullish(),
  hasBetReferral: z.boolean().nullish(),
  message: z.string().nullish(),
  correlationId: z.string().nullish(),
});

export const BetslipAccountSchema = z.object({ id: z.string(), type: z.string(), name: z.string() });
export const BetslipDeviceIdentifierSchema = z.object({
  venueId: z.string(),
  deviceType: z.string(),
  slotNumber: z.int(),
});

/**
 * An odd value in one of these hides neither the new odds nor the reason of a refusal. What a change is about, and a
 * new line, must be readable: a price would go to another bet, or the bet out again at a line that nobody saw.
 */
const incidental = z.string().nullish().catch(null);

const ErrorDetailsNewValueObjectSchema = z.object({
  f: incidental,
  d: z.number().nullish().catch(null),
  a: incidental,
  /** What the betting engine really sends for the American price. */
  americanOdds: incidental,
});

const ErrorDetailsObjectSchema = z.object({
  newValue: ErrorDetailsNewValueObjectSchema.nullish(),
  /** A decimal number, mostly as text. */
  line: z.union([z.string(), z.number()]).nullish(),
  externalCode: z.int().nullish().catch(null),
  details: incidental,
  message: incidental,
  selectionIds: z.array(z.string()).nullish().catch(null),
  combinationErrorDetails: BetslipCombinationErrorSchema.nullish().catch(null),
});

const ErrorDetailSchema = z.object({
  message: incidental,
  code: incidental,
  /** The refused part of the request: "/bets/1", "/bets/0/betLegs/2". */
  pointer: z.string().nullish(),
  selectionId: z.string().nullish(),
  marketId: z.string().nullish(),
  eventId: z.string().nullish(),
  field: incidental,
  details: ErrorDetailsObjectSchema.nullish().catch(null),
});

export const BetslipAPIErrorResponseSchema = z.object({ errors: z.array(ErrorDetailSchema) });

export const BetPlacementErrorsSchema = z.object({
  errors: z.array(z.object({ message: z.string().nullish(), code: incidental })),
});

export const RemarkSchema = z.object({
  resource: z.string().nullish(),
  pointer: z.string().nullish(),
  selectionId: z.string().nullish(),
  marketId: z.string().nullish(),
  eventId: z.string().nullish(),
  field: z.string().nullish(),
  code: z.string().nullish(),
  details: ErrorDetailsObjectSchema.nullish(),
  errorStatus: ParlayErrorStatusSchema.nullish(),
  parlayStatus: ParlayPriceStatusSchema.nullish(),
});

export type PlacementLeg = z.input<typeof BetslipLegRequestSchema>;
export type PlacementBet = z.input<typeof BetslipSelectedBetRequestSchema>;
export type PlacementRequest = z.input<typeof BetslipBetRequestSchema>;
export type PlacementResult = z.output<typeof BetslipBetPlacementSchema>;
export type PlacementError = z.output<typeof ErrorDetailSchema>;
