import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { casinoLobbyBaseUrl, casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { casinoServiceUrl } from '@varantis/game-launcher/config';
import { ROUTES } from '@varantis/sportsbook-shared';
import { Platform } from 'react-native';
import { z } from 'zod';

export const GameInfoConfigSchema = z.object({
  /** Where a page that shows a game leads back to. */
  baseRoute: z.string(),
  apiBaseUrl: z.string(),
  /** Leads from there to the casino's content in one region. */
  apiContext: z.string(),
  /** The brand's name, for the header "X-AppBranding". */
  brandHeader: z.string(),
  enableSimilarGames: z.boolean().default(false),
});

export type GameInfoConfig = z.output<typeof GameInfoConfigSchema>;

export function gameInfoConfig(region: CasinoRegion): z.input<typeof GameInfoConfigSchema> {
  const platform = Platform.OS === 'web' ? 'web' : 'android';
  const content = casinoServiceUrl(region, `casino-content/api/v3/${region.stateCode}/${platform}`);
  return {
    baseRoute: ROUTES.CASINO.path(),
    apiBaseUrl: casinoLobbyBaseUrl,
    apiContext: content.slice(casinoLobbyBaseUrl.length),
    brandHeader: casinoLobbyBrandConfig.brandHeader,
    enableSimilarGames: true,
  };
}
