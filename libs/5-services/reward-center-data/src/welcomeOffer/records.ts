/*
 * Describes the two answers of the welcome offer's service as zod schemas, which `useWelcomeOffer`
 * applies in the `select` of its queries. A missing or mistyped field makes the parse throw, and
 * the query then reports an error in place of data. Empty strings and an empty list of steps pass,
 * and keys not named here are dropped.
 */
import { z } from 'zod';

/** Nothing here may be missing: half an offer is not shown. */
export const WelcomeOfferStatusResponseSchema = z.object({
  promoCode: z.string(),
  hasMadeFirstTimeDeposit: z.boolean(),
  hasMadeFirstTimeBet: z.boolean(),
  shouldFetchWelcomeOffer: z.boolean(),
  claimedAt: z.string(),
});

const BetslipDataSchema = z.object({
  betslipBannerHeadline: z.string(),
  betslipBannerBackgroundImageUrl: z.string(),
});

/**
 * `claimEndsAt` adds `daysToClaimOffer` to the status's `claimedAt`: with 7, a claim of the 1st
 * runs until the same hour on the 8th.
 */
const RegistrationDataSchema = z.object({
  minimumDepositAmountRequired: z.number(),
  daysToClaimOffer: z.number(),
  sportIcon: z.string(),
  registrationBannerBackgroundImageUrl: z.string(),
  registrationSuccessHeadline: z.string(),
  registrationSuccessSubheadline: z.string(),
});

const HomepageDataSchema = z.object({
  homepageBannerHeadline: z.string(),
  homepageBannerBackgroundImageUrl: z.string(),
});

const HowItWorksDataSchema = z.object({
  howItWorksSubheader: z.string(),
  howItWorksFallbackHeadline: z.string(),
  howItWorksFallbackSubheadline: z.string(),
  offerExpirationDate: z.string(),
  howItWorksImageUrl: z.string(),
  howItWorksSteps: z.array(z.string()),
});

const MyPromosDataSchema = z.object({
  myPromosHeadline: z.string(),
  myPromosBannerBackgroundImageUrl: z.string(),
  myPromosTermsAndConditionsHtml: z.string(),
});

export const WelcomeOfferCampaignResponseSchema = z.object({
  uid: z.string(),
  promoCode: z.string(),
  campaignId: z.string(),
  endDate: z.string(),
  betslipData: BetslipDataSchema,
  registrationData: RegistrationDataSchema,
  homepageData: HomepageDataSchema,
  howItWorksData: HowItWorksDataSchema,
  myPromosData: MyPromosDataSchema,
});

/**
 * Derived from the schema, so a field changed there changes for the readers too.
 */
export type WelcomeOfferCampaign = z.infer<typeof WelcomeOfferCampaignResponseSchema>;
