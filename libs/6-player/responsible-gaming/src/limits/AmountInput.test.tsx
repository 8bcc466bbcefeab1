import { fireEvent, render, screen } from '@testing-library/react-native';
import { CurrencyInput } from './AmountInput';

it.each([
  ['12,50', '1250'],
  ['٢٠', '2000'],
  ['', ''],
  // No more than a decimal point: the limit stays, until an amount follows.
  [',', '0'],
  ['.', '0'],
])('a daily limit of $20 that is overtyped with "%s" becomes "%s"', (typed, cents) => {
  const change = jest.fn();
  render(<CurrencyInput label="Daily deposit limit" value="2000" onChange={change} />);
  fireEvent.changeText(screen.getByLabelText('Daily deposit limit'), typed);
  expect(change).toHaveBeenLastCalledWith(cents);
});
