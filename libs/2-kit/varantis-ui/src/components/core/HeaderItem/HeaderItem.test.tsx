/*
 * Guards the difference between a zero amount and an unknown one.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { BalanceDisplay } from './BalanceDisplay';

it('shows zero amounts, and nothing while the balance is unknown', () => {
  const balance$ = observable<number | null>(0);
  render(<BalanceDisplay balance={balance$} rewardCredits={0} />);
  expect(screen.getByText('$0.00')).toBeTruthy();
  expect(screen.getByText('0 Reward Credits')).toBeTruthy();
  // Setting the observable re-renders the mounted component, so act lets that finish before the
  // check.
  act(() => balance$.set(null));
  expect(screen.toJSON()).toBeNull();
});
