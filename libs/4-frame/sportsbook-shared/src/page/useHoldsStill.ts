import { useEffect, useState } from 'react';
import { useIsInSight } from './useIsInSight';

/** What a page shows when the player comes to it may still be old. */
const OPENING_MS = 3000;

/** Whether the player has settled on the page, so that no refetch may move a price under a finger. */
export function useHoldsStill(): boolean {
  const isInSight = useIsInSight();
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    if (!isInSight) return undefined;
    const timer = setTimeout(() => setIsSettled(true), OPENING_MS);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [isInSight]);
  return isInSight && isSettled;
}
