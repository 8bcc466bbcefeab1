/*
 * Keeps a favourites manager running while a player is logged in. A listener that lives as long as
 * the machine turns the session topic into two events, which move it between idle and active.
 * Entering active starts the manager for the remembered account, and leaving it stops the manager
 * and announces that hearts are disabled.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { assign, setup } from 'xstate';

import { createMachineLogger, type MachineLogger } from './machineLogger';
import { createFavoritesManager } from './manager';
import type { FavoritesService } from './service';
import { favoritesEnabledTopic } from './topics';

/**
 * The account id is the session's playerId. Any status other than 'loggedIn' becomes a logout.
 */
type Event = { type: 'session.loggedIn'; accountId: string } | { type: 'session.loggedOut' };

interface FavoritesMachineOptions {
  service: FavoritesService;
  logger?: MachineLogger;
  debug?: boolean;
}

/** Favourites belong to a player: a manager runs for each one, and none for a guest. */
export function createFavoritesMachine({ service, debug = false, ...options }: FavoritesMachineOptions) {
  // debug matters here only where no logger was given.
  const logger = options.logger ?? createMachineLogger('Favorites', debug);
  return setup({
    types: { context: {} as { accountId: string | null }, events: {} as Event },
    actors: {
      sessionListener: listen<Event>((send) => [
        messageBus.on(sessionStateTopic, (session) =>
          send(
            session.status === 'loggedIn'
              ? { type: 'session.loggedIn', accountId: session.playerId }
              : { type: 'session.loggedOut' },
          ),
        ),
      ]),
      favoritesManager: createFavoritesManager(service, logger),
    },
    actions: {
      log: (_, { state }: { state: string }) => logger.log('StateEntered', { state }),
      // Runs on each exit from active, so also between two players: the hearts are switched off
      // before the next manager starts.
      emitDisabled: () => messageBus.emit(favoritesEnabledTopic, { enabled: false }),
      remember: assign(({ event }) => ({ accountId: event.type === 'session.loggedIn' ? event.accountId : null })),
    },
    guards: {
      // A repeated login of the same player must not restart the manager. With 'ann' remembered,
      // another 'ann' is ignored, while 'bob' leaves and re-enters active. The new id is stored
      // between the exit and the entry, so the manager that starts then gets 'bob'.
      isDifferentAccount: ({ context, event }) =>
        event.type === 'session.loggedIn' && event.accountId !== context.accountId,
    },
  }).createMachine({
    id: 'casino-favorites',
    context: { accountId: null },
    invoke: { src: 'sessionListener' },
    initial: 'idle',
    states: {
      idle: {
        entry: { type: 'log', params: { state: 'idle' } },
        on: { 'session.loggedIn': { target: 'active', actions: 'remember' } },
      },
      active: {
        entry: { type: 'log', params: { state: 'active' } },
        exit: 'emitDisabled',
        invoke: { src: 'favoritesManager', input: ({ context }) => ({ accountId: context.accountId ?? '' }) },
        on: {
          'session.loggedIn': { guard: 'isDifferentAccount', target: 'active', reenter: true, actions: 'remember' },
          'session.loggedOut': { target: 'idle', actions: 'remember' },
        },
      },
    },
  });
}
