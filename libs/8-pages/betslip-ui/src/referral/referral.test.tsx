/*
 * Checks that a press made just as an offer appears or expires is not taken as an answer to it.
 * The offers are rendered through describeReview and BetReferralView, with the clock moved by hand
 * between presses.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { acceptOffer, type ReferralState } from '@varantis/betslip-data/referral';
import { BetReferralView } from './BetReferralModal';
import { describeReview } from './useBetAuthState';

// The rest of the module stays real; acceptOffer is replaced so that its calls can be counted.
jest.mock('@varantis/betslip-data/referral', () => ({
  ...jest.requireActual<object>('@varantis/betslip-data/referral'),
  acceptOffer: jest.fn(),
}));

const returnToBetslip = jest.fn();
/**
 * A different wager or state changes the key of the offer view and mounts it anew, while equal
 * arguments keep the mounted one.
 */
const offerOf = (wager: string, referralState: ReferralState = 'offerReceived') => (
  <BetReferralView
    review={describeReview({
      referralState,
      expirationDate: null,
      submittedBetData: null,
      offeredBetData: { betTypeLabel: 'Straight', wager, odds: '-110', payout: '', legs: [] } as never,
      furtherOffers: [],
    })}
    onReturnToBetslip={returnToBetslip}
    onRouteToMyBets={() => {}}
  />
);

// The first press comes at 0 ms, and the second right after the wager fell from $1500.00 to
// $200.00, so neither counts. A second later the same terms arrive again; they must not restart
// the wait, and the third press accepts.
it('a press accepts only an offer that the player can have read', () => {
  const press = () => fireEvent.press(screen.getByText('Accept'));
  const { rerender } = render(offerOf('$1500.00'));
  press();
  act(() => jest.advanceTimersByTime(1000));
  rerender(offerOf('$200.00'));
  press();
  expect(acceptOffer).not.toHaveBeenCalled();

  act(() => jest.advanceTimersByTime(1000));
  // The desk says it once more.
  rerender(offerOf('$200.00'));
  press();
  expect(acceptOffer).toHaveBeenCalledTimes(1);
});

// Here the terms stay the same and the state alone changes, which must also start a new wait
// before leaving works.
it('a press on an offer that has just expired does not leave it unread', () => {
  const press = () => fireEvent.press(screen.getByText('Return to Betslip'));
  const { rerender } = render(offerOf('$200.00'));
  act(() => jest.advanceTimersByTime(1000));
  rerender(offerOf('$200.00', 'offerExpired'));
  press();
  expect(returnToBetslip).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  press();
  expect(returnToBetslip).toHaveBeenCalledTimes(1);
});
