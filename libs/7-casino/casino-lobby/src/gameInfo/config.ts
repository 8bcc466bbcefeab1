import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { casinoLobbyBaseUrl, casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { casinoContentPath } from '@varantis/game-launcher/config';
import { ROUTES } from '@varantis/sportsbook-shared';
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

export const gameInfoConfig = (region: CasinoRegion): z.input<typeof GameInfoConfigSchema> => ({
  baseRoute: ROUTES.CASINO.path(),
  apiBaseUrl: casinoLobbyBaseUrl,
  apiContext: casinoContentPath(region),
  brandHeader: casinoLobbyBrandConfig.brandHeader,
  enableSimilarGames: true,
});
