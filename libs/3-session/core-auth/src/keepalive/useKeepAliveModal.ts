/*
 * Ties the warning to the last successful extension: each new `lastExtendedAt` starts the
 * countdown afresh, and the flag it sets is handed to the screen with a way to confirm.
 */
import { useValue } from '@varantis/state';
import { useEffect } from 'react';
import { KEEPALIVE } from '../choices';
import { cancelKeepAliveTimer, isKeepAliveModalVisible$, showKeepAliveModalAfter } from './keepAliveModalState';
import { sessionKeepalive, sessionKeepaliveState$ } from './sessionKeepalive';

/** Warns an idle player shortly before the session lapses. */
export function useKeepAliveModal(sessionDurationMs: number = KEEPALIVE.SESSION_DURATION_MS) {
  const lastExtendedAt = useValue(sessionKeepaliveState$.lastExtendedAt);
  const visible = useValue(isKeepAliveModalVisible$);
  const delay = Math.max(sessionDurationMs - KEEPALIVE.WARNING_LEAD_MS, 0);

  useEffect(() => {
    if (!lastExtendedAt) return undefined;
    showKeepAliveModalAfter(delay);
    // Cancels the countdown but leaves a warning that is already visible.
    return cancelKeepAliveTimer;
  }, [lastExtendedAt, delay]);

  const confirm = () => {
    // Hides the warning at once, before the platform has answered.
    showKeepAliveModalAfter(delay);
    sessionKeepalive.pingImmediate();
  };

  return { visible, confirm };
}
