/*
 * Parses what the service sends about offered parlays and about the alternative lines of a market,
 * and derives the types from the same schemas. The small schemas at the top set how tolerant a
 * field is: display texts may be null or missing, flags fall back to a default, and an absent list
 * of events, markets or selections becomes an empty one. Ids, legs, the price and the payouts of
 * an offer have no fallback, so an offer without them fails to parse.
 */
import { z } from 'zod';

import { BetslipPriceSchema } from '../../api/shared';

const text = z.string().nullish();
const price = BetslipPriceSchema.nullish();
/**
 * A default stands in only for a missing flag; null is still refused.
 */
const off = z.boolean().default(false);
const on = z.boolean().default(true);
const selectionType = z.string().default('selection');

export const UpsellLegSchema = z.object({
  selectionId: z.string(),
  selectionDisplayName: text,
  marketName: text,
  eventName: text,
  price,
  eventId: z.string(),
  marketId: z.string(),
  selectionType,
});

export const UpsellEventSelectionSchema = z.object({
  id: z.string(),
  name: text,
  type: selectionType,
  price,
  display: on,
  active: on,
});

export const UpsellEventMarketSchema = z.object({
  id: z.string(),
  name: text,
  tradedInPlay: off,
  hasMovingLines: off,
  cashoutAvailable: off,
  selections: z.array(UpsellEventSelectionSchema).default([]),
});

export const UpsellEventSchema = z.object({
  id: z.string(),
  name: text,
  startTime: text,
  sportId: text,
  competitionId: text,
  started: off,
  tradedInPlay: off,
  markets: z.array(UpsellEventMarketSchema).default([]),
});

/** The service names its offers by `id` in some places. */
const withCannedParlayId = (offer: unknown) =>
  typeof offer === 'object' && offer !== null && 'id' in offer && !('cannedParlayId' in offer)
    ? { ...offer, cannedParlayId: offer.id }
    : offer;

/** A parlay offered to a player who has one of its selections in the slip. */
export const UpsellResponseSchema = z.preprocess(
  withCannedParlayId,
  z.object({
    cannedParlayId: z.string(),
    title: text,
    price: BetslipPriceSchema,
    selectedSelectionId: text,
    legs: z.array(UpsellLegSchema),
    events: z.array(UpsellEventSchema).default([]),
    isFlex: z.boolean().nullish(),
    betType: text,
    minWinLegs: z.number().nullish(),
    /** What `potentialPayoutStake` would win. Both in cents. */
    potentialPayout: z.number(),
    potentialPayoutStake: z.number(),
  }),
);

/**
 * The list is parsed as a whole, so one offer that fails makes the whole answer fail.
 */
export const UpsellAPIResponseSchema = z.array(UpsellResponseSchema);

export const BetslipMovingLinesSelectionSchema = z.object({ selectionType: z.string(), price: BetslipPriceSchema });

/**
 * Unlike the flags of an upsell, `active` and `display` have no default here and must be sent.
 */
export const BetslipMovingLinesPriceSchema = z.object({
  line: z.number(),
  active: z.boolean(),
  display: z.boolean(),
  selections: z.array(BetslipMovingLinesSelectionSchema),
});

/** The alternative lines of a market, each with its prices. */
export const BetslipMovingLinesSchema = z.object({
  active: z.boolean(),
  display: z.boolean(),
  linePrices: z.array(BetslipMovingLinesPriceSchema),
});

/**
 * The output type has the defaults filled in, so a reader finds `events` as a list even when none
 * was sent.
 */
export type UpsellOffer = z.output<typeof UpsellResponseSchema>;
export type BetslipMovingLines = z.output<typeof BetslipMovingLinesSchema>;
