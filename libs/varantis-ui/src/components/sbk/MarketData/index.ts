export { pairOf, prepareCompetitors, prepareFilters, SLIDER_LIST_VIEW } from './competitors';
export {
  buildGridMarkets,
  buildSelectionClickContext,
  type PreparedMarketGroup,
  prepareMarketGroup,
  resolveTemplateView,
  resolveType,
  SELECTION_ROW_MAX_COLUMNS,
} from './marketGroup';
export { createMetaData, labelText, prepareMarketHeader, threeWayLabels } from './marketHeader';
export {
  buildMarketRowProps,
  MARKET_ROW_TYPE_BY_TEMPLATE,
  type MarketCompetitorData,
  type StaticMarketButtonData,
  type StaticMarketRowProps,
} from './marketRowProps';
export { filterGroupOf, isRowVisible, readVisibilityState, useFilterChange, useRowVisibility } from './rowVisibility';
export { leadingIconStyles, type PreparedTemplateHeader, prepareTemplateHeader } from './templateHeader';
export type * from './types';
