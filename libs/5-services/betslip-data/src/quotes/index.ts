export { betBuildingService } from './BetBuildingService';
export type { BetBuildingResult, BetBuildingTrigger, BetslipStoreReader, ParsedBetslipResponse } from './types';
