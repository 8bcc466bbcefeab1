import { AuthStatus, authState } from '@varantis/core-auth';
import { observe } from '@varantis/state';
import { syncHomeDefaultFromServer, syncOddsChangeBehaviorFromServer } from './preferencesApi';
import { initUserPreferences, resetOddsChangeBehavior, resetPreferences } from './userPreferences';

/** The session is new: the calls that the first page needs go first. */
const SYNC_AFTER_MS = 500;

/**
 * Once per app start: brings back what the device keeps, then follows the player. A login takes over
 * what the platform keeps for them, a logout forgets what was theirs. Returns the way to stop.
 */
export function followPreferences(): () => void {
  void initUserPreferences();
  let isStarting = true;
  let wasAuthenticated = false;
  let syncedId: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = observe(() => {
    const status = authState.status.get();
    const isAuthenticated = status === AuthStatus.AUTHENTICATED;
    const id = isAuthenticated ? (authState.user.id.get() ?? undefined) : undefined;
    if (wasAuthenticated && !isAuthenticated) void resetPreferences();
    wasAuthenticated = isAuthenticated;
    if (isStarting && status !== AuthStatus.LOADING) {
      isStarting = false;
      // The last session ended while the app was closed, so the next login may be somebody else's.
      if (!isAuthenticated) void resetOddsChangeBehavior();
    }
    if (id === syncedId) return;
    syncedId = id;
    clearTimeout(timer);
    if (!id) return;
    timer = setTimeout(() => {
      void syncHomeDefaultFromServer(id);
      void syncOddsChangeBehaviorFromServer(id);
    }, SYNC_AFTER_MS);
  });
  return () => {
    stop();
    clearTimeout(timer);
  };
}
