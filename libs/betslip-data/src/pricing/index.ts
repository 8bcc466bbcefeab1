export {
  BetBuildingService,
  betBuildingService,
  createBetBuildingService,
  isResponseStale,
} from './BetBuildingService';
export { buildBetslipRequest, isSGP } from './buildBetslipRequest';
export { parseAPIResponse } from './parseAPIResponse';
export type { BetBuildingResult, BetBuildingTrigger, BetslipStoreReader, ParsedBetslipResponse } from './types';
