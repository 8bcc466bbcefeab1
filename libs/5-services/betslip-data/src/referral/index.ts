export { acceptOffer, cancelReferral, rejectOffer } from './betReferral';
export { betAuthStore$ } from './betAuthStore';
export type { BetAuthState, ReferralState } from './betAuthStore';
export type { OfferedBet, ReferralBetSummary, ReferralLegSummary } from './betSummaries';
export { BetReferralResponseSchema } from './messages';
export type { ReferralMessageType } from './messages';
