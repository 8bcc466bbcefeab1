/*
 * Fetches the three bonus lists through the API gateway. Each request builds its address, adds the
 * headers for its service, puts an empty answer in place of a null body and checks the result
 * against a schema from the records. Failed requests and unreadable JSON aren't caught here, so
 * they reach the caller, where the query hooks turn them into an error state.
 */
import {
  brandApiConfig,
  casinoLobbyBrandConfig,
  casinoServiceUrl,
  sportsbookConfig,
} from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN } from '@varantis/core-monitoring';
import { ApiGatewayClient, buildGrowthUrl, pathSegment, safeParse } from '@varantis/core-networking';

import { getIgamSessionHeaders, getSessionHeaders } from '../growth/requests';
import {
  type CasinoBonusesResponse,
  CasinoBonusesResponseSchema,
  type SportsbookBonus,
  SportsbookBonusesResponseSchema,
} from './records';

/** Where the bonus engine keeps free spins, for `getCasinoBonuses`. */
export const BONUS_ENGINE_PATH = 'igaming/bonus-engine/api/v4';

/** Unlike the growth service, the casino's are told nothing when no jurisdiction is known. */
function casinoPlace() {
  // Read when the request starts, not when a component rendered.
  const stateCode = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  return { stateCode, countryCode: getCountry(stateCode) };
}

export async function getSportsbookBonuses(): Promise<SportsbookBonus[]> {
  // The address names no player. The session headers tell whose bonuses are meant.
  const response = await ApiGatewayClient.get(buildGrowthUrl('v3/bonuses'), getSessionHeaders());
  const bonuses = safeParse(
    SportsbookBonusesResponseSchema,
    (await response.json()) ?? [],
    'SportsbookBonusesResponse',
    DOMAIN.REWARDS,
  );
  // What isn't a list becomes an empty one, and null entries go: `[null, { id: 'a' }]` gives `[{
  // id: 'a' }]`. Readers destructure each entry, which would throw on a null.
  return Array.isArray(bonuses) ? bonuses.filter(Boolean) : [];
}

/** Bonus spins. `bonusBase` is the path of the service that keeps them. */
export async function getCasinoBonuses({
  bonusBase,
  playerId,
}: {
  bonusBase: string;
  playerId: string;
}): Promise<CasinoBonusesResponse> {
  const { countryCode, stateCode } = casinoPlace();
  const brand = brandApiConfig.resolveApiBrand(stateCode);
  const place = `regions/${countryCode}/locations/${stateCode}/brands/${brand}`;
  // Nothing separates the base address from the place, so `nonCriticalApiUrl` has to end with a
  // slash. `bonusBase` has none at either end, like `BONUS_ENGINE_PATH`.
  const url = `${sportsbookConfig.nonCriticalApiUrl}${place}/${bonusBase}/rewards/account/${pathSegment(playerId)}/freespins`;
  const response = await ApiGatewayClient.get(url, {
    ...getIgamSessionHeaders(),
    'X-AppBranding': casinoLobbyBrandConfig.brandHeader,
  });
  return safeParse(
    CasinoBonusesResponseSchema,
    (await response.json()) ?? { rewards: [] },
    'CasinoBonusesResponse',
    DOMAIN.REWARDS,
  );
}

function buildBonusPicksUrl(deviceType: string, playerId: string): string {
  const place = casinoPlace();
  // For "on" and "android" this gives casino-content/api/v3/on/vozizuz/device-type/android.
  const path = `casino-content/api/v3/${place.stateCode}/vozizuz/device-type/${deviceType}`;
  return casinoServiceUrl(place, `${path}/rewards/account/${pathSegment(playerId)}`);
}

/** Picks of pick-and-win games. */
export async function getBonusPicks({
  deviceType,
  playerId,
}: {
  deviceType: string;
  playerId: string;
}): Promise<CasinoBonusesResponse> {
  // No session headers are added here, unlike for bonus spins. The player is named in the address.
  const headers = { 'X-AppBranding': casinoLobbyBrandConfig.brandHeader };
  const response = await ApiGatewayClient.get(buildBonusPicksUrl(deviceType, playerId), headers);
  return safeParse(
    CasinoBonusesResponseSchema,
    (await response.json()) ?? { rewards: [] },
    'BonusPicksResponse',
    DOMAIN.REWARDS,
  );
}
