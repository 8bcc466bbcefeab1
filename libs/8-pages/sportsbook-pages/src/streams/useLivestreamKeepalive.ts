import { sessionKeepalive } from '@varantis/core-auth';
import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { SESSION_KEEPALIVE_INTERVAL_MS } from '../streamAvailability/constants';

/** A player who only watches touches nothing, and the session would lapse in the middle of the game. */
export function useLivestreamKeepalive(active: boolean): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!active || !isFocused) return undefined;
    sessionKeepalive.ping();
    const timer = setInterval(() => sessionKeepalive.ping(), SESSION_KEEPALIVE_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [active, isFocused]);
}
