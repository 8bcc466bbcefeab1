import { brandApiConfig, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';

/**
 * The path is appended as it stands. Without a jurisdiction the growth services are asked under Colorado's
 * address: a link can open a promotion before the player has said where they are.
 */
export function buildGrowthUrl(path: string): string {
  const code = getCurrentJurisdiction()?.jurisdictionCode ?? 'co';
  const country = getCountry(code);
  const brand = brandApiConfig.resolveApiBrand(code);
  return `${sportsbookConfig.nonCriticalApiUrl}regions/${country}/locations/${code}/brands/${brand}/gw/growth/${path}`;
}
