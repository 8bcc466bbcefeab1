export type { WelcomeOfferDetails } from './WelcomeOfferDetails';
export { getProduct, getRafBrandKey } from './brands';
export { CampaignListSchema } from './campaignSchema';
export type { Campaign } from './campaignSchema';
export { findMatchingCampaigns, pickCampaignByState } from './findCampaign';
export { normalizeCampaignToWelcomeOffer } from './normalizeCampaign';
