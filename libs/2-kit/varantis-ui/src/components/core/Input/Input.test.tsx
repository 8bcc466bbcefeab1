/*
 * Tests Input through what a user sees and what onChange receives, and calls the caret and icon
 * helpers directly. In the caret tables a bar marks the caret within the text. The phone test
 * wraps Input in owned, because the new text must come back as value before it can be shown.
 */
import { createRef } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { owned } from '../../../gallery/owned';
import { caretIn, pushesOut } from './caret';
import { Input } from './Input';
import { inputTypes } from './inputTypes';
import { resolveIconComponents } from './resolveIconComponents';
import type { InputHandle } from './types';

// Runs over the whole of inputTypes, so a new type that gives no handle fails here.
test.each(inputTypes)('an input of type %s draws and gives its owner a handle', (type) => {
  const ref = createRef<InputHandle>();
  render(<Input ref={ref} type={type} accessibilityLabel="Example" />);
  expect(ref.current).toEqual({ focus: expect.any(Function), blur: expect.any(Function) });
});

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
  // The same mock stays in use, so a count still at one proves that the disabled box reported
  // nothing.
  rerender(<Input type="checkbox" value={value} onChange={onChange} disabled />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChange).toHaveBeenCalledTimes(1);
});

// A comma is read by the digits behind it: "7,50" keeps its cents, while "1,23" that grows to
// "1,234" becomes a thousand. A refused entry such as "twenty" still calls onChange, with the text
// that was shown before.
test.each([
  ['', '12345.678e', '12,345.67'],
  ['1,234', '1,23', '123'],
  ['7,5', '7,50', '7,50'],
  ['1,23', '1,234', '1,234'],
  ['', '٢٠', '20'],
  ['50', 'twenty', '50'],
  ['50', '', ''],
])('an amount that showed %j shows %j as %j', (value, typed, shown) => {
  const onChange = jest.fn();
  render(<Input type="currency-input" accessibilityLabel="Amount" value={value} onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('Amount'), typed);
  expect(onChange).toHaveBeenCalledWith(shown);
});

// In the second row "34" stands behind the caret. "12,934" holds five digits, so the caret goes
// behind the third of them, at position 4.
test.each([
  ['a digit that brings a comma', '123', '9|123', '9|,123'],
  ['a digit behind a comma', '1,234', '1,29|34', '12,9|34'],
  ['a deleted digit that takes the comma along', '1,234', '1,2|4', '12|4'],
  ['a deleted comma', '1,234', '1|234', '1|,234'],
  ['a refused letter', '123', '12x|3', '12|3'],
  ['a refused digit behind a point', '12.50', '12.3|50', '12.|50'],
  ['a point that cuts off digits', '12,345', '1.|2,345', '1.|23'],
  ["the player's own comma", '12,345', '1,234,|5', '1234,|5'],
  ['a deleted digit of a phone number', '601-455-0134', '601-|55-0134', '601-|550-134'],
  ['a digit in its place', '601-550-134', '601-5|550-134', '601-5|55-0134'],
  ['a country code that is taken away', '917-123-4567', '+1 917|123-4568', '917|-123-4568'],
])('the caret stays between the same digits after %s', (_case, before, typed, shown) => {
  // The index of the bar equals the caret position once the bar is taken out.
  const [text, caret] = [typed.replace('|', ''), typed.indexOf('|')];
  expect(caretIn(shown.replace('|', ''), text, caret, before)).toBe(shown.indexOf('|'));
});

test.each([
  ['a digit that moves the comma', '1,2934', 4, '12,934', 4],
  ['a refused letter', '1,x234', 3, '1,234', 2],
])('a phone is told where the caret belongs after %s', (_case, text, caret, shown, position) => {
  // The fake text box lacks it.
  const setSelection = jest.fn();
  // Set on the prototype before the render, so that the instance made by the render finds it.
  Object.assign(TextInput.prototype as object, { setSelection });
  const Owner = owned(Input);
  render(<Owner type="currency-input" accessibilityLabel="Amount" value="1,234" />);
  const entry = screen.getByLabelText('Amount');
  act(() => {
    // Only the change event carries the caret; changeText brings just the text. One act holds
    // both, so the checks below see the result of the pair.
    fireEvent(entry, 'change', { nativeEvent: { text, selection: { start: caret, end: caret } } });
    fireEvent.changeText(entry, text);
  });
  expect(screen.getByDisplayValue(shown)).toBeOnTheScreen();
  expect(setSelection.mock.lastCall).toEqual([position, position]);
});

// "129345" keeps "12" and still ends in "345", so the 9 would push the 5 out. "123459" only adds
// at the end, and "54321-6789" is another text altogether, so neither is refused.
test.each([
  ['12345', '129345', true],
  ['12345', '123459', false],
  ['1234', '12934', false],
  ['A1A 1A1', 'A1BA 1A1', true],
  ['12345', '54321-6789', false],
])('a field of five or six signs that shows %j refuses %j: %j', (shown, typed, isRefused) =>
  expect(pushesOut(typed, shown, shown.startsWith('A') ? 6 : 5)).toBe(isRefused),
);

test('an icon with a press handler becomes a button', () => {
  const onPress = jest.fn();
  render(<>{resolveIconComponents('ui_close', 'Icon', { onPress })}</>);
  fireEvent.press(screen.getByLabelText('Button ui_close'));
  expect(onPress).toHaveBeenCalledTimes(1);
  // The cast gets an array past the types: what is no icon must give null and not throw.
  expect(resolveIconComponents(['ui_close'] as never, 'Icon')).toBeNull();
});
