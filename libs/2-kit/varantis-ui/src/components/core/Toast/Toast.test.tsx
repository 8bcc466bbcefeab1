/*
 * Advances jest's timers to check that repeating a text starts its time afresh.
 */
import { act, render, screen } from '@testing-library/react-native';

import { showToast, ToastHost } from './Toast';

test('each message shows for its own time, also when it is repeated', () => {
  render(<ToastHost />);
  act(() => showToast('Copied'));
  act(() => jest.advanceTimersByTime(3000));
  act(() => showToast('Copied'));
  act(() => jest.advanceTimersByTime(3000));
  // 6000 ms after the first call, yet only 3000 of the second's 3500.
  expect(screen.getByText('Copied')).toBeTruthy();
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText('Copied')).toBeNull();
});
