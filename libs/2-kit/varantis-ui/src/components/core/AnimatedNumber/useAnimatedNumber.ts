import { useEffect, useRef, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';
import { formatNumber, type NumberFormat } from './formatNumber';

interface AnimatedNumberOptions {
  format?: NumberFormat;
  locale?: string;
  /** Milliseconds of the run; 0 shows the value at once. */
  duration?: number;
}

export type Direction = 'up' | 'down' | 'none';

const easeOut = (progress: number) => 1 - (1 - progress) ** 3;

/** Runs from the value now shown to the new one, wherever the last run had got to. */
export function useAnimatedNumber(value: number, { format, locale, duration = 300 }: AnimatedNumberOptions = {}) {
  const reducedMotion = useReducedMotion();
  const [run, setRun] = useState<{ shown: number; direction: Direction }>({ shown: value, direction: 'none' });
  const shown = useRef(value);

  useEffect(() => {
    const from = shown.current;
    const rest = () => {
      shown.current = value;
      setRun((last) =>
        last.shown === value && last.direction === 'none' ? last : { shown: value, direction: 'none' },
      );
    };
    if (from === value || duration <= 0) {
      rest();
      return;
    }
    const direction = value > from ? 'up' : 'down';
    const startedAt = performance.now();
    let frame = 0;
    const step = () => {
      const progress = Math.min(1, (performance.now() - startedAt) / duration);
      if (progress >= 1) {
        rest();
        return;
      }
      // With reduced motion the digits don't run, but a caller still learns of the rise or fall.
      shown.current = reducedMotion ? value : from + (value - from) * easeOut(progress);
      setRun({ shown: shown.current, direction });
      frame = requestAnimationFrame(step);
    };
    step();
    return () => cancelAnimationFrame(frame);
  }, [value, duration, reducedMotion]);

  return {
    displayText: formatNumber(duration <= 0 ? value : run.shown, format, locale),
    direction: duration <= 0 ? ('none' as const) : run.direction,
  };
}
