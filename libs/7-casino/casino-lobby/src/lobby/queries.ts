/*
 * Fetches the lobby and single collections as cached queries. Both go through read, which checks
 * the answer against a schema and throws when it isn't usable, because useQuery learns of a
 * failure from a rejected promise. A collection that doesn't exist has its own error class, which
 * decides about retries here and lets a screen tell it from a failed connection.
 */
import { useQuery } from '@tanstack/react-query';
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, fetchChecked, pathSegment } from '@varantis/core-networking';
import { casinoContentUrl } from '@varantis/game-launcher/config';
import { REQUEST_RULES } from '@varantis/sportsbook-shared/queries';
import type { ZodType } from 'zod';

import { type GameCollection, GameCollectionSchema, type Lobby, LobbyResponseSchema } from './schema';

/** The casino doesn't have this collection, or no longer. */
export class CollectionUnavailableError extends Error {
  override name = 'CollectionUnavailableError';
}

async function read<T>(region: CasinoRegion, path: string, schema: ZodType<T>): Promise<T> {
  const url = `${casinoContentUrl(region)}/${path}`;
  const headers = { 'X-AppBranding': casinoLobbyBrandConfig.brandHeader };
  const answer = await fetchChecked(() => ApiGatewayClient.get(url, headers), schema);
  if (answer.kind === 'ok') return answer.data;
  // Only a 404 means that the collection is gone; other statuses keep the error from fetchChecked
  // and may be tried again.
  if (answer.kind === 'status' && answer.status === 404) throw new CollectionUnavailableError();
  throw answer.error;
}

/**
 * Asking again won't bring back a missing collection, so that error shows at once. Others follow
 * the shared rules.
 */
const retry = (failures: number, error: Error) =>
  !(error instanceof CollectionUnavailableError) && REQUEST_RULES.retry(failures, error);
const rules = { retry, meta: { domain: 'casino' } };

export const useLobbyQuery = (region: CasinoRegion) =>
  useQuery<Lobby>({
    queryKey: ['casinoLobby', region.stateCode],
    queryFn: () => read(region, 'lobby', LobbyResponseSchema),
    ...rules,
  });

/** Every game of one collection; "all" has those of the whole casino. */
export const useCollectionQuery = (region: CasinoRegion, id: string, enabled = true) =>
  useQuery<GameCollection>({
    queryKey: ['casinoCollection', region.stateCode, id],
    // The id is part of the key, so the search and a page that both ask for "all" in one state
    // share a cached answer.
    queryFn: () => read(region, `collection/${pathSegment(id)}`, GameCollectionSchema),
    enabled,
    ...rules,
  });
