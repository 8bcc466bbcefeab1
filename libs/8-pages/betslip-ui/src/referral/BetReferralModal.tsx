import { acceptOffer, cancelReferral, rejectOffer } from '@varantis/betslip-data/referral';
import { BetOfferView } from './BetOfferView';
import { BetReferralErrorView } from './BetReferralErrorView';
import { BetReferredView } from './BetReferredView';
import { useBetAuthState, type describeReview } from './useBetAuthState';

interface BetReferralModalProps {
  onReturnToBetslip: () => void;
  onRouteToMyBets: () => void;
}

interface BetReferralViewProps extends BetReferralModalProps {
  review: ReturnType<typeof describeReview>;
}

/** The view that belongs to where a review stands. */
export function BetReferralView({ review, onReturnToBetslip, onRouteToMyBets }: BetReferralViewProps) {
  const { referralState, expirationDate, showError, showOffer, submittedBetData, offeredBetData, furtherOffers } =
    review;
  if (showError) return <BetReferralErrorView state={referralState} {...{ onRouteToMyBets, onReturnToBetslip }} />;
  if (!showOffer) return <BetReferredView state={referralState} {...{ expirationDate, onReturnToBetslip }} />;
  return (
    <BetOfferView
      // A press that was meant for other terms accepts nothing, and one for an offer that has just expired leaves nothing.
      key={JSON.stringify([referralState, offeredBetData, furtherOffers])}
      submittedBetData={submittedBetData}
      offeredBetData={offeredBetData}
      furtherOffers={furtherOffers}
      expirationDate={expirationDate}
      isExpired={referralState === 'offerExpired'}
      onAccept={() => void acceptOffer()}
      onReject={() => void rejectOffer()}
      onReturnToBetslip={onReturnToBetslip}
    />
  );
}

/**
 * What the player sees while a trader has their bet. Accepting and rejecting change the placement's state,
 * which the host follows; the ways out end the review first.
 */
export function BetReferralModal({ onReturnToBetslip, onRouteToMyBets }: BetReferralModalProps) {
  const review = useBetAuthState();

  function returnToBetslip() {
    cancelReferral();
    onReturnToBetslip();
  }

  function routeToMyBets() {
    cancelReferral();
    onRouteToMyBets();
  }

  return <BetReferralView review={review} onReturnToBetslip={returnToBetslip} onRouteToMyBets={routeToMyBets} />;
}
