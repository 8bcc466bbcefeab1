export { cacheBetPlacementRequest, placeWager } from './placeWager';
export { LostBets } from './LostBets';
export { resetPlacementLock } from './placementLock';
