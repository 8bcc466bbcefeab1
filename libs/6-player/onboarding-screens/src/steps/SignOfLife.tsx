/*
 * Draws nothing until afterMs have passed, then the fading dots. Unmounting sooner cancels the
 * timer.
 */
import { useEffect, useState } from 'react';
import { FadingDots } from './FadingDots';

export function SignOfLife({ afterMs }: { afterMs: number }) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), afterMs);
    return () => clearTimeout(timer);
  }, [afterMs]);
  return isDue ? <FadingDots /> : null;
}
