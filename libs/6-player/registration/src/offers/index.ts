export { CampaignListSchema } from './campaignSchema';
export { DefaultCodeSchema, PromoValidationSchema } from './promoCodeApi';
export { ReferrerSchema } from './referral';
export { WelcomeOfferStatusSchema } from './welcomeOfferStatus';
