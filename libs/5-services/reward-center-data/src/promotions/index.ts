/** The sportsbook's promotions, their campaigns, and how a player joins one. */
export { resumeOptIns, useIsOptInOpen, useOptInToSportsbookPromotion } from './optIn';
export {
  CampaignDTOSchema,
  Progress,
  SportsbookPromotionSchema,
  SportsbookPromotionsResponseSchema,
  StepType,
  V5BannerDtoSchema,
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
