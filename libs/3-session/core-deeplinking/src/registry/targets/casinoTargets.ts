/*
 * Maps casino links to a category, a game or the lobby. The first two share byId, which reads the
 * id that translate has put under the canonical name, so that name must be the same in params and
 * in the byId call.
 */
import { casinoPath } from '@varantis/core-buildtime-config';
import type { DeeplinkTarget } from '../types';
import { slot } from './aliases';

/** One thing of the casino by its id; without an id the lobby. */
const byId = (base: string, canonical: string) => (_target: string, params: URLSearchParams) => {
  const id = params.get(canonical);
  // Encoding keeps an id in one path segment: "a/b" becomes "a%2Fb".
  return id ? `${base}/${encodeURIComponent(id)}` : casinoPath();
};

export const casinoCollectionTarget: DeeplinkTarget = {
  target: 'casino/category',
  params: [{ canonical: 'id', aliases: [slot(1), 'collectionid', 'collection_id', 'categoryid', 'category'] }],
  resolve: byId('/casino/category', 'id'),
};

export const casinoGameTarget: DeeplinkTarget = {
  target: 'casino/game',
  params: [{ canonical: 'gameId', aliases: [slot(1), 'game_id', 'game-id', 'game', 'id'] }],
  resolve: byId('/casino/game', 'gameId'),
};

export const casinoLobbyTarget: DeeplinkTarget = {
  target: 'casino/lobby',
  params: [],
  resolve: casinoPath,
};

/**
 * Without params translate drops the whole query, and without resolve the route is plain
 * "/casino".
 */
export const casinoLobbyRootTarget: DeeplinkTarget = { target: 'casino', params: [] };
