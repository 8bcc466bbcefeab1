/*
 * Holds what the overview page of one board shows, as seven observables behind setters and hooks.
 * The details machine writes through the setters, and the views subscribe through the hooks.
 * createCurrentStore wraps the factory and supplies the init, get, hook and provider that the rest
 * of the feature uses.
 */
import { observable, useValue } from '@varantis/state';

import type { BoardDetails } from '../api/records';
import { createCurrentStore } from '../shared/currentStore';
import type { OptInStatus } from '../shared/optInStatus';

/** What a board is about, for the page of one. */
function createDetailsStore() {
  const boardDetails$ = observable<BoardDetails | null>(null);
  const isLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  const optInStatus$ = observable<OptInStatus | null>(null);
  const isAuthenticated$ = observable(false);
  const displayName$ = observable<string | null>(null);
  const showFireworks$ = observable(false);

  // Only boardDetails$ is handed out as an observable, since the machine has to look at its
  // current value outside a render.
  return {
    boardDetails$,
    setBoardDetails: (details: BoardDetails | null) => boardDetails$.set(details),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    setError: (error: Error | null) => error$.set(error),
    setOptInStatus: (status: OptInStatus | null) => optInStatus$.set(status),
    setAuthenticated: (isAuthenticated: boolean) => isAuthenticated$.set(isAuthenticated),
    setDisplayName: (name: string | null) => displayName$.set(name),
    setShowFireworks: (isShown: boolean) => showFireworks$.set(isShown),
    // Repeats the starting values by hand, so an observable added above needs its line here too.
    reset(): void {
      boardDetails$.set(null);
      isLoading$.set(false);
      error$.set(null);
      optInStatus$.set(null);
      isAuthenticated$.set(false);
      displayName$.set(null);
      showFireworks$.set(false);
    },

    // These call useValue and so follow the rules of hooks: no calls inside conditions or after an
    // early return.
    useBoardDetails: () => useValue(boardDetails$),
    useIsLoading: () => useValue(isLoading$),
    useError: () => useValue(error$),
    useOptInStatus: () => useValue(optInStatus$),
    useIsAuthenticated: () => useValue(isAuthenticated$),
    useDisplayName: () => useValue(displayName$),
    useShowFireworks: () => useValue(showFireworks$),
  };
}

/**
 * Derived from the factory, so a new member is part of the type without a second declaration.
 */
export type DetailsStore = ReturnType<typeof createDetailsStore>;

const current = createCurrentStore('Details', createDetailsStore);

export const initDetailsStore = current.init;
export const getDetailsStore = current.get;
/** For the views of one page. */
export const useDetailsStore = current.useStore;
export const DetailsStoreProvider = current.Provider;
