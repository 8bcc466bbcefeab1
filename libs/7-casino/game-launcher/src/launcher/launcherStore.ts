/*
 * Holds the state of one launcher as a single observable, with setters that move it from 'idle'
 * through 'loading' and 'loadingIframe' to 'playing', or to 'error'. The setters do not check the
 * order; the caller has to keep it. The hooks at the end let components follow single fields.
 */
import { observable, opaqueObject, useValue } from '@varantis/state';

type LauncherUiState = 'idle' | 'loading' | 'loadingIframe' | 'playing' | 'error';

export interface CustomGameAssets {
  /** Loading animations of the phone and of the browser. */
  gameLoad: string | null;
  gameLoadWeb: string | null;
  /** Behind the menu over the game. */
  igePortrait: string | null;
  igeLandscape: string | null;
}

/**
 * A function, so that each store and each reset gets an object of its own.
 */
const atRest = () => ({
  uiState: 'idle' as LauncherUiState,
  gameId: '',
  correlationId: '',
  gameName: '',
  supplierName: null as string | null,
  launcherUrl: '',
  error: null as unknown,
  sessionStartTime: null as number | null,
  gameMode: 'real' as 'real' | 'demo',
  category: '',
  source: '',
  gameAssets: null as CustomGameAssets | null,
});

type Launch = Pick<ReturnType<typeof atRest>, 'gameId' | 'correlationId' | 'gameName' | 'supplierName'> & {
  category?: string;
  source?: string;
};

/** What one launcher shows. Every module of it reads and writes this. */
export function createGameLauncherStore() {
  const state$ = observable(atRest());
  return {
    state$,
    /** Other modules ask only whether a game is open. */
    uiState$: state$.uiState,
    // Clears what the last game left in these fields, pictures included, so setGameAssets has to
    // come later. The game mode and the session's start are not touched: a mode set just before
    // survives.
    setLoading: ({ category = '', source = '', ...launch }: Launch) =>
      state$.assign({
        ...launch,
        category,
        source,
        uiState: 'loading',
        launcherUrl: '',
        error: null,
        gameAssets: null,
      }),
    setLauncherReady: (launcherUrl: string) => state$.assign({ launcherUrl, uiState: 'loadingIframe' }),
    setPlaying: () => state$.uiState.set('playing'),
    // The ids and the name stay, so a game that failed can still be told apart and closed.
    setError: (error: unknown) =>
      state$.assign({ error: error instanceof Error ? opaqueObject(error) : error, uiState: 'error' }),
    setIdle: () => state$.set(atRest()),
    setSessionStartTime: (time: number) => state$.sessionStartTime.set(time),
    setGameMode: (mode: 'real' | 'demo') => state$.gameMode.set(mode),
    setGameAssets: (assets: CustomGameAssets) => state$.gameAssets.set(assets),
    useUiState: () => useValue(state$.uiState),
    useLauncherUrl: () => useValue(state$.launcherUrl),
    useGameName: () => useValue(state$.gameName),
    useError: () => useValue(state$.error),
    useGameMode: () => useValue(state$.gameMode),
    useGameAssets: () => useValue(state$.gameAssets),
  };
}

export type GameLauncherStore = ReturnType<typeof createGameLauncherStore>;
