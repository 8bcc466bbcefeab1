import { AuthStatus, authState } from '@varantis/core-auth';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { price, straight } from '../gallery/fixtures';
import { PlaceBetButton } from './PlaceBetButton';

it('a bet is placed, and changed odds are accepted, only by a press that can have been meant for that', () => {
  const bet = straight('lions', { wager: 5, payout: 4.55 });
  const moveTo = (decimal: number) =>
    act(() => {
      void betslipStore$.assign({
        pendingPriceOrLineChange: true,
        straights: [{ ...bet, odds: price('', decimal, '') }],
      });
    });
  const onAction = jest.fn();
  const press = () => fireEvent.press(screen.getByTestId('place-bet'));
  authState.status.set(AuthStatus.AUTHENTICATED);
  betslipStore$.straights.set([bet]);
  render(<PlaceBetButton onAction={onAction} />);
  press();
  expect(onAction).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(onAction.mock.calls).toEqual([['placeBet']]);

  moveTo(1.8);
  press();
  act(() => jest.advanceTimersByTime(399));
  // Nor does it accept the next price, unread as well.
  moveTo(1.7);
  act(() => jest.advanceTimersByTime(399));
  press();
  expect(onAction).toHaveBeenCalledTimes(1);

  act(() => jest.advanceTimersByTime(1));
  press();
  expect(onAction).toHaveBeenLastCalledWith('acceptAndPlaceBet');
});
