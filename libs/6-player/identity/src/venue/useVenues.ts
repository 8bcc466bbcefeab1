import { useEffect, useState } from 'react';
import { fetchTetheredRegLocations } from './locations';
import { tetheredRegActions } from './tetheredReg';

/** Loads the venues for the page at hand. Those of the last visit show until then. */
export function useVenues(): { isLoading: boolean; reload: () => void } {
  const [attempt, setAttempt] = useState(1);
  const [loaded, setLoaded] = useState(0);
  useEffect(() => {
    let isOver = false;
    void fetchTetheredRegLocations().then((venues) => {
      if (isOver) return;
      tetheredRegActions.setRegLocations(venues);
      setLoaded(attempt);
    });
    return () => {
      isOver = true;
    };
  }, [attempt]);
  return { isLoading: loaded !== attempt, reload: () => setAttempt(attempt + 1) };
}
