export { ColumnLabel, LabelsRow } from './LabelsRow';
export { MarketHeader } from './MarketHeader';
export { Caption, MarketHeaderCompact, MarketLabel, MetaData } from './parts';
export { type MarketHeaderProps, MarketHeaderStyles, selectionsWidthClass, useMarketHeader } from './useMarketHeader';
