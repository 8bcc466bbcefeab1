/*
 * Turns a region and the build's settings into the addresses and options a game launcher starts
 * with. The content path is put together in one place, so the exported path helpers and the
 * launcher's own services agree on version and state.
 */
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import {
  casinoLobbyBaseUrl,
  casinoLobbyBrandConfig,
  type CasinoPlace,
  casinoServicePath,
  casinoServiceUrl,
  getSettings,
  regionPamBaseUrl,
} from '@varantis/core-buildtime-config';
import { getApiUniverse } from '@varantis/core-jurisdiction';
import { Platform } from 'react-native';

import type { GameLauncherConfig } from '../overlay/createLauncher';

const contentOf = ({ stateCode }: CasinoPlace) => `casino-content/api/v3/${stateCode}`;
/**
 * Every platform but the web asks as 'android', iOS included.
 */
const DEVICE = Platform.OS === 'web' ? 'web' : 'android';

/** What the casino's editors and games say, for this kind of device. */
export const casinoContentPath = (region: CasinoPlace): string =>
  casinoServicePath(region, `${contentOf(region)}/${DEVICE}`);
export const casinoContentUrl = (region: CasinoPlace): string => casinoLobbyBaseUrl + casinoContentPath(region);

/** For the launcher of one region, and for the guard before it. */
export function gameLauncherConfig(region: CasinoRegion): GameLauncherConfig {
  // Guard and launcher share this one object, so both ask the same service. `as const` keeps
  // 'http' a literal type, by which the config's union tells its variants apart.
  const content = { version: 'http', baseUrl: casinoServiceUrl(region, contentOf(region)), context: DEVICE } as const;
  const { brandHeader } = casinoLobbyBrandConfig;
  // An `inGameExperience` other than 'menu' or 'deposit' becomes `false` below, which leaves the
  // game with nothing around it.
  const { gameAssetsOrigin, helpBaseUrl, inGameExperience, leaderboardsApiV1Url } = getSettings();
  return {
    guard: { gameInfoService: content },
    launcher: {
      launcherService: content,
      analyticsService: { version: 'bridged' },
      balanceService: {
        version: 'http',
        pamBaseUrl: regionPamBaseUrl({ country: region.countryCode, state: region.stateCode }),
        bonusBaseUrl: casinoServiceUrl(region, 'bonus-engine/api/v3'),
        universe: getApiUniverse(region.stateCode),
      },
      customAssetsService: { version: 'http', baseUrl: gameAssetsOrigin },
      ige: inGameExperience === 'menu' || inGameExperience === 'deposit' ? inGameExperience : false,
      leaderboardsApiV1Url,
      jurisdiction: region.jurisdictionCode,
      brandHeader,
      rgLink: `${helpBaseUrl}/${region.stateCode}/support/responsible-gaming`,
    },
  };
}
