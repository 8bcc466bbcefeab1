/*
 * Reads the device's notification permission and reduces it to the state that the push switch
 * shows. The hook reads on mount, and again when the app becomes active after a read has
 * succeeded, which picks up a change made in the settings. A request puts its answer straight into
 * the same state, while openSettings leaves the state to that later read. Failed reads and
 * requests are reported and set readError, but a failure of openSettings reaches the caller.
 */
import { permissions, withTimeout, type PermissionState } from '@varantis/platform';
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { reportFailure } from '../service/reportFailure';

const READ_TIMEOUT_MS = 2000;
const SETTINGS_TIMEOUT_MS = 1000;

/** "unknown" before the first answer, and after a read that failed. */
type PushState = 'granted' | 'undetermined' | 'denied' | 'unknown';

/**
 * A grant wins whatever canAskAgain says. Without one, canAskAgain true gives 'undetermined' and
 * false gives 'denied'.
 */
const reduce = ({ granted, canAskAgain }: PermissionState): PushState => {
  if (granted) return 'granted';
  return canAskAgain ? 'undetermined' : 'denied';
};

const pushPermissionManager = {
  getState: async (): Promise<PushState> =>
    reduce(await withTimeout(permissions.read('notifications'), READ_TIMEOUT_MS)),
  /** Waits as long as the player takes. */
  request: async (): Promise<PushState> => reduce(await permissions.ask('notifications')),
  async openSystemSettings(): Promise<void> {
    if (!permissions.canOpenSettings) throw new Error('This device keeps its settings to itself');
    await withTimeout(permissions.openSettings(), SETTINGS_TIMEOUT_MS);
  },
};

/** The device's permission is the one truth about push notifications. It may change in the system's settings. */
export function usePushPermission() {
  const [state, setState] = useState<PushState>('unknown');
  const [isReading, setIsReading] = useState(true);
  const [readError, setReadError] = useState(false);
  // A ref, because the listener is added once and would keep seeing the state of the first render.
  const wasRead = useRef(false);

  useEffect(() => {
    let isShown = true;
    const read = async (metric: string) => {
      try {
        const answer = await pushPermissionManager.getState();
        if (!isShown) return;
        wasRead.current = true;
        setState(answer);
        setReadError(false);
      } catch (failure) {
        // Reported before the isShown check, so a failure that comes after unmounting is still
        // recorded although no state is set.
        reportFailure(metric, failure);
        if (!isShown) return;
        setState('unknown');
        setReadError(true);
      }
    };
    // read catches its own failures, so this step runs after a failed read too and the spinner row
    // goes away.
    void read('push_permission.initial_read_error').then(() => {
      if (isShown) setIsReading(false);
    });
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'active' && wasRead.current) void read('push_permission.refresh_error');
    });
    return () => {
      isShown = false;
      subscription.remove();
    };
  }, []);

  return {
    state,
    isReading,
    readError,
    async request(): Promise<PushState> {
      try {
        const answer = await pushPermissionManager.request();
        setState(answer);
        setReadError(false);
        return answer;
      } catch (failure) {
        // The last known state stays, whereas a failed read resets it to 'unknown'. The caller
        // gets an answer instead of a rejection.
        reportFailure('push_permission.request_error', failure);
        setReadError(true);
        return 'unknown';
      }
    },
    openSettings: pushPermissionManager.openSystemSettings,
  };
}
