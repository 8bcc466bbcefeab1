import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { formatJackpotValue } from './climb';
import { useJackpotData } from './jackpotStore';

/** Stands where an amount can't be told. */
export const JACKPOT_FALLBACK_TEXT = 'JACKPOT';

const STEPS = 20;
const STEP_MS = 50;

type Place = RefObject<View | null>;

function whenOutOfView(place: Place, act: () => void): void {
  place.current?.measureInWindow((x, y, width, height) => {
    const window = Dimensions.get('window');
    if (x + width <= 0 || y + height <= 0 || x >= window.width || y >= window.height) act();
  });
}

/**
 * The amount to show at this moment, while it climbs for a second from the previous one. Where its
 * place is out of view it gets there in one step: most jackpots of a lobby are, and each step is a redraw.
 */
export function useIncrementedValue(previous: number, target: number, isReady: boolean, place?: Place): number {
  const [held, setHeld] = useState({ target, value: previous });
  if (held.target !== target) setHeld({ target, value: previous });

  useEffect(() => {
    if (!isReady || previous <= 0 || target <= previous) return undefined;
    const step = (target - previous) / STEPS;
    let value = previous;
    const timer = setInterval(() => {
      value = Math.min(value + step, target);
      setHeld({ target, value });
      if (value >= target) clearInterval(timer);
    }, STEP_MS);
    if (place) {
      whenOutOfView(place, () => {
        value = target;
      });
    }
    return () => clearInterval(timer);
  }, [previous, target, isReady, place]);

  if (!isReady || target <= 0) return 0;
  return target > previous ? held.value : target;
}

/** A jackpot's amount as it is read: "$1,204,337.18". */
export function useJackpotText(jackpotId: string, fallbackText?: string, place?: Place): string {
  const { previousDisplayValue, displayValue, isReady } = useJackpotData(jackpotId);
  const value = useIncrementedValue(previousDisplayValue, displayValue, isReady, place);
  return formatJackpotValue(value) || fallbackText || JACKPOT_FALLBACK_TEXT;
}
