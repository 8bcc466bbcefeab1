import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useRef } from 'react';

type Container = ReturnType<typeof useNavigationContainerRef>;

let left: { state: ReturnType<Container['getRootState']>; code: string | null } | undefined;

/**
 * The outage screen takes the place of the whole navigator, which then forgets its pages. Whoever is
 * let back in stands where they were, unless it is another state by now.
 */
export function useReturnAfterOutage(code: string | null): void {
  const container = useNavigationContainerRef();
  const latestCode = useRef(code);
  useEffect(() => {
    latestCode.current = code;
  }, [code]);
  useEffect(() => {
    if (left?.state && left.code === latestCode.current) container.resetRoot(left.state);
    left = undefined;
    // Written down as it changes: by the time this one goes, the navigators inside are gone already.
    let state = container.getRootState();
    const stop = container.addListener('state', () => {
      state = container.getRootState();
    });
    return () => {
      stop();
      left = { state, code: latestCode.current };
    };
  }, [container]);
}
