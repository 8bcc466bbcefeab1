/*
 * Chooses the source of game information from configuration: the HTTP service, or a mock that
 * answers without a request. The HTTP service is handed the schema for the guard's own kind of
 * game information.
 */
import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { z } from 'zod';

import { type GameInfoService, HttpGameInfoService } from '../gameInfo';
import { type GameInfo, GameInfoResponseSchema } from './launchInfo';

/**
 * `version` selects the shape, so `baseUrl` and `context` are required for `http` and not asked
 * for with `mock`.
 */
export const GameInfoServiceConfigSchema = z.discriminatedUnion('version', [
  z.object({ version: z.literal('http'), baseUrl: z.string(), context: z.enum(['android', 'web']) }),
  z.object({ version: z.literal('mock') }),
]);

interface MockOptions {
  delayMs?: number;
  inMaintenance?: boolean;
}

/** Knows every game, without a casino behind it. */
export class MockGameInfoService implements GameInfoService<GameInfo> {
  constructor(private readonly options: MockOptions = {}) {}

  async getGameInfo(gameId: string): Promise<GameInfo> {
    const { delayMs, inMaintenance = false } = this.options;
    if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
    const supplier = { supplierName: 'mock-supplier', supplierNameNormalized: 'mocksupplier' };
    return { gameId, name: `Mock Game ${gameId}`, inMaintenance, ...supplier, gameType: 'slots' };
  }
}

/**
 * The mock is built without options here, so it answers without delay and with no game in
 * maintenance.
 */
export const createGameInfoService = (
  config: z.output<typeof GameInfoServiceConfigSchema>,
): GameInfoService<GameInfo> =>
  config.version === 'http'
    ? new HttpGameInfoService(
        config.baseUrl,
        config.context,
        casinoLobbyBrandConfig.brandHeader,
        GameInfoResponseSchema,
      )
    : new MockGameInfoService();
