import { authState, parseSessionToken } from '@varantis/core-auth';
import { brandApiConfig, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, type HeaderMap } from '@varantis/core-networking';

/**
 * The growth service without a jurisdiction is asked under Colorado's address: a promotion can be
 * opened by a link before the player has said where they are. The path is appended as it stands.
 */
export function buildGrowthUrl(path: string): string {
  const code = getCurrentJurisdiction()?.jurisdictionCode ?? 'co';
  const country = isCanadianRegion(code) ? 'ca' : 'us';
  const brand = brandApiConfig.resolveApiBrand(code);
  return `${sportsbookConfig.nonCriticalApiUrl}regions/${country}/locations/${code}/brands/${brand}/gw/growth/${path}`;
}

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
