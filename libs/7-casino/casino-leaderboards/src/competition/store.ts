/*
 * Builds the store of a live board: the shared ranking store plus whether the list scrolls and how
 * the opt-in stands. The machine writes through the setters, and views subscribe through the hooks
 * whose names start with use.
 */
import { observable, useValue } from '@varantis/state';

import { createRankingStore } from '../ranking/store';
import { createCurrentStore } from '../shared/currentStore';
import type { OptInStatus } from '../shared/optInStatus';

/** The live ranking of a board. */
export function createCompetitionStore() {
  const ranking = createRankingStore();
  /** The player drags the list, or it still glides. */
  const isScrolling$ = observable(false);
  const optInStatus$ = observable<OptInStatus | null>(null);
  return {
    ...ranking,
    isScrolling$,
    optInStatus$,
    setScrolling: (isScrolling: boolean) => isScrolling$.set(isScrolling),
    setOptInStatus: (status: OptInStatus | null) => optInStatus$.set(status),
    useIsScrolling: () => useValue(isScrolling$),
    useOptInStatus: () => useValue(optInStatus$),
    // Stands after the spread and so replaces the ranking's own reset. It has to call that one
    // itself, or the ranking would keep its old values.
    reset(): void {
      ranking.reset();
      isScrolling$.set(false);
      optInStatus$.set(null);
    },
  };
}

export type CompetitionStore = ReturnType<typeof createCompetitionStore>;

const current = createCurrentStore('Competition', createCompetitionStore);

export const initCompetitionStore = current.init;
export const getCompetitionStore = current.get;
/** For the views of one page. */
export const useCompetitionStore = current.useStore;
export const CompetitionStoreProvider = current.Provider;
