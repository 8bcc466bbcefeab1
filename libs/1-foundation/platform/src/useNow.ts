import { useEffect, useState } from 'react';
import { platformNow } from './platformClock';

/**
 * The time now, renewed every `everyMs` until `until` is reached. One clock for every countdown:
 * each caller writes its own text.
 */
export function useNow(everyMs = 1000, until = Infinity): number {
  const [now, setNow] = useState(() => platformNow());
  const isOver = now >= until;

  useEffect(() => {
    if (isOver) return undefined;
    const timer = setInterval(() => setNow(platformNow()), everyMs);
    return () => clearInterval(timer);
  }, [everyMs, isOver]);

  return now;
}
