import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { acceptOffer } from '@varantis/betslip-data/referral';
import { BetReferralView } from './BetReferralModal';
import { describeReview } from './useBetAuthState';

jest.mock('@varantis/betslip-data/referral', () => ({
  ...jest.requireActual<object>('@varantis/betslip-data/referral'),
  acceptOffer: jest.fn(),
}));

const offerOf = (wager: string) => (
  <BetReferralView
    review={describeReview({
      referralState: 'offerReceived',
      expirationDate: null,
      submittedBetData: null,
      offeredBetData: { betTypeLabel: 'Straight', wager, odds: '-110', payout: '', legs: [] } as never,
      furtherOffers: [],
    })}
    onReturnToBetslip={() => {}}
    onRouteToMyBets={() => {}}
  />
);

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
