// The wire formats of quotes and placements, for the app's checks and, as types, for the sandbox's responses.
export { BetslipAPIRequestSchema, BetslipAPIResponseSchema, FlexParlayResponseSchema } from './betDetails';
export type {
  BetslipAPICombinationSelection,
  BetslipAPILegRequest,
  BetslipAPIRequest,
  FlexParlayResponse,
  FlexPriceBand,
  ResponseLeg,
  ResponseParlay,
  ResponseRoundRobin,
  ResponseStraight,
  ResponseTeaser,
} from './betDetails';
export {
  BetPlacementErrorsSchema,
  BetslipAPIErrorResponseSchema,
  BetslipBetPlacementSchema,
  BetslipReceiptV2Schema,
} from './placement';
export type { PlacementBet, PlacementError, PlacementLeg, PlacementRequest, PlacementResult } from './placement';
export {
  BetslipBonusSchema,
  BetslipErrorSchema,
  BetslipFreeBetTokensSchema,
  BetslipPriceSchema,
  TaxPassthroughSchema,
} from './shared';
export type { BetslipBonus, BetslipError, FreebetToken, FreebetTokens, TaxPassthrough } from './shared';
export { BET_REFERRAL_STATE_VALUES } from './values';
