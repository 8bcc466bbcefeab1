/*
 * Builds the launcher's configuration for one casino region from the build's settings, the brand
 * and the platform.
 */
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import {
  casinoLobbyBaseUrl,
  casinoLobbyBrandConfig,
  type CasinoPlace,
  getSettings,
  regionPamBaseUrl,
} from '@varantis/core-buildtime-config';
import { getApiUniverse } from '@varantis/core-jurisdiction';
import { Platform } from 'react-native';

import type { GameLauncherConfig } from '../screen/createLauncher';

/** The casino's services for one region. Each path stands behind it. */
export function casinoServiceUrl({ countryCode, stateCode }: CasinoPlace, path: string): string {
  const brand = casinoLobbyBrandConfig.resolveApiBrand({ countryCode, stateCode });
  // Nothing is put between the base and "regions", so the base must end in a slash. For 'us', 'nj'
  // and 'x' the rest reads regions/us/locations/nj/brands/, the brand, then /igaming/x.
  return `${casinoLobbyBaseUrl}regions/${countryCode}/locations/${stateCode}/brands/${brand}/igaming/${path}`;
}

/**
 * A function, so the settings are read at each call. Any platform but the web, iOS included, gets
 * the context 'android'.
 */
export const gameLauncherConfig = (region: CasinoRegion): GameLauncherConfig => ({
  contentBaseUrl: casinoServiceUrl(region, `casino-content/api/v3/${region.stateCode}`),
  context: Platform.OS === 'web' ? 'web' : 'android',
  brandHeader: casinoLobbyBrandConfig.brandHeader,
  pamBaseUrl: regionPamBaseUrl({ country: region.countryCode, state: region.stateCode }),
  bonusBaseUrl: casinoServiceUrl(region, 'bonus-engine/api/v3'),
  universe: getApiUniverse(region.stateCode),
  assetsBaseUrl: getSettings().gameAssetsOrigin,
  rgLink: `${getSettings().helpBaseUrl}/${region.stateCode}/support/responsible-gaming`,
  hasDeposit: true,
});
