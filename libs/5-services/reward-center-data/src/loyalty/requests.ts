/*
 * Builds the addresses and headers for requests about a player's loyalty account. Place, player
 * and session are read anew at each call, so a result kept across a login or a change of place
 * would be outdated.
 */
import { authState } from '@varantis/core-auth';
import { brandApiConfig, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { pathSegment } from '@varantis/core-networking';

import { getBearerToken, getExternalId } from '../growth/requests';

function buildRegionUrl(path: string): string {
  // Without a jurisdiction the code is empty, and so is the segment after "locations".
  const code = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const country = getCountry(code);
  const brand = brandApiConfig.resolveApiBrand(code);
  // The base address must end in a slash. The path is inserted as it is, so callers escape their
  // own parts.
  return `${sportsbookConfig.nonCriticalApiUrl}regions/${country}/locations/${code}/brands/${brand}/${path}`;
}

/** An unknown player leaves the segment empty, which the services refuse. */
const player = () => (getExternalId() ? pathSegment(getExternalId()) : '');

export const buildRewardsUrl = (path: string): string => buildRegionUrl(`sb/v3/varantis/${path}`);

export const getRewardsAccountUrl = (isForBetslip = false): string =>
  buildRewardsUrl(`accounts/${player()}/rewards?betslip=${isForBetslip}`);

/** Where reward credits are turned into casino bonus cash. */
export const getTransferUrl = (): string =>
  buildRegionUrl(`loyalty/accounts/api/v1/casino/players/${player()}/transfer`);

/**
 * peek reads the token without subscribing the caller to it.
 */
export const getRewardsHeaders = () => ({
  Authorization: `Bearer ${getBearerToken()}`,
  SessionId: authState.sessionToken.peek() ?? '',
});
