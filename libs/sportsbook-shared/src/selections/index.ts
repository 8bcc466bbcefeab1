export {
  createSelectionInputFromSelection,
  addBannerDataToSelectionInput,
  SLIDER_SELECTION_ID_DELIMETER,
  splitButtonId,
} from './selectionInput';
export type { SelectionInput, SelectionBanner } from './selectionInput';
export {
  searchConversions$,
  storeMarketConversion,
  storeEventConversion,
  getMarketConversions,
  getEventConversions,
  clearConversions,
} from './searchConversions';
export type { SearchConversionRecord } from './searchConversions';
