/*
 * Turns session and feature-switch messages into events that decide when the quick play manager
 * runs. A login moves the machine from waiting to active, where the manager is invoked with the
 * remembered player. Logout, switching the feature off, or a different player ends that run, and
 * leaving the active state clears the menu. While the feature is off, a login changes nothing;
 * switching it on leads back to waiting.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, quickPlayFeatureDisabledTopic, quickPlayFeatureEnabledTopic } from '@varantis/core-data-stream';
import { assign, setup } from 'xstate';

import { createQuickPlayManager, type ManagedPlayer } from './managerActor';
import type { QuickPlayService } from './quickPlayService';
import type { QuickPlayStore } from './quickPlayStore';

type QuickPlayEvent =
  | ({ type: 'SESSION_LOGGED_IN' } & ManagedPlayer)
  | { type: 'SESSION_LOGGED_OUT' | 'FEATURE_ENABLED' | 'FEATURE_DISABLED' };

interface QuickPlayOptions {
  store: QuickPlayStore;
  service: QuickPlayService;
  /**
   * Replaces the default manager built from the store and the service.
   */
  manager?: ReturnType<typeof createQuickPlayManager>;
}

/** Whose menu it is, if anybody's. */
export const createQuickPlayMachine = ({ store, service, manager }: QuickPlayOptions) =>
  setup({
    types: {} as { context: { player: ManagedPlayer | null }; events: QuickPlayEvent },
    actors: {
      events: listen<QuickPlayEvent>((send) => [
        messageBus.on(sessionStateTopic, (session) => {
          // Any status other than "loggedIn" counts as a logout, so it also forgets the last
          // played game.
          if (session.status !== 'loggedIn') return send({ type: 'SESSION_LOGGED_OUT' });
          const { playerId, sessionToken } = session;
          return send({ type: 'SESSION_LOGGED_IN', playerId, sessionToken });
        }),
        messageBus.on(quickPlayFeatureDisabledTopic, () => send({ type: 'FEATURE_DISABLED' })),
        messageBus.on(quickPlayFeatureEnabledTopic, () => send({ type: 'FEATURE_ENABLED' })),
      ]),
      manager: manager ?? createQuickPlayManager({ store, service }),
    },
    guards: {
      // Player "a" logging in again while "a" is active fails this guard, so the running manager
      // goes on with the token it was started with. Player "b" passes it and restarts the manager.
      isAnother: ({ context, event }) =>
        event.type === 'SESSION_LOGGED_IN' && event.playerId !== context.player?.playerId,
    },
    actions: {
      remember: assign(({ event }) => ({
        player:
          event.type === 'SESSION_LOGGED_IN' ? { playerId: event.playerId, sessionToken: event.sessionToken } : null,
      })),
      // On leaving "active" this runs before the transition's own actions and before a new manager
      // starts, so it can't wipe what the next one loads.
      clearMenu: () => store.setIdle(),
      // The next player's menu must not mark what this one played.
      forgetLastPlayed: () => store.forgetLastPlayed(),
    },
  }).createMachine({
    id: 'casinoQuickPlay',
    context: { player: null },
    invoke: { src: 'events' },
    // Also while the menu is switched off.
    on: { SESSION_LOGGED_OUT: { actions: 'forgetLastPlayed' } },
    initial: 'waitingForSession',
    states: {
      idle: { on: { FEATURE_ENABLED: 'waitingForSession' } },
      waitingForSession: {
        on: {
          SESSION_LOGGED_IN: { target: 'active', actions: 'remember' },
          FEATURE_DISABLED: { target: 'idle', actions: 'clearMenu' },
        },
      },
      active: {
        invoke: { src: 'manager', input: ({ context }) => context.player! },
        exit: 'clearMenu',
        on: {
          SESSION_LOGGED_IN: {
            guard: 'isAnother',
            target: 'active',
            reenter: true,
            actions: ['remember', 'forgetLastPlayed'],
          },
          SESSION_LOGGED_OUT: { target: 'waitingForSession', actions: ['remember', 'forgetLastPlayed'] },
          FEATURE_DISABLED: { target: 'idle', actions: 'remember' },
        },
      },
    },
  });
