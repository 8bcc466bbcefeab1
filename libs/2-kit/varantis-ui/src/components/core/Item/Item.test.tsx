/*
 * Checks the parts that Item is used with, the swipe options and the slots built from
 * descriptions, at their edges.
 */
import { render, screen, fireEvent } from '@testing-library/react-native';
import { SwipeOptions } from '../SwipeOptions/SwipeOptions';
import { createSlot, SlotComponent } from './createSlot';

test('a swipe option reports its id, or its place', () => {
  const onClick = jest.fn();
  render(
    <SwipeOptions options={[{ text: 'A' }, { id: 7, text: 'B', onClick }, { text: 'C', bgColor: 'odd', onClick }]} />,
  );
  fireEvent.press(screen.getByLabelText('B'));
  fireEvent.press(screen.getByLabelText('C'));
  // Ids arrive as text: 7 becomes '7', and the option without one reports its index, 2 for the
  // third.
  expect(onClick.mock.calls.map(([press]) => press.id)).toEqual(['7', '2']);
  expect(screen.getByLabelText('C').props.className ?? 'bg-bg-base').toContain('bg-bg-base');
});

test('slots are built from descriptions, and never throw', () => {
  render(<SlotComponent as="badge" text="New" />);
  expect(screen.getByText('New')).toBeTruthy();
  // Names are case-sensitive, and 'constructor' must not find what every object inherits.
  for (const as of ['Avatar', 5, '', 'constructor', undefined]) expect(createSlot({ as })).toBeNull();
  const written = jest.spyOn(console, 'error').mockImplementation(() => {});
  // Taking fields out of undefined throws, which createSlot catches and logs.
  expect(createSlot(undefined as never)).toBeNull();
  expect(written).toHaveBeenCalledWith('Error creating slot:', expect.any(Error));
});
