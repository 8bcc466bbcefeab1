import { generateUUID } from '@varantis/platform';

import { readBettingSession } from '../bets';

/** The external id of the session, by which the bets services know a player. Empty without a session. */
export const getCurrentPlayerId = (): string => readBettingSession().externalId ?? '';

/** For one request: each has a correlation id of its own. */
export const buildPlacementHeaders = (): Record<string, string> => ({
  PlayerId: getCurrentPlayerId(),
  'correlation-id': generateUUID(),
});
