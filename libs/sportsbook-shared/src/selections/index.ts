export {
  createSelectionInputFromSelection,
  addBannerDataToSelectionInput,
  SLIDER_SELECTION_ID_DELIMETER,
  splitButtonId,
} from './selectionInput';
export type { SelectionInput } from './selectionInput';
export {
  searchConversions$,
  storeMarketConversion,
  storeEventConversion,
  getMarketConversions,
  getEventConversions,
  clearConversions,
} from './searchConversions';
