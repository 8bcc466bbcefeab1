import { pushedPriceSchema } from '@varantis/core-data-stream/sportsbook';
import { z } from 'zod';

// The schemas define the wire format for the app's types and for the sandbox's tests. The app does not
// run them (see `safeParse`), and fields that they don't name travel on unchanged.

export const text = z.string().optional();
export const flag = z.boolean().optional();
export const number = z.number().optional();

/** Short keys, as in events and pushes. Any of the three values may be "N/A". */
export const PriceSchema = pushedPriceSchema;

/** Long keys, as in quick picks and their events. */
export const PriceDtoSchema = z.object({ american: text, decimal: number, fractional: text }).nullable();

export const MarketMetadataSchema = z.record(z.string(), z.unknown());

export const V1TeamDataSchema = z.object({
  teamName: text,
  teamPreferredName: text,
  teamShortName: text,
  teamCity: text,
  teamNickName: text,
  teamPreferredNickName: text,
  teamAbbreviation: text,
});

export const SelectionSchema = z.object({
  id: z.string(),
  marketId: z.string(),
  eventId: text,
  /** Names carry "|" around their tokens until they are shown. */
  name: text,
  type: text,
  price: PriceSchema.nullish(),
  active: flag,
  display: flag,
  /** On an alternative line: that line, in the selection's own terms. */
  requestedLine: number,
  sportId: text,
  competitionId: text,
});

export const MarketMovingLinesSchema = z.object({
  active: flag,
  display: flag,
  linePrices: z
    .array(
      z.object({
        line: z.number(),
        active: flag,
        display: flag,
        selections: z.array(z.object({ selectionType: z.string(), price: PriceSchema })),
      }),
    )
    .optional(),
});

export const MarketSchema = z.object({
  id: z.string(),
  name: text,
  type: text,
  /** A handicap is the home side's: an "away" selection takes it with the opposite sign. */
  line: z.number().nullish(),
  active: flag,
  display: flag,
  /** Offered at starting price. */
  spOffered: flag,
  phases: z.array(z.string()).optional(),
  tradedInPlay: flag,
  templateId: text,
  templateName: text,
  specialConditions: text,
  /** Eligible for same-game parlays. */
  byoEligible: flag,
  hasMovingLines: flag,
  cashoutAvailable: flag,
  movingLines: MarketMovingLinesSchema.optional(),
  /** `marketCode` and `playerId` are read. */
  metadata: MarketMetadataSchema.optional(),
  selections: z.array(SelectionSchema).optional(),
});

export const MarketDisplayRowSchema = z.object({
  /** In column order; null is an empty cell. */
  selectionIds: z.array(z.string().nullable()).optional(),
  /** The cells of a selection grid; in a slider, the lines to show while it is closed. */
  selections: z.array(z.object({ id: z.string(), displayName: text, line: text })).optional(),
  displayName: text,
  secondaryDisplayName: text,
  footer: text,
  team: text,
  rank: number,
  jerseyNumber: z.union([z.string(), z.number()]).optional(),
  isTeam: flag,
  imageUrl: text,
  isSkeleton: flag,
  initialScrolledSelectionIndex: number,
  type: text,
});

export const MarketDisplayGroupSchema = z.object({
  marketDisplayTypeId: text,
  marketDisplayGroupDisplayName: text,
  markets: z.array(MarketSchema).optional(),
  columnHeaders: z.array(z.object({ name: text, hasSGP: flag })).optional(),
  marketDisplayRows: z.array(MarketDisplayRowSchema).optional(),
  teams: z.array(z.string()).optional(),
  /** The push topic on which the whole group is sent anew. */
  streamingTopic: text,
  /** When present, it alone decides. */
  isOddsBoost: flag,
  injuryProtectionEligible: flag,
  /** The group can also be shown as a grid of tiles. */
  marketDisplayGroupTiles: flag,
  contextDisplay: z.object({ useMarketTitle: flag, useMarketHeader: flag, expandMarkets: flag }).optional(),
});

export const V4DtosEventForSportDtoSchema = z.object({
  id: z.string(),
  /** "|Away| at |Home|" or "|One| vs |Other|". */
  name: text,
  sportId: text,
  competitionId: text,
  competitionName: text,
  competitionType: text,
  startTime: text,
  started: flag,
  active: flag,
  display: flag,
  tradedInPlay: flag,
  byoEligible: flag,
  /** The starting pitchers, `streamProvider` and `geniusStreamingAvailable` are read. */
  metadata: z.record(z.string(), z.unknown()).optional(),
  eventDisplay: z
    .object({
      showEventHeader: flag,
      teams: z.array(z.string()).optional(),
      navigationFilters: z.array(z.string()).optional(),
    })
    .optional(),
  keyMarketGroups: z.array(MarketDisplayGroupSchema).optional(),
  secondaryMarketGroups: z.array(MarketDisplayGroupSchema).optional(),
  markets: z.array(MarketSchema).optional(),
  marketCountActivePreMatch: number,
  marketCountActiveInPlay: number,
});

export const CompetitionSchema = z.object({
  id: z.string(),
  name: text,
  sportId: text,
  events: z.array(V4DtosEventForSportDtoSchema),
  /** A press on one of its events opens the competition's page. */
  displayAsEvent: flag,
});
