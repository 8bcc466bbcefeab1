export { getWelcomeOfferCampaign, loadCampaigns, prefetchCampaigns } from './campaigns';
export { verifiedSuccess$, verifiedSuccessActions } from './verifiedSuccess';
export type { WelcomeOfferStatusSchema } from './welcomeOfferStatus';
