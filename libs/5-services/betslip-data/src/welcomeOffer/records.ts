/*
 * Checks the status and the campaign of a welcome offer at run time and derives their static types
 * from the same schemas, so the two can't drift apart. A nullish field may be null or absent; any
 * other missing field fails the parse.
 */
import { z } from 'zod';

const WelcomeOfferHowItWorksStepSchema = z.object({
  stepNumber: z.int(),
  title: z.string().nullish(),
  body: z.string().nullish(),
});

const WelcomeOfferHowItWorksSchema = z.object({
  steps: z.array(WelcomeOfferHowItWorksStepSchema).nullish(),
  offerExpirationDate: z.string().nullish(),
  termsAndConditionsHtml: z.string().nullish(),
});

/**
 * Both flags are required because the offer's state is derived from them: true and false give
 * 'eligible', true and true 'available'.
 */
export const WelcomeOfferStatusResponseSchema = z.object({
  promoCode: z.string().nullish(),
  hasMadeFirstTimeDeposit: z.boolean(),
  shouldFetchWelcomeOffer: z.boolean(),
  claimedAt: z.string().nullish(),
});

const WelcomeOfferBetslipDataSchema = z.object({
  betslipBannerHeadline: z.string().nullish(),
  betslipBannerBackgroundImageUrl: z.string().nullish(),
});

/**
 * `uid` becomes the store's `campaignId`.
 */
export const WelcomeOfferCampaignResponseSchema = z.object({
  uid: z.string(),
  promoCode: z.string(),
  brand: z.string(),
  darkModeImageUrl: z.string().nullish(),
  offerImageUrl: z.string().nullish(),
  betslipData: WelcomeOfferBetslipDataSchema.nullish(),
  howItWorksData: WelcomeOfferHowItWorksSchema.nullish(),
});

export type WelcomeOfferHowItWorks = z.output<typeof WelcomeOfferHowItWorksSchema>;
export type WelcomeOfferStep = z.output<typeof WelcomeOfferHowItWorksStepSchema>;
export type WelcomeOfferStatus = z.output<typeof WelcomeOfferStatusResponseSchema>;
export type WelcomeOfferCampaign = z.output<typeof WelcomeOfferCampaignResponseSchema>;
