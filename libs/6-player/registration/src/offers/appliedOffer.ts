import { welcomeOffer$ } from '@varantis/sign-up-journey/flow';
import type { WelcomeOfferDetails } from '@varantis/sign-up-journey/offerContent';
import { observable } from '@varantis/state';

/** What the applied code promises. Whatever else the store holds belongs to another code. */
export const appliedOffer$ = observable((): WelcomeOfferDetails | null => {
  const details = welcomeOffer$.welcomeOfferDetails.get();
  return details && details.promoCode === welcomeOffer$.lastValidatedPromo.get() ? details : null;
});
