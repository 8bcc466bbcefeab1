import { useValue } from '@varantis/state';
import { useEffect, useRef } from 'react';
import { logAuthEvent } from '../facade/analytics';
import { authState } from '../state/authState';
import { AuthStatus } from '../state/types';

/** Mounted once: tells session replay who the player is, once for each login, and when nobody is any more. */
export function useAnalyticsIdentify(): void {
  const status = useValue(authState.status);
  const globalId = useValue(() => authState.user.get()?.globalId);
  const email = useValue(() => authState.user.get()?.email);
  /** Unknown at the start: a session may have ended while the app was closed. */
  const linked = useRef<string | null | undefined>(undefined);

  useEffect(() => {
    if (status === AuthStatus.UNAUTHENTICATED && linked.current !== null) {
      linked.current = null;
      logAuthEvent('fs:setIdentity', { globalId: null });
    } else if (status === AuthStatus.AUTHENTICATED && globalId && globalId !== linked.current) {
      linked.current = globalId;
      logAuthEvent('fs:setIdentity', { globalId, ...(email ? { email } : {}) });
    }
  }, [status, globalId, email]);
}
