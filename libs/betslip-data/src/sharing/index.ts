export { BetslipDeeplinkHandler } from './BetslipDeeplinkHandler';
export { deeplinkHydrationLoading$ } from '../store/uiRequests';
export { hydrateBetslipFromDeeplink } from './hydrateBetslip';
export { buildPossibleBetsUrl, fetchPossibleBets, mapPossibleBetsToSelections } from './possibleBets';
export {
  PossibleBetsBetDetailsSchema,
  PossibleBetsCombinedResponseSchema,
  PossibleBetsEventSchema,
  PossibleBetsLegSchema,
  PossibleBetsMarketSchema,
  PossibleBetsPriceSchema,
  PossibleBetsSelectionSchema,
  PossibleBetsSingleSchema,
} from './records';
export { BetslipPersistence } from './savedSlip';
export { mapUpsellToSelections } from './upsellSelections';
