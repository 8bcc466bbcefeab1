/*
 * Runs the polling of the live tables as a state machine that is paused, polling or degraded. A
 * foreground listener lives as long as the machine and sends RESUME and PAUSE, while the service
 * is subscribed to only in the polling state and its answers and errors come back as events.
 * Games, status and the enabled flag each go out twice, on the message bus and into the store.
 */
import { listen, reportError } from '@varantis/casino-bridge/runner';
import { messageBus } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { assign, setup } from 'xstate';

import type { LiveDealerService } from './liveDealerService';
import type { LiveDealerStore } from './liveDealerStore';
import {
  liveDealerDataTopic,
  liveDealerEnabledTopic,
  type LiveDealerGamesMap,
  type LiveDealerStatus,
  liveDealerStatusTopic,
} from './liveGames';

const MAX_CONSECUTIVE_ERRORS = 5;
const INITIAL_BACKOFF_MS = 60_000;
const MAX_BACKOFF_MS = 300_000;
const ERROR_LOG_COOLDOWN_MS = 300_000;

type LiveDealerEvent =
  | { type: 'RESUME' | 'PAUSE' }
  | { type: 'DATA_RECEIVED'; games: LiveDealerGamesMap }
  | { type: 'DATA_ERROR'; error: unknown };

interface LiveDealerOptions {
  service: LiveDealerService;
  store: LiveDealerStore;
  subscribeToForeground: (onChange: (isInForeground: boolean) => void) => () => void;
}

/** Follows the tables while the app is in sight. A service that keeps failing is left alone for a while. */
export function createLiveDealerMachine({ service, store, subscribeToForeground }: LiveDealerOptions) {
  // Returns a function, so that the result can stand as an action in the setup below.
  const publishEnabled = (enabled: boolean) => () => {
    messageBus.emit(liveDealerEnabledTopic, { enabled });
    store.setEnabled(enabled);
  };
  const publishStatus = (status: LiveDealerStatus) => () => {
    messageBus.emit(liveDealerStatusTopic, { status });
    store.setStatus(status);
  };
  // Kept outside the machine's context, so resetErrors doesn't touch it and the limit on reports
  // holds across pauses. Starting at -Infinity lets the first error through whatever the clock
  // says.
  let lastErrorLoggedAt = -Infinity;

  // Leaving `polling` for any reason ends the service subscription. The way back from `degraded`
  // keeps the lengthened wait, whereas PAUSE and then RESUME passes through resetErrors and starts
  // again at one minute.
  return setup({
    types: {} as { context: { consecutiveErrors: number; backoffMs: number }; events: LiveDealerEvent },
    actors: {
      foregroundListener: listen<LiveDealerEvent>((send) => [
        subscribeToForeground((isInForeground) => send({ type: isInForeground ? 'RESUME' : 'PAUSE' })),
      ]),
      pollService: listen<LiveDealerEvent>((send) => [
        service.subscribe({
          onData: (games) => send({ type: 'DATA_RECEIVED', games }),
          onError: (error) => send({ type: 'DATA_ERROR', error }),
        }),
      ]),
    },
    guards: {
      // The guard is evaluated before incrementErrors runs, so the count holds only the earlier
      // failures. At the fifth error it is 4, which meets 5 - 1, and the machine degrades.
      hasExceededMaxErrors: ({ context }) => context.consecutiveErrors >= MAX_CONSECUTIVE_ERRORS - 1,
    },
    delays: { backoff: ({ context }) => context.backoffMs },
    actions: {
      resetErrors: assign({ consecutiveErrors: 0, backoffMs: INITIAL_BACKOFF_MS }),
      incrementErrors: assign({ consecutiveErrors: ({ context }) => context.consecutiveErrors + 1 }),
      waitLongerNextTime: assign({
        consecutiveErrors: 0,
        // Runs when a wait ends, so it sets the length of the next one: 60 000 ms becomes 120 000,
        // then 240 000, then the cap of 300 000.
        backoffMs: ({ context }) => Math.min(context.backoffMs * 2, MAX_BACKOFF_MS),
      }),
      enable: publishEnabled(true),
      disable: publishEnabled(false),
      tellLoading: publishStatus('loading'),
      tellActive: publishStatus('active'),
      tellError: publishStatus('error'),
      tellDegraded: publishStatus('degraded'),
      // An action can be given any event of the union, so the check narrows the type. It comes
      // last in its transition, so the store says 'active' a moment before it holds the new games.
      publishData: ({ event }) => {
        if (event.type !== 'DATA_RECEIVED') return;
        messageBus.emit(liveDealerDataTopic, { games: event.games });
        store.setGames(event.games);
      },
      logErrorThrottled: ({ event }) => {
        // Errors within five minutes of the last reported one are dropped from the log only. They
        // still count towards degrading, because counting is an action of its own.
        if (event.type !== 'DATA_ERROR' || platformNow() - lastErrorLoggedAt < ERROR_LOG_COOLDOWN_MS) return;
        lastErrorLoggedAt = platformNow();
        reportError(event.error, 'live_dealer.polling_data_error');
      },
    },
  }).createMachine({
    id: 'live-dealer-polling',
    context: { consecutiveErrors: 0, backoffMs: INITIAL_BACKOFF_MS },
    invoke: { src: 'foregroundListener' },
    initial: 'paused',
    states: {
      paused: { entry: 'disable', on: { RESUME: { target: 'polling', actions: 'resetErrors' } } },
      polling: {
        entry: ['disable', 'tellLoading'],
        invoke: { src: 'pollService' },
        on: {
          DATA_RECEIVED: { actions: ['resetErrors', 'enable', 'tellActive', 'publishData'] },
          DATA_ERROR: [
            {
              guard: 'hasExceededMaxErrors',
              target: 'degraded',
              actions: ['logErrorThrottled', 'incrementErrors', 'tellDegraded'],
            },
            { actions: ['logErrorThrottled', 'incrementErrors', 'tellError'] },
          ],
          PAUSE: 'paused',
        },
      },
      degraded: {
        entry: 'disable',
        after: { backoff: { target: 'polling', actions: 'waitLongerNextTime' } },
        on: { PAUSE: 'paused' },
      },
    },
  });
}
