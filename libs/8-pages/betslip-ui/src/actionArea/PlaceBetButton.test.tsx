import { AuthStatus, authState } from '@varantis/core-auth';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { price, straight } from '../gallery/fixtures';
import { PlaceBetButton } from './PlaceBetButton';

const bet = straight('lions', { wager: 5, payout: 4.55 });
const moveTo = (decimal: number) =>
  act(() => {
    void betslipStore$.assign({
      pendingPriceOrLineChange: true,
      straights: [{ ...bet, odds: price('', decimal, '') }],
    });
  });
const press = () => fireEvent.press(screen.getByTestId('place-bet'));

function renderButton() {
  const onAction = jest.fn();
  authState.status.set(AuthStatus.AUTHENTICATED);
  betslipStore$.straights.set([bet]);
  render(<PlaceBetButton onAction={onAction} />);
  return onAction;
}

it('a bet is placed, and changed odds are accepted, only by a press that can have been meant for that', () => {
  const onAction = renderButton();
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

  // The old odds are back just before the finger lands.
  act(() => betslipStore$.pendingPriceOrLineChange.set(false));
  press();
  expect(onAction).toHaveBeenCalledTimes(2);
});

it('odds that never rest are accepted once they have been seen to move', () => {
  const onAction = renderButton();
  const moveFor = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 250) {
      moveTo(1.5 + passed / 10_000);
      act(() => jest.advanceTimersByTime(250));
    }
  };
  act(() => jest.advanceTimersByTime(5000));
  moveFor(750);
  press();
  expect(onAction).not.toHaveBeenCalled();
  moveFor(1500);
  press();
  expect(onAction).toHaveBeenCalledWith('acceptAndPlaceBet');

  // At rest again, the next odds have to be read.
  act(() => jest.advanceTimersByTime(2000));
  moveTo(1.4);
  press();
  expect(onAction).toHaveBeenCalledTimes(1);
});
