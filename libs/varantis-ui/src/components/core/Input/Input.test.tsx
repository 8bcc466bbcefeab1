/*
 * Renders the inputs and checks what reaches the caller's callbacks: the next value of a checkbox,
 * the cleaned text of an amount and the press on an icon.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Input } from './Input';
import { inputTypes } from './inputTypes';
import { resolveIconComponents } from './resolveIconComponents';

test.each(inputTypes)('an input of type %s draws', (type) => {
  render(<Input type={type} accessibilityLabel="Example" />);
});

// Each row holds the value, whether the box shows as checked, and what a press reports. Only 'on'
// counts as checked here; the word 'yes' doesn't.
test.each([
  ['yes', false, 'true'],
  ['on', true, 'false'],
  ['', false, 'true'],
])('a checkbox with the value %j', (value, checked, next) => {
  const onChange = jest.fn();
  const { rerender } = render(<Input type="checkbox" value={value} onChange={onChange} />);
  expect(screen.getByRole('checkbox', { checked })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChange).toHaveBeenCalledWith(next);
  // The count stays at 1, so the press on the disabled box was not reported.
  rerender(<Input type="checkbox" value={value} onChange={onChange} disabled />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('an amount is grouped as it is typed', () => {
  const onChange = jest.fn();
  render(<Input type="currency-input" accessibilityLabel="Amount" onChange={onChange} />);
  // The letter is dropped, the cents are cut and not rounded, and a comma is set: 12,345.67.
  fireEvent.changeText(screen.getByLabelText('Amount'), '12345.678e');
  expect(onChange).toHaveBeenCalledWith('12,345.67');
});

test('an icon with a press handler becomes a button', () => {
  const onPress = jest.fn();
  render(<>{resolveIconComponents('ui_close', 'Icon', { onPress })}</>);
  fireEvent.press(screen.getByLabelText('Button ui_close'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(resolveIconComponents(['ui_close'] as never, 'Icon')).toBeNull();
});
