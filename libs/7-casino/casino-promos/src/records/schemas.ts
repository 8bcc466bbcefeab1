import { DollarsSchema, IdSchema, listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import type { Promo } from './promo';

/**
 * Only ids are required. Any other field that is missing or of the wrong kind counts as unknown: a
 * claim that the server has carried out must not read as refused because of an odd picture.
 */
const text = z.string().nullish().catch(undefined);
const number = z.number().nullish().catch(undefined);
const flag = z.boolean().nullish().catch(undefined);
const id = IdSchema.nullish().catch(undefined);

/** What is left out is none. Null came and can't be read: nobody may be told that giving it up costs nothing. */
const funds = DollarsSchema.nullish()
  .transform((amount): number | null | undefined => amount ?? undefined)
  .catch(null);

const banner = {
  bannerHeader: text,
  bannerTitle: text,
  bannerBackground: text,
  bannerTopImage: text,
  bannerImage: text,
};

const CtaSchema = z.object({ title: z.string(), link: z.string() }).nullish().catch(undefined);

const LossbackSchema = z
  .looseObject({
    tiers: z.array(z.looseObject({ threshold: z.number() })).nullish(),
    trackingStartDate: text,
    trackingEndDate: text,
    grantDate: text,
    grantOnNextDay: flag,
    rewardAmount: number,
  })
  .nullish()
  .catch(undefined);

const RecommendedGamesSchema = z
  .array(z.looseObject({ gameId: z.string(), name: z.string(), supplierGameId: z.string(), tile: text }))
  .nullish()
  .catch(undefined);

export const RawPromoSchema = z.looseObject({
  bonusConfigurationId: IdSchema,
  ...banner,
  bonusInstanceId: id,
  uid: text,
  title: text,
  shortTitle: text,
  description: text,
  slug: text,
  priority: number,
  bonusType: text,
  type: text,
  status: text,
  cta: CtaSchema,
  playCTA: z.object({ gameId: z.string() }).nullish().catch(undefined),
  postWageringType: text,
  postWageringRequirement: number,
  postWageringProgress: number,
  wageringRequirement: number,
  wageringProgress: number,
  wageringMultiplier: number,
  ignoreWageringCoefficient: flag,
  lossback: LossbackSchema,
  recommendedGames: RecommendedGamesSchema,
  recommendedGamesTitle: text,
  expirationDate: text,
});
export type RawPromo = z.output<typeof RawPromoSchema>;
export const RawPromoListSchema = listOf(RawPromoSchema);

export const RawPromoDetailSchema = RawPromoSchema.extend({
  termsAndConditions: text,
  stepsToComplete: z
    .array(z.looseObject({ id: z.coerce.string(), completed: flag, text: z.string() }))
    .nullish()
    .catch(undefined),
  committedFunds: funds,
  bonusFunds: funds,
  bonusWins: funds,
});
export type RawPromoDetail = z.output<typeof RawPromoDetailSchema>;

/** The editors' banners are known by their uid alone. */
export const StaticPromoDetailResponseSchema = z.preprocess(
  (body) =>
    typeof body === 'object' && body !== null && 'uid' in body ? { bonusConfigurationId: body.uid, ...body } : body,
  RawPromoDetailSchema,
);

export const PromotionsResponseSchema = z.object({
  promotions: RawPromoListSchema,
  wageringCoefficients: z
    .custom<object>((value) => typeof value === 'object' && value !== null)
    .optional()
    .catch(undefined),
});

export const RawStaticPromoSchema = z.looseObject({
  uid: z.string().min(1),
  title: z.string(),
  ...banner,
  shortTitle: text,
  description: text,
  slug: text,
  priority: number,
  type: text,
  bonusType: text,
  cta: CtaSchema,
});
export type RawStaticPromo = z.output<typeof RawStaticPromoSchema>;

export const RawPromoHistoryListSchema = listOf(
  z.looseObject({
    ...banner,
    bonusInstanceId: IdSchema,
    status: text,
    cancelledBy: text,
    lossbackRewardAmount: number,
    displayTitle: text,
  }),
);

const conflict = {
  errorMessage: z.string(),
  oldBonus: z.object({
    ...banner,
    bonusInstanceId: IdSchema,
    committedFundsBalance: DollarsSchema,
    bonusFundsBalance: DollarsSchema,
  }),
  newBonus: z.object({ ...banner, bonusConfigurationId: IdSchema }),
};

export const ClaimErrorBodySchema = z.union([
  z.object({ errorCode: z.literal('DEPOSIT_BONUS_LIMIT_REACHED'), ...conflict }),
  z.object({ errorCode: z.literal('LOSSBACK_NOT_ALLOWED_GAME_OVERLAP'), ...conflict }),
  z.object({ errorCode: z.literal('PROMOTION_NOT_CANCELLABLE'), errorMessage: text }),
]);
type ClaimErrorBody = z.output<typeof ClaimErrorBodySchema>;
export type ConflictBody = Extract<ClaimErrorBody, { oldBonus: unknown }>;

export const CancelErrorBodySchema = z.object({ errorCode: z.string(), errorMessage: text });

/** The bonus engine confirms a cancellation with an object that says nothing more. */
export const RawCancelResponseSchema = z.looseObject({});

/**
 * A claimed promotion on the message bus, which hands on what a schema returns. So it comes through
 * untouched, with the further fields of a detail.
 */
export const PromoSchema = z.custom<Promo>(
  (value) => z.object({ bonusConfigurationId: z.string().min(1) }).safeParse(value).success,
);
