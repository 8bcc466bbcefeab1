/** A new player's welcome offer, as the promotions show it. */
export {
  WelcomeOfferCampaignResponseSchema,
  WelcomeOfferStatusResponseSchema,
  type WelcomeOfferCampaign,
} from './records';
export { claimEndsAt, daysUntil, useWelcomeOffer } from './useWelcomeOffer';
