export type { DefaultCodeSchema, PromoValidationSchema } from './promoCodeApi';
export type { ReferrerSchema } from './referral';
