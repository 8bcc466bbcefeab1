export type { WelcomeOfferDetails } from './WelcomeOfferDetails';
export { getProduct, getRafBrandKey, cmsBrand } from './brands';
export { CampaignListSchema } from './campaignSchema';
export type { Campaign, CampaignListResponse } from './campaignSchema';
export { findMatchingCampaigns, pickCampaignByState } from './findCampaign';
export { normalizeCampaignToWelcomeOffer } from './normalizeCampaign';
