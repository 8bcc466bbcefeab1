export { ColumnLabel, LabelsRow } from './LabelsRow';
export { MarketHeader } from './MarketHeader';
export { type MarketHeaderProps, selectionsWidthClass } from './useMarketHeader';
