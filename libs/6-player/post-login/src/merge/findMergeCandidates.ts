import {
  markMergePrompted,
  mergeAccounts$,
  reportMergeDiscoveryError,
  setMergeMatchResponse,
} from '@varantis/account-flow/merge';
import { authService } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';

/**
 * Asks once in a session whether the player has further accounts. True when there are some and the
 * player who asked is still the one who is logged in: the answer holds an address and a number.
 */
export async function findMergeCandidates(globalId: string | undefined): Promise<boolean> {
  // Before the request, so that no other drawing asks again.
  markMergePrompted();
  const player = playerScope.mark();
  try {
    const match = await authService.getGlobalAccountsApi().getAccountMatch();
    const isWanted = playerScope.isCurrent(player) && mergeAccounts$.promptedThisSession.peek();
    if (!isWanted || !match || match.targetMatches.length === 0) return false;
    setMergeMatchResponse(match);
    return true;
  } catch (error) {
    reportMergeDiscoveryError(error, { globalId });
    return false;
  }
}
