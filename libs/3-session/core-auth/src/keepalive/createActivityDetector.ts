/*
 * Calls back when the app becomes active again, holding at most one subscription per detector.
 */
import { AppState, type NativeEventSubscription } from 'react-native';

/** Touches reach the keepalive through `SessionActivityBoundary`; this watches the app itself. */
export function createActivityDetector() {
  let subscription: NativeEventSubscription | undefined;

  return {
    start(_onActivity: () => void, onForeground: () => void): void {
      // A second `start` replaces the first listener; otherwise `onForeground` would run twice.
      subscription?.remove();
      subscription = AppState.addEventListener('change', (state) => {
        if (state === 'active') onForeground();
      });
    },
    stop(): void {
      subscription?.remove();
      subscription = undefined;
    },
  };
}
