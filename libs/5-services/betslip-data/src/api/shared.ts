/*
 * The building blocks from which the schemas of quotes and placements are put together, so a
 * change here affects both. Prices, bonuses, free bet tokens, taxes and errors each have a schema,
 * and the larger ones nest the smaller. Most fields are nullish, which lets incomplete records
 * through, but a wrong type still fails the record around it. A price that arrives without
 * `decimal` gets 0, which readers must not take for real odds.
 */
import { z } from 'zod';

// Records that quotes, placements and bet history have in common. Money is in whole cents, and 100
// reward credits are worth a dollar.

export const BetslipPriceSchema = z.object({
  american: z.string().nullish(),
  decimal: z.number().default(0),
  fractional: z.string().nullish(),
  // The short forms of the same three.
  f: z.string().nullish(),
  d: z.number().nullish(),
  a: z.int().nullish(),
});

/**
 * Loose, so unlisted keys survive a parse. `decimalOdds` is text here, unlike the number in a
 * price, and must be converted before the two are compared.
 */
const OddsBoundSchema = z.looseObject({
  americanOdds: z.string().nullish(),
  decimalOdds: z.string().nullish(),
  fractionalOdds: z.string().nullish(),
});

/**
 * The fields without nullish or a default must be present, or the bonus and the answer holding it
 * fail. A missing `maxStake` becomes 0 and so reads as unlimited, which a plain `stake <=
 * maxStake` would get wrong.
 */
export const BetslipBonusSchema = z.object({
  campaignId: z.string(),
  bonusType: z.string(),
  campaignName: z.string(),
  campaignFrequency: z.string(),
  campaignEndDate: z.string().nullish(),
  allowedUsagesForCurrentPeriod: z.int(),
  tokenType: z.string().nullish(),
  /** 0: no limit. */
  maxStake: z.int().default(0),
  boostPercentage: z.number().nullish(),
  nextBoostPercentage: z.number().nullish(),
  percentageDelta: z.number().nullish(),
  payoutDelta: z.int().nullish(),
  bonusCardName: z.string().nullish(),
  minLegs: z.int().nullish(),
  maxLegs: z.int().nullish(),
  moreInfoText: z.string().nullish(),
  maxReward: z.int().nullish(),
  betTypeNames: z.array(z.string()).nullish(),
  qualifier: z
    .object({
      betTypes: z.array(z.string()).nullish(),
      oddsRange: z.object({ min: OddsBoundSchema.nullish(), max: OddsBoundSchema.nullish() }).nullish(),
    })
    .nullish(),
});

const BetslipFreeBetTokenSchema = z.object({
  id: z.string(),
  /** A bet paid by the token has this stake. */
  amount: z.int(),
  expiresAt: z.string().nullish(),
  couponCode: z.string(),
  status: z.string(),
  campaignId: z.string().nullish(),
  tokenType: z.string().nullish(),
});

export const BetslipFreeBetTokensSchema = z.object({
  activeTokens: z.array(BetslipFreeBetTokenSchema).nullish(),
  selectedToken: BetslipFreeBetTokenSchema.nullish(),
});

/**
 * `taxAmount` may be a fraction, unlike the `z.int()` amounts elsewhere. `refunded` accepts a
 * value of any shape, so it has to be narrowed before use.
 */
export const TaxPassthroughSchema = z.object({
  taxCode: z.string().nullish(),
  taxAmount: z.number().nullish(),
  taxApplied: z.boolean().nullish(),
  taxName: z.string().nullish(),
  taxDescription: z.string().nullish(),
  waiverReason: z.string().nullish(),
  refunded: z.unknown().optional(),
});

/** A group of legs inside a super parlay. */
export const BetslipBetLegSchema = z.object({
  legRefs: z.array(z.string()),
  /** "standard" or "leg-group". */
  type: z.string(),
  price: BetslipPriceSchema.nullish(),
});

/**
 * The severity of an error, as opposed to the state of the price below. "SUSPENDED" belongs to
 * both, but "INFO" is no price state and "ACTIVE" no severity.
 */
export const ParlayErrorStatusSchema = z.enum(['ERROR', 'WARNING', 'INFO', 'SUSPENDED']);
export const ParlayPriceStatusSchema = z.enum(['ACTIVE', 'SUSPENDED', 'DEACTIVATED']);

const BetslipCombinationErrorReasonLegSchema = z.object({
  selectionId: z.string().nullish(),
  marketName: z.string().nullish(),
  selectionName: z.string().nullish(),
});

const BetslipCombinationErrorReasonSchema = z.object({
  description: z.string().nullish(),
  legs: z.array(BetslipCombinationErrorReasonLegSchema).nullish(),
});

/** Why selections can't be combined. */
export const BetslipCombinationErrorSchema = z.object({
  description: z.string().nullish(),
  reasons: z.array(BetslipCombinationErrorReasonSchema).nullish(),
  errorStatus: ParlayErrorStatusSchema.nullish(),
});

/**
 * `line` must be text here; the error details of a placement accept a number as well.
 */
const BetslipErrorDetailsSchema = z.object({
  message: z.string().nullish(),
  combinationErrorDetails: BetslipCombinationErrorSchema.nullish(),
  line: z.string().nullish(),
  /** "suspended", "inactive" and "invalid" are acted on. */
  code: z.string().nullish(),
  newValue: z
    .object({ americanOdds: z.string().nullish(), f: z.string().nullish(), d: z.number().nullish() })
    .nullish(),
});

export const BetslipErrorSchema = z.object({
  errorStatus: ParlayErrorStatusSchema.nullish(),
  parlayStatus: ParlayPriceStatusSchema.nullish(),
  details: BetslipErrorDetailsSchema.nullish(),
  message: z.string().nullish(),
});

export type BetslipBonus = z.output<typeof BetslipBonusSchema>;
export type FreebetToken = z.output<typeof BetslipFreeBetTokenSchema>;
export type FreebetTokens = z.output<typeof BetslipFreeBetTokensSchema>;
export type TaxPassthrough = z.output<typeof TaxPassthroughSchema>;
export type BetLeg = z.output<typeof BetslipBetLegSchema>;
export type BetslipError = z.output<typeof BetslipErrorSchema>;
