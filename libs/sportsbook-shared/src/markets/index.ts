export { selectionSyncGenerator } from './selectionSync';
export type { LiveSelectionValue } from './selectionSync';
export { buildSelection, buildSelectionWithNameDisplayed, buildSelections, scopePlaceholderId } from './selections';
export type { GroupContext } from './selections';
export {
  getCompetitionType,
  buildCompetitor,
  determineMarketIdsFromMarketDisplayRow,
  buildStandardMarketRow,
  buildStandardMarket,
} from './standardRows';
export {
  buildThreePackMarket,
  buildSquaresMarket,
  buildFullWidthSelections,
  buildSingleRowScrollMarket,
  buildMicrobettingMarket,
  buildSelectionForSelectionGrid,
  buildSelectionGridMarket,
  buildMarkets,
} from './rows';
export {
  configureType,
  isSixPack,
  isStandardSixPack,
  configureScrollType,
  configureScrollingMarketsInitialAnchor,
  configureHeader,
  configureSquaresCorner,
  TEMPLATE_MARKET_COUNTS,
  getShowLimit,
} from './templateOptions';
export { getGroupViewKey, buildMarketHeader, getHeaderSgpStatus, transformMarketGroup } from './transformMarketGroup';
export type { MarketGroupInput, MarketGroupProps } from './transformMarketGroup';
export { configureEventDetails, liveEventDetails, transformEventHeaderProps } from './eventHeader';
export type { ViewEventDetails, EventHeaderEvent, EventHeaderProps } from './eventHeader';
export {
  transformEventGroups,
  transformHomeEventToVuiEvent,
  transformSportResponse,
  transformSportForLiveResponse,
  transformLivePageData,
  transformEventDetailResponse,
  oddsBoostResponseTransformer,
  transformGetMarketDisplayGroupResponse,
} from './transformPages';
export type { ViewEvent, ViewCompetition, EventWithGroups, EventPageView } from './transformPages';
export { getTeamsFromEvent } from '../teams/eventTeams';
export type { SportsbookMaps } from '../api/records';
