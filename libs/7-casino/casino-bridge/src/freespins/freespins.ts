/*
 * Holds one shared set of game ids. Each write replaces the whole set with a new one, the player
 * scope is given the clearing function as its reset, and a hook answers for one game id.
 */
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';

/** The games in which the player holds free spins. */
export const freespinGameIds$ = observable<ReadonlySet<string>>(new Set<string>());

export const freespinGamesStore = {
  freespinGameIds$,
  set: (gameIds: readonly string[]): void => freespinGameIds$.set(new Set<string>(gameIds)),
  clear: (): void => freespinGameIds$.set(new Set<string>()),
};

playerScope.register({ name: 'free spins', reset: freespinGamesStore.clear });

export const useHasFreespins = (gameId: string): boolean => useValue(() => freespinGameIds$.get().has(gameId));
