/** A new player's offer for the first bet, as the betslip shows it. */
export { WelcomeOfferCampaignResponseSchema, type WelcomeOfferStep } from './records';
export type { WelcomeOfferBadgeType } from './transitions';
export { cancelWelcomeOfferForBonus, checkWelcomeOfferConflict, welcomeOfferStore$ } from './welcomeOfferStore';
export { invalidateWelcomeOffer } from './afterChanges';
export { WelcomeOfferSync } from './useWelcomeOfferOrchestration';
