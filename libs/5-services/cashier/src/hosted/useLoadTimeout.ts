import { useCallback, useEffect, useState } from 'react';

interface LoadTimeoutOptions {
  /** In milliseconds, whatever its name says. */
  timeoutSec?: number;
  /** True once there is something to load: the clock starts then. */
  enabled?: boolean;
}

const LOADING = { isLoading: true, isTimedOut: false };

/** Ends the wait for a page that may never come. */
export function useLoadTimeout({ timeoutSec = 20_000, enabled = true }: LoadTimeoutOptions = {}) {
  const [state, setState] = useState(LOADING);
  useEffect(() => {
    // Already while there is nothing to load: the next page must not begin as timed out.
    setState(LOADING);
    if (!enabled) return undefined;
    const timer = setTimeout(
      () => setState((now) => (now.isLoading ? { isLoading: true, isTimedOut: true } : now)),
      timeoutSec,
    );
    return () => clearTimeout(timer);
  }, [enabled, timeoutSec]);
  const onLoaded = useCallback(() => setState({ isLoading: false, isTimedOut: false }), []);
  return { isLoading: enabled && state.isLoading, isTimedOut: enabled && state.isTimedOut, onLoaded };
}
