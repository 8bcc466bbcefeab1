export {
  CASHOUT_DIFFUSION_MANAGER,
  cashoutDiffusionState$,
  LIVESCORES_DIFFUSION_MANAGER,
  livescoresDiffusionState$,
  logCashoutDiffusion,
  logLivescoresDiffusion,
  logMicrobettingDiffusion,
  MICROBETTING_DIFFUSION_MANAGER,
  microbettingDiffusionState$,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
} from './streams';
export { connectLivescoresDiffusion, connectMicrobettingDiffusion, connectPricingDiffusion } from './connectors';
export { cashoutDiffusionService } from './cashoutDiffusionService';

export {
  buildCashoutTopic,
  buildLivescoresTopic,
  buildPlayerStatsTopic,
  buildPricingTopic,
  withoutSelectorMark,
} from './topicPaths';
export {
  eventPriceMessageSchema,
  marketPriceMessageSchema,
  objectTypeIdentifierFromPricingDiffusion,
  pushedPriceSchema,
  selectionPriceMessageSchema,
  type EventPriceMessage,
  type MarketPriceMessage,
  type PushedPrice,
  type SelectionPriceMessage,
} from './priceMessages';
export { formatMovingLines, movingLinesMessageSchema, type MovingLinesMessage } from './formatMovingLines';
export { isSportEligibleForLiveScores, SPORT } from './sports';
export type { LiveSport } from './sports';
export { isInPriceWindow, whenInPriceWindow, type PricedEvent } from './priceWindow';

export { followTopics } from './followTopics';
export { streamValue } from './streamValue';
// The kit reads it from here, beside the hooks that heed it.
export { SyncPauseContext, useIsSyncPaused } from '../stream/SyncPauseContext';
export { useLivescoresSubscription } from './useLivescoresSubscription';
export { useMarketStatSubscription } from './useMarketStatSubscription';
export { useMovingLineSubscription } from './useMovingLineSubscription';
export { usePricingEventStatus, type EventStatus } from './usePricingEventStatus';
