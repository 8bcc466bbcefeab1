import { useAuthState } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { useEffect } from 'react';
import { claims } from './signUpServices';

/** After a restart: goes on with the claim of a welcome offer, and says it when the player doesn't get it. */
export function OpenClaims(): null {
  const { isAuthenticated, playerId } = useAuthState();
  const universe = useApiUniverse();
  useEffect(() => {
    if (isAuthenticated && playerId && universe) void claims.resume();
  }, [isAuthenticated, playerId, universe]);
  return null;
}
