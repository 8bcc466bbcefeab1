/** What an offer says and shows. A field is absent when the editors left it empty. */
export interface WelcomeOfferDetails {
  uid: string;
  /**
   * Also tells whether details already in the store belong to the code the server names;
   * rehydrateWelcomeOffer then skips the lookup.
   */
  promoCode: string;
  brand?: string;
  darkModeImageUrl?: string;
  offerImageUrl?: string;
  slimBannerBackgroundImageUrl?: string;
  homepageData?: {
    homepageBannerHeadline?: string;
    homepageBannerSubHeadline?: string;
    homepageBannerBackgroundImageUrl?: string;
    homepageBannerBackgroundImageDarkModeUrl?: string;
  };
  /**
   * May arrive as text or as a number, so convert it before calculating with it.
   */
  registrationData?: { daysToClaimOffer?: string | number };
  betslipData?: { betslipBannerHeadline?: string; betslipBannerBackgroundImageUrl?: string };
  successScreenData?: { headlineForBackUpContent?: string; subheadlineForBackUpContent?: string };
  offerDetailsSheetData?: { backupHeadline?: string; backupSubheadline?: string };
  howItWorksData?: {
    /**
     * Present whenever howItWorksData is, though a step may lack its title and body.
     */
    steps: { stepNumber: number; title?: string; body?: string }[];
    termsAndConditionsHtml?: string;
    offerExpirationDate?: string;
  };
}
