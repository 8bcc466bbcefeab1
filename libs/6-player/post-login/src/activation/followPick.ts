import { authService } from '@varantis/core-auth';
import {
  getCurrentJurisdiction,
  isCrossStateActivationEnabled,
  setCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { csa$, csaActions, restoreCsaInfo } from './csaStore';

/** A player who is logged in has picked another state, wherever in the app. */
export async function followPick(picked: string): Promise<void> {
  // A second press must not log out the player whom the first one is about to move.
  if (csa$.visible.peek() || csa$.isLoading.peek()) return;
  await restoreCsaInfo();
  const current = getCurrentJurisdiction()?.jurisdictionCode;
  if (isCrossStateActivationEnabled(current) && csaActions.open(picked, { entryPoint: 'select_location' })) return;
  // The platform hears of a logout in the state that is current, so that one comes first.
  await authService.logout().catch(() => {});
  setCurrentJurisdiction(picked || null);
}
