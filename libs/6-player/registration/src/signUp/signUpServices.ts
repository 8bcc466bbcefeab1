/*
 * Sends what follows once an account is open: the claim of a promo code, the opt-in to rewards and
 * the choice about marketing mails. The claim alone goes through `createOutcomes`, whose
 * `readRecord` can look the result up in the welcome offer's status. The other two are plain
 * requests, and their errors go straight to the caller.
 */
import { getEmailPreferences, patchEmailPreferences } from '@varantis/account-flow/emailPreferences';
import { ownerOfRequest } from '@varantis/core-auth';
import { ApiGatewayClient, createOutcomes, expectOwnAnswer, pathSegment } from '@varantis/core-networking';
import { getProduct } from '@varantis/sign-up-journey/offerContent';
import { MAY_TAKE_MS, unmadeChange$ } from '@varantis/responsible-gaming/outcomes';
import { fetchWelcomeOfferStatus } from '@varantis/reward-center-data/welcomeOffer';
import { playerScope } from '@varantis/platform';
import { z } from 'zod';
import { getGrowthBase, getSbBase } from '../offers/promoCodeApi';

interface PromoClaim {
  promoCode: string;
  playerId: string;
  rewardsJwt?: string;
  mfaToken?: string;
}

const ClaimedSchema = z.object({ promoCode: z.string().nullish() });

/** For whoever is no longer where the success screen would tell. */
export const tellOfLostOffer = (): void =>
  unmadeChange$.set({
    title: 'Your welcome bonus wasn’t applied',
    body: 'This can happen occasionally and isn’t something you did. Please contact Customer Support before you deposit for it.',
  });

export const claims = createOutcomes<{ promoCode: string }, void>({
  name: 'promo-code',
  request: z.object({ promoCode: z.string() }),
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  // Both sides are upper-cased, so a held `BONUS10` settles a claim for `bonus10`. A different
  // code gives undefined instead of `done`.
  async readRecord({ promoCode }) {
    const held = ClaimedSchema.parse(await fetchWelcomeOfferStatus()).promoCode ?? '';
    return held.toUpperCase() === promoCode.toUpperCase() ? { done: undefined } : undefined;
  },
  onLateOutcome: ({ state }) => state === 'failed' && tellOfLostOffer(),
});

/** Gives the new player what their code promised. Fails only when they don't get it. */
export async function claimPromoCode({ promoCode, playerId, rewardsJwt, mfaToken }: PromoClaim): Promise<void> {
  const url = `${getGrowthBase()}/v4/customer/promocode/${pathSegment(promoCode)}/claim`;
  // `JSON.stringify` drops undefined keys, so a claim without `rewardsJwt` or `mfaToken` sends a
  // body that simply lacks them.
  const body = JSON.stringify({ origin: 'registration', product: getProduct(), rewardsJwt, mfaToken });
  const outcome = await claims.send(promoCode, { promoCode }, async () =>
    expectOwnAnswer(await ApiGatewayClient.post(url, body, { playerId })),
  );
  if (outcome.state === 'failed') throw outcome.error;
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
  // Marked before the read: if another player has taken over by the time the preferences arrive,
  // nothing is written.
  const player = playerScope.mark();
  const preferences = await getEmailPreferences(account);
  if (!playerScope.isCurrent(player)) return;
  // The spread comes first so that the two flags win over what was read. They are opposites: a yes
  // gives `true` and `false`, a no gives `false` and `true`.
  const body = { ...preferences, emailMarketingActivated: isWanted, hasOptedOutAllMarketing: !isWanted };
  await patchEmailPreferences({ ...account, body });
}
