export {
  EventHeader,
  EventHeaderBoxScoreComponent,
  EventHeaderCompetitorsComponent,
  useLiveDataLoadingState,
} from './EventHeader';
export type { EventHeaderViewProps } from './EventHeader';
export { getEventTrackingProps } from './getEventTrackingProps';
export { MarketGroup, MarketGroupComponent, MarketGroupList, StreamingMarketGroup } from './MarketGroupList';
export { MarketGroupComponentSkeleton, skeletonMarketTemplateProps, useAnimationReady } from './MarketGroupSkeleton';
export { useMicrobettingMarketGroupSubscription, useStreamingMarketGroup } from './streamingGroups';
export { usePriceDisplayFormatter } from './usePriceDisplayFormatter';
export { useDrawnCount } from './useDrawnCount';
