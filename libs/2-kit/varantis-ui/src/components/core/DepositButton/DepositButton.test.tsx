/*
 * Checks the short form of balances, what the button shows for zero and for no balance, and which
 * handler a press calls.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DepositButton } from './DepositButton';
import { formatBalance } from './formatBalance';

jest.mock('../../../haptics/haptic', () => ({ haptic: jest.fn() }));

// The steps meet at exact amounts: 999.999 still gets two decimals and no comma, while 1000 drops
// the cents. 9999.99 is cut to 9,999, yet 99,999 rounds up to 100.0K.
it.each([
  [null, 'Deposit'],
  [0, 'Deposit'],
  [999.999, '$1000.00'],
  [1000, '$1,000'],
  [9999.99, '$9,999'],
  [10_000, '$10.0K'],
  [99_999, '$100.0K'],
  [100_000, '$100K'],
  [999_999, '$999K'],
  [1_000_000, '$1.00M'],
  [9_999_999, '$10.00M'],
  [10_000_000, '$10.0M'],
  [12_345_678, '$12.3M'],
  [100_000_000, '$100M'],
  [123_456_789, '$123M'],
  [-5, '-$5.00'],
  [-1500.5, '-$1,501'],
])('writes %p as %s', (amount, text) => {
  expect(formatBalance(amount)).toBe(text);
});

// Formatting zero directly gives "Deposit", so "$0.00" here shows that the button treats zero as a
// known balance.
it('shows a balance of zero, and "Deposit" only when none is known', () => {
  render(<DepositButton balance={0} formatBalance />);
  expect(screen.getByText('$0.00')).toBeTruthy();
  screen.rerender(<DepositButton balance={null} formatBalance />);
  expect(screen.getByText('Deposit')).toBeTruthy();
});

it('calls the press handler, or the click handler without one, and neither when disabled', () => {
  const onPress = jest.fn();
  const onClick = jest.fn();
  const press = () => fireEvent.press(screen.getByRole('button'));
  render(<DepositButton onPress={onPress} onClick={onClick} />);
  press();
  screen.rerender(<DepositButton onClick={onClick} />);
  press();
  screen.rerender(<DepositButton onClick={onClick} disabled />);
  press();
  // Three presses leave one call each: onPress wins over onClick, and the disabled press adds
  // none.
  expect([onPress.mock.calls.length, onClick.mock.calls.length]).toEqual([1, 1]);
});
