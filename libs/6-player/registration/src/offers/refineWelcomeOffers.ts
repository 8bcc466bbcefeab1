import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { Campaign } from '@varantis/sign-up-journey/offerContent';
import { validatePromoCode } from './promoCodeApi';
import { ANSWER_LIMIT_MS, reportPromoCheckFailure } from './promoCodeEntry';

interface PromoCodeVerdict {
  promoCode: string;
  isValid: boolean;
}

/** A campaign is offered by the first of its groups of codes. */
export const getOfferCode = (campaign: Campaign): string | undefined =>
  campaign.promo_code_group_reference[0]?.default_promo_code || undefined;
const leadsTo = (campaign: Campaign, promoCode: string): boolean =>
  Boolean(campaign.promo_code_group_reference[0]?.code?.includes(promoCode));

/** All or nothing: with one answer missing, an offer could be missing too. */
async function validateMultiplePromoCodes(codes: readonly string[]): Promise<PromoCodeVerdict[]> {
  try {
    return await Promise.all(
      codes.map(async (promoCode) => {
        const { valid } = await validatePromoCode(promoCode, ANSWER_LIMIT_MS);
        return { promoCode, isValid: valid };
      }),
    );
  } catch (error) {
    reportPromoCheckFailure(error);
    return [];
  }
}

function filterValidWelcomeOffers(campaigns: readonly Campaign[], verdicts: readonly PromoCodeVerdict[]): Campaign[] {
  const valid = new Set(verdicts.flatMap(({ promoCode, isValid }) => (isValid ? [promoCode] : [])));
  return campaigns.filter(
    (campaign) => valid.has(getOfferCode(campaign) ?? '') && campaign.hide_from_promo_list !== true,
  );
}

async function offerAlone(campaign: Campaign, promoCode: string, whatFailed: string): Promise<Campaign[]> {
  try {
    const { valid } = await validatePromoCode(promoCode, ANSWER_LIMIT_MS);
    return valid ? [campaign] : [];
  } catch (error) {
    reportPromoCheckFailure(error, whatFailed);
    return [];
  }
}

/**
 * The offers that a new player chooses from. Their own code leads to one campaign alone; whoever comes
 * without one, or through a friend or an affiliate, sees those for everybody.
 */
export async function refineWelcomeOffers(question: {
  campaigns: readonly Campaign[];
  promoCode?: string | null;
  ar?: string | null;
}): Promise<Campaign[]> {
  const { campaigns, ar } = question;
  if (campaigns.length === 0) return [];
  const region = getCurrentJurisdiction()?.jurisdictionCode?.toUpperCase() ?? '';
  // Editors write codes in capitals, players as they please.
  const promoCode = question.promoCode?.trim().toUpperCase() ?? '';
  const running = campaigns.filter(({ states }) => states.includes(region));
  const isLedTo = (campaign: Campaign) => Boolean(promoCode) && leadsTo(campaign, promoCode);
  const candidates = [...running.filter(isLedTo), ...running.filter((campaign) => !isLedTo(campaign))];

  const found = candidates.find((campaign) => isLedTo(campaign) && getOfferCode(campaign) !== promoCode);
  if (found?.hide_from_promo_list) return offerAlone(found, promoCode, 'vip promo validation');
  if (found && !ar) return offerAlone(found, promoCode, 'error validating non default promo with no ar code');

  const verdicts = await validateMultiplePromoCodes(candidates.flatMap((campaign) => getOfferCode(campaign) ?? []));
  const offers = filterValidWelcomeOffers(candidates, verdicts);
  if (offers.length === 0) throw new Error('No valid welcome offers found');
  return offers;
}
