import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { queryClient } from '../queries/queryClient';

const reload = () => globalThis.location.reload();

/**
 * What "Try Again" does for a page that can't be drawn, or whose code didn't come. `isWaiting` after a press without a
 * network: the page then loads by itself.
 */
export function useTryAgain(redraw: () => void) {
  const [isWaiting, setIsWaiting] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    window.addEventListener('online', reload);
    return () => window.removeEventListener('online', reload);
  }, [isWaiting]);

  function tryAgain() {
    if (Platform.OS !== 'web') {
      // What it failed on may be an answer that is kept: drawn from it again, it would fail again.
      void queryClient.resetQueries();
      redraw();
      return;
    }
    // The router never asks twice for the code of a page, and after a release that code has another address. A reload
    // without a network would end the app.
    if (navigator.onLine) reload();
    else setIsWaiting(true);
  }

  return {
    isWaiting,
    tryAgain,
    description: isWaiting
      ? 'You are offline. It loads as soon as you are back.'
      : 'Please check your connection and try again.',
  };
}
