export { cacheBetPlacementRequest, clearCachedPlacementRequest, placeWager } from './placeWager';
export { LostBets } from './LostBets';
export { resumePlacements } from './placementOutcomes';
export { resetPlacementLock } from './placementLock';
export { IdempotentKeyService, idempotentKeyService } from './IdempotentKeyService';
export {
  formatStakeLimit,
  getStakeError,
  isStakeWithinLimits,
  validateBeforePlacement,
} from './validateBeforePlacement';
export { buildTypedPlacementRequest, filterPlacementRequestBySegment, getChannelInfo } from './buildPlacementRequest';
export { deriveAutoAcceptState, handlePriceAndLineChanges, shouldReceiptShowRoadblock } from './priceChanges';
export { buildValidationSnapshot } from './snapshot';
export { categorizePlacementError } from './placementErrors';
