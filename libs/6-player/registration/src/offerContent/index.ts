/** What editors write about a welcome offer, for other pages than the sign-up: nothing of its flow comes along. */
export { CampaignListSchema } from '../offers/campaignSchema';
export { pickCampaignByState } from '../offers/findCampaign';
export { normalizeCampaignToWelcomeOffer } from '../offers/normalizeCampaign';
export type { WelcomeOfferDetails } from '../offers/WelcomeOfferDetails';
