export { EventHeader } from './EventHeader';
export type { EventHeaderViewProps } from './EventHeader';
export { getEventTrackingProps } from './getEventTrackingProps';
export { MarketGroupComponent, MarketGroupList } from './MarketGroupList';
export { useStreamingMarketGroup } from './streamingGroups';
export { usePriceDisplayFormatter } from './usePriceDisplayFormatter';
export { useDrawnCount } from './useDrawnCount';
