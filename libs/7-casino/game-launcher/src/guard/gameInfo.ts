/*
 * Fetches what is known of a game before it opens and turns the answer into a checked, normalised
 * object. A refusal can come in a successful answer with an `errorCode` or in the body of a failed
 * one, and both become a `GameUnavailableError`. Other failures reach the caller as they were
 * thrown.
 */
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { z } from 'zod';

import { extractApiErrorBody, GameUnavailableError, SchemaValidationError } from './errors';

/** By this form of its name a studio's messages are understood. */
const normalizeSupplierName = (name: string): string => name.toLowerCase().replace(/[^a-z0-9]/g, '');

/**
 * Evens out the service's answer: a `gameId` of 101 becomes `'101'`, and a brand without `enabled`
 * counts as enabled. The normalised supplier name is added last, so `Mock-Supplier 2` also appears
 * as `mocksupplier2`.
 */
export const GameInfoResponseSchema = z
  .object({
    gameId: z.union([z.string(), z.number()]).transform(String),
    name: z.string(),
    inMaintenance: z.boolean(),
    supplierName: z.string(),
    gameType: z.string(),
    errorCode: z.string().optional(),
    brandAvailability: z
      .array(z.object({ brand: z.string(), enabled: z.boolean().optional().default(true) }))
      .optional(),
  })
  .transform((info) => ({ ...info, supplierNameNormalized: normalizeSupplierName(info.supplierName) }));

export type GameInfo = z.output<typeof GameInfoResponseSchema>;

export interface GameInfoService {
  getGameInfo: (gameId: string, accountId?: string) => Promise<GameInfo>;
}

interface MockGameInfoOptions {
  delayMs?: number;
  inMaintenance?: boolean;
}

export class MockGameInfoService implements GameInfoService {
  constructor(private readonly options: MockGameInfoOptions = {}) {}

  async getGameInfo(gameId: string): Promise<GameInfo> {
    const { delayMs, inMaintenance = false } = this.options;
    if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
    const supplier = { supplierName: 'mock-supplier', supplierNameNormalized: 'mocksupplier' };
    // There is no `brandAvailability` here, so a brand check on this game has nothing to block it
    // with.
    return { gameId, name: `Mock Game ${gameId}`, inMaintenance, ...supplier, gameType: 'slots' };
  }
}

/** What the guard must know of a game before it opens. */
export class HttpGameInfoService implements GameInfoService {
  constructor(
    private readonly baseUrl: string,
    private readonly context: 'android' | 'web',
    private readonly brandHeader: string,
  ) {}

  async getGameInfo(gameId: string, accountId?: string): Promise<GameInfo> {
    // Without an account id the parameter is left out rather than sent empty.
    const query = accountId ? `?accountId=${encodeURIComponent(accountId)}` : '';
    const url = `${this.baseUrl}/${this.context}/lobby/game/${pathSegment(gameId)}${query}`;
    monitoring.recordBreadCrumb('GameInfoService:FetchStarted', { gameId });
    try {
      const response = await ApiGatewayClient.get(url, { 'x-appbranding': this.brandHeader });
      const info = GameInfoResponseSchema.safeParse(await response.json());
      // Both throws land in the catch below. They carry no response, so `extractApiErrorBody`
      // gives null and they pass through unchanged.
      if (!info.success) throw new SchemaValidationError('GameInfo');
      if (info.data.errorCode) throw new GameUnavailableError(info.data.errorCode);
      monitoring.recordBreadCrumb('GameInfoService:FetchSuccess', { gameId });
      return info.data;
    } catch (error) {
      // Only a failed response with an error code in its body is translated. A network failure,
      // for example, keeps its own type.
      const refusal = await extractApiErrorBody(error);
      throw refusal ? new GameUnavailableError(refusal.errorCode) : error;
    }
  }
}
