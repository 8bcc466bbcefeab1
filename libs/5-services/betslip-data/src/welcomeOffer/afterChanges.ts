import { rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { queryClient } from '@varantis/sportsbook-shared';
import { isWelcomeOfferCancelled, transitionWelcomeOffer, welcomeOfferStore$ } from './welcomeOfferStore';

async function askAnew(queryKey: readonly unknown[]): Promise<void> {
  // The first answer may be on its way still, from before the change. Invalidating alone would settle for it.
  await queryClient.cancelQueries({ queryKey });
  await queryClient.invalidateQueries({ queryKey });
}

/** A sign-up, a deposit and a bet change the offer wherever it shows: betslip, home page and promotions. */
export function invalidateWelcomeOffer(): void {
  const { welcomeOffer, welcomeOfferBanner } = rewardCenterQueryKeys;
  for (const { all } of [welcomeOffer, welcomeOfferBanner]) void askAnew(all);
}

/** The first bet takes the offer with it, or ends it when another bonus had its place. */
export function onBetPlacedWithWelcomeOffer(): void {
  if (welcomeOfferStore$.state.peek() === 'idle') return;
  transitionWelcomeOffer(isWelcomeOfferCancelled() ? 'OFFER_EXPIRED' : 'BET_PLACED');
  invalidateWelcomeOffer();
}
