/*
 * Covers three separate rules of the progress bar: when a fill counts as complete, where ticks
 * land, and how steps move. Fills run on timers and start only once the bar has a width, so the
 * first test sends a layout event and advances the clock by hand. The tick rules are called
 * directly, without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ProgressBar } from './ProgressBar';
import type { SteppedHandle } from './stepRules';
import { placeTicks } from './tickRules';

const layout = (width: number) =>
  fireEvent(screen.getByTestId('bar'), 'layout', { nativeEvent: { layout: { width, height: 8 } } });
/**
 * The value may arrive as the aria prop or inside `accessibilityValue`, so both are tried.
 */
const value = () =>
  screen.getByTestId('bar').props['aria-valuenow'] ?? screen.getByTestId('bar').props.accessibilityValue?.now;

it('reports a fill that has run to its end, not one that a newer one replaced', () => {
  const onComplete = jest.fn();
  const draw = (percent: number) => (
    <ProgressBar testID="bar" percent={percent} duration={300} onComplete={onComplete} />
  );
  render(draw(20));
  // However much time passes, a bar without a layout has no width to fill and reports nothing.
  act(() => jest.advanceTimersByTime(1000));
  expect(onComplete).not.toHaveBeenCalled();

  layout(200);
  act(() => jest.advanceTimersByTime(100));
  // Comes 100 ms into a fill of 300 ms, so the first fill is replaced before its end and only the
  // second may report.
  screen.rerender(draw(140));
  act(() => jest.advanceTimersByTime(1000));
  expect(onComplete).toHaveBeenCalledTimes(1);
  // 140 is held to 100.
  expect(value()).toBe(100);
});

it('holds ticks to the bar and draws none without a range', () => {
  const ticks = [{ value: -5 }, { value: 10, label: 'ten' }, { value: 99 }];
  // In a range of 0 to 20 over 200 points, 10 lands at 100. The values -5 and 99 are held to the
  // edges but keep their own numbers as labels, aligned inwards.
  expect(placeTicks(ticks, 0, 20, 200)).toMatchObject([
    { left: 0, label: '-5', textAlign: 'left' },
    { left: 100, label: 'ten', textAlign: 'center' },
    { left: 200, label: '99', textAlign: 'right' },
  ]);
  // An equal minimum and maximum would mean dividing by zero.
  expect(placeTicks(ticks, 20, 20, 200)).toEqual([]);
});

it('moves through its steps by the handle, and takes a new prop silently', () => {
  const ref = createRef<SteppedHandle>();
  const onStepChange = jest.fn();
  const draw = (currentStep: number) => (
    <ProgressBar ref={ref} steps={['Account', 'Details']} currentStep={currentStep} onStepChange={onStepChange} />
  );
  render(draw(1));
  // All three calls run before a new render, so each must build on the one before it. From 1 they
  // reach 2, then 3, which is one past the last of two steps and means that all are done. The
  // third call stays at 3 but still reports.
  act(() => {
    ref.current?.nextStep();
    ref.current?.nextStep();
    ref.current?.nextStep();
  });
  expect(onStepChange.mock.calls).toEqual([[2], [3], [3]]);
  expect(screen.getByLabelText('Step 2: Details, completed')).toBeTruthy();
  // The prop goes from 1 to 2 and overrides the 3 reached through the handle, without a call to
  // `onStepChange`.
  screen.rerender(draw(2));
  expect(screen.getByLabelText('Step 2: Details, active')).toBeTruthy();
  expect(onStepChange).toHaveBeenCalledTimes(3);
});
