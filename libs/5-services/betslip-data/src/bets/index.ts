export {
  BetHistoryCardSchema,
  BetTitleTokenSchema,
  DeepLinkSchema,
  EventMetadataSchema,
  GlobalBetStatsAPIResponseSchema,
  MyBetsResponseSchema,
  ProfitBoostSchema,
  SelectionMetadataSchema,
  SettledBetDataSchema,
  TITLE_ICON_TYPE_VALUES,
  TitleIconSchema,
} from './records/bet';
export type {
  BetHistoryCard,
  BetHistoryLeg,
  BetStatus,
  EventMetadata,
  FlexPayoutBand,
  ProfitBoost,
  SuperParlayGroup,
  TitleIcon,
} from './records/bet';
export {
  BetslipMovingLinesPriceSchema,
  BetslipMovingLinesSchema,
  BetslipMovingLinesSelectionSchema,
  UpsellAPIResponseSchema,
  UpsellEventMarketSchema,
  UpsellEventSchema,
  UpsellEventSelectionSchema,
  UpsellLegSchema,
  UpsellResponseSchema,
} from './records/offers';
export type { BetslipMovingLines, UpsellOffer } from './records/offers';
export { BetConfigAPIResponseSchema, RewardCreditsBalanceSchema } from './records/settings';
export type { BetConfigResponse, RewardCreditsBalance } from './records/settings';

export {
  fetchBetConfig,
  fetchGlobalBetHistory,
  fetchGlobalBetStats,
  fetchGlobalSettledBets,
  fetchMovingLines,
  fetchMyBets,
  fetchRewardCreditsBalance,
  fetchUpsellQuickPicks,
} from './betsApi';
export { buildAuthHeaders, readBettingSession } from './betHeaders';
export { betslipKeys } from './betslipKeys';
export { useOpenBetsCache, useSettledBetsCache } from './betCaches';
export {
  BetRules,
  cursorOf,
  DEFAULT_PAGE_SIZE,
  extractNextPageParam,
  useBetConfigQuery,
  useEventBetStatsQuery,
  useEventOpenBetsQuery,
  useGlobalBetStatsQuery,
  useGlobalMyBetsQuery,
  useGlobalSettledBetsQuery,
  useMyBetsQuery,
  useRewardCreditsBalanceQuery,
  useUpsellQuickPicksQuery,
} from './betQueries';
export { GlobalBetsPaginationService, SPECIAL_UNIVERSES } from './locations/GlobalBetsPaginationService';
export { getCurrentBetCount, getSelectedLabel, parseRegions, universeToLabel } from './locations/regions';
export type { LocationOption } from './locations/regions';
export {
  getEffectiveSelectedUniverse,
  resetSelectedGlobalBetsRegion,
  selectedGlobalBetsRegion$,
  setSelectedGlobalBetsRegion,
  useSelectedGlobalBetsRegion,
} from './locations/selectedRegion';

export {
  BET_AHEAD_INPLAY_OR_EXPIRED,
  BET_AHEAD_PADDED_DAY,
  betAheadTimeLeft,
  isBetAheadExpired,
} from './display/betAhead';
export { getCashoutMessage } from './display/betRules';
export { BET_TYPE_DISPLAY_NAMES, getBetTypeDisplayName, sortEligibleBetTypes } from './display/betTypes';
export { splitEventName } from './display/events';
export {
  calculateAdjustedTeaserLine,
  extractRequestedLinesFromBetHistory,
  extractRequestedLinesFromSelections,
  getMovingLinePrice,
} from './display/lines';
export type { RequestedLines } from './display/lines';
export { computeTotalWinString, segmentedTotalTax } from './display/totals';
export { refreshBets } from './refreshBets';
