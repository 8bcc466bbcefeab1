/*
 * Zod schemas for pricing a bet slip, with the types taken from them. The request holds the legs
 * and the combinations to price. The answer holds lists of straights, parlays and round robins,
 * and at most one teaser and one flex parlay, each with its own price and tax. A successful parse
 * fills in defaults and drops keys that no schema lists, so a new field has to be added here
 * before readers can see it. Request types come from the input side, where a field with a default
 * may be left out, and response types from the output side, where it is present.
 */
import { z } from 'zod';

import {
  BetslipBetLegSchema,
  BetslipBonusSchema,
  BetslipErrorSchema,
  BetslipFreeBetTokensSchema,
  BetslipPriceSchema,
  TaxPassthroughSchema,
} from './shared';

// POST v2/bets/details: the whole slip goes out with every change, and comes back priced.

const BetslipAPILegRequestSchema = z.object({
  campaignId: z.string().nullish(),
  tokenType: z.string().nullish(),
  competitionId: z.string().default(''),
  eachWay: z.boolean().nullish(),
  eventId: z.string(),
  freebetTokenId: z.string().nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  isMovingLineSliderSelection: z.boolean().default(false),
  line: z.number().nullish(),
  marketId: z.string(),
  movingLine: z.boolean().nullish(),
  name: z.string().default(''),
  origPrice: BetslipPriceSchema.nullish(),
  originalPrice: BetslipPriceSchema.nullish(),
  parlayStarred: z.boolean().nullish(),
  price: BetslipPriceSchema.nullish(),
  priceType: z.string().default('fp'),
  related: z.boolean().default(false),
  requestedLine: z.number().nullish(),
  section: z.string().default('home'),
  selectionId: z.string(),
  selectionType: z.string().nullish(),
  source: z.string().default('default'),
  stakePerLine: z.number().nullish(),
  rewardCreditsStakePerLine: z.int().nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  type: z.string().nullish(),
  included: z.boolean().default(true),
});

/**
 * The price has just two forms here, so a parse drops `american`, `f`, `d` and `a` from a full
 * price that is passed in. Unlike `BetslipPriceSchema` it has no default: a missing `decimal`
 * stays missing and doesn't become 0.
 */
const BetLegRequestSchema = z.object({
  legRefs: z.array(z.string()),
  type: z.string(),
  price: z.object({ decimal: z.number().nullish(), fractional: z.string().nullish() }).nullish(),
});

/** One for each bet of several legs that is to be priced. */
const BetslipAPICombinationSelectionSchema = z.object({
  parlayId: z.string().nullish(),
  combinationType: z.string().nullish(),
  stake: z.int().nullish(),
  price: BetslipPriceSchema.nullish(),
  selectedBonus: z.record(z.string(), z.unknown()).nullish(),
  legs: z.array(z.unknown()).nullish(),
  betLegs: z.array(BetLegRequestSchema).nullish(),
  id: z.string().nullish(),
  type: z.string().nullish(),
  typeName: z.string().nullish(),
  stakePerLine: z.int().nullish(),
  rewardCreditsStakePerLine: z.int().nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  numOfLines: z.int().nullish(),
  freebetTokenId: z.string().nullish(),
  campaignId: z.string().nullish(),
  tokenType: z.string().nullish(),
  sgpCorrelationId: z.string().nullish(),
  teaserLevel: z.int().nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  externalBetType: z.string().nullish(),
});

/**
 * Both lists are required but may be empty, so a slip of straights needs `combinationSelections:
 * []`. The defaults of `channel` and `channelDetail` come from parsing; an object that is merely
 * typed as a request doesn't have them. They stand in for undefined alone: null is refused there,
 * while the nullish fields accept it.
 */
export const BetslipAPIRequestSchema = z.object({
  legs: z.array(BetslipAPILegRequestSchema),
  combinationSelections: z.array(BetslipAPICombinationSelectionSchema),
  channel: z.string().default('mobile'),
  channelDetail: z.string().default('sportsbook'),
  walletType: z.string().nullish(),
  selectedBetsOnly: z.boolean().nullish(),
  includeMultiLine: z.boolean().nullish(),
  teaserLevel: z.int().nullish(),
  teaserType: z.string().nullish(),
});

/**
 * Just `selectionId` is certain. A leg without `included` passes and leaves it undefined, so a
 * reader has to tell undefined from false.
 */
const BetslipLegSchema = z.object({
  selectionId: z.string(),
  included: z.boolean().nullish(),
  marketId: z.string().nullish(),
  eventId: z.string().nullish(),
  eventName: z.string().nullish(),
  marketName: z.string().nullish(),
  selectionName: z.string().nullish(),
  line: z.number().nullish(),
  price: BetslipPriceSchema.nullish(),
  injuryProtectionEligible: z.boolean().nullish(),
});

/**
 * Plain fields, not a schema, so that they can be spread into straights, parlays, round robins and
 * the teaser; a tax field added here reaches all four. The flex parlay lists its own tax fields
 * and has no `taxInfo`, which a parse would drop there.
 */
const taxes = {
  betTax: z.int().nullish(),
  taxInfo: z.array(TaxPassthroughSchema).nullish(),
  /** Read before `taxInfo`. */
  taxPassthroughs: z.array(TaxPassthroughSchema).nullish(),
};

/**
 * Tied to its selection by `selectionId`, the one field that must be present. A missing `marketId`
 * becomes '', but null fails. Amounts must be whole numbers: `potentialReturns: 1050` passes and
 * 10.5 fails, and with it the parse of the whole answer.
 */
const BetslipStraightSchema = z.object({
  selectionId: z.string(),
  marketId: z.string().default(''),
  bettable: z.boolean().nullish(),
  price: BetslipPriceSchema.nullish(),
  availableBonuses: z.array(BetslipBonusSchema).nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  selectedBonus: BetslipBonusSchema.nullish(),
  errors: z.array(BetslipErrorSchema).nullish(),
  legs: z.array(BetslipLegSchema).nullish(),
  type: z.string().nullish(),
  line: z.number().nullish(),
  potentialReturns: z.int().nullish(),
  betWithRewardCreditsAllowed: z.boolean().nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  stakePerLine: z.int().nullish(),
  rewardCreditsStakePerLine: z.int().nullish(),
  ...taxes,
});

/**
 * Every field may be missing, `id` and `type` included, so even an empty object passes and a
 * reader must check whatever it uses as a key.
 */
const BetslipParlaySchema = z.object({
  id: z.string().nullish(),
  price: BetslipPriceSchema.nullish(),
  typeName: z.string().nullish(),
  type: z.string().nullish(),
  externalBetType: z.string().nullish(),
  betLegs: z.array(BetslipBetLegSchema).nullish(),
  bettable: z.boolean().nullish(),
  legs: z.array(BetslipLegSchema).nullish(),
  errors: z.array(BetslipErrorSchema).nullish(),
  availableBonuses: z.array(BetslipBonusSchema).nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  selectedBonus: BetslipBonusSchema.nullish(),
  potentialReturns: z.int().nullish(),
  betWithRewardCreditsAllowed: z.boolean().nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  stakePerLine: z.int().nullish(),
  numOfLines: z.int().nullish(),
  rewardCreditsStakePerLine: z.int().nullish(),
  ...taxes,
});

/**
 * Narrower than a parlay: it has no `errors`, `selectedBonus` or `stakePerLine`, so these would be
 * dropped by a parse even if they arrived.
 */
const BetslipRoundRobinSchema = z.object({
  numOfLines: z.int().nullish(),
  /** Identifies it within the slip. */
  type: z.string().nullish(),
  typeName: z.string().nullish(),
  price: BetslipPriceSchema.nullish(),
  availableBonuses: z.array(BetslipBonusSchema).nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  bettable: z.boolean().nullish(),
  legs: z.array(BetslipLegSchema).nullish(),
  potentialReturns: z.int().nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  ...taxes,
});

/**
 * `points` may be a fraction, such as 6.5, while `level` must be whole.
 */
const BetslipTeaserLevelSchema = z.object({ level: z.int(), points: z.number() });

/**
 * One object covers the teaser, with its possible levels in `levels`, where straights and parlays
 * come as lists.
 */
const BetslipTeaserSchema = z.object({
  potentialReturns: z.int().nullish(),
  stakePerLine: z.int().nullish(),
  price: BetslipPriceSchema.nullish(),
  typeName: z.string().nullish(),
  levels: z.array(BetslipTeaserLevelSchema).nullish(),
  teaserType: z.string().nullish(),
  betWithRewardCreditsAllowed: z.boolean().nullish(),
  teaserLevel: z.int().nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  availableBonuses: z.array(BetslipBonusSchema).nullish(),
  selectedBonus: BetslipBonusSchema.nullish(),
  bettable: z.boolean().nullish(),
  errors: z.array(BetslipErrorSchema).nullish(),
  legs: z.array(BetslipLegSchema).nullish(),
  rewardCreditsPerLine: z.int().nullish(),
  id: z.string().nullish(),
  numOfLines: z.int().nullish(),
  teaserSelections: z.array(z.string()).nullish(),
  ...taxes,
});

/** What a flex parlay pays for so many winning legs. */
const FlexPriceBandSchema = z.object({
  bandDescription: z.string().nullish(),
  price: BetslipPriceSchema,
  potentialReturns: z.int(),
  winLegs: z.int(),
});

/**
 * Each option carries its own full set of bands, so moving to another position can show other
 * prices without a new quote. The bands are required, though the list may be empty.
 */
const PayoutSliderOptionSchema = z.object({
  sliderPositionKey: z.string(),
  prices: z.array(FlexPriceBandSchema),
  price: BetslipPriceSchema.nullish(),
  potentialReturns: z.int().nullish(),
});

/**
 * The strict form of a flex group: the literal `type` and both leg counts must be there. With
 * `minWinLegs: 2` and `totalLegs: 3`, one of three legs may lose. A group of type "leg-group"
 * fails, which makes this schema fit for telling the two apart.
 */
export const FlexBetLegSchema = z.object({
  type: z.literal('flex-group'),
  legRefs: z.array(z.string()),
  minWinLegs: z.int(),
  totalLegs: z.int(),
  prices: z.array(FlexPriceBandSchema),
  payoutSliderOptions: z.array(PayoutSliderOptionSchema).nullish(),
  selectedSliderPosition: z.string().nullish(),
  sliderMiddleMark: z.string().nullish(),
});

/**
 * Stricter than `BetslipLegSchema` about `included`, which must be a boolean here, and looser
 * about the ids of event and market, which become '' when missing.
 */
const FlexLegSchema = z.object({
  selectionId: z.string(),
  included: z.boolean(),
  eventId: z.string().default(''),
  marketId: z.string().default(''),
});

/**
 * The loose form of `FlexBetLegSchema`: `type` is any string and the counts and bands may be
 * missing, so ordinary groups of legs pass beside flex ones. Code that needs the counts has to
 * check for them first.
 */
const FlexResponseBetLegSchema = z.object({
  type: z.string(),
  legRefs: z.array(z.string()),
  minWinLegs: z.int().nullish(),
  totalLegs: z.int().nullish(),
  prices: z.array(FlexPriceBandSchema).nullish(),
  price: BetslipPriceSchema.nullish(),
  payoutSliderOptions: z.array(PayoutSliderOptionSchema).nullish(),
  selectedSliderPosition: z.string().nullish(),
  sliderMiddleMark: z.string().nullish(),
});

/** A parlay that still pays when some of its legs lose. */
export const FlexParlayResponseSchema = z.object({
  id: z.string().nullish(),
  type: z.string().nullish(),
  externalBetType: z.string().nullish(),
  bettable: z.boolean().default(false),
  price: BetslipPriceSchema.nullish(),
  potentialReturns: z.int().nullish(),
  stakePerLine: z.int().nullish(),
  simulatedStake: z.int().nullish(),
  legs: z.array(FlexLegSchema),
  betLegs: z.array(FlexResponseBetLegSchema),
  errors: z.array(BetslipErrorSchema).nullish(),
  betWithRewardCreditsAllowed: z.boolean().nullish(),
  availableBonuses: z.array(BetslipBonusSchema).nullish(),
  freebetTokens: BetslipFreeBetTokensSchema.nullish(),
  betTax: z.int().nullish(),
  taxPassthroughs: z.array(TaxPassthroughSchema).nullish(),
});

/**
 * The three lists must be present, so an empty body fails, while a slip without bets passes with
 * three empty lists. One faulty nested record fails the whole parse; `safeParse` then reports it
 * and returns the data as it came, without any defaults.
 */
export const BetslipAPIResponseSchema = z.object({
  singles: z.array(BetslipStraightSchema),
  parlays: z.array(BetslipParlaySchema),
  roundRobins: z.array(BetslipRoundRobinSchema),
  teasers: BetslipTeaserSchema.nullish(),
  errors: z.array(BetslipErrorSchema).nullish(),
  bettable: z.boolean().nullish(),
  multiLineAvailable: z.boolean().nullish(),
  correlationId: z.string().nullish(),
  flex: FlexParlayResponseSchema.nullish(),
});

/**
 * On the input side, `competitionId`, `name` or `priceType` may be omitted by the caller, since
 * they have defaults.
 */
export type BetslipAPILegRequest = z.input<typeof BetslipAPILegRequestSchema>;
export type BetslipAPICombinationSelection = z.input<typeof BetslipAPICombinationSelectionSchema>;
export type BetslipAPIRequest = z.input<typeof BetslipAPIRequestSchema>;
/**
 * The output types describe a parsed answer. After a failed check `safeParse` casts the raw data
 * to the same types, so even a required field can be missing at run time.
 */
export type ResponseLeg = z.output<typeof BetslipLegSchema>;
export type ResponseStraight = z.output<typeof BetslipStraightSchema>;
export type ResponseParlay = z.output<typeof BetslipParlaySchema>;
export type ResponseRoundRobin = z.output<typeof BetslipRoundRobinSchema>;
export type ResponseTeaser = z.output<typeof BetslipTeaserSchema>;
export type TeaserLevel = z.output<typeof BetslipTeaserLevelSchema>;
export type FlexPriceBand = z.output<typeof FlexPriceBandSchema>;
export type PayoutSliderOption = z.output<typeof PayoutSliderOptionSchema>;
export type FlexLeg = z.output<typeof FlexLegSchema>;
export type FlexResponseBetLeg = z.output<typeof FlexResponseBetLegSchema>;
export type FlexParlayResponse = z.output<typeof FlexParlayResponseSchema>;
