/** The sportsbook's promotions, their campaigns, and how a player joins one. */
export {
  joinCampaign,
  markCampaignOptedIn,
  OPT_IN_FAILED,
  optedInCampaigns$,
  resumeOptIns,
  useIsOptInOpen,
  useOptInToSportsbookPromotion,
} from './optIn';
export {
  CampaignDTOSchema,
  Progress,
  SportsbookPromotionDetailResponseSchema,
  SportsbookPromotionSchema,
  SportsbookPromotionsResponseSchema,
  StepType,
  V5BannerDtoSchema,
  V5SportsbookPromotionResponseSchema,
  V5SportsbookPromotionsResponseSchema,
} from './promotion';
export type {
  PromotionCampaign,
  PromotionToken,
  PromotionTracking,
  SportsbookPromotion,
  TrackingOffer,
  TrackingStep,
} from './promotion';
export {
  invalidateSportsbookPromotions,
  useCampaignDetails,
  useCampaignFromCollectionId,
  useCampaignFromPromoDetail,
  useSportsbookPromotions,
} from './queries';
export {
  getAllSportsbookPromotions,
  getCampaignDetails,
  getCampaignDetailsByCollectionId,
  getSportsbookPromotionDetails,
  optInToSportsbookPromotion,
} from './requests';
export {
  applyOptedInState,
  enrichCampaignWithPromoDetails,
  promoDetailToCampaign,
  transformV5Promos,
} from './transform';
