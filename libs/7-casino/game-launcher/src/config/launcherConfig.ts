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
  return `${casinoLobbyBaseUrl}regions/${countryCode}/locations/${stateCode}/brands/${brand}/igaming/${path}`;
}

/** What the casino's editors and games say, for this kind of device. */
export const casinoContentUrl = (region: CasinoPlace): string =>
  casinoServiceUrl(region, `casino-content/api/v3/${region.stateCode}/${Platform.OS === 'web' ? 'web' : 'android'}`);

/** For the launcher of one region, and for the guard before it. */
export function gameLauncherConfig(region: CasinoRegion): GameLauncherConfig {
  const contentUrl = casinoContentUrl(region);
  const { brandHeader } = casinoLobbyBrandConfig;
  const { gameAssetsOrigin, helpBaseUrl, inGameExperience, leaderboardsApiV1Url } = getSettings();
  return {
    guard: { contentUrl },
    launcher: {
      contentUrl,
      balanceService: {
        pamBaseUrl: regionPamBaseUrl({ country: region.countryCode, state: region.stateCode }),
        bonusBaseUrl: casinoServiceUrl(region, 'bonus-engine/api/v3'),
        universe: getApiUniverse(region.stateCode),
      },
      gameAssetsOrigin,
      ige: inGameExperience === 'menu' || inGameExperience === 'deposit' ? inGameExperience : false,
      leaderboardsApiV1Url,
      jurisdiction: region.jurisdictionCode,
      brandHeader,
      rgLink: `${helpBaseUrl}/${region.stateCode}/support/responsible-gaming`,
    },
  };
}
