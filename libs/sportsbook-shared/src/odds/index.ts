export {
  INVALID_ODDS,
  toSportsbookOddsType,
  currentOddsType,
  convertToFullPriceObject,
  calculateOdds,
  generateSimpleOddsFromPrice,
  generateSimpleOdds,
} from './odds';
export type { ShortPrice } from './odds';
export {
  formatLine,
  formatHandicap,
  getDefaultSign,
  getInverseSign,
  checkZeroSpreadValue,
  lineForSide,
  generateHandicap,
  generateHandicapOdds,
  generateOverUnderOdds,
  renderOptionText,
  getLineAndLineLabel,
} from './lines';
export {
  isSelectionClosed,
  isOddsBoostMarket,
  movingLinesForMarket,
  getMarketPhases,
  isMarketInPhase,
} from './marketState';
export { getEventPath, getSectionPlaceholder } from './sections';
