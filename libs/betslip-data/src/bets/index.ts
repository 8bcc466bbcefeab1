export {
  BetHistoryCardSchema,
  BetHistoryLegSchema,
  BetTitleTokenSchema,
  DeepLinkSchema,
  EventMetadataSchema,
  FlexPayoutBandSchema,
  GlobalBetStatsAPIResponseSchema,
  MyBetsResponseSchema,
  ProfitBoostSchema,
  SelectionMetadataSchema,
  SettledBetDataSchema,
  SuperParlayGroupSchema,
  TITLE_ICON_TYPE_VALUES,
  TitleIconSchema,
} from './records/bet';
export type {
  BetHistoryCard,
  BetHistoryLeg,
  BetStatus,
  EventMetadata,
  FlexPayoutBand,
  GlobalBetStats,
  MyBetsPage,
  ProfitBoost,
  SelectionMetadata,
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
export type { BetslipMovingLines, BetslipMovingLinesPrice, UpsellOffer } from './records/offers';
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
export { refreshBets } from './refreshBets';
