/*
 * Holds the state that the spins machine writes and its screen reads.
 */
import { observable, type Observable } from '@varantis/state';

import type { ShopSpinsListItem } from '../schemas';

interface SpinsListState {
  isLoading: boolean;
  isError: boolean;
  items: readonly ShopSpinsListItem[];
}

/**
 * Builds a new object for each reset. It begins as loading, so placeholders show even before a
 * player is known.
 */
export const spinsListAtRest = (): SpinsListState => ({ isLoading: true, isError: false, items: [] });

export const spinsList$: Observable<SpinsListState> = observable(spinsListAtRest());
