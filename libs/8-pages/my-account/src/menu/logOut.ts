import { authService } from '@varantis/core-auth';
import { manualLogoutActions } from '@varantis/core-auth/modals';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

/** Ends the session on the player's wish; a dialog above every page tells how far it is. */
export async function logOut(): Promise<void> {
  manualLogoutActions.start();
  try {
    await authService.logout();
    manualLogoutActions.complete();
  } catch (thrown) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    monitoring.captureError(error, { domain: DOMAIN.AUTH, metric: 'manual_logout.error' });
    manualLogoutActions.dismiss();
  }
}
