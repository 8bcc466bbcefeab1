import { useValue } from '@varantis/state';
import { useEffect, useRef } from 'react';
import { logAuthEvent } from '../facade/analytics';
import { authState } from '../state/authState';
import { AuthStatus } from '../state/types';

/** Mounted once: tells session replay who the player is, once for each login. */
export function useAnalyticsIdentify(): void {
  const isAuthenticated = useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);
  const globalId = useValue(() => authState.user.get()?.globalId);
  const email = useValue(() => authState.user.get()?.email);
  const linked = useRef<string | null>(null);

  useEffect(() => {
    if (!isAuthenticated) linked.current = null;
    else if (globalId && globalId !== linked.current) {
      linked.current = globalId;
      logAuthEvent('fs:setIdentity', { globalId, ...(email ? { email } : {}) });
    }
  }, [isAuthenticated, globalId, email]);
}
