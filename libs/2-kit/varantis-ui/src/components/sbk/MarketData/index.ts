export { pairOf, SLIDER_LIST_VIEW } from './competitors';
export {
  buildGridMarkets,
  buildSelectionClickContext,
  type PreparedMarketGroup,
  prepareMarketGroup,
  resolveType,
  SELECTION_ROW_MAX_COLUMNS,
} from './marketGroup';
export { createMetaData, labelText, threeWayLabels } from './marketHeader';
export {
  deriveStaticMarketRowProps,
  type MarketCompetitorData,
  type StaticMarketButtonData,
  type StaticMarketRowProps,
} from './marketRowProps';
export { filterGroupOf, isRowVisible, readVisibilityState, useFilterChange, useRowVisibility } from './rowVisibility';
export { type PreparedTemplateHeader, prepareTemplateHeader } from './templateHeader';
export type * from './types';
