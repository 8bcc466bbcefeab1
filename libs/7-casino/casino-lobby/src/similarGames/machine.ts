/*
 * Runs the loading of similar games as a state machine and writes its progress to the store.
 * Messages from the bus become `LOAD` and `RETRY` events, `loading` calls the service, and its
 * outcome leads to `success` or `error`. `LOAD` is handled at the root and so works in each state,
 * while `RETRY` counts only in `error`.
 */
import { listen, reportError } from '@varantis/casino-bridge/runner';
import { messageBus } from '@varantis/core-data-stream';
import { assign, fromPromise, setup } from 'xstate';

import type { HttpSimilarGamesService } from './HttpSimilarGamesService';
import type { SimilarGame } from './schema';
import type { SimilarGamesStore } from './similarGamesStore';
import { loadSimilarGamesRequestedTopic, retrySimilarGamesRequestedTopic } from './topics';

/**
 * The last request. A retry carries no game of its own and fetches with these values again.
 */
interface Context {
  gameId: string | null;
  accountId: string | null;
}

type Event = { type: 'LOAD'; gameId: string; accountId?: string } | { type: 'RETRY' };

interface SimilarGamesMachineOptions {
  store: SimilarGamesStore;
  similarGamesService: Pick<HttpSimilarGamesService, 'getSimilarGames'>;
}

/** Loads the row for the game that was asked for last; an answer for an earlier one is dropped. */
export const createSimilarGamesMachine = ({ store, similarGamesService }: SimilarGamesMachineOptions) =>
  setup({
    types: { context: {} as Context, events: {} as Event },
    actors: {
      listeners: listen<Event>((send) => [
        messageBus.on(loadSimilarGamesRequestedTopic, (request) => send({ type: 'LOAD', ...request })),
        messageBus.on(retrySimilarGamesRequestedTopic, () => send({ type: 'RETRY' })),
      ]),
      fetchSimilarGames: fromPromise<SimilarGame[], Context>(({ input }) =>
        similarGamesService.getSimilarGames(input.gameId ?? '', input.accountId),
      ),
    },
    actions: {
      remember: assign(({ event }) =>
        event.type === 'LOAD' ? { gameId: event.gameId, accountId: event.accountId ?? null } : {},
      ),
      // Runs before the entry action of `loading`. The section compares this id with its own game
      // to tell whether the list belongs to it.
      setGameId: ({ event }) => event.type === 'LOAD' && store.setCurrentGameId(event.gameId),
      // Clears the last error too, or a retry would still carry it after succeeding.
      setLoading: () => {
        store.setLoading(true);
        store.setError(null);
      },
      // The list goes in before the flag is lowered, so the end of loading never uncovers the
      // previous list.
      setGames: (_, games: SimilarGame[]) => {
        store.setGames(games);
        store.setLoading(false);
      },
      // The store takes an `Error` or null, so a thrown "timeout" is wrapped as `new
      // Error('timeout')`. The report gets the cause as it was thrown.
      setError: (_, { cause }: { cause: unknown }) => {
        store.setError(cause instanceof Error ? cause : new Error(String(cause)));
        store.setLoading(false);
        reportError(cause, 'similar_games.machine_fetch_error');
      },
    },
  }).createMachine({
    id: 'similarGames',
    context: { gameId: null, accountId: null },
    invoke: { src: 'listeners' },
    initial: 'idle',
    on: { LOAD: { target: '.loading', actions: ['remember', 'setGameId'] } },
    states: {
      idle: {},
      loading: {
        entry: 'setLoading',
        invoke: {
          src: 'fetchSimilarGames',
          // `remember` has already run by now, so the input is the new request and not the one
          // before it.
          input: ({ context }) => context,
          onDone: { target: 'success', actions: { type: 'setGames', params: ({ event }) => event.output } },
          onError: { target: 'error', actions: { type: 'setError', params: ({ event }) => ({ cause: event.error }) } },
        },
      },
      success: {},
      error: { on: { RETRY: 'loading' } },
    },
  });
