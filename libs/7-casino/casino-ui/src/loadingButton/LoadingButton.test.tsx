/*
 * Tests when the button reports that its outcome has been shown, when it accepts a press, and how
 * stored statuses are read. `button` builds the element for a status and `wait` moves Jest's fake
 * clock inside `act`, so the tests step through the delays without real waiting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { LoadingButton, type LoadingButtonStatus, mapOptInStatus } from './LoadingButton';

const onPress = jest.fn();
const button = (status: LoadingButtonStatus, onReset: () => void, disableFillAnimation = false) => (
  <LoadingButton text="Opt In" {...{ status, onPress, onReset, disableFillAnimation }} />
);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => onPress.mockClear());

// With the fill the reset comes after 1500 ms of delay and 300 ms of draining, so 1700 is too
// early and 1900 is enough. Without it there is only the delay: 1490 against 1510.
it.each([
  ['with the fill', false, 1700, 200],
  ['without it', true, 1490, 20],
])('asks for its reset once the outcome has been shown, %s', (_name, disableFillAnimation, before, after) => {
  const stale = jest.fn();
  const onReset = jest.fn();
  const { rerender } = render(button('pending', stale, disableFillAnimation));
  rerender(button('success', stale, disableFillAnimation));
  wait(1000);
  // The callback is swapped while the delay runs: the new one must be called, and the swap must
  // not start the delay again.
  rerender(button('success', onReset, disableFillAnimation));
  wait(before - 1000);
  expect(onReset).not.toHaveBeenCalled();
  wait(after);
  expect([onReset.mock.calls.length, stale.mock.calls.length]).toEqual([1, 0]);
});

it('drops the reset of a status that has moved on', () => {
  const onReset = jest.fn();
  const { rerender } = render(button('error', onReset));
  wait(1000);
  rerender(button('pending', onReset));
  wait(5000);
  expect(onReset).not.toHaveBeenCalled();
});

it('takes a press only while nothing is under way', () => {
  const { rerender } = render(button('pending', jest.fn()));
  fireEvent.press(screen.getByText('Opt In'));
  rerender(button('idle', jest.fn()));
  fireEvent.press(screen.getByText('Opt In'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it.each([
  ['pending', 'pending'],
  ['completed', 'success'],
  ['alert', 'error'],
  ['idle', 'idle'],
  [undefined, 'idle'],
])('reads the status %p as %s', (status, expected) => expect(mapOptInStatus(status)).toBe(expected));
