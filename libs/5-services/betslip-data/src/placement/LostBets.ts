import { useAuthState } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { useEffect } from 'react';

import { resumePlacements } from './placementOutcomes';

/** After a restart or a login: goes on with the bets whose fate was unknown, also when the slip is empty by now. */
export function LostBets(): null {
  const { isAuthenticated, playerId } = useAuthState();
  const universe = useApiUniverse();
  useEffect(() => {
    if (isAuthenticated && playerId && universe) void resumePlacements();
  }, [isAuthenticated, playerId, universe]);
  return null;
}
