/*
 * Presses the buttons of the overlay with fake time and mocked answers, to show which presses
 * count. Two things hold a press back: an answer on its way, and content that has not been on
 * screen long enough. `reaffirmations` is the real object, so a test can set the state of an open
 * answer by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { authService } from '@varantis/core-auth';
import { GamingLimitsReaffirmationOverlay } from './GamingLimitsReaffirmationOverlay';
import { reaffirmations } from './usePendingLimits';

/**
 * Never settles, so an answer stays on its way for as long as a test needs.
 */
const noAnswer = () => new Promise<boolean>(() => {});
const row = { type: 'Deposit Limit', interval: 'Daily', increasesTo: '$100', takesEffectAt: 'today' };
/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names start with `mock`. The hook reads this one on each render, so a new value shows
 * after a rerender.
 */
let mockRows = [row];
const mockAnswers = { accept: jest.fn(noAnswer), reject: jest.fn(noAnswer), isChecking: false };
jest.mock('expo-router', () => ({ usePathname: () => '/' }));
jest.mock('./usePendingLimits', () => ({
  ...jest.requireActual<object>('./usePendingLimits'),
  useLimitsNeedingReaffirmation: () => ({ data: mockRows }),
  useReaffirmPendingLimits: () => mockAnswers,
}));

it('sends no second answer beside one that is on its way, however slow, and another one once it is lost', async () => {
  render(<GamingLimitsReaffirmationOverlay />);
  act(() => jest.advanceTimersByTime(1000));
  const keep = () => act(() => fireEvent.press(screen.getByRole('button', { name: 'Keep My Current Limits' })));
  act(() => fireEvent.press(screen.getByRole('button', { name: 'Accept New Limits' })));
  keep();
  expect(mockAnswers.accept).toHaveBeenCalledTimes(1);
  expect(mockAnswers.reject).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  keep();
  expect(mockAnswers.reject).not.toHaveBeenCalled();
  screen.getByText('We’re still saving your answer');
  const request = { playerId: '1', kind: 'deposit' as const, didAcceptNewLimits: true };
  // Once the answer counts as lost, the run that still waits for it no longer blocks the other
  // choice.
  act(() => reaffirmations.open$.set({ deposit: { state: 'findingOut', request } }));
  keep();
  expect(mockAnswers.reject).toHaveBeenCalledTimes(1);
});

it('accepts no limit that has only just been added to the others', () => {
  // The first test has pressed this same mock.
  mockAnswers.accept.mockClear();
  const { rerender } = render(<GamingLimitsReaffirmationOverlay />);
  act(() => jest.advanceTimersByTime(1000));
  mockRows = [row, { ...row, interval: 'Weekly' }];
  rerender(<GamingLimitsReaffirmationOverlay />);
  const accept = () => act(() => fireEvent.press(screen.getByRole('button', { name: 'Accept New Limits' })));
  accept();
  // The new row makes the list another one, and its time on screen starts again.
  expect(mockAnswers.accept).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  accept();
  expect(mockAnswers.accept).toHaveBeenCalledTimes(1);
});

it('takes no tap that was meant for what it covers', () => {
  const logout = jest.spyOn(authService, 'logout').mockResolvedValue();
  render(<GamingLimitsReaffirmationOverlay />);
  const press = () => act(() => fireEvent.press(screen.getByRole('button', { name: 'Not now, log me out' })));
  press();
  expect(logout).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(logout).toHaveBeenCalledTimes(1);
});
