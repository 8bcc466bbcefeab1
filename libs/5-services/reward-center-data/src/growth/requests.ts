import { authState, parseSessionToken } from '@varantis/core-auth';
import { ApiGatewayClient, type HeaderMap } from '@varantis/core-networking';

/** The gateway's own token, so that a request and its headers always name the same session. */
export function getBearerToken(): string {
  const headers: HeaderMap = ApiGatewayClient.getHeaders();
  return (headers.Authorization ?? '').replace('Bearer ', '');
}

/** The id by which the reward services know a player: the token's claim, not the player id. */
export const getExternalId = (): string => parseSessionToken(authState.sessionToken.peek()).externalId ?? '';

/** Both are always sent, empty without a session. */
export const getSessionHeaders = () => ({ SessionId: getBearerToken(), PlayerId: getExternalId() });

/** The same for the casino's services. */
export const getIgamSessionHeaders = () => ({ SessionId: getBearerToken(), 'X-PlayerId': getExternalId() });
