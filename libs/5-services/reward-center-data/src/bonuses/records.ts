/*
 * Zod schemas for the bonus answers of the sportsbook and the casino, with the types derived from
 * them so that check and type can't drift apart. Small pieces are combined into qualifiers and
 * tokens, and these into the two response schemas that the requests check against. Sportsbook
 * records keep fields that aren't listed here, while casino records lose them.
 */
import { TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

/**
 * A field may be missing, but a null in it fails the check.
 */
const text = z.string().optional();
const number = z.number().optional();
/**
 * A null time becomes undefined, so readers meet only one kind of absence.
 */
const time = TimeSchema.transform((at) => at ?? undefined).optional();
const texts = z.array(z.string()).optional();
const anyByKey = z.record(z.string(), z.unknown()).optional();
const named = z.object({ id: text, name: text }).optional();

const CompetitionQualifierSchema = z.object({
  /** "all-events", or only those of the list. */
  type: text,
  competition: named,
  events: z.array(z.object({ event: named })).optional(),
});

const SportQualifierSchema = z.object({
  /** "all-competitions", or only those of the list. */
  type: text,
  sport: named,
  competitions: z.array(CompetitionQualifierSchema).optional(),
});

/**
 * Narrows from sports to competitions to events, each level with a `type` that tells whether its
 * list counts.
 */
const QualifierSchema = z.looseObject({
  stakeFactorRange: z.object({ min: number, max: number }).optional(),
  oddsRange: z.object({ min: anyByKey, max: anyByKey }).optional(),
  betTypes: texts,
  marketGroupings: texts,
  promoTrading: z.object({ type: text, sports: z.array(SportQualifierSchema).optional() }).optional(),
});

/**
 * Nothing is optional here: a rung without `legs` fails the check of the whole answer, not just of
 * its bonus.
 */
const BoostRungSchema = z.object({ legs: z.number(), operator: z.string(), percent: z.number() });

/** How a bonus pays. Amounts are in cents. */
const BonusTokenSchema = z.looseObject({
  maxStake: number,
  amount: number,
  bonusPercent: number,
  tailMultiplier: number,
  tailExponent: number,
  maxMultiplierPercentage: number,
  nextBoostPercentage: number,
  qualifier: QualifierSchema.optional(),
  minOddsPerLeg: anyByKey,
  boostLadder: z.array(BoostRungSchema).optional(),
  max: number,
});

const SportsbookBonusSchema = z.looseObject({
  universe: text,
  accountId: text,
  id: text,
  campaignName: text,
  startDate: time,
  endDate: time,
  createdAt: time,
  expiresAt: time,
  frequency: text,
  allowedUsagesForCurrentPeriod: number,
  /** One of `BONUS_TYPE`. */
  type: text,
  token: BonusTokenSchema.optional(),
  betTypes: texts,
  betTypeNames: texts,
  bonusName: text,
  amount: number,
  qualifier: QualifierSchema.optional(),
  maxStake: number,
  bonusPercent: number,
  tailMultiplier: number,
  tailExponent: number,
  maxMultiplierPercentage: number,
});

/**
 * One record that doesn't fit fails the entire list. An empty record passes, since no field is
 * required.
 */
export const SportsbookBonusesResponseSchema = z.array(SportsbookBonusSchema);

/** Bonus spins of one game, or picks of a pick-and-win game. */
const CasinoBonusSchema = z.object({
  bannerId: text,
  bonusSource: text,
  expiresInSeconds: z.number(),
  game: z.object({ name: z.string(), id: z.string(), brands: z.array(z.string()) }).optional(),
  imageUrl: z.string(),
  pickAmount: number,
  slug: text,
  title: text,
});

/**
 * `rewards` has to be there, which is why the requests put an empty list in place of a null body.
 */
export const CasinoBonusesResponseSchema = z.object({ rewards: z.array(CasinoBonusSchema) });

export type BoostRung = z.output<typeof BoostRungSchema>;
/**
 * Fields that aren't listed can be read as `unknown`. `transformBonus` does so with `value`, and
 * therefore checks that it is a number.
 */
export type BonusToken = z.output<typeof BonusTokenSchema>;
export type SportsbookBonus = z.output<typeof SportsbookBonusSchema>;
export type CompetitionQualifier = z.output<typeof CompetitionQualifierSchema>;
export type SportQualifier = z.output<typeof SportQualifierSchema>;
/** Unchecked answers reach the pages too, so nothing but the record itself is sure to be there. */
export type CasinoBonus = Partial<z.output<typeof CasinoBonusSchema>>;
export type CasinoBonusesResponse = z.output<typeof CasinoBonusesResponseSchema>;
