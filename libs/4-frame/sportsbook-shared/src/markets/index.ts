export type { LiveSelectionValue } from './selectionSync';
export { buildSelection } from './selections';
export { getCompetitionType } from './standardRows';
export { isSixPack } from './templateOptions';
export { getGroupViewKey, transformMarketGroup } from './transformMarketGroup';
export type { MarketGroupInput, MarketGroupProps } from './transformMarketGroup';
export { configureEventDetails, liveEventDetails, transformEventHeaderProps } from './eventHeader';
export type { ViewEventDetails, EventHeaderEvent, EventHeaderProps } from './eventHeader';
export {
  transformEventGroups,
  transformHomeEventToVuiEvent,
  transformSportResponse,
  transformLivePageData,
  transformDetailedEvent,
  transformEventDetailResponse,
  oddsBoostResponseTransformer,
  transformGetMarketDisplayGroupResponse,
} from './transformPages';
export type { ViewEvent, ViewCompetition, EventWithGroups, EventPageView } from './transformPages';
export { getTeamsFromEvent } from '../teams/eventTeams';
export type { SportsbookMaps } from '../api/records';
