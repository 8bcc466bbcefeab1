export { selectSentBets } from './buildPlacementRequest';
export { cacheBetPlacementRequest, placeWager } from './placeWager';
export { LostBets } from './LostBets';
export { resetPlacementLock, stopWaitingForBet } from './placementLock';
