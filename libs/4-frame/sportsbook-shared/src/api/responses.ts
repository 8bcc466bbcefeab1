/*
 * Describes the responses for whole pages, quick picks, the home page and search as Zod schemas,
 * and infers the TypeScript types at the end from them. The larger shapes are assembled from the
 * competition, event, market and selection schemas of `recordSchemas`, so a change there spreads
 * to the pages here. Shapes that recur within these responses, such as tabs and sports, are
 * declared once and then spread, extended or nested. The constants are evaluated from top to
 * bottom, so a schema has to stand above those that use it.
 */
import { z } from 'zod';

import {
  CompetitionSchema,
  flag,
  MarketDisplayGroupSchema,
  MarketSchema,
  number,
  PriceDtoSchema,
  SelectionSchema,
  text,
  V4DtosEventForSportDtoSchema,
} from './recordSchemas';

/**
 * An object with unchecked values: they are typed `unknown`, so a reader has to narrow each one
 * before using it.
 */
const openRecord = z.record(z.string(), z.unknown()).optional();

/**
 * `dataPath` may be missing, so code that loads a tab has to cope with a tab that has no path of
 * its own.
 */
const PageTabSchema = z.object({
  id: z.string(),
  displayName: z.string(),
  iconId: text,
  /** Answers with the whole page, tabs included. */
  dataPath: text,
  trackingMetadata: openRecord,
});

/**
 * A plain object of fields rather than a `z.object`, so that it can be spread into other schemas.
 * Each field is optional, which lets a page without tabs fit the same shape.
 */
const tabbedPage = {
  tabs: z.array(PageTabSchema).optional(),
  secondaryTabs: z.array(PageTabSchema).optional(),
  selectedTabId: text,
  selectedSecondaryTabId: text,
};

/**
 * `competitions` is required but may be empty, while the sport's id and name can both be missing.
 */
const SportSchema = z.object({ sportId: text, name: text, competitions: z.array(CompetitionSchema) });

/**
 * `extend` builds a new schema and leaves `SportSchema` as it is, so the sports nested in a live
 * page don't gain tabs or filter options.
 */
export const V4DtosSportPageDtoSchema = SportSchema.extend({
  ...tabbedPage,
  /** The names that its events' `navigationFilters` use, in display order. */
  navigationFilterOptions: z.array(z.string()).optional(),
});

/**
 * A missing `sports` is as valid as an empty list, so readers must handle both.
 */
export const V4DtosLivePageDtoSchema = z.object({ ...tabbedPage, sports: z.array(SportSchema).optional() });

export const V4DtosEventDetailPageSchema = z.object({ ...tabbedPage, event: V4DtosEventForSportDtoSchema });

export const V4DtosOddsBoostSchema = z.object({
  competitions: z.array(CompetitionSchema).optional(),
  /** Unlike every other data path, `datapath` lies below "v4/boosts/". */
  boostFilters: z.array(z.object({ displayName: z.string(), datapath: z.string() })).optional(),
});

/**
 * A bare array, not an object around a list. Its entries use `eventId` and `eventName` where full
 * events use `id` and `name`, so they can't stand in for a `SportEvent`.
 */
export const V4DtosSportScheduleDtoSchema = z.array(
  z.object({
    eventId: z.string(),
    eventName: text,
    startTime: text,
    started: flag,
    eventDisplay: z.object({ teams: z.array(z.string()).optional() }).optional(),
    metadata: openRecord,
  }),
);

export const V4DtosNavigationCountsSchema = z.object({ liveCount: z.number() });

const MenuCompetitionSchema = z.object({ id: z.string(), name: z.string(), collectionName: text });

export const SportsMenuResponseSchema = z.array(
  z.object({
    sportId: z.string(),
    name: z.string(),
    eventCount: number,
    displayOrder: number,
    groupedCompetitionsView: flag,
    competitions: z.array(MenuCompetitionSchema).optional(),
  }),
);

/**
 * The prices of these selections use the long keys, `american`, `decimal` and `fractional`,
 * instead of the short ones. `extend` replaces a field as a whole and doesn't merge into it, so
 * the override is repeated at each level: event, market, selection. A price can be null as well as
 * missing.
 */
const QuickPickEventSchema = V4DtosEventForSportDtoSchema.extend({
  markets: z
    .array(
      MarketSchema.extend({
        selections: z.array(SelectionSchema.extend({ price: PriceDtoSchema.optional() })).optional(),
      }),
    )
    .optional(),
});

/**
 * Fields here are `nullish`, so null is accepted as well as a missing value, unlike `text`, which
 * rejects null. With every id optional, a leg can't be assumed to point at a selection, a market
 * or even an event.
 */
const QuickPickLegSchema = z.object({
  eventId: z.string().nullish(),
  marketId: z.string().nullish(),
  selectionId: z.string().nullish(),
  selectionDisplayName: z.string().nullish(),
  dataPath: z.string().nullish(),
  legIcon: z
    .object({
      type: z.string().nullish(),
      imageUrl: z.string().nullish(),
      team: z.string().nullish(),
      sportId: z.string().nullish(),
      competitionType: z.string().nullish(),
      competitionName: z.string().nullish(),
    })
    .nullish(),
});

/**
 * `legs` is required, though it may be empty, while `events` can be missing; a leg's `eventId`
 * therefore doesn't guarantee a matching event in the same record.
 */
export const V4DtosQuickPickDtoSchema = z.object({
  id: z.string(),
  title: text,
  betType: text,
  legs: z.array(QuickPickLegSchema),
  price: PriceDtoSchema.optional(),
  /** Both in UTC with milliseconds and "Z", because they are compared as text. */
  displayFrom: text,
  displayTo: text,
  display: flag,
  events: z.array(QuickPickEventSchema).optional(),
  playerImageUrl: text,
  iconId: text,
  editable: flag,
  isFlex: flag,
  /** What `potentialPayoutStake` would win. Both in cents. */
  potentialPayout: number,
  potentialPayoutStake: number,
});

/**
 * The quick picks come as a bare array here, whereas the hub and the automated response wrap them
 * in an object with an optional `quickPicks`.
 */
export const NonEventPageQuickPickResponseSchema = z.array(V4DtosQuickPickDtoSchema);

/**
 * Tabs and filters both carry a `dataPath`, which is required here, so each entry can be loaded
 * without a check.
 */
export const V4DtosQuickPickHubSchema = z.object({
  parlayHubTabs: z.array(z.object({ displayName: z.string(), dataPath: z.string(), iconId: text })).optional(),
  parlayHubFilters: z.array(z.object({ displayName: z.string(), dataPath: z.string() })).optional(),
  quickPicks: z.array(V4DtosQuickPickDtoSchema).optional(),
});

export const V3DtosAutomatedQuickPickDtoSchema = z.object({
  quickPicks: z.array(V4DtosQuickPickDtoSchema).optional(),
  /** In milliseconds. */
  pollInterval: number,
});

/**
 * `type` is plain text rather than an enum, so a group of an unfamiliar type still fits the schema
 * and readers need a default case. `events` is required even when `eventIds` or promoted boosts
 * are present.
 */
export const V4DtosEventDisplayGroupSchema = z.object({
  /** "MARQUEE_EVENT", "TABBED_COMPETITION", "TABBED_SPORT" or "EVENT_COLLECTION". */
  type: text,
  collectionId: text,
  displayName: text,
  displayNameShort: text,
  iconId: text,
  /** Where "View All" leads. */
  sportId: text,
  competitionId: text,
  competitionName: text,
  dataPath: text,
  /** A tab's `dataPath` responds with the whole group, filled with that tab's events. */
  ...tabbedPage,
  events: z.array(V4DtosEventForSportDtoSchema),
  eventIds: z.array(z.string()).optional(),
  promotedBoosts: z.array(MarketDisplayGroupSchema).optional(),
  promotedBoostEvent: V4DtosEventForSportDtoSchema.optional(),
  useMarqueeHeader: flag,
  personalizationMetadata: openRecord,
});

export const V4DtosHomePageSchema = z.object({ eventDisplayGroups: z.array(V4DtosEventDisplayGroupSchema) });

/**
 * Stricter than `PageTabSchema`: `dataPath` is required, so every home tab can be loaded by its
 * path.
 */
export const HomePageTabSchema = z.object({ id: z.string(), displayName: z.string(), dataPath: z.string() });

/** Also the content of one tab, which comes without `tabs`. */
export const HomePageTabsResponseSchema = V4DtosHomePageSchema.extend({
  tabs: z.array(HomePageTabSchema).optional(),
  selectedTabId: text,
  quickPicks: z.array(V4DtosQuickPickDtoSchema).optional(),
});

/**
 * The identifier is `tabId`, not `id` as in the page tabs, so the two kinds of tab aren't
 * interchangeable.
 */
export const SearchServiceV2TabSchema = z.object({
  tabId: z.string(),
  displayName: z.string(),
  dataPath: text,
  sportId: text,
  competitionName: text,
  collectionName: text,
});

/**
 * `name` is an enum, so a record type outside these three fails validation. `event` is required
 * for all three, including hits on a market or a selection.
 */
export const SearchServiceV2SearchHitDtoSchema = z.object({
  queryId: z.string(),
  objectId: z.string(),
  recordType: z.object({ ranking: z.number(), name: z.enum(['EVENT_STATIC', 'MARKET_STATIC', 'SELECTION_STATIC']) }),
  originalPosition: z.number(),
  event: V4DtosEventForSportDtoSchema,
  selectedTabId: text,
  selectedSecondaryTabId: text,
  dataPath: text,
});

export const SearchServiceV2SearchResponseDtoSchema = z.object({
  query: text,
  selectedTabId: text,
  tabs: z.array(SearchServiceV2TabSchema),
  hits: z.array(SearchServiceV2SearchHitDtoSchema),
});

/**
 * `objectIds` and `positions` are separate lists, and the schema doesn't compare their lengths;
 * code that pairs them by index has to keep them aligned itself.
 */
export const SearchServiceV2TrackingEventDtoSchema = z.object({
  type: z.enum(['addToCart', 'purchase', 'click']),
  name: z.string(),
  queryId: z.string(),
  objectIds: z.array(z.string()),
  positions: z.array(z.number()),
  timestamp: number,
});

/**
 * These types follow their schemas, so a field is added or changed in the schema and not here.
 * They exist only at compile time: they don't check a response when it arrives.
 */
export type PageTab = z.infer<typeof PageTabSchema>;
export type SportRecord = z.infer<typeof SportSchema>;
export type SportPage = z.infer<typeof V4DtosSportPageDtoSchema>;
export type LivePage = z.infer<typeof V4DtosLivePageDtoSchema>;
export type EventDetailPage = z.infer<typeof V4DtosEventDetailPageSchema>;
export type OddsBoostPage = z.infer<typeof V4DtosOddsBoostSchema>;
export type SportSchedule = z.infer<typeof V4DtosSportScheduleDtoSchema>;
export type NavigationCounts = z.infer<typeof V4DtosNavigationCountsSchema>;
export type MenuCompetition = z.infer<typeof MenuCompetitionSchema>;
export type SportsMenu = z.infer<typeof SportsMenuResponseSchema>;
export type QuickPickEvent = z.infer<typeof QuickPickEventSchema>;
export type QuickPickLegDto = z.infer<typeof QuickPickLegSchema>;
export type QuickPickDto = z.infer<typeof V4DtosQuickPickDtoSchema>;
export type QuickPickHub = z.infer<typeof V4DtosQuickPickHubSchema>;
export type AutomatedQuickPicks = z.infer<typeof V3DtosAutomatedQuickPickDtoSchema>;
export type EventDisplayGroup = z.infer<typeof V4DtosEventDisplayGroupSchema>;
export type HomePage = z.infer<typeof V4DtosHomePageSchema>;
export type HomePageTabsResponse = z.infer<typeof HomePageTabsResponseSchema>;
export type SearchHit = z.infer<typeof SearchServiceV2SearchHitDtoSchema>;
export type SearchResponse = z.infer<typeof SearchServiceV2SearchResponseDtoSchema>;
export type SearchTrackingEvent = z.infer<typeof SearchServiceV2TrackingEventDtoSchema>;
