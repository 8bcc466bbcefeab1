import { useEffect, useState } from 'react';

/** After this a player wonders whether anything still happens. */
export const LATE_MS = 10_000;

/** Whether a wait has become a long one. Then say what is being found out, and offer a way to leave. */
export function useIsLate(isWaiting: boolean): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setIsLate(true), LATE_MS);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isWaiting]);
  return isLate;
}
