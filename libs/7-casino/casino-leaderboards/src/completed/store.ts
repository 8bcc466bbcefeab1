/*
 * Keeps a board's final standings in the same kind of store as a ranking, under the name
 * 'Completed', so the views read it with the ranking's hooks.
 */
import { createRankingStore, type RankingStore } from '../ranking/store';
import { createCurrentStore } from '../shared/currentStore';

/** How a board ended. */
const createCompletedStore = createRankingStore;

export type CompletedStore = RankingStore;

const current = createCurrentStore('Completed', createCompletedStore);

export const initCompletedStore = current.init;
export const getCompletedStore = current.get;
/** For the views of one page. */
export const useCompletedStore = current.useStore;
export const CompletedStoreProvider = current.Provider;
