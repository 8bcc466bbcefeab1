/*
 * Turns welcome offers and their copy into the answers of a content service. campaignEntries lists
 * the offers of a home that fit a state and a code, with each block of words given twice, once for
 * everybody and once in Canadian dollars. campaignRecord describes a single offer for a player who
 * already has it, in another layout and with that player's own end date. Pictures are passed on as
 * addresses only, and the occupations are a fixed list.
 */
import type { CampaignListSchema } from '@varantis/sign-up-journey/offerContent';
import type { z } from 'zod';
import { toCanadianDollars } from '../../controls/inCanadianDollars';
import { isoTime } from '../../world/clock';
import { DAYS_TO_CLAIM, LEAST_DEPOSIT_DOLLARS, offersOf, type WelcomeOffer } from '../../world/bonuses/welcomeOffers';
import { type Home, MISSISSIPPI } from '../../world/homes';
import { offerCopy, type OfferCopy } from './copy';
import type { Shape } from './drawOffer';

/**
 * Sixty days, 5,184,000,000 ms. It is added to the time of the request, so the end date of a
 * listed campaign moves along with the clock.
 */
const LASTS_MS = 60 * 24 * 3_600_000;

type CampaignEntries = z.input<typeof CampaignListSchema>;

/** The words for everybody, and the same in Canada's own dollars. */
const withCanada = <Block extends object>(block: Block) => [
  { ...block, state: ['Default'] },
  { ...(JSON.parse(toCanadianDollars(JSON.stringify(block))) as Block), state: ['ON', 'AB'] },
];

/** The campaigns as the content service lists them, with pictures at `pictures`. */
export function campaignEntries(
  pictures: string,
  now: number,
  { state, code, brand = 'vrn', home = MISSISSIPPI }: { state?: string; code?: string; brand?: string; home?: Home },
): CampaignEntries {
  const entries = offersOf(home).flatMap(({ id, codes, states, isHidden }) => {
    const copy = offerCopy[id];
    // Returning an empty array makes flatMap drop the offer. One without copy is left out, while a
    // missing or empty state or code leaves that check out. Codes are compared exactly here, upper
    // and lower case included.
    if (!copy || (state && !states.includes(state)) || (code && !codes.includes(code))) return [];
    const picture = (shape: Shape) => ({ url: `${pictures}/${id}/${shape}?brand=${brand}` });
    const endDate = isoTime(now + LASTS_MS);
    // A hidden offer is still listed and only carries the flag, so the reader has to honour it.
    // The order of codes matters, because the first becomes the default. Each state gets its own
    // campaign with the same end date, and steps are numbered from 1.
    return [
      {
        uid: id,
        brand,
        states: [...states],
        hide_from_promo_list: isHidden ?? false,
        promo_code_group_reference: [{ code: [...codes], default_promo_code: codes[0] }],
        campaigns: Object.fromEntries(states.map((each) => [each, { details: { endDate } }])),
        in_app_content: withCanada({
          brand: 'default',
          dark_mode_image: picture('panel'),
          offer_image: picture('card'),
          slim_welcome_offer_banner: { background_image_slim: picture('slim') },
          homepage_banner: {
            headline: copy.headline,
            banner_sub_headline: copy.subHeadline,
            banner_image_light_mode: picture('banner'),
            banner_image_dark_mode: picture('banner'),
          },
          registration_banner: {
            headline: copy.headline,
            background_image_light_mode: picture('banner'),
            background_image_dark_mode: picture('banner'),
            hide_from_promo_list: isHidden ?? false,
            minimum_deposit_amount_required: LEAST_DEPOSIT_DOLLARS,
            days_to_claim_offer: DAYS_TO_CLAIM,
          },
          betslip_banner: { headline: copy.headline, background_image: picture('slim') },
          success_screen: {
            headline_for_back_up_content: copy.headline,
            subheadline_for_back_up_content: copy.subHeadline,
          },
          offer_details_sheet: { backup_headline: copy.headline, backup_subheadline: copy.subHeadline },
          how_it_works: {
            steps: copy.steps.map(([title, body], index) => ({ step_number: index + 1, title, body })),
            terms_and_conditions: copy.terms.map((term) => `<p>${term}</p>`).join(''),
          },
          welcome_offer_choice_card: { header: copy.card },
        }),
      },
    ];
  });
  // When nothing fits, this is an empty list and not an error.
  return { entries };
}

interface Described {
  brand: string;
  offer: WelcomeOffer;
  copy: OfferCopy;
  code: string;
  /**
   * Already ends in the offer's id, unlike the pictures of campaignEntries, which adds the id
   * itself.
   */
  pictures: string;
  /** For the player who asks. */
  endsAt: number;
}

/** One offer for a player who has signed up with it: what is left to do, and until when. */
export function campaignRecord({ brand, offer, copy, code, pictures, endsAt }: Described) {
  const picture = (shape: Shape) => `${pictures}/${shape}?brand=${brand}`;
  // The first step of each offer is creating the account, which this player has done. Numbering
  // starts again at 1 below, so a boost-pack with four steps shows three, and the deposit becomes
  // step 1.
  const steps = copy.steps.slice(1);
  // The same terms go out in two forms: as one plain text joined with spaces for how it works, and
  // as one paragraph each for the player's promos. Both end dates come from endsAt and so agree.
  return {
    uid: offer.id,
    promoCode: code,
    brand,
    campaignId: offer.id,
    endDate: isoTime(endsAt),
    offerImageUrl: picture('card'),
    betslipData: { betslipBannerHeadline: copy.headline, betslipBannerBackgroundImageUrl: picture('banner') },
    registrationData: {
      minimumDepositAmountRequired: LEAST_DEPOSIT_DOLLARS,
      daysToClaimOffer: DAYS_TO_CLAIM,
      sportIcon: 'icon_ui_all_sports',
      registrationBannerBackgroundImageUrl: picture('banner'),
      registrationSuccessHeadline: copy.headline,
      registrationSuccessSubheadline: copy.subHeadline,
    },
    homepageData: { homepageBannerHeadline: copy.headline, homepageBannerBackgroundImageUrl: picture('banner') },
    howItWorksData: {
      steps: steps.map(([title, body], index) => ({ stepNumber: index + 1, title, body })),
      // Shown as it stands, without markup.
      termsAndConditionsHtml: copy.terms.map((term) => term.replace(/<[^>]+>/g, '')).join(' '),
      offerExpirationDate: isoTime(endsAt),
      howItWorksSubheader: copy.subHeadline,
      howItWorksFallbackHeadline: copy.headline,
      howItWorksFallbackSubheadline: copy.subHeadline,
      howItWorksImageUrl: picture('card'),
      howItWorksSteps: steps.map(([title]) => title),
    },
    myPromosData: {
      myPromosHeadline: copy.headline,
      myPromosBannerBackgroundImageUrl: picture('tile'),
      myPromosTermsAndConditionsHtml: copy.terms.map((term) => `<p>${term}</p>`).join(''),
    },
  };
}

/**
 * The position gives the id, from "1" for the first name to "16" for the last. A name put in the
 * middle shifts the ids of those after it.
 */
const OCCUPATIONS = [
  'Accounting and Finance',
  'Agriculture',
  'Arts and Entertainment',
  'Construction',
  'Education',
  'Engineering',
  'Government',
  'Health Care',
  'Hospitality',
  'Information Technology',
  'Legal Services',
  'Manufacturing',
  'Retail',
  'Retired',
  'Student',
  'Transportation',
];

export const occupationEntries = () => ({
  entries: [{ occupation_list: [{ occupation: OCCUPATIONS.map((name, index) => ({ id: String(index + 1), name })) }] }],
});
