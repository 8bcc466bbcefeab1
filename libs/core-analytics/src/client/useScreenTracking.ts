import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { analytics } from './analytics';

interface ScreenLogger {
  logScreen(name: string): unknown;
}

/** Logs a screen view for every route that shows while the caller is mounted. */
export function useScreenTracking(client: ScreenLogger = analytics): void {
  const pathname = usePathname();
  useEffect(() => {
    client.logScreen(pathname);
  }, [client, pathname]);
}
