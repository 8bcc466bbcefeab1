/*
 * Keeps what is known of one game's information in observables, with setters for the machine and
 * hooks for the views. Each call makes a store of its own, so two features don't share state. The
 * hooks follow the observables and render again on a change, while the setters can be called
 * outside React.
 */
import { observable, opaqueObject, useValue } from '@varantis/state';

import type { GameInfo } from './schema';

/** What the views of one game's information show. Its machine writes it. */
export function createGameInfoStore() {
  const gameInfo$ = observable<GameInfo | null>(null);
  const isLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  /** What a host starts from. The views go by the window's width. */
  const displayMode$ = observable<'page' | 'overlay'>('page');
  const isOverlayOpen$ = observable(false);
  const isReady$ = observable(false);
  const isAuthenticated$ = observable(false);
  return {
    gameInfo$,
    isLoading$,
    error$,
    displayMode$,
    isOverlayOpen$,
    isReady$,
    isAuthenticated$,
    setGameInfo: (game: GameInfo | null) => gameInfo$.set(game),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    // An error goes in as one opaque value instead of being observed field by field; null skips
    // the wrapping and clears it.
    setError: (error: Error | null) => error$.set(error && opaqueObject(error)),
    setOverlayOpen: (isOpen: boolean) => isOverlayOpen$.set(isOpen),
    setReady: (isReady: boolean) => isReady$.set(isReady),
    setAuthenticated: (isAuthenticated: boolean) => isAuthenticated$.set(isAuthenticated),
    // Writes a new record with the mark changed, as the old one may be held elsewhere. Without a
    // game it does nothing.
    setFavorite(favourite: boolean) {
      const game = gameInfo$.peek();
      if (game) gameInfo$.set({ ...game, favourite });
    },
    useGameInfo: () => useValue(gameInfo$),
    useIsLoading: () => useValue(isLoading$),
    useError: () => useValue(error$),
    useIsOverlayOpen: () => useValue(isOverlayOpen$),
    useIsReady: () => useValue(isReady$),
    useIsAuthenticated: () => useValue(isAuthenticated$),
    useIsFavorite: () => useValue(() => gameInfo$.get()?.favourite ?? false),
    useIsInMaintenance: () => useValue(() => gameInfo$.get()?.inMaintenance ?? false),
    // Null until a game is there. The limits are strings, as in the record.
    useMinMaxBet() {
      const game = useValue(gameInfo$);
      return game && { min: game.min, max: game.max };
    },
    useBadges: () => useValue(gameInfo$)?.ribbon ?? null,
  };
}

export type GameInfoStore = ReturnType<typeof createGameInfoStore>;
