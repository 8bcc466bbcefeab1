import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';

import type { ConnectionState } from './ConnectionState';
import { DEFAULT_STREAM_MANAGER } from './streamManagers';
import { useStreamManager } from './useStreamManager';

/** The named manager's state; `onChange` hears every later one. */
export function useConnectionState(
  name: string = DEFAULT_STREAM_MANAGER,
  onChange?: (state: ConnectionState) => void,
): ConnectionState {
  const manager = useStreamManager(name);
  const latest = useRef(onChange);
  useEffect(() => {
    latest.current = onChange;
  });

  useEffect(() => {
    // The topic is sticky: its first call tells the state that the view already shows.
    let known = manager.getConnectionState();
    return manager.onConnectionChange((state) => {
      if (state === known) return;
      known = state;
      latest.current?.(state);
    });
  }, [manager]);

  const listen = useCallback((changed: () => void) => manager.onConnectionChange(changed), [manager]);
  const read = () => manager.getConnectionState();
  return useSyncExternalStore(listen, read, read);
}
