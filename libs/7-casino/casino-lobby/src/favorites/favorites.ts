import type { HeartState } from '@varantis/casino-ui/tile';
import { messageBus } from '@varantis/core-data-stream';
import { observable, useValue } from '@varantis/state';
import { useMemo } from 'react';

import type { FavoriteGame } from './schema';
import { favoritesChangedTopic, favoritesEnabledTopic, favoritesGamesTopic, favoritesToggleTopic } from './topics';

const state$ = observable({
  isEnabled: false,
  ids: new Set<string>() as ReadonlySet<string>,
  games: [] as readonly FavoriteGame[],
});

// For as long as the app runs: what the topics say is the same for every view.
messageBus.on(favoritesChangedTopic, ({ ids }) => state$.ids.set(new Set(ids)));
messageBus.on(favoritesGamesTopic, ({ games }) => state$.games.set(games));
messageBus.on(favoritesEnabledTopic, ({ enabled }) => state$.isEnabled.set(enabled));

/** Which of these games' hearts are full; none while the player has no hearts to press. */
export function useHearts(gameIds: readonly string[]): Partial<Record<string, HeartState>> {
  // A text, so that the caller is drawn again only when the heart of one of its own games changes.
  const filled = useValue(() =>
    state$.isEnabled.get() ? gameIds.filter((id) => state$.ids.get().has(id)).join('\n') : undefined,
  );
  return useMemo(() => {
    if (filled === undefined) return {};
    const ids = filled.split('\n');
    return Object.fromEntries(gameIds.map((id) => [id, ids.includes(id) ? 'filled' : 'empty']));
  }, [gameIds, filled]);
}

/** Without those whose heart has just been emptied. */
export const useFavoriteGames = (): readonly FavoriteGame[] =>
  useValue(() => {
    const ids = state$.ids.get();
    return state$.games.get().filter(({ gameId }) => ids.has(gameId));
  });

export const useAreFavoritesEnabled = (): boolean => useValue(state$.isEnabled);

export const toggleFavorite = (gameId: string): void => messageBus.emit(favoritesToggleTopic, { gameId });
