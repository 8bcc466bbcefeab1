import { rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { queryClient } from '@varantis/sportsbook-shared';
import { betslipKeys } from '../bets/betslipKeys';
import { isWelcomeOfferCancelled, transitionWelcomeOffer, welcomeOfferStore$ } from './welcomeOfferStore';

/** A deposit and a bet change the offer wherever it shows: betslip, home page and promotions. */
export function invalidateWelcomeOffer(): void {
  const { welcomeOffer, welcomeOfferBanner } = rewardCenterQueryKeys;
  const keys = [betslipKeys.welcomeOfferStatus(), welcomeOffer.all, welcomeOfferBanner.all];
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
}

/** The first bet takes the offer with it, or ends it when another bonus had its place. */
export function onBetPlacedWithWelcomeOffer(): void {
  if (welcomeOfferStore$.state.peek() === 'idle') return;
  transitionWelcomeOffer(isWelcomeOfferCancelled() ? 'OFFER_EXPIRED' : 'BET_PLACED');
  invalidateWelcomeOffer();
}
