import { useEffect, useState } from 'react';

import { formatJackpotValue } from './climb';
import { useJackpotData } from './jackpotStore';

/** Stands where an amount can't be told. */
export const JACKPOT_FALLBACK_TEXT = 'JACKPOT';

const STEPS = 20;
const STEP_MS = 50;

/** The amount to show at this moment, while it climbs for a second from the previous one. */
export function useIncrementedValue(previous: number, target: number, isReady: boolean): number {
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
    return () => clearInterval(timer);
  }, [previous, target, isReady]);

  if (!isReady || target <= 0) return 0;
  return target > previous ? held.value : target;
}

/** A jackpot's amount as it is read: "$1,204,337.18". */
export function useJackpotText(jackpotId: string, fallbackText?: string): string {
  const { previousDisplayValue, displayValue, isReady } = useJackpotData(jackpotId);
  const value = useIncrementedValue(previousDisplayValue, displayValue, isReady);
  return formatJackpotValue(value) || fallbackText || JACKPOT_FALLBACK_TEXT;
}
