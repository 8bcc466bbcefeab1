import { observable } from '@varantis/state';
import type { WelcomeOfferDetails } from './WelcomeOfferDetails';
import { welcomeOffer$ } from './welcomeOfferStore';

/** What the applied code promises. Whatever else the store holds belongs to another code. */
export const appliedOffer$ = observable((): WelcomeOfferDetails | null => {
  const details = welcomeOffer$.welcomeOfferDetails.get();
  return details && details.promoCode === welcomeOffer$.lastValidatedPromo.get() ? details : null;
});
