import { useEffect, useRef, useState } from 'react';

import { ConnectionState } from './ConnectionState';
import type { StreamHandler, Unsubscribe } from './StreamAdapter';
import { DEFAULT_STREAM_MANAGER } from './streamManagers';
import { useIsSyncPaused } from './SyncPauseContext';
import { useConnectionState } from './useConnectionState';
import { useStreamManager } from './useStreamManager';

/**
 * Follows topics while the view is there, its screen is not paused and the manager is connected. The
 * subscription is renewed when `topics` changes by identity, so a list is to be kept between renders; a
 * new handler renews nothing.
 */
export function useStreamSubscription(
  topics: string | readonly string[] | null | undefined,
  handler: StreamHandler,
  { manager: name = DEFAULT_STREAM_MANAGER }: { manager?: string } = {},
): { error: Error | undefined } {
  const [error, setError] = useState<Error>();
  const manager = useStreamManager(name);
  const connected = useConnectionState(name) === ConnectionState.CONNECTED;
  const isPaused = useIsSyncPaused();
  const latest = useRef(handler);
  const hasFailed = useRef(false);
  useEffect(() => {
    latest.current = handler;
  });

  useEffect(() => {
    if (!topics || topics.length === 0 || !connected || isPaused) return;
    let wanted = true;
    let release: Unsubscribe | undefined;
    manager
      .subscribe(typeof topics === 'string' ? topics : [...topics], (topic, value) => {
        if (wanted) latest.current(topic, value);
      })
      .then(
        (unsubscribe) => {
          if (!wanted) return unsubscribe();
          release = unsubscribe;
          // Even an unchanged state may draw the view again, and a list makes dozens of these a second.
          if (hasFailed.current) setError(undefined);
          hasFailed.current = false;
        },
        (reason: unknown) => {
          if (!wanted) return;
          hasFailed.current = true;
          setError(reason instanceof Error ? reason : new Error(String(reason)));
        },
      );
    return () => {
      wanted = false;
      release?.();
    };
  }, [topics, manager, connected, isPaused]);

  return { error };
}
