import { useNavigationContainerRef, usePathname } from 'expo-router';
import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { analytics } from './analytics';

interface ScreenLogger {
  logScreen(name: string): unknown;
}

const isGroup = (route?: { name: string }) => route?.name.endsWith(')') ?? false;

/**
 * While the layout of a route group is being fetched, the router's state ends at that group, and
 * the path is the group's: "/" on the way to "/login". Nobody sees that screen.
 */
function useIsWaitingForLayout(): boolean {
  const navigation = useNavigationContainerRef();
  const subscribe = useCallback((onChange: () => void) => navigation.addListener('state', onChange), [navigation]);
  return useSyncExternalStore(subscribe, () => {
    return navigation.isReady() && isGroup(navigation.getCurrentRoute());
  });
}

/** Logs a screen view for every route that shows while the caller is mounted. */
export function useScreenTracking(client: ScreenLogger = analytics): void {
  const pathname = usePathname();
  const isWaiting = useIsWaitingForLayout();
  const logged = useRef<{ client: ScreenLogger; pathname: string } | null>(null);
  useEffect(() => {
    if (isWaiting || (logged.current?.client === client && logged.current.pathname === pathname)) return;
    logged.current = { client, pathname };
    client.logScreen(pathname);
  }, [client, pathname, isWaiting]);
}
