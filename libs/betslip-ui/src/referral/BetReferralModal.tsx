/*
 * Chooses one of three views for a bet under review: error, waiting or counter-offer. State and
 * bet data come from `useBetAuthState`, and the views report back through callbacks. Accepting and
 * rejecting go straight to the referral functions, while both ways out pass through local wrappers
 * that cancel the referral before calling the host.
 */
import { acceptOffer, cancelReferral, rejectOffer } from '@varantis/betslip-data/referral';
import { BetOfferView } from './BetOfferView';
import { BetReferralErrorView } from './BetReferralErrorView';
import { BetReferredView } from './BetReferredView';
import { useBetAuthState } from './useBetAuthState';

interface BetReferralModalProps {
  onReturnToBetslip: () => void;
  onRouteToMyBets: () => void;
}

/**
 * What the player sees while a trader has their bet. Accepting and rejecting change the placement's state,
 * which the host follows; the ways out end the review first.
 */
export function BetReferralModal({ onReturnToBetslip, onRouteToMyBets }: BetReferralModalProps) {
  const { referralState, expirationDate, showError, showOffer, submittedBetData, offeredBetData } = useBetAuthState();

  function returnToBetslip() {
    cancelReferral();
    onReturnToBetslip();
  }

  function routeToMyBets() {
    cancelReferral();
    onRouteToMyBets();
  }

  // Tested before `showOffer`, so the error view wins if both flags are set; with neither set the
  // waiting view appears.
  if (showError) {
    return (
      <BetReferralErrorView state={referralState} onRouteToMyBets={routeToMyBets} onReturnToBetslip={returnToBetslip} />
    );
  }
  if (!showOffer) {
    return (
      <BetReferredView state={referralState} expirationDate={expirationDate} onReturnToBetslip={returnToBetslip} />
    );
  }
  // An expired offer has no view of its own: while `showOffer` holds, 'offerExpired' reaches this
  // one as `isExpired`.
  return (
    <BetOfferView
      submittedBetData={submittedBetData}
      offeredBetData={offeredBetData}
      expirationDate={expirationDate}
      isExpired={referralState === 'offerExpired'}
      onAccept={() => void acceptOffer()}
      onReject={() => void rejectOffer()}
      onReturnToBetslip={returnToBetslip}
    />
  );
}
