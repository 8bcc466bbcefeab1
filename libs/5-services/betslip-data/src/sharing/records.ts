/*
 * Describes the back-end's answer as Zod schemas and derives the types that the mapping reads.
 * Events hold markets and markets hold selections, while betDetails separately holds the singles
 * of a bet, tied to those selections by id. A missing list becomes an empty one, but a missing id
 * or selection type makes the whole answer fail to parse.
 */
import { z } from 'zod';

/**
 * Null and undefined both pass and stay as they came, so readers have to handle either, as the
 * mapping does with ??.
 */
const text = z.string().nullish();
const number = z.number().nullish();

// What stands behind a link or a saved slip, at today's prices and lines.

const PossibleBetsPriceSchema = z.object({
  a: z.int().nullish(),
  d: number,
  f: text,
  decimal: number,
  fractional: text,
  american: text,
});

const price = PossibleBetsPriceSchema.nullish();

const PossibleBetsSelectionSchema = z.object({
  id: z.string(),
  type: z.string(),
  name: text,
  price,
  displayed: z.boolean().default(true),
  active: z.boolean().default(true),
  line: number,
  requestedLine: number,
  requestedLinePrice: price,
  hasMovingLines: z.boolean().nullish(),
});

/**
 * A market that doesn't say whether it is traded in play counts as not, so the mapping drops it
 * once its event has started.
 */
const PossibleBetsMarketSchema = z.object({
  id: z.string(),
  name: text,
  tradedInPlay: z.boolean().default(false),
  selections: z.array(PossibleBetsSelectionSchema).default([]),
});

const PossibleBetsEventSchema = z.object({
  id: z.string(),
  name: text,
  startTime: text,
  sportId: text,
  started: z.boolean().default(false),
  markets: z.array(PossibleBetsMarketSchema).default([]),
});

const PossibleBetsLegSchema = z.object({
  selectionId: z.string(),
  requestedLine: number,
  included: z.boolean().default(true),
});

const PossibleBetsSingleSchema = z.object({
  type: text,
  selectionId: z.string(),
  line: number,
  requestedLine: number,
  price,
  legs: z.array(PossibleBetsLegSchema).default([]),
});

const PossibleBetsBetDetailsSchema = z.object({ singles: z.array(PossibleBetsSingleSchema).default([]) });

export const PossibleBetsCombinedResponseSchema = z.object({
  events: z.array(PossibleBetsEventSchema).default([]),
  betDetails: PossibleBetsBetDetailsSchema.nullish(),
});

/**
 * The output types describe the values after defaults are applied, which is why lists and flags
 * with a default aren't optional here.
 */
export type PossibleBets = z.output<typeof PossibleBetsCombinedResponseSchema>;
export type PossibleBetsEvent = z.output<typeof PossibleBetsEventSchema>;
export type PossibleBetsMarket = z.output<typeof PossibleBetsMarketSchema>;
export type PossibleBetsSelection = z.output<typeof PossibleBetsSelectionSchema>;
export type PossibleBetsSingle = z.output<typeof PossibleBetsSingleSchema>;
export type PossibleBetsPrice = z.output<typeof PossibleBetsPriceSchema>;
