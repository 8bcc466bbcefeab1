import { render, screen } from '@testing-library/react-native';
import { authState } from '@varantis/core-auth';
import { useAccountClosureV2Flag } from '@varantis/feature-flags';
import { MoneyLeft } from './MoneyLeft';

jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual<object>('@varantis/feature-flags'),
  useAccountClosureV2Flag: jest.fn(),
}));

it.each([
  [true, 'Withdraw it first, or you have to reopen the account for that.'],
  [false, 'Withdraw it first: a closed account pays nothing out.'],
])('speaks of reopening the account only where the app offers it: %s', (isOffered, advice) => {
  jest.mocked(useAccountClosureV2Flag).mockReturnValue(isOffered);
  authState.user.set({ playableCashBalanceInCents: 1250 } as never);
  render(<MoneyLeft />);
  expect(screen.getByText(`You still have $12.50 in your account. ${advice}`)).toBeTruthy();
});
