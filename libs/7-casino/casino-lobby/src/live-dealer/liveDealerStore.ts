import { observable, useValue } from '@varantis/state';

import type { LiveDealerGame, LiveDealerGamesMap, LiveDealerStatus } from './liveGames';

const atRest = () => ({
  games: {} as LiveDealerGamesMap,
  enabled: false,
  status: 'loading' as LiveDealerStatus,
});

const state$ = observable(atRest());

/** The tables as they stood at the last good answer. */
export const liveDealerStore = {
  state$,
  setGames: (games: LiveDealerGamesMap): void => state$.games.set(games),
  setEnabled: (enabled: boolean): void => state$.enabled.set(enabled),
  setStatus: (status: LiveDealerStatus): void => state$.status.set(status),
  clear: (): void => state$.set(atRest()),
};

export type LiveDealerStore = Omit<typeof liveDealerStore, 'state$'>;

/** One table. A view hears only of its own. */
export const useLiveDealerGame = (gameId: string): LiveDealerGame | undefined =>
  useValue(() => state$.games[gameId]?.get());
