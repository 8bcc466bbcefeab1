/** What an offer says and shows. A field is absent when the editors left it empty. */
export interface WelcomeOfferDetails {
  uid: string;
  /**
   * As the caller gave it, not as the campaign spells it.
   */
  promoCode: string;
  /**
   * The content service's name, such as "vrn-casino".
   */
  brand?: string;
  darkModeImageUrl?: string;
  offerImageUrl?: string;
  slimBannerBackgroundImageUrl?: string;
  homepageData?: {
    homepageBannerHeadline?: string;
    homepageBannerSubHeadline?: string;
    homepageBannerBackgroundImageUrl?: string;
    homepageBannerBackgroundImageDarkModeUrl?: string;
    rewardsGameTileUrl?: string;
  };
  registrationData?: {
    registrationBannerHeadline?: string;
    homepageBannerBackgroundImageLightModeUrl?: string;
    homepageBannerBackgroundImageDarkModeUrl?: string;
    /**
     * Text or number, just as the editors entered it; convert it before calculating.
     */
    minimumDepositAmountRequired?: string | number;
    daysToClaimOffer?: string | number;
    sportIcon?: string;
    hideFromPromoList?: boolean;
  };
  betslipData?: { betslipBannerHeadline?: string; betslipBannerBackgroundImageUrl?: string };
  successScreenData?: { headlineForBackUpContent?: string; subheadlineForBackUpContent?: string };
  offerDetailsSheetData?: { backupHeadline?: string; backupSubheadline?: string };
  howItWorksData?: {
    /**
     * The numbers come from the editors, or from the position when the steps were plain texts;
     * those have no body.
     */
    steps: { stepNumber: number; title?: string; body?: string }[];
    termsAndConditionsHtml?: string;
    /**
     * The campaign's end date for the one state that was asked for.
     */
    offerExpirationDate?: string;
  };
}
