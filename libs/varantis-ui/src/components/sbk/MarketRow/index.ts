export { MarketCompetitor, type MarketCompetitorProps } from './MarketCompetitor';
export { hasRowLabel, MarketRow, type MarketRowProps } from './MarketRow';
export { marketClasses, marketStyles } from './marketStyles';
export { type MarketButtonData, sharedButtonProps, spokenProps } from './rowButtons';
export {
  canInteractWithSelection,
  isSelectionRowButtonDisabled,
  mergeSelectionMetadata,
  type SelectionAllowance,
  SelectionButton,
  type SharedButtonProps,
} from './SelectionButton';
export {
  chunk,
  getSelectionRowColSpan,
  resolveSelectionRowColumns,
  SelectionRow,
  type SelectionRowProps,
} from './SelectionRow';
export { VersusDivider, versusDividerStyles } from './VersusDivider';
