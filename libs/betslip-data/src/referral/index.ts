export { acceptOffer, cancelReferral, mergeReferralBetData, rejectOffer, startBetReferral } from './betReferral';
export { betAuthStore$ } from './betAuthStore';
export type { BetAuthState, ReferralState } from './betAuthStore';
export type { ReferralBetSummary, ReferralLegSummary } from './betSummaries';
export { BetReferralResponseSchema, REFERRAL_MESSAGE_TYPES } from './messages';
export type { ReferralMessage, ReferralMessageType } from './messages';
