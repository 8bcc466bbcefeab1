export { MarketCompetitor } from './MarketCompetitor';
export { hasRowLabel, MarketRow, type MarketRowProps } from './MarketRow';
export { marketClasses } from './marketStyles';
export { type MarketButtonData, sharedButtonProps, spokenProps } from './rowButtons';
export { type SelectionAllowance, SelectionButton } from './SelectionButton';
export { chunk, getSelectionRowColSpan, resolveSelectionRowColumns, SelectionRow } from './SelectionRow';
