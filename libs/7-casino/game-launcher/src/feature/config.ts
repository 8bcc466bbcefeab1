import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { z } from 'zod';

/** What a launcher is told when it starts. */
export const GameLauncherFeatureConfigSchema = z.object({
  /** The casino's content in one region. */
  contentUrl: z.string(),
  /** Further parameters for the report of a game's start, by its id. */
  startGameAnalyticsEnricher: z
    .custom<(gameId: string) => Record<string, string | number>>(
      (enricher) => typeof enricher === 'function',
      'startGameAnalyticsEnricher must be a function',
    )
    .optional(),
  balanceService: z.object({ pamBaseUrl: z.string(), bonusBaseUrl: z.string(), universe: z.string() }),
  gameAssetsOrigin: z.string(),
  /** What stands around a running game: nothing, the way to a deposit, or a menu with offers and boards. */
  ige: z.union([z.literal(false), z.enum(['deposit', 'menu'])]).default(false),
  leaderboardsApiV1Url: z.string(),
  jurisdiction: z.string().default(''),
  brandHeader: z.string(),
  analyticsEnabled: z.boolean().default(true),
  iframeTimeoutMs: z.number().default(60_000),
  rgLink: z.url().optional(),
  noAnimation: z.boolean().default(false),
  withLoadingText: z.boolean().default(true),
  hideHeader: z.boolean().default(false),
  preventFullscreen: z.boolean().default(true),
  timeBarBgColor: z.string().optional(),
  /** The game's page alone. */
  bareContent: z.boolean().optional(),
});

export type GameLauncherFeatureConfig = z.input<typeof GameLauncherFeatureConfigSchema>;
export type LauncherModule = ModuleFactory<z.output<typeof GameLauncherFeatureConfigSchema>>;
