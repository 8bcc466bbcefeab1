/*
 * Tests the text field through its rendered input and its handle: password toggle, owned and held
 * values, delayed reports and validation. `setUp` renders the field and hands back what the tests
 * act on.
 */
import { createRef } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextField } from './TextField';
import type { TextFieldHandle } from './types';

/**
 * `entry` is a function so that each use finds the input as last rendered. It searches by the
 * label "Password", so a test that passes another label can't use it.
 */
const setUp = (props: Partial<Parameters<typeof TextField>[0]> = {}) => {
  const ref = createRef<TextFieldHandle>();
  const onChange = jest.fn();
  const view = render(<TextField ref={ref} label="Password" onChange={onChange} {...props} />);
  return { ...view, onChange, handle: ref.current!, entry: () => screen.getByLabelText('Password') };
};

test('a password is hidden until asked for', () => {
  const { entry } = setUp({ type: 'password' });
  expect(entry().props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByLabelText('Show password'));
  expect(entry().props.secureTextEntry).toBeFalsy();
  // The text is readable now, yet it must still be treated as a password, so correction stays off.
  expect(entry().props.autoCorrect).toBe(false);
  fireEvent.press(screen.getByLabelText('Hide password'));
  expect(entry().props.secureTextEntry).toBe(true);
});

test('the control of a disabled password field changes nothing', () => {
  const { entry } = setUp({ type: 'password', disabled: true });
  // The toggle is still drawn and found in a disabled field; it is the press that must have no
  // effect.
  fireEvent.press(screen.getByLabelText('Show password'));
  expect(entry().props.secureTextEntry).toBe(true);
});

test('the value of the owner wins over what was typed, also in the handle', () => {
  const { entry, handle, rerender } = setUp({ value: 5 });
  // Typing puts "56" into the held value, but the owner still passes 5, so "5" stays on show.
  fireEvent.changeText(entry(), '56');
  expect(entry().props.value).toBe('5');
  // No ref is passed this time, so `handle` is the object from the first render. It reads the new
  // value because it looks into the shared state and keeps no copy.
  rerender(<TextField label="Password" value="555-0100" />);
  expect(entry().props.value).toBe('555-0100');
  expect(handle.getValue()).toBe('555-0100');
});

test('the handle reads and writes the held value at once', () => {
  const { entry, handle } = setUp();
  act(() => handle.setValue('new'));
  expect(handle.getValue()).toBe('new');
  expect(entry().props.value).toBe('new');
  act(() => handle.reset());
  expect(handle.getValue()).toBe('');
});

test('a delayed report holds only the last text and is not lost on leaving the field', () => {
  const { entry, onChange } = setUp({ debounceOnChangeValue: 300 });
  fireEvent.changeText(entry(), 'a');
  fireEvent.changeText(entry(), 'ab');
  expect(onChange).not.toHaveBeenCalled();
  // Needs Jest's fake timers to be on. The wait counts from "ab", because that text replaced the
  // waiting "a".
  act(() => jest.advanceTimersByTime(300));
  expect(onChange.mock.calls).toEqual([['ab']]);
  fireEvent.changeText(entry(), 'abc');
  // Leaving the field sends "abc" before its 300 ms are over.
  fireEvent(entry(), 'blur');
  expect(onChange).toHaveBeenLastCalledWith('abc');
  act(() => jest.advanceTimersByTime(300));
  // Two calls are "ab" and "abc"; a third would mean that the blur left the timer running.
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('validation shows its message until the text changes', () => {
  const { entry, handle } = setUp({ validator: (text) => (text.length < 8 ? 'Use 8 characters or more.' : undefined) });
  fireEvent.changeText(entry(), 'short');
  // "short" has 5 characters, under the 8 asked for. `act` is needed because validating sets
  // state.
  act(() => expect(handle.validate()).toBe(false));
  expect(screen.getByText('Use 8 characters or more.')).toBeOnTheScreen();
  // The message goes because any change clears it; the new text has not been validated at this
  // point.
  fireEvent.changeText(entry(), 'long enough');
  expect(screen.queryByText('Use 8 characters or more.')).toBeNull();
});
