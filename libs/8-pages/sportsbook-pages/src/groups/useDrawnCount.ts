import { startTransition, useEffect, useState } from 'react';

/** About a phone's screen full. */
const CARDS_PER_BATCH = 3;

/**
 * How many of a long run of cards to draw by now. Mounting can't be interrupted, so they come a few at a
 * time: the first prices don't wait for those below them, and presses and keystrokes get in between.
 */
export function useDrawnCount(total: number, perBatch = CARDS_PER_BATCH): number {
  const [count, setCount] = useState(perBatch);
  useEffect(() => {
    if (count >= total) return undefined;
    const frame = requestAnimationFrame(() => startTransition(() => setCount(count + perBatch)));
    return () => cancelAnimationFrame(frame);
  }, [count, total, perBatch]);
  return count;
}
