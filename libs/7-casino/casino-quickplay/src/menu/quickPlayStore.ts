/*
 * Holds what the quick play menu shows: the games, the loading status, how far it is open, and the
 * games being played and last played. Changes go through the setters, and components read through
 * the hooks, one for each field.
 */
import { observable, useValue } from '@varantis/state';

import type { QuickPlayGame } from './topics';

type Status = 'idle' | 'loading' | 'ready' | 'error';
/** "checkingGeo": a game waits for the player's location. */
type ViewState = 'collapsed' | 'open' | 'checkingGeo';

/**
 * A function, so that each reset gets a new games array. The active and last played games are left
 * out on purpose: setIdle assigns only these three fields and thereby keeps both.
 */
const atRest = () => ({
  status: 'idle' as Status,
  games: [] as QuickPlayGame[],
  viewState: 'collapsed' as ViewState,
});

export function createQuickPlayStore() {
  const state$ = observable({
    ...atRest(),
    /** Being opened or played. */
    activeGame: null as QuickPlayGame | null,
    lastPlayedGame: null as QuickPlayGame | null,
  });
  return {
    state$,
    setGames: (games: QuickPlayGame[]): void => state$.games.set(games),
    setLoading: (): void => state$.status.set('loading'),
    setReady: (): void => state$.status.set('ready'),
    setError: (): void => state$.status.set('error'),
    /** The menu is gone; which game was played last is kept. */
    setIdle: (): void => void state$.assign(atRest()),
    forgetLastPlayed: (): void => state$.lastPlayedGame.set(null),
    setViewState: (viewState: ViewState): void => state$.viewState.set(viewState),
    setCheckingGeo: (): void => state$.viewState.set('checkingGeo'),
    setActiveGame: (game: QuickPlayGame): void => void state$.assign({ activeGame: game, lastPlayedGame: game }),
    // Clears only the active game; lastPlayedGame still names it afterwards.
    clearActiveGame: (): void => state$.activeGame.set(null),
    useStatus: () => useValue(state$.status),
    useGames: () => useValue(state$.games),
    useViewState: () => useValue(state$.viewState),
    useActiveGame: () => useValue(state$.activeGame),
    useLastPlayedGame: () => useValue(state$.lastPlayedGame),
  };
}

export type QuickPlayStore = ReturnType<typeof createQuickPlayStore>;
