/*
 * Compares this version with the one the operator's configuration demands. When an update is due,
 * it stores the page's address in forcedUpdateUrl, from which ForcedUpdateScreen reads it, before
 * answering true.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';
import { splashOutageConfig } from '../outage/splashOutageConfig';
import { forcedUpdateBrandKeys, forcedUpdateUrl, getForcedUpdateUrl } from './forcedUpdateUrl';
import { isVersionLower } from './isVersionLower';
import { parseConfigResponse } from './parseConfigResponse';

/** True when this version may no longer be used. Any failure means that it may. */
export async function checkForcedUpdate(version: string, jurisdictionCode?: string | null): Promise<boolean> {
  const brand = getBrand();
  const key = forcedUpdateBrandKeys[brand];
  const { splashApiBaseUrl } = splashOutageConfig;
  // Without a brand key or a base address nothing is requested.
  if (!key || !splashApiBaseUrl) return false;
  try {
    const response = await ApiGatewayClient.get(`${splashApiBaseUrl}/configs/sportsbook/forced-update-details`);
    if (!response.ok) return false;
    const entry = parseConfigResponse(await response.json()).get(`android-${key}`);
    if (!entry?.enabled || !entry.version || !isVersionLower(version, entry.version)) return false;
    // An empty code becomes nj as well as a missing one, which ?? would not do.
    forcedUpdateUrl.set(getForcedUpdateUrl(brand, jurisdictionCode || 'nj'));
    return true;
  } catch {
    return false;
  }
}
