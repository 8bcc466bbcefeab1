import { useValue } from '@varantis/state';
import { useEffect } from 'react';
import { regionBaseUrl } from '../requests/baseUrls';
import { authState } from '../state/authState';
import { AuthStatus } from '../state/types';
import { createActivityDetector } from './createActivityDetector';
import { sessionKeepalive } from './sessionKeepalive';

/** Mounted once: runs the keepalive while a player is logged in. */
export function useSessionKeepalive(): void {
  const status = useValue(authState.status);
  const isAuthenticated = status === AuthStatus.AUTHENTICATED;
  const isLoading = status === AuthStatus.LOADING;

  useEffect(() => {
    if (!isAuthenticated) return undefined;
    sessionKeepalive.init({ baseUrl: regionBaseUrl });
    const detector = createActivityDetector();
    detector.start(sessionKeepalive.ping, sessionKeepalive.pingImmediate);
    return () => {
      detector.stop();
      sessionKeepalive.destroy();
    };
  }, [isAuthenticated]);

  useEffect(() => {
    // The first status check uses the engine while the status is still loading.
    if (!isAuthenticated && !isLoading) sessionKeepalive.destroy();
  }, [isAuthenticated, isLoading]);
}
