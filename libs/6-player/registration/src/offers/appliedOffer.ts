import { welcomeOffer$ } from '@varantis/identity/flow';
import type { WelcomeOfferDetails } from '@varantis/identity/offerContent';
import { observable } from '@varantis/state';

/** What the applied code promises. Whatever else the store holds belongs to another code. */
export const appliedOffer$ = observable((): WelcomeOfferDetails | null => {
  const details = welcomeOffer$.welcomeOfferDetails.get();
  return details && details.promoCode === welcomeOffer$.lastValidatedPromo.get() ? details : null;
});
