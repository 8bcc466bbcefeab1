/*
 * Keeps the state of one promotion page in observables, which setters write and hooks read. A
 * module variable holds the newest store. initDetailsStore() has to run before getDetailsStore(),
 * which throws otherwise. A second init replaces the store, and code that kept the earlier one
 * goes on working with that, so a page should fetch its store after its own module has started.
 */
import { observable, useValue } from '@varantis/state';

import type { OptInStatus } from '../list/store';
import type { PromoDetail } from '../records';

/** The promotion that one page shows. */
function createDetailsStore() {
  const promoDetail$ = observable<PromoDetail | null>(null);
  const isLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  const isAuthenticated$ = observable(false);
  const clickedPromoId$ = observable<string | null>(null);
  const optInStatus$ = observable<OptInStatus | null>(null);

  return {
    promoDetail$,
    setPromoDetail: (detail: PromoDetail | null) => promoDetail$.set(detail),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    setError: (error: Error | null) => error$.set(error),
    setAuthenticated: (isAuthenticated: boolean) => isAuthenticated$.set(isAuthenticated),
    setClickedPromoId: (id: string | null) => clickedPromoId$.set(id),
    setOptInStatus: (status: OptInStatus | null) => optInStatus$.set(status),
    // Clears the promotion and what belongs to it, but not isAuthenticated$, which keeps its value
    // until setAuthenticated() is called.
    reset(): void {
      promoDetail$.set(null);
      isLoading$.set(false);
      error$.set(null);
      clickedPromoId$.set(null);
      optInStatus$.set(null);
    },

    usePromoDetail: () => useValue(promoDetail$),
    useIsLoading: () => useValue(isLoading$),
    useError: () => useValue(error$),
    useIsAuthenticated: () => useValue(isAuthenticated$),
    useOptInStatus: () => useValue(optInStatus$),
  };
}

export type DetailsStore = ReturnType<typeof createDetailsStore>;

let store: DetailsStore | undefined;

/** The page that opened last. */
export const initDetailsStore = (): DetailsStore => (store = createDetailsStore());

export function getDetailsStore(): DetailsStore {
  if (!store) throw new Error('DetailsStore not initialized — was initDetailsStore() called in the module factory?');
  return store;
}
