/** The casino's promotions as the app knows them, and how they arrive. */
export {
  bonusTypeOf,
  normalizePromo,
  normalizePromoDetail,
  normalizeStaticPromo,
  toConflictDetails,
} from './normalize';
export type {
  BonusConflictDetails,
  LossbackTerms,
  Promo,
  PromoCardData,
  PromoDetail,
  PromoHistoryItem,
  RecommendedGame,
} from './promo';
export {
  CancelErrorBodySchema,
  ClaimErrorBodySchema,
  PromoSchema,
  PromotionsResponseSchema,
  RawCancelResponseSchema,
  RawPromoDetailSchema,
  RawPromoHistoryListSchema,
  RawPromoListSchema,
  RawPromoSchema,
  RawStaticPromoSchema,
  StaticPromoDetailResponseSchema,
} from './schemas';
export { BonusType, getHistoryStatus, PostWageringType, PromoCategory } from './vocabulary';
