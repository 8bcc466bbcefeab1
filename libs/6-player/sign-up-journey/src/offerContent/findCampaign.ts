/*
 * Narrows the campaigns to those that carry a promo code, and then to the one for a state.
 */
import type { Campaign, CampaignListResponse } from './campaignSchema';

export const findMatchingCampaigns = ({ entries }: CampaignListResponse, promoCode: string): Campaign[] =>
  entries.filter(({ promo_code_group_reference: groups }) =>
    groups.some(({ code }) => code?.includes(promoCode.toUpperCase())),
  );

/** A campaign that stands alone counts everywhere. */
export function pickCampaignByState(campaigns: readonly Campaign[], jurisdictionCode: string): Campaign | undefined {
  if (campaigns.length < 2) return campaigns[0];
  const runsIn = (state: string) => campaigns.find(({ states }) => states.includes(state));
  // "Default" is tried only when no campaign names the state; without either the result is
  // undefined.
  return runsIn(jurisdictionCode.toUpperCase()) ?? runsIn('Default');
}
