export { CampaignListSchema } from './campaignSchema';
export { DefaultCodeSchema, PromoValidationSchema, WelcomeOfferStatusSchema } from './promoCodeApi';
export { ReferrerSchema } from './referral';
