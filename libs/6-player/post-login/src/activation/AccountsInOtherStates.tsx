import { useAuthState } from '@varantis/core-auth';
import { useEffect } from 'react';
import { CsaModal } from './CsaModal';
import { csaActions } from './csaStore';
import { useOfflineCsaLogin } from './useOfflineCsaLogin';

/** Everything that leads a player to an account in another state. For the root, once. */
export function AccountsInOtherStates() {
  const { isAuthenticated, user, csaInfo } = useAuthState();
  useOfflineCsaLogin();
  useEffect(() => {
    if (isAuthenticated) csaActions.syncCsaInfoFromAuth();
  }, [isAuthenticated, user, csaInfo]);
  return <CsaModal />;
}
