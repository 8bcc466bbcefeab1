import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { z } from 'zod';

import type { GameLauncherService } from '../launcher/services';

const mock = z.object({ version: z.literal('mock') });

/** What a launcher is told when it starts. A service without an address answers by itself. */
export const GameLauncherFeatureConfigSchema = z.object({
  launcherService: z
    .discriminatedUnion('version', [
      z.object({ version: z.literal('http'), baseUrl: z.string(), context: z.enum(['android', 'web']) }),
      mock,
    ])
    .default({ version: 'mock' }),
  /** Takes the place of the service above. */
  launcherServiceOverride: z
    .custom<GameLauncherService>(
      (service) => typeof (service as GameLauncherService | undefined)?.getLauncherUrl === 'function',
      'launcherServiceOverride must implement GameLauncherService',
    )
    .optional(),
  analyticsService: z.object({ version: z.enum(['bridged', 'mock']) }).default({ version: 'mock' }),
  /** Further parameters for the report of a game's start, by its id. */
  startGameAnalyticsEnricher: z
    .custom<(gameId: string) => Record<string, string | number>>(
      (enricher) => typeof enricher === 'function',
      'startGameAnalyticsEnricher must be a function',
    )
    .optional(),
  balanceService: z
    .discriminatedUnion('version', [
      z.object({
        version: z.literal('http'),
        pamBaseUrl: z.string(),
        bonusBaseUrl: z.string(),
        universe: z.string(),
      }),
      mock,
    ])
    .default({ version: 'mock' }),
  customAssetsService: z
    .discriminatedUnion('version', [z.object({ version: z.literal('http'), baseUrl: z.string() }), mock])
    .default({ version: 'mock' }),
  /** What stands around a running game: nothing, the way to a deposit, or a menu with offers and boards. */
  ige: z.union([z.literal(false), z.enum(['deposit', 'menu'])]).default(false),
  leaderboardsApiV1Url: z.string().optional(),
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
