import { z } from 'zod';

/** What a player has to do for a campaign, and what they get. */
export const StepType = {
  Activate: 'activate',
  BetPlacement: 'bet-placement',
  Credit: 'credit',
  Deposit: 'deposit',
  Multiplier: 'multiplier',
  OptIn: 'opted-in',
  Token: 'token',
} as const;
export type StepType = (typeof StepType)[keyof typeof StepType];

export const Progress = {
  Completed: 'completed',
  CompletedFrequency: 'completed-frequency',
  CompletedPlural: 'completed-plural',
  Failed: 'failed',
  FailedFrequency: 'failed-frequency',
  Incomplete: 'incomplete',
  IncompleteSettlement: 'incomplete-settlement',
  NotRequired: 'not-required',
  Pending: 'pending',
  PendingFrequency: 'pending-frequency',
  PendingSettlement: 'pending-settlement',
  Remaining: 'remaining',
} as const;
export type Progress = (typeof Progress)[keyof typeof Progress];

const TrackingStepSchema = z.looseObject({
  type: z.enum(StepType),
  progress: z.enum(Progress),
  /** The bonus that a "token" step has issued. */
  value: z
    .looseObject({ id: z.string().optional(), status: z.string().optional(), type: z.string().optional() })
    .nullish(),
});
export type TrackingStep = z.infer<typeof TrackingStepSchema>;

/** What the steps ask for and give, so that they can be put into words. */
const TrackingOfferSchema = z.looseObject({
  minimumBetCents: z.number().optional(),
  numberOfBets: z.number().optional(),
  minimumDepositCents: z.number().optional(),
  rewardCredits: z.number().optional(),
  tierCredits: z.number().optional(),
  reward: z
    .looseObject({
      type: z.string(),
      count: z.number().optional(),
      amountCents: z.number().optional(),
      percentage: z.number().optional(),
      multiple: z.number().optional(),
    })
    .optional(),
});
export type TrackingOffer = z.infer<typeof TrackingOfferSchema>;

const PromotionTrackingSchema = z.looseObject({
  optedIn: z.enum(Progress).optional(),
  steps: z.array(TrackingStepSchema).optional(),
  offer: TrackingOfferSchema.optional(),
});
export type PromotionTracking = z.infer<typeof PromotionTrackingSchema>;

const NamedSchema = z.looseObject({ id: z.string().optional(), name: z.string().optional() });

/** What a bonus can be bet on: all sports, or some of them down to single events. */
const PromoTradingSchema = z.looseObject({
  type: z.string().optional(),
  sports: z
    .array(
      z.looseObject({
        type: z.string().optional(),
        sport: NamedSchema.optional(),
        competitions: z
          .array(
            z.looseObject({
              type: z.string().optional(),
              competition: NamedSchema.optional(),
              events: z.array(z.looseObject({ event: NamedSchema.optional() })).optional(),
            }),
          )
          .optional(),
      }),
    )
    .optional(),
});

/** As much of a bonus token as promotions need. */
const PromotionTokenSchema = z.looseObject({
  qualifier: z.looseObject({ promoTrading: PromoTradingSchema.optional() }).nullish(),
  multiplier: z.looseObject({ expiresAt: z.string().optional() }).nullish(),
});
export type PromotionToken = z.infer<typeof PromotionTokenSchema>;

const OptInStatusSchema = z.looseObject({
  opt_in_available: z.boolean().optional(),
  customer_opted_in: z.boolean().optional(),
  endDate: z.string().optional(),
});

/** One promotion, whichever generation of the service sent it. An entry that doesn't fit is used as it came. */
export const SportsbookPromotionSchema = z.looseObject({
  uid: z.string(),
  title: z.string(),
  product_name: z.string(),
  product_description: z.string().optional(),
  banner_thumbnail: z.string(),
  banner_full_width: z.string(),
  cta_link: z.string().optional(),
  cta_text: z.string().optional(),
  slug_url: z.string(),
  vertical: z.string().optional(),
  states: z.array(z.string()).optional(),
  is_hidden: z.boolean().optional(),
  expired: z.boolean().optional(),
  campaign_id: z.string().optional(),
  campaign_name: z.string().optional(),
  campaign_type: z.string().optional(),
  campaign_reward_type: z.string().optional(),
  campaigns: z.record(z.string(), z.unknown()).optional(),
  segments: z.record(z.string(), z.unknown()).optional(),
  opt_in_status: OptInStatusSchema.optional(),
  playerPromotionTracking: PromotionTrackingSchema.nullish(),
  token: PromotionTokenSchema.nullish(),
  /** The partner whose free game it is. */
  game_provider: z.string().optional(),
  /** HTML, with the details only. */
  full_text: z.string().optional(),
  terms: z.string().optional(),
  /** Only articles and banners of the casino have these two. */
  sort_priority: z.number().optional(),
  faqType: z.string().optional(),
});
export type SportsbookPromotion = z.infer<typeof SportsbookPromotionSchema>;

export const SportsbookPromotionsResponseSchema = z.looseObject({ entries: z.array(SportsbookPromotionSchema) });
export const SportsbookPromotionDetailResponseSchema = SportsbookPromotionsResponseSchema;

/** Promotions that belong together, with the player's progress. */
export const CampaignDTOSchema = z.looseObject({
  id: z.string().optional(),
  name: z.string().optional(),
  campaignType: z.string().optional(),
  campaignRewardType: z.string().optional(),
  playerPromotionTracking: PromotionTrackingSchema.nullish(),
  entries: z.array(SportsbookPromotionSchema).optional(),
});
export type PromotionCampaign = z.infer<typeof CampaignDTOSchema>;

/** A promotion or banner of the newer service. Loose: editors add fields that nobody reads here. */
export const V5BannerDtoSchema = z.looseObject({
  collectionId: z.string().nullish(),
  collectionDisplayName: z.string().nullish(),
  bannerTitle: z.string().nullish(),
  productDescription: z.string().nullish(),
  promoImageUrl: z.string().nullish(),
  ctaUrl: z.string().nullish(),
  ctaDisplayName: z.string().nullish(),
  landingPageUrl: z.string().nullish(),
  vertical: z.string().nullish(),
  event: z.looseObject({ state: z.string().nullish() }).nullish(),
  externalPartner: z.string().nullish(),
  fullText: z.string().nullish(),
  terms: z.string().nullish(),
  enrichment: z
    .looseObject({
      campaignId: z.string().nullish(),
      campaignName: z.string().nullish(),
      campaignType: z.string().nullish(),
      campaignRewardType: z.string().nullish(),
      opt_in_status: z
        .looseObject({ opt_in_available: z.boolean().nullish(), customer_opted_in: z.boolean().nullish() })
        .nullish(),
      playerPromotionTracking: PromotionTrackingSchema.nullish(),
      token: PromotionTokenSchema.nullish(),
    })
    .nullish(),
});
export type V5BannerDto = z.infer<typeof V5BannerDtoSchema>;

export const V5SportsbookPromotionsResponseSchema = z.array(V5BannerDtoSchema);
export const V5SportsbookPromotionResponseSchema = V5BannerDtoSchema;
