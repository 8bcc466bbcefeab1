/*
 * Checks which sentences `MoneyLeft` shows for a given balance, with the flag and the balance hook
 * replaced by mocks.
 */
import { render, screen } from '@testing-library/react-native';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { useAccountHeaderBalanceInfo } from '../balance/useAccountHeaderBalanceInfo';
import { MoneyLeft } from './MoneyLeft';

// The real module is spread in first, so that just this one hook is replaced and its other exports
// keep working.
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual<object>('@varantis/feature-flags'),
  useAccountClosureV2Flag: jest.fn(),
}));
jest.mock('../balance/useAccountHeaderBalanceInfo', () => ({ useAccountHeaderBalanceInfo: jest.fn() }));

/**
 * `balance` is spread last, so a test can override the default of 0 for `nonPlayableCents`.
 */
const show = (balance: object) => {
  jest.mocked(useAccountHeaderBalanceInfo).mockReturnValue({ nonPlayableCents: 0, ...balance } as never);
  render(<MoneyLeft />);
};

it.each([
  [true, 'Withdraw it first, or you have to reopen the account for that.'],
  [false, 'Withdraw it first: a closed account pays nothing out.'],
])('speaks of reopening the account only where the app offers it: %s', (isOffered, advice) => {
  jest.mocked(useAccountClosureV2Flag).mockReturnValue(isOffered);
  show({ playableCents: 1250 });
  expect(screen.getByText(`You still have $12.50 in your account. ${advice}`)).toBeTruthy();
  expect(screen.queryByText(/is tied to/)).toBeNull();
});

it('speaks of money, too, that can’t be withdrawn before', () => {
  // The two amounts are added up: 8,000 + 10,000 cents are 18,000, shown as $180.00. With 0
  // playable cents the sentence about withdrawing has to be absent.
  show({ playableCents: 0, nonPlayableCents: 8000, tiedToPromotionsCents: 10_000 });
  expect(screen.getByText(/^\$180.00 of your money is tied to a casino bonus or to another state/)).toBeTruthy();
  expect(screen.queryByText(/You still have/)).toBeNull();
});
