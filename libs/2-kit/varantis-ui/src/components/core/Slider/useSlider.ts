/*
 * Keeps the slider's value in an observable and offers the functions that change it. Each change
 * goes through one handler, which stores it at once and reports it to the owner after a short
 * delay. An effect brings values from the owner into the store, but holds back while a report is
 * waiting. Bounds and stops are worked out anew from the props on each render.
 */
import { isValidElement, useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { useObservable } from '@varantis/state';
import { clamp } from '../Gesture/gestureMath';
import { neighbour, snapToStep as snap } from './sliderMath';
import type { SliderScale } from './sliderMath';
import type { MarkEntry, Marks, SliderProps } from './types';

/**
 * In milliseconds; moves that follow each other faster than this end in a single report.
 */
const reportDelay = 16;

type MarkRecord = Exclude<MarkEntry, ReactNode>;
/**
 * Elements and arrays are objects as well, so they must be ruled out here; otherwise their missing
 * label field would make the mark lose its text.
 */
const asRecord = (entry: MarkEntry): MarkRecord | undefined =>
  entry && typeof entry === 'object' && !isValidElement(entry) && !Array.isArray(entry)
    ? (entry as MarkRecord)
    : undefined;

/**
 * Object keys are strings, and fractions or negative numbers come in insertion order, so the stops
 * are sorted as numbers: keys "10", "-5" and "2.5" give -5, 2.5, 10. The bounds and the neighbour
 * search rely on that order.
 */
const readMarks = (marks: Marks = {}) => {
  const entries = new Map(Object.entries(marks).map(([key, entry]) => [Number(key), entry] as const));
  return { entries, values: [...entries.keys()].filter(Number.isFinite).sort((a, b) => a - b) };
};

/** The logic of the slider: its value, where it may rest, and when it reports. */
export const useSlider = (props: SliderProps) => {
  const { value, defaultValue = 0, onChange, marks, disabled = false, origin = 'left', stableValue = false } = props;
  const { entries, values: marksArray } = readMarks(marks);
  const hasMarks = marksArray.length > 0;
  // The first and last stop take precedence over min and max; the fallbacks are 0 and 100.
  const effectiveMin = marksArray[0] ?? props.min ?? 0;
  const effectiveMax = marksArray.at(-1) ?? props.max ?? 100;
  const scale: SliderScale = { min: effectiveMin, max: effectiveMax, step: props.step ?? 1, marks: marksArray };

  const $state = useObservable({ _value: value ?? defaultValue });
  const store = $state._value;
  const pending = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  // Lets a delayed report call the newest onChange, even if the owner has passed another one since
  // the timer was set.
  const report = useRef(onChange);
  useEffect(() => {
    report.current = onChange;
  });
  // Without this, a waiting timer would still call onChange after the slider has gone.
  useEffect(() => () => clearTimeout(pending.current), []);

  // With stableValue a later defaultValue is ignored, yet an explicit value still gets through.
  const given = value ?? (stableValue ? undefined : defaultValue);
  useEffect(() => {
    // An owner that writes back what was reported must not undo a move made since.
    if (given !== undefined && pending.current === undefined && store.peek() !== given) store.set(given);
  }, [given, store]);

  // The store changes first, so the thumb responds without waiting for the owner. Moves to 10, 20
  // and 30 within the delay restart the timer twice and lead to one onChange with 30.
  const handleChange = (next: number) => {
    if (disabled) return;
    store.set(next);
    clearTimeout(pending.current);
    if (!report.current) return;
    pending.current = setTimeout(() => {
      pending.current = undefined;
      report.current?.(next);
    }, reportDelay);
  };
  // Reads the store rather than a rendered value, so two quick presses count as two steps. At
  // either end there is no neighbour, and nothing is stored or reported.
  const move = (direction: 1 | -1) => {
    const next = neighbour(store.peek(), direction, scale);
    if (next !== undefined) handleChange(next);
  };
  const snapToStep = (next: number) => snap(next, scale);

  return {
    $state,
    _props: {
      effectiveMin,
      effectiveMax,
      hasMarks,
      marksArray,
      origin,
      disabled,
      handleChange,
      snapToStep,
      // Position 50 on a width of 200 with bounds 0 and 100 gives 25, which steps of 10 round up
      // to 30. A width of zero gives undefined, which avoids a division by zero.
      resolveXToValue: (x: number, width: number): number | undefined =>
        width > 0 ? snapToStep(effectiveMin + (clamp(x, 0, width) / width) * (effectiveMax - effectiveMin)) : undefined,
      increment: () => move(1),
      decrement: () => move(-1),
      // Gives undefined for a value that has no mark, and the track then shows the number.
      getMarkLabel: (mark: number): ReactNode => {
        const entry = entries.get(mark);
        const record = asRecord(entry);
        return record ? record.label : (entry as ReactNode);
      },
      getMarkStyle: (mark: number) => asRecord(entries.get(mark))?.style ?? {},
    },
  };
};

export type SliderLogic = ReturnType<typeof useSlider>;
