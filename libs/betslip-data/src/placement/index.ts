export { cacheBetPlacementRequest, clearCachedPlacementRequest, placeWager } from './placeWager';
export { resetPlacementLock } from './placementLock';
export { IdempotentKeyService, idempotentKeyService } from './IdempotentKeyService';
export {
  formatStakeLimit,
  getStakeError,
  isStakeWithinLimits,
  validateBeforePlacement,
} from './validateBeforePlacement';
export type { StakeLimits } from './validateBeforePlacement';
export { buildTypedPlacementRequest, filterPlacementRequestBySegment, getChannelInfo } from './buildPlacementRequest';
export { deriveAutoAcceptState, handlePriceAndLineChanges, shouldReceiptShowRoadblock } from './priceChanges';
export { buildValidationSnapshot, takeSnapshot } from './snapshot';
export type { PlacementSnapshot } from './snapshot';
export { categorizePlacementError } from './placementErrors';
