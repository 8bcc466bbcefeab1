/*
 * Checks how changed text is read as a code, and how the rendered field acts on that reading. The
 * table calls readCode directly; the other tests type into the text box and look at its value and
 * at onComplete.
 */
import { createRef } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CodeField } from './CodeField';
import { readCode } from './readCode';
import type { CodeFieldHandle, CodeFieldProps } from './types';

// "12654321" after "12" has 2 + 6 digits and starts with the old text, so the rest is the code.
// The message ending in "5 minutes" has 7 digits in all, but just one group of six. Two groups of
// seven give nothing.
test.each([
  ['12a3', '', '123'],
  ['123 456', '', '123456'],
  ['١٢٣٤٥٦', '', '123456'],
  ['१२३ ४५६', '', '123456'],
  ['123456', '', '123456'],
  ['Your code is 123-456. It expires in 5 minutes.', '', '123456'],
  ['12654321', '12', '654321'],
  ['123456654321', '123456', '654321'],
  ['1234567', '123456', undefined],
  ['Call 5550100 or 5550101', '', undefined],
])('%j after %j is read as %j', (text, previous, code) => {
  expect(readCode(text, 6, previous)).toBe(code);
});

const setUp = (props: CodeFieldProps = {}) => {
  const ref = createRef<CodeFieldHandle>();
  const onComplete = jest.fn();
  const view = render(<CodeField ref={ref} onComplete={onComplete} {...props} />);
  const entry = () => screen.getByLabelText('Enter 6-digit verification code');
  const type = (text: string) => fireEvent.changeText(entry(), text);
  return { ...view, ref, onComplete, entry, type };
};

test('the sixth digit completes the code once; deleting and typing it again completes it again', () => {
  const { onComplete, entry, type } = setUp();
  type('12345');
  expect(onComplete).not.toHaveBeenCalled();
  type('123456');
  // Seven digits can't be read as a code and "123456x" reads as the code already held, so neither
  // calls onComplete again.
  type('1234567');
  type('123456x');
  expect(onComplete.mock.calls).toEqual([['123456']]);
  expect(entry().props.value).toBe('123456');
  type('12345');
  type('123456');
  expect(onComplete).toHaveBeenCalledTimes(2);
});

test('a refused code stays to be corrected, and the next digit begins a new one', () => {
  const { entry, type, rerender } = setUp();
  type('123456');
  rerender(<CodeField error="Incorrect code." />);
  expect(screen.getByText('Incorrect code.')).toBeOnTheScreen();
  expect(entry().props.value).toBe('123456');
  type('12345');
  expect(entry().props.value).toBe('12345');
  type('123459');
  // "1234597" has no reading for six digits; as an error is set and the code was full, the last
  // character alone starts the new code.
  type('1234597');
  expect(entry().props.value).toBe('7');
});

test('the system can fill the code in, and the owner can empty the field', () => {
  const { ref, entry, type } = setUp({ look: 'line', testID: 'code' });
  expect(screen.getByTestId('code').props).toMatchObject({
    autoComplete: 'one-time-code',
    importantForAutofill: 'yes',
  });
  type('123');
  act(() => ref.current?.clear());
  expect(entry().props.value).toBe('');
});
