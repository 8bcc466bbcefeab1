/*
 * Tests the text of the countdown, its behaviour over time, and which presses the two banners
 * accept. The animation is replaced by an empty component, so that only texts and buttons are
 * drawn. Fake timers are switched on before each test, because the countdown needs both its
 * interval and the clock under control.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { PickAndWin, PickAndWinWeb } from '.';
import { formatTime } from './countdown';

jest.mock('../animation/VectorAnimation', () => ({ VectorAnimation: () => null }));

const HELP = 'Vozizuz Spin Help';
const nothing = jest.fn();
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());

// The last case: 183,845 less two days of 86,400 leaves 11,045, which is 3 hours, 4 minutes and 5
// seconds.
it.each([
  [0, '00:00:00'],
  [3661, '01:01:01'],
  [86_399, '23:59:59'],
  [86_400, '1days 00:00:00'],
  [183_845, '2days 03:04:05'],
])('writes %d seconds as %s', (seconds, text) => expect(formatTime(seconds)).toBe(text));

it('counts down by the clock, stays at zero, and starts anew with a new time', () => {
  const banner = (pickResetAfterSeconds: number) => (
    <PickAndWin data={{ pickAmount: 3, picksType: 'BONUS', pickResetAfterSeconds }} onPress={nothing} />
  );
  const { rerender } = render(banner(3725));
  screen.getByText('Bonus Picks Expiring: 01:02:05');
  wait(1000);
  screen.getByText('Bonus Picks Expiring: 01:02:04');
  // The phone slept for an hour: no tick came, but the time has passed.
  jest.setSystemTime(Date.now() + 3_600_000);
  // The next tick measures against the clock: 3725 less two ticked seconds and 3600 slept leaves
  // 123, or 00:02:03. A counter lowered by one each tick would still show over an hour.
  wait(1000);
  screen.getByText('Bonus Picks Expiring: 00:02:03');
  // Well past the 123 seconds left, to show that the time does not go below zero.
  wait(200_000);
  screen.getByText('Bonus Picks Expiring: 00:00:00');
  rerender(banner(60));
  wait(1000);
  screen.getByText('Bonus Picks Expiring: 00:00:59');
});

it.each([
  ['phone', PickAndWin],
  ['web', PickAndWinWeb],
])('keeps the help button and the banner apart (%s)', (_name, Banner) => {
  const open = jest.fn();
  const help = jest.fn();
  const { rerender } = render(<Banner data={{ pickAmount: 1 }} onPress={open} onInfoPress={help} />);
  fireEvent.press(screen.getByRole('button', { name: HELP }));
  expect([open.mock.calls.length, help.mock.calls.length]).toEqual([0, 1]);
  fireEvent.press(screen.getByRole('button', { name: 'Play Pick and Win' }));
  expect([open.mock.calls.length, help.mock.calls.length]).toEqual([1, 1]);
  // With no help handler the button is disabled but still covers its place, so a press there must
  // not open the game.
  rerender(<Banner data={{ pickAmount: 1 }} onPress={open} />);
  fireEvent.press(screen.getByRole('button', { name: HELP }));
  expect(open).toHaveBeenCalledTimes(1);
});

// The help button is still there, so the query looks only for names that begin with "Play".
it('says when there are picks again, and offers no game until then', () => {
  render(<PickAndWin data={{ pickAmount: 0, pickResetAfterSeconds: 60 }} onPress={nothing} />);
  screen.getByText('PICK AGAIN IN 00:01:00');
  expect(screen.queryByRole('button', { name: /^Play/ })).toBeNull();
});
