import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { authState } from './authState';

/** Whose a change is whose answer was lost: the account, in its state. */
export function ownerOfRequest(): string | undefined {
  const playerId = authState.playerId.peek();
  return playerId ? `${getCurrentApiUniverse() ?? ''}.${playerId}` : undefined;
}
