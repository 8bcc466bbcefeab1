export { betBuildingService } from './BetBuildingService';
export { parseAPIResponse } from './parseAPIResponse';
export type { BetBuildingResult, BetBuildingTrigger, BetslipStoreReader, ParsedBetslipResponse } from './types';
