/*
 * Holds the observable state that leaderboard lists and carousels share, with setters to change it
 * and hooks through which components read it. The module factory creates the one store through
 * initListStore, and components fetch it with getListStore, which throws if that hasn't happened.
 * Creation also registers the store's reset with the player and jurisdiction scopes, so boards,
 * history and opt-in statuses can be cleared without replacing the store.
 */
import { jurisdictionScope, playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';

import { type BoardInfo, BoardStatus, type PlayerBoardStats } from '../api/records';
import type { OptInStatus } from '../shared/optInStatus';
import { getTierLabel } from './tiers';

export interface TierModal {
  targetTier: string | null;
  currentCredits: number | null;
  creditsNeeded: number | null;
}

/** The boards that every list and carousel shows. */
function createListStore() {
  const boards$ = observable<BoardInfo[]>([]);
  const historyBoards$ = observable<BoardInfo[]>([]);
  /** Nothing loaded is not the same as nothing there. */
  const historyState$ = observable<'loading' | 'loaded' | 'failed'>('loading');
  const showHistory$ = observable(false);
  const isLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  const isAuthenticated$ = observable(false);
  const howToPlaySlug$ = observable<string | null>(null);
  const tierModal$ = observable<TierModal | null>(null);
  /** The name of the player's tier. */
  const ownTier$ = observable<string | null>(null);
  // Keyed by the board's id as a string. A missing entry and a null one both read as null through
  // useOptInStatus.
  const optInStatus$ = observable<Record<string, OptInStatus | null>>({});

  // Swaps in a merged copy of one board and keeps the order of the list. An id that isn't among
  // the current boards changes nothing, and the history boards aren't touched.
  function change(boardId: string, changes: Partial<BoardInfo>): void {
    const index = boards$.peek().findIndex(({ id }) => String(id) === boardId);
    if (index >= 0) boards$.set(boards$.peek().map((board, at) => (at === index ? { ...board, ...changes } : board)));
  }

  return {
    boards$,
    historyBoards$,
    showHistory$,
    isLoading$,
    error$,
    isAuthenticated$,
    howToPlaySlug$,
    tierModal$,
    optInStatus$,

    // New boards clear an earlier error but leave the loading flag alone, so the caller has to end
    // the loading with setLoading.
    setBoards(boards: BoardInfo[]): void {
      boards$.set(boards);
      error$.set(null);
    },
    setHistoryBoards(boards: BoardInfo[]): void {
      historyBoards$.set(boards);
      historyState$.set('loaded');
    },
    failHistory: () => historyState$.set('failed'),
    setShowHistory: (isShown: boolean) => showHistory$.set(isShown),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    // Ends the loading as well, even when the error is null.
    setError(error: Error | null): void {
      error$.set(error);
      isLoading$.set(false);
    },
    setAuthenticated: (isAuthenticated: boolean) => isAuthenticated$.set(isAuthenticated),
    setHowToPlaySlug: (slug: string | null) => howToPlaySlug$.set(slug),
    setOwnTier: (name: string | null) => ownTier$.set(name),
    setTierModal: (modal: TierModal | null) => tierModal$.set(modal),
    setOptInStatus: (boardId: string, status: OptInStatus | null) => optInStatus$[boardId]!.set(status),
    /** It stays where it is, under the player's finger. The next load sorts it in. */
    activateBoard: (boardId: string) => change(boardId, { status: BoardStatus.ACTIVATED }),
    /** What the service leaves out stays as it was. */
    updatePlayerStats: (boardId: string, stats: PlayerBoardStats) =>
      change(boardId, Object.fromEntries(Object.entries(stats).filter(([, value]) => value !== undefined))),
    // History goes back to 'loading', so that its empty list isn't taken for a player without
    // ended boards. The login and the loading flag keep their values, as they have setters of
    // their own.
    reset(): void {
      boards$.set([]);
      historyBoards$.set([]);
      historyState$.set('loading');
      showHistory$.set(false);
      error$.set(null);
      optInStatus$.set({});
    },

    useBoards: () => useValue(boards$),
    useHistoryBoards: () => useValue(historyBoards$),
    useHistoryState: () => useValue(historyState$),
    useShowHistory: () => useValue(showHistory$),
    useIsLoading: () => useValue(isLoading$),
    useError: () => useValue(error$),
    useIsAuthenticated: () => useValue(isAuthenticated$),
    useHowToPlaySlug: () => useValue(howToPlaySlug$),
    // Compares names and not codes: the code is turned into its label, and case is ignored on both
    // sides. While the player's tier is null the left side is undefined, which equals no label, so
    // the result is false.
    useIsInTier: (code?: string | null) =>
      useValue(() => ownTier$.get()?.toLowerCase() === getTierLabel(code).toLowerCase()),
    useTierModal: () => useValue(tierModal$),
    useOptInStatus: (boardId: string) => useValue(() => optInStatus$[boardId]?.get() ?? null),
  };
}

export type ListStore = ReturnType<typeof createListStore>;

/**
 * Once set it is never replaced: a reset empties the same object, so references and subscriptions
 * to it stay valid.
 */
let store: ListStore | undefined;

/** One for the app: the carousel and the list show the same boards. */
export function initListStore(): ListStore {
  // Registering inside this check keeps repeated calls from registering the reset again.
  if (!store) {
    store = createListStore();
    for (const scope of [playerScope, jurisdictionScope]) scope.register({ name: 'leaderboards', reset: store.reset });
  }
  return store;
}

/**
 * Throws instead of creating a store, so that none comes into being without its reset being
 * registered.
 */
export function getListStore(): ListStore {
  if (!store) throw new Error('ListStore not initialized — was initListStore() called in the module factory?');
  return store;
}
