import { authService, useAuthState } from '@varantis/core-auth';
import {
  getCurrentJurisdiction,
  isCrossStateActivationEnabled,
  registerCrossStateActivationHandler,
  setCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { useEffect } from 'react';
import { CsaModal } from './CsaModal';
import { csaActions } from './csaStore';
import { useOfflineCsaLogin } from './useOfflineCsaLogin';

/** A player who is logged in has picked another state, wherever in the app. */
async function followPick(picked: string): Promise<void> {
  const current = getCurrentJurisdiction()?.jurisdictionCode;
  if (isCrossStateActivationEnabled(current) && csaActions.open(picked, { entryPoint: 'select_location' })) return;
  // The platform hears of a logout in the state that is current, so that one comes first.
  await authService.logout().catch(() => {});
  setCurrentJurisdiction(picked || null);
}

/** Everything that leads a player to an account in another state. For the root, once. */
export function AccountsInOtherStates() {
  const { isAuthenticated, user, csaInfo } = useAuthState();
  useOfflineCsaLogin();

  useEffect(() => {
    if (isAuthenticated) csaActions.syncCsaInfoFromAuth();
  }, [isAuthenticated, user, csaInfo]);

  useEffect(() => {
    if (!isAuthenticated) return undefined;
    registerCrossStateActivationHandler((picked) => void followPick(picked));
    return () => registerCrossStateActivationHandler(null);
  }, [isAuthenticated]);

  return <CsaModal />;
}
