/*
 * Makes the platform calls that follow a new account: claiming a promo code, joining the rewards
 * and storing the marketing choice. None depends on another, and none catches its errors, so a
 * failure reaches the caller, who decides whether it matters.
 */
import { getEmailPreferences, patchEmailPreferences } from '@varantis/account-flow/emailPreferences';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { getProduct } from '../offers/brands';
import { getGrowthBase, getSbBase } from '../offers/promoCodeApi';

interface PromoClaim {
  promoCode: string;
  playerId: string;
  rewardsJwt?: string;
  mfaToken?: string;
}

/** Gives the new player what their code promised. */
export async function claimPromoCode({ promoCode, playerId, rewardsJwt, mfaToken }: PromoClaim): Promise<void> {
  const url = `${getGrowthBase()}/v4/customer/promocode/${pathSegment(promoCode)}/claim`;
  // `JSON.stringify` leaves out undefined fields, so a claim without a token sends just the origin
  // and the product.
  const body = JSON.stringify({ origin: 'registration', product: getProduct(), rewardsJwt, mfaToken });
  await ApiGatewayClient.post(url, body, { playerId });
}

export async function enrollVarantisRewards({ playerId }: { playerId: string }): Promise<void> {
  const url = `${getSbBase()}/v3/varantis/accounts/${playerId}/rewardsOptIn`;
  await ApiGatewayClient.post(url, undefined, { PlayerId: playerId, 'X-Platform-Type': 'M' });
}

/** Writes what the player chose on the last step, and leaves their other mails as they are. */
export async function saveMarketingChoice(
  account: { jurisdictionCode: string; universe: string; playerId: string },
  isWanted: boolean,
): Promise<void> {
  // The read must come first: if it fails, nothing is written.
  const preferences = await getEmailPreferences(account);
  // The choice comes after the spread so that it wins over the stored values. The two flags are
  // opposites: a yes gives true and false.
  const body = { ...preferences, emailMarketingActivated: isWanted, hasOptedOutAllMarketing: !isWanted };
  await patchEmailPreferences({ ...account, body });
}
