export { toSportsbookOddsType, currentOddsType } from './odds';
export { formatLine, formatHandicap, lineForSide, generateHandicap, renderOptionText } from './lines';
export { isSelectionClosed, isMarketInPhase } from './marketState';
export { getEventPath, getSectionPlaceholder } from './sections';
