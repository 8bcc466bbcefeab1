/** A new player's welcome offer: the one client of its service, and the offer as the promotions show it. */
export { fetchWelcomeOfferStatus, welcomeOfferCampaignQuery, welcomeOfferStatusQuery } from './client';
export {
  WelcomeOfferCampaignResponseSchema,
  WelcomeOfferStatusResponseSchema,
  type WelcomeOfferCampaign,
} from './records';
export { claimEndsAt, daysUntil, useWelcomeOffer } from './useWelcomeOffer';
