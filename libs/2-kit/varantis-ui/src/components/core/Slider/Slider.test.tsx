/*
 * Tests the slider at three levels: the pure functions for snapping and for the indicator, the
 * hook that holds the value, and the rendered parts. Changes reach onChange only after a delay, so
 * tests that expect a report, or none, move Jest's clock by hand first.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { RangeInput } from './RangeInput';
import { Slider } from './Slider';
import { isIndicatorShown } from './SliderMarksRow';
import { snapToStep } from './sliderMath';
import type { SliderProps } from './types';
import { useSlider } from './useSlider';

/**
 * Runs the hook without drawing a slider and returns the live result, whose current is read at
 * once by most callers.
 */
const setUp = (props: SliderProps) =>
  renderHook((next: SliderProps) => useSlider(next), { initialProps: props }).result;
const lines = { 0: 'a', 1: 'b', 2: 'c' };

test.each([
  [49.5, { min: 0, max: 100, step: 1 }, 50],
  [120, { min: 0, max: 100, step: 1 }, 100],
  [-3, { min: 0, max: 100, step: 1 }, 0],
  [9.4, { min: 2, max: 100, step: 5 }, 7],
  [9.5, { min: 2, max: 100, step: 5 }, 12],
  [0.31, { min: 0, max: 1, step: 0.1 }, 0.3],
  [Number.NaN, { min: 2, max: 9, step: 1 }, 2],
])('%d snaps on %j to %d', (value, scale, snapped) => expect(snapToStep(value, { ...scale, marks: [] })).toBe(snapped));

// As texts, "10" would sort before "2". The value 6 is 4 away from both marks and goes to 2.
test('marks are ordered as numbers and a tie goes to the smaller', () => {
  const { _props } = setUp({ marks: { 10: 'ten', 2: 'two' } }).current;
  expect([_props.marksArray, _props.snapToStep(6), _props.snapToStep(6.1)]).toEqual([[2, 10], 2, 10]);
  // A track of no width has no answer; positions beyond either end give the mark at that end.
  expect([_props.resolveXToValue(5, 0), _props.resolveXToValue(-10, 100), _props.resolveXToValue(900, 100)]).toEqual([
    undefined,
    2,
    10,
  ]);
});

// A value between two marks moves to the next one in that direction, and the outer marks are not
// passed.
test.each([
  [2, 'increment', 2],
  [0.5, 'increment', 1],
  [0, 'decrement', 0],
  [2, 'decrement', 1],
] as const)('from %d among the marks 0, 1, 2 %s leads to %d', (from, move, to) => {
  const { _props, $state } = setUp({ marks: lines, defaultValue: from }).current;
  act(() => _props[move]());
  expect($state._value.peek()).toBe(to);
});

test('a burst of changes reports its last value once, 16 ms after it', () => {
  const onChange = jest.fn();
  const { _props } = setUp({ onChange }).current;
  act(() =>
    [1, 2, 3].forEach((value) => {
      _props.handleChange(value);
      jest.advanceTimersByTime(4);
    }),
  );
  // The last change already lies 4 ms back, so 11 more make 15, and one more makes 16.
  act(() => jest.advanceTimersByTime(11));
  expect(onChange).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  expect(onChange.mock.calls).toEqual([[3]]);
});

test('an owner that writes back an older value does not undo a newer move', () => {
  const hook = renderHook((props: SliderProps) => useSlider(props), {
    initialProps: { defaultValue: 0, onChange: () => {} },
  });
  act(() => hook.result.current._props.handleChange(5));
  // The 4 stands for an owner that lags behind the move to 5.
  hook.rerender({ defaultValue: 4, onChange: () => {} });
  expect(hook.result.current.$state._value.peek()).toBe(5);
});

// With one mark the range is zero long, so a position taken as a share of it would be zero divided
// by zero; the thumb must stand at 0.
test('one single mark still draws, with buttons that do nothing', () => {
  const onChange = jest.fn();
  render(<Slider marks={{ 0: '210.5' }} defaultValue={0} origin="center" withButtons onChange={onChange} />);
  // Nothing is laid out in a test, so the track's width has to be sent by hand.
  fireEvent(screen.getByRole('slider'), 'layout', { nativeEvent: { layout: { width: 200 } } });
  expect(StyleSheet.flatten(screen.getByTestId('slider-thumb', { includeHiddenElements: true }).props.style).left).toBe(
    0,
  );
  fireEvent.press(screen.getByLabelText('Increase'));
  // Longer than the 16 ms delay, so a report that was merely waiting would have come.
  act(() => jest.advanceTimersByTime(20));
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.getByText('210.5', { includeHiddenElements: true })).toBeTruthy();
});

test('only the first and last marks are labelled, and all can be pressed', () => {
  const onChange = jest.fn();
  render(<Slider marks={lines} showFirstAndLastMarks onChange={onChange} />);
  expect(screen.queryByText('b', { includeHiddenElements: true })).toBeNull();
  fireEvent.press(screen.getByTestId('slider-mark-1', { includeHiddenElements: true }));
  act(() => jest.advanceTimersByTime(16));
  expect(onChange).toHaveBeenCalledWith(1);
});

// Zero opacity hides the indicator in any case. With a default of 2 and the value moved to 1, the
// mark at 2 shows it and the one under the value doesn't; without a default, the mark at the value
// does.
test.each([
  [{ opacity: 0, inRangeOnly: false, mark: 1, value: 1 }, false],
  [{ opacity: 1, inRangeOnly: true, mark: 1, value: 2, defaultValue: 2 }, false],
  [{ inRangeOnly: true, mark: 2, value: 1, defaultValue: 2 }, true],
  [{ inRangeOnly: true, mark: 1, value: 1, defaultValue: 2 }, false],
  [{ inRangeOnly: true, mark: 1, value: 1 }, true],
])('the indicator for %j: %s', (rule, shown) => expect(isIndicatorShown(rule)).toBe(shown));

// A "0" reads as missing, so the value falls back to min and a max of "0" to 100, as does text
// that is no number.
test.each([
  [{ value: '0', min: '5' }, 5, 100],
  [{ value: 'much', max: '0' }, 0, 100],
  [{ value: '7', max: '10', step: '' }, 7, 10],
])('a range input with %j', (props, now, max) => {
  render(<RangeInput {...props} />);
  expect(screen.getByRole('slider')).toHaveAccessibilityValue({ now, max });
});
