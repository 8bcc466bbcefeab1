import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { checkSplashStatus } from './outageService';

/** Calm, since every player of the region does the same. */
const LOOK_EVERY_MS = 30_000;

/** Looks from time to time, and on return to the app, whether the region is back. */
export function useOutageWatch(region: string) {
  const [look, setLook] = useState<'none' | 'running' | 'done'>('none');

  useEffect(() => {
    const timer = setInterval(() => {
      if (AppState.currentState !== 'background') void checkSplashStatus(region);
    }, LOOK_EVERY_MS);
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void checkSplashStatus(region);
    });
    return () => {
      clearInterval(timer);
      subscription.remove();
    };
  }, [region]);

  return {
    isLooking: look === 'running',
    /** The player asked, and the region is still down. */
    isStillDown: look === 'done',
    lookNow: async () => {
      setLook('running');
      await checkSplashStatus(region);
      setLook('done');
    },
  };
}
