export { buildApiEndpoint, buildSearchEndpoint, resolveBetslipEndpoint, safeParse } from './endpoints';
export { sbApiKeys } from './sbApiKeys';
export { pathSegment } from '@varantis/core-networking';

export {
  PriceDtoSchema,
  MarketMetadataSchema,
  V1TeamDataSchema,
  MarketDisplayGroupSchema,
  V4DtosEventForSportDtoSchema,
} from './recordSchemas';
export { removePipes } from './records';
export type {
  Price,
  PriceDto,
  AnyPrice,
  Selection,
  MarketMovingLines,
  Market,
  MarketDisplayRow,
  MarketDisplayGroup,
  SportEvent,
  Competition,
  EventSummary,
  SportsbookMaps,
} from './records';
export {
  V4DtosSportPageDtoSchema,
  V4DtosLivePageDtoSchema,
  V4DtosEventDetailPageSchema,
  V4DtosOddsBoostSchema,
  V4DtosSportScheduleDtoSchema,
  V4DtosNavigationCountsSchema,
  SportsMenuResponseSchema,
  V4DtosQuickPickDtoSchema,
  NonEventPageQuickPickResponseSchema,
  V4DtosQuickPickHubSchema,
  V3DtosAutomatedQuickPickDtoSchema,
  V4DtosEventDisplayGroupSchema,
  V4DtosHomePageSchema,
  HomePageTabSchema,
  HomePageTabsResponseSchema,
  SearchServiceV2TabSchema,
  SearchServiceV2SearchHitDtoSchema,
  SearchServiceV2SearchResponseDtoSchema,
  SearchServiceV2TrackingEventDtoSchema,
} from './responses';
export type {
  PageTab,
  SportPage,
  LivePage,
  EventDetailPage,
  OddsBoostPage,
  SportSchedule,
  NavigationCounts,
  MenuCompetition,
  SportsMenu,
  QuickPickEvent,
  QuickPickLegDto,
  QuickPickDto,
  QuickPickHub,
  AutomatedQuickPicks,
  EventDisplayGroup,
  HomePage,
  HomePageTabsResponse,
  SearchHit,
  SearchResponse,
  SearchTrackingEvent,
} from './responses';
export { QuickLinkSchema } from './quickLink';
export type { QuickLink } from './quickLink';

export {
  SPORT,
  COMPETITIONS,
  SCORE_UNIT,
  majorSports,
  VERTICAL_SCOREBOARD_SPORTS,
  competitionIconMap,
  sportsIconMap,
} from './sports';
export {
  STANDARD_SIX_PACK,
  ALTERNATIVE_SIX_PACK,
  PLAYER_SIX_PACK,
  STANDARD_THREE_PACK,
  ALTERNATIVE_THREE_PACK,
  SLIDER,
  MOVING_LINES_SLIDER,
  SQUARES,
  SELECTION_TABS,
  FULL_WIDTH_SELECTIONS,
  MARKET_TABS,
  SELECTION_GRID,
  COMBINED,
  STACKED,
  SINGLE_ROW_SCROLL,
  ALT_PLAYER_PROP,
  MICROBETTING,
  marketDisplayGroupTypeMap,
  ODDS_TYPE,
  SIGN,
  MARKET_TYPE,
  SPECIAL_ODDS,
  SELECTION_TYPES,
  ODDS_BOOST_MARKET,
} from './marketTypes';
export type { OddsType } from './marketTypes';
