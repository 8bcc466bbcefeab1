import { registerSessionReader } from '@varantis/core-networking';
import { authState } from '../state/authState';
import { parseSessionToken } from '../state/sessionToken';
import { Auth } from './Auth';

/** The app's one instance. Start-up hands it the adapter of the player-account platform. */
export const authService = new Auth();

registerSessionReader(() => {
  const sessionToken = authState.sessionToken.peek();
  return { sessionToken, externalId: parseSessionToken(sessionToken).externalId };
});
