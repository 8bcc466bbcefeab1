/*
 * Holds what the machine learns about similar games, for the section to show. The machine writes
 * through the setters, and components subscribe through the hooks.
 */
import { observable, opaqueObject, useValue } from '@varantis/state';

import type { SimilarGame } from './schema';

/**
 * Each call makes separate observables, so writer and reader must be handed the same store.
 */
export function createSimilarGamesStore() {
  const games$ = observable<SimilarGame[]>([]);
  const isLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  /** The game whose list was last asked for. */
  const currentGameId$ = observable<string | null>(null);
  const store = {
    games$,
    isLoading$,
    error$,
    currentGameId$,
    setGames: (games: SimilarGame[]) => games$.set(games),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    // Null goes in unwrapped, which clears the error.
    setError: (error: Error | null) => error$.set(error && opaqueObject(error)),
    setCurrentGameId: (gameId: string | null) => currentGameId$.set(gameId),
    useSimilarGames: () => useValue(games$),
    useSimilarGamesLoading: () => useValue(isLoading$),
    useSimilarGamesError: () => useValue(error$),
    useCurrentGameId: () => useValue(currentGameId$),
  };
  return store;
}

export type SimilarGamesStore = ReturnType<typeof createSimilarGamesStore>;
