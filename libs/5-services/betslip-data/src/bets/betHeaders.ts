import { authState, parseSessionToken } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { HeaderMap } from '@varantis/core-networking';
import { generateUUID } from '@varantis/platform';

/** The bets services know a player by the external id of their session, not by `authState.playerId`. */
export function readBettingSession(): { sessionToken: string | null; externalId: string | null } {
  const sessionToken = authState.sessionToken.peek() || null;
  return { sessionToken, externalId: parseSessionToken(sessionToken).externalId };
}

/** Whose bets they are: of this player, in this state. Undefined while nobody is logged in. */
export function readOwner(): string | undefined {
  const { externalId } = readBettingSession();
  return externalId ? `${externalId}.${getCurrentJurisdiction()?.jurisdictionCode ?? ''}` : undefined;
}

/** For one request: each has a correlation id of its own. */
export const buildAuthHeaders = (externalId: string | null | undefined): HeaderMap => ({
  ...(externalId && { PlayerId: externalId }),
  'correlation-id': generateUUID(),
});
