export {
  INVALID_ODDS,
  toSportsbookOddsType,
  currentOddsType,
  convertToFullPriceObject,
  calculateOdds,
  generateSimpleOddsFromPrice,
} from './odds';
export type { ShortPrice } from './odds';
export { formatLine, formatHandicap, lineForSide, generateHandicap, renderOptionText } from './lines';
export { isSelectionClosed, isMarketInPhase } from './marketState';
