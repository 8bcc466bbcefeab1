/*
 * Turns one campaign into the flat details that an offer shows. The brand and state choose a
 * single content block, whose groups are then copied under the names of `WelcomeOfferDetails`. How
 * the offer works is worked out apart, because it has two possible sources and needs the end date,
 * which stands on the campaign and not in the block. Nothing is stored or fetched, and the
 * campaign is left unchanged.
 */
import { cmsBrand } from './brands';
import type { Campaign, ContentBlock } from './campaignSchema';
import type { WelcomeOfferDetails } from './WelcomeOfferDetails';

/** What the campaign says in one state: the brand's own words, or else those for everybody. */
function pickBlock({ in_app_content: blocks }: Campaign, brand: string, region: string): ContentBlock | undefined {
  // One block of the brand's own rules out the "default" ones, even if it turns out that none of
  // its own names the state.
  const own = blocks.filter((block) => block.brand === brand);
  const candidates = own.length > 0 ? own : blocks.filter((block) => block.brand === 'default');
  // A block that stands alone counts whatever state it names.
  if (candidates.length === 1) return candidates[0];
  // `state` may be one text or a list, and `includes` works on both: "NJ" is found in "NJ,PA" and
  // in ["NJ", "PA"].
  const saysFor = (state: string) => candidates.find((block) => block.state?.includes(state));
  // With several blocks, one for the state goes before one marked "Default"; without either there
  // is no block.
  return saysFor(region) ?? saysFor('Default');
}

/**
 * The block's own explanation goes before the steps of the details sheet, and the two are not
 * mixed. With neither, the result is undefined.
 */
function getHowItWorks(block: ContentBlock, offerExpirationDate?: string): WelcomeOfferDetails['howItWorksData'] {
  const { how_it_works: explained, offer_details_sheet: sheet } = block;
  if (explained) {
    // Steps keep the editors' numbers and order. As the schema drops odd steps, the numbers may
    // have gaps, such as 1 and 3.
    return {
      steps: explained.steps.map(({ step_number, title, body }) => ({ stepNumber: step_number, title, body })),
      termsAndConditionsHtml: explained.terms_and_conditions,
      offerExpirationDate,
    };
  }
  // These steps are bare texts, so the position numbers them: ["Join", "Play"] becomes 1 "Join"
  // and 2 "Play", and the text serves as the title.
  return (
    sheet && {
      steps: sheet.how_it_works_steps.map((title, index) => ({ stepNumber: index + 1, title })),
      termsAndConditionsHtml: sheet.terms_and_conditions,
      offerExpirationDate,
    }
  );
}

/**
 * `||` turns an empty text into undefined, which `??` would let through.
 */
const getDetailsSheet = ({ offer_details_sheet: sheet }: ContentBlock) =>
  sheet && {
    backupHeadline: sheet.backup_headline || undefined,
    backupSubheadline: sheet.backup_subheadline || undefined,
  };

/**
 * A group that the block lacks stays undefined as a whole, so a reader can test for the group
 * before its fields.
 */
function describe(block: ContentBlock): Partial<WelcomeOfferDetails> {
  const { homepage_banner: home, registration_banner: registration, betslip_banner: betslip } = block;
  const { success_screen: success } = block;
  return {
    darkModeImageUrl: block.dark_mode_image?.url,
    offerImageUrl: block.offer_image?.url,
    slimBannerBackgroundImageUrl: block.slim_welcome_offer_banner?.background_image_slim?.url,
    homepageData: home && {
      homepageBannerHeadline: home.headline,
      homepageBannerSubHeadline: home.banner_sub_headline ?? home.casino_sub_headline,
      homepageBannerBackgroundImageUrl: home.banner_image_light_mode?.url,
      homepageBannerBackgroundImageDarkModeUrl: home.banner_image_dark_mode?.url,
      rewardsGameTileUrl: home.rewards_game_tile?.url,
    },
    registrationData: registration && {
      registrationBannerHeadline: registration.headline,
      homepageBannerBackgroundImageLightModeUrl: registration.background_image_light_mode?.url,
      homepageBannerBackgroundImageDarkModeUrl: registration.background_image_dark_mode?.url,
      minimumDepositAmountRequired: registration.minimum_deposit_amount_required,
      daysToClaimOffer: registration.days_to_claim_offer,
      sportIcon: registration.sport_icon,
      hideFromPromoList: registration.hide_from_promo_list,
    },
    betslipData: betslip && {
      betslipBannerHeadline: betslip.headline,
      betslipBannerBackgroundImageUrl: betslip.background_image?.url,
    },
    successScreenData: success && {
      headlineForBackUpContent: success.headline_for_back_up_content,
      subheadlineForBackUpContent: success.subheadline_for_back_up_content,
    },
    offerDetailsSheetData: getDetailsSheet(block),
  };
}

/**
 * Expects a campaign already chosen for the state: its `states` are not looked at here, only those
 * of its blocks.
 */
export function normalizeCampaignToWelcomeOffer(
  campaign: Campaign,
  promoCode: string,
  brandId: string,
  jurisdictionCode: string,
): WelcomeOfferDetails {
  // Blocks carry the content service's name for the brand, so the id has to be translated before
  // they are compared.
  const brand = cmsBrand(brandId);
  // The states of the blocks and the keys of `campaigns` are matched in capitals: "nj" looks for
  // "NJ".
  const region = jurisdictionCode.toUpperCase();
  const block = pickBlock(campaign, brand, region);
  const details = { uid: campaign.uid, promoCode, brand };
  // Without a fitting block the offer still has its uid, code and brand, but nothing to show.
  if (!block) return details;
  // The end date is read under the state's own key, with no fallback to "Default"; without that
  // key it is undefined.
  const howItWorksData = getHowItWorks(block, campaign.campaigns?.[region]?.details?.endDate);
  return { ...details, ...describe(block), howItWorksData };
}
