/*
 * Holds what the lists and carousels show, as observables in one store for the whole app. The list
 * machine writes through the setters, and views read through the hooks, which render again when a
 * value changes. The store outlives the features that use it, so its contents are tied to an owner
 * and cleared when the player or the jurisdiction changes. It must be initialised before a view
 * asks for it, except through the two hooks at the end.
 */
import { jurisdictionScope, playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';

import type { Promo, PromoHistoryItem } from '../records';
import { orderPromosByConfigIds, sortIgamingPromos } from './ordering';

/** What the opt-in button of a promotion shows: a claim that runs, has succeeded or has failed. */
export type OptInStatus = 'pending' | 'completed' | 'alert';

/** The player's list of promotions. Every list and carousel writes into it and reads from it. */
function createListStore() {
  const promos$ = observable<Promo[]>([]);
  const historyPromos$ = observable<PromoHistoryItem[]>([]);
  const showHistory$ = observable(false);
  const isLoading$ = observable(false);
  const isHistoryLoading$ = observable(false);
  const error$ = observable<Error | null>(null);
  const historyError$ = observable<Error | null>(null);
  const isAuthenticated$ = observable(false);
  const clickedPromoId$ = observable<string | null>(null);
  const optInStatus$ = observable<Record<string, OptInStatus | null>>({});
  const title$ = observable('CASINO PROMOTIONS');
  const wageringCoefficients$ = observable<object | undefined>(undefined);
  // A plain variable, so changing it renders nothing. It tells a list that is still unknown from
  // one that is empty.
  let hasLoaded = false;
  // Undefined means that no session has been seen, null that nobody is logged in. Going from
  // undefined to '1' therefore keeps the contents, while '1' to null and null to '2' each clear
  // them.
  let owner: string | null | undefined;

  const setPromos = (promos: Promo[]) => promos$.set(promos);
  // Builds a new array and leaves the current one untouched.
  const replaceAt = (position: number, promo: Promo) =>
    promos$.peek().map((entry, index) => (index === position ? promo : entry));

  // Clears what belongs to a player. Title, loading flags, login state, wagering coefficients and
  // the owner stay as they are.
  function reset(): void {
    hasLoaded = false;
    promos$.set([]);
    historyPromos$.set([]);
    showHistory$.set(false);
    error$.set(null);
    historyError$.set(null);
    optInStatus$.set({});
    clickedPromoId$.set(null);
  }

  return {
    promos$,
    historyPromos$,
    showHistory$,
    isLoading$,
    isHistoryLoading$,
    error$,
    historyError$,
    isAuthenticated$,
    clickedPromoId$,
    optInStatus$,
    title$,
    wageringCoefficients$,

    setPromos,
    setHistoryPromos: (items: PromoHistoryItem[]) => historyPromos$.set(items),
    setShowHistory: (isShown: boolean) => showHistory$.set(isShown),
    setLoading: (isLoading: boolean) => isLoading$.set(isLoading),
    setHistoryLoading: (isLoading: boolean) => isHistoryLoading$.set(isLoading),
    setError: (error: Error | null) => error$.set(error),
    setHistoryError: (error: Error | null) => historyError$.set(error),
    setAuthenticated: (isAuthenticated: boolean) => isAuthenticated$.set(isAuthenticated),
    setClickedPromoId: (id: string | null) => clickedPromoId$.set(id),
    setTitle: (title: string) => title$.set(title),
    setWageringCoefficients: (coefficients: object | undefined) => wageringCoefficients$.set(coefficients),
    setOptInStatus: (configurationId: string, status: OptInStatus | null) => optInStatus$[configurationId]!.set(status),

    // Drops every status at once, so it must not run while a claim is still under way.
    forgetOptInStatuses: () => optInStatus$.set({}),

    /** Whether all of the list is that of this player and place. */
    hasLoaded: () => hasLoaded,
    markLoaded: () => void (hasLoaded = true),
    /** The store outlives its features, and so may hold what another player saw. */
    keepOnlyFor(playerId: string | null): void {
      if (owner !== undefined && owner !== playerId) reset();
      owner = playerId;
    },

    /** Stays where it is, under the player's finger. The next load sorts it in. */
    updatePromoAfterOptIn(promo: Promo): void {
      // Finds the first entry of the offer, so the caller has to make sure there is only one. An
      // offer that is not in the list is not added.
      const index = promos$.peek().findIndex((entry) => entry.bonusConfigurationId === promo.bonusConfigurationId);
      if (index >= 0) setPromos(replaceAt(index, promo));
    },
    removePromo(bonusInstanceId: string): void {
      setPromos(promos$.peek().filter((promo) => promo.bonusInstanceId !== bonusInstanceId));
    },
    revertPromoAfterCancel(bonusInstanceId: string): void {
      const promos = promos$.peek();
      const index = promos.findIndex((promo) => promo.bonusInstanceId === bonusInstanceId);
      // Nothing to do when the instance is unknown or has been reverted already.
      if (index < 0) return;
      // Without an instance the entry no longer counts as held, so it is sorted again: with
      // priority 9 it now stands behind a held one with priority 1.
      setPromos(sortIgamingPromos(replaceAt(index, { ...promos[index]!, bonusInstanceId: null })));
    },
    reset,

    usePromos: () => useValue(promos$),
    // Given ids decide both choice and order: for b, x, a with no x in the list, the result is b,
    // a. Without ids the whole list is returned.
    usePromosByConfigIds(configIds?: readonly string[]): Promo[] {
      const promos = useValue(promos$);
      return configIds ? orderPromosByConfigIds(promos, configIds) : promos;
    },
    useHistoryPromos: () => useValue(historyPromos$),
    useShowHistory: () => useValue(showHistory$),
    useIsLoading: () => useValue(isLoading$),
    useIsHistoryLoading: () => useValue(isHistoryLoading$),
    useError: () => useValue(error$),
    useHistoryError: () => useValue(historyError$),
    useIsAuthenticated: () => useValue(isAuthenticated$),
    // Gives null for a promotion without a status, so callers need not handle undefined.
    useOptInStatus: (configurationId: string) => useValue(() => optInStatus$[configurationId]!.get() ?? null),
    useTitle: () => useValue(title$),
    useWageringCoefficients: () => useValue(wageringCoefficients$),
  };
}

export type ListStore = ReturnType<typeof createListStore>;

let store: ListStore | undefined;
/**
 * Observable, unlike the variable above, so that a view drawn before the store exists is drawn
 * again once it does.
 */
const isInitialized$ = observable(false);

/** The app's one store: the first feature creates it, and it outlives them all. */
export function initListStore(): ListStore {
  if (!store) {
    const created = createListStore();
    store = created;
    const name = "the casino's promotions";
    // Registered together with the creation, and so once, however many features call this.
    playerScope.register({ name, reset: created.reset });
    // Another state has other offers.
    jurisdictionScope.register({ name, reset: created.reset });
    // Comes after the store is assigned, because a view that reacts to it calls getListStore,
    // which would throw otherwise.
    isInitialized$.set(true);
  }
  return store;
}

export function getListStore(): ListStore {
  if (!store) {
    throw new Error('ListStore not initialized — was initListStore() called in the module factory?');
  }
  return store;
}

/**
 * One shared array, so that views without a store get the same reference on every render. It must
 * not be changed.
 */
const NONE: Promo[] = [];

/** For views that may stand where no list has run yet. */
export const useListStorePromosSafe = (): Promo[] =>
  useValue(() => (isInitialized$.get() ? getListStore().promos$.get() : NONE));

export const useIsListStoreInitialized = (): boolean => useValue(isInitialized$);
