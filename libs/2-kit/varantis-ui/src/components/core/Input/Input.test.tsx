import { createRef } from 'react';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { caretAfterCleaning } from './currencyInput';
import { Input } from './Input';
import { inputTypes } from './inputTypes';
import { resolveIconComponents } from './resolveIconComponents';
import type { InputHandle } from './types';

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
  rerender(<Input type="checkbox" value={value} onChange={onChange} disabled />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChange).toHaveBeenCalledTimes(1);
});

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

test.each<[string, string, number, string?]>([
  ['a digit that brings a comma', '9|123', 1],
  ['a digit behind a comma', '1,29|34', 4],
  ['a deleted digit that takes the comma along', '1,2|4', 2, '1,234'],
  ['a deleted comma', '1|234', 1],
  ['a refused letter', '12x|3', 2],
  ['a point that cuts off digits', '1.|2,345', 2],
  ["the player's own comma", '7,|5', 2],
])('the caret of an amount stays at its digit after %s', (_case, typed, position, shown = '') => {
  expect(caretAfterCleaning(typed.replace('|', ''), typed.indexOf('|'), shown)).toBe(position);
});

test('an icon with a press handler becomes a button', () => {
  const onPress = jest.fn();
  render(<>{resolveIconComponents('ui_close', 'Icon', { onPress })}</>);
  fireEvent.press(screen.getByLabelText('Button ui_close'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(resolveIconComponents(['ui_close'] as never, 'Icon')).toBeNull();
});
