import { TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { BetslipPriceSchema, TaxPassthroughSchema } from '../../api/shared';
import { BET_STATUS_VALUES } from '../../api/values';

// One placed bet, as My Bets, receipts, share links and cash-out see it. Money is in whole cents. A
// response that breaks its schema is used as it came, so a reader takes every field for one that may be missing.

const text = z.string().nullish();
const time = TimeSchema.nullish();
const cents = z.int().nullish();
const price = BetslipPriceSchema.nullish();

/** "cashedOut" and "cashed out" mean the same, as do the two forms of injury protection. */
const BetStatusSchema = z.enum(BET_STATUS_VALUES);

export const TITLE_ICON_TYPE_VALUES = ['team', 'superparlay', 'sgp', 'boost', 'parlay', 'flex', 'unknown'] as const;

export const TitleIconSchema = z.object({
  type: z.enum(TITLE_ICON_TYPE_VALUES),
  teamName: text,
  competitionId: text,
});

export const EventMetadataSchema = z.object({
  eventId: text,
  competitionId: text,
  competitionName: text,
  competitionType: text,
  sportId: text,
  startTime: time,
  homeTeamName: text,
  awayTeamName: text,
  eventName: text,
});

export const SelectionMetadataSchema = z.object({
  marketId: text,
  marketName: text,
  selectionId: text,
  selectionName: text,
  selectionType: text,
  /** Differs from `mainLine` when the player chose an alternative line. */
  selectedLine: z.number().nullish(),
  mainLine: z.number().nullish(),
});

export const SettledBetDataSchema = z.object({
  settledAt: time,
  paidOut: z.boolean().nullish(),
  payout: cents,
  showVoidedAdjustmentMessage: z.boolean().nullish(),
  result: BetStatusSchema.nullish(),
});

export const ProfitBoostSchema = z.object({
  boostPercentage: z.number().nullish(),
  preBoostPotentialReturns: cents,
  potentialReturns: cents,
  /** "tiered-profit-boost", also written with underscores, or any other boost. */
  boostType: text,
});

export const BetTitleTokenSchema = z.object({ text, style: text });
export const DeepLinkSchema = z.object({ url: text, message: text });

const selection = {
  selectionMetadata: SelectionMetadataSchema.nullish(),
  eventMetadata: EventMetadataSchema.nullish(),
  result: BetStatusSchema.nullish(),
  title: text,
  /** Parts separated by "|". */
  subtitle: text,
  price,
  betTitleTokens: z.array(BetTitleTokenSchema).nullish(),
};

const BetHistoryLegSchema = z.looseObject({
  ...selection,
  titleIcon: TitleIconSchema.nullish(),
  /** Present when the leg's win was reduced. */
  winReduction: z.unknown().optional(),
  playerImageUrl: text,
  jerseyNumber: z.union([z.string(), z.number()]).nullish(),
  teamName: text,
});

/** A part of a super parlay: a same-game parlay, or one selection that has no legs of its own. */
const SuperParlayGroupSchema = z.looseObject({
  ...selection,
  parlayLegs: z.array(BetHistoryLegSchema).nullish(),
  icon: TitleIconSchema.nullish(),
});

/** What a flex parlay pays for so many winning legs; "strikethrough" once it no longer can. */
const FlexPayoutBandSchema = z.object({ bandDescription: text, potentialReturns: cents, style: text });

export const BetHistoryCardSchema = z.looseObject({
  id: z.string(),
  /** "straight", "parlay", "sgp", "superparlay", "flex", … */
  betType: text,
  betTitle: text,
  /** Before the first " | " stands the market. */
  betSubtitle: text,
  /** How the stake was paid: "real", "Bonus Bet" or "Reward Credits". */
  wagerType: text,
  totalStake: cents,
  potentialReturns: cents,
  /** Before a profit boost. */
  originalPotentialReturns: cents,
  toWin: cents,
  price,
  placedAt: time,
  selectionIds: z.array(z.string()).nullish(),
  selectionMetadata: SelectionMetadataSchema.nullish(),
  eventMetadata: EventMetadataSchema.nullish(),
  parlayLegs: z.array(BetHistoryLegSchema).nullish(),
  superParlayLegs: z.array(SuperParlayGroupSchema).nullish(),
  titleIcon: TitleIconSchema.nullish(),
  profitBoost: ProfitBoostSchema.nullish(),
  /** Its presence alone makes a bet a settled one. */
  settledBetData: SettledBetDataSchema.nullish(),
  deepLink: DeepLinkSchema.nullish(),
  supplementaryInfo: text,
  injuryProtectionMessage: text,
  betResetCampaign: z.object({ campaignName: text }).nullish(),
  /** Under which the bet's cash-out values are pushed. */
  accountId: text,
  /** Where the bet was placed, such as "bq-ms". */
  universe: text,
  retailVenueName: text,
  /** Reward credits in the stake. */
  rewardCreditsTotal: z.int().nullish(),
  taxPassthroughs: z.array(TaxPassthroughSchema).nullish(),
  payoutBands: z.array(FlexPayoutBandSchema).nullish(),
  /** What an open bet will earn. */
  pendingRewardCredits: z.int().nullish(),
  pendingTierCredits: z.int().nullish(),
});

export const MyBetsResponseSchema = z.object({
  bets: z.array(BetHistoryCardSchema),
  /** The next page's link, with its cursor in the query. */
  next: text,
});

const BetReferenceSchema = z.object({ betId: text, placedAt: time });

/** Which bets a player has, by the universe in which they were placed. */
export const GlobalBetStatsAPIResponseSchema = z.object({
  universes: z
    .record(
      z.string(),
      z.object({
        sportsbookBets: z.array(BetReferenceSchema).nullish(),
        retailBets: z.array(BetReferenceSchema).nullish(),
      }),
    )
    .nullish(),
});

export type BetStatus = z.output<typeof BetStatusSchema>;
export type TitleIcon = z.output<typeof TitleIconSchema>;
export type EventMetadata = z.output<typeof EventMetadataSchema>;
export type SelectionMetadata = z.output<typeof SelectionMetadataSchema>;
export type ProfitBoost = z.output<typeof ProfitBoostSchema>;
export type BetHistoryLeg = z.output<typeof BetHistoryLegSchema>;
export type SuperParlayGroup = z.output<typeof SuperParlayGroupSchema>;
export type FlexPayoutBand = z.output<typeof FlexPayoutBandSchema>;
export type BetHistoryCard = z.output<typeof BetHistoryCardSchema>;
export type MyBetsPage = z.output<typeof MyBetsResponseSchema>;
export type GlobalBetStats = z.output<typeof GlobalBetStatsAPIResponseSchema>;
