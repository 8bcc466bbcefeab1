import { useAuthState } from '@varantis/core-auth';
import { useNow } from '@varantis/platform';
import { useState } from 'react';

interface SessionTimer {
  /** In whole seconds, by the clock: time in the background counts. */
  elapsed: number;
  isActive: boolean;
  currentTime: Date;
  lastLoginDatetime: string | null;
}

/** How long the player has been logged in, renewed every second. */
export function useSessionTimer(): SessionTimer {
  const { isAuthenticated, user, sessionStartsAt } = useAuthState();
  const now = useNow();
  // A session without a known start counts from here, and not anew with each change of the player's balance.
  const [firstSeenAt] = useState(now);
  const knownStart = Date.parse(sessionStartsAt ?? '');
  const isActive = isAuthenticated && user !== null;
  const startedAt = Number.isNaN(knownStart) ? firstSeenAt : knownStart;
  return {
    elapsed: isActive ? Math.floor((now - startedAt) / 1000) : 0,
    isActive,
    currentTime: new Date(now),
    lastLoginDatetime: user?.lastLoginDatetime ?? null,
  };
}
