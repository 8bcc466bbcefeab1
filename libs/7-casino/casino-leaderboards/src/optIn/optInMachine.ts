/*
 * Takes a player's press on opt-in through a state machine fed by the message bus. A press is
 * validated against the session and KYC status kept in the context; it then either goes to join or
 * leads to a request for login or identity and back to idle. Success returns to idle at once,
 * whereas an error stays until it is dismissed or the next press comes. The machine tracks only
 * the course of the try, while join tells the outcome on the bus.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { sessionLoginRequiredTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { assign, createMachine, fromPromise } from 'xstate';

import type { LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import { followSession, type SessionEvent } from '../shared/followSession';
import { kycCheckRequired, kycStatusUpdated, optInClicked, optInDismissed } from '../topics';
import { join, resumeJoins } from './joins';

type Event =
  | SessionEvent
  | { type: 'KYC_STATUS_UPDATED'; status: string }
  | { type: 'OPT_IN_CLICKED'; boardId: string }
  | { type: 'DISMISS' };

interface Context {
  /**
   * The board pressed last. It stays after the try has ended, until the next press replaces it.
   */
  boardId: string;
  playerId: string;
  userName: string;
  isAuthenticated: boolean;
  /**
   * Follows the last status told: 'verified' and 'unknown' count as true, anything else, such as
   * 'pending', as false. When another player logs in it goes back to true until a status comes for
   * them.
   */
  isKycVerified: boolean;
  error: string | null;
}

/** A carousel, a list and a page each have such a machine. One press is one request. */
const newestOnly = createNewestOnly();

/** Lets a player join a board, once they are logged in and verified. */
export const createOptInMachine = ({ service }: { service: LeaderboardsHttpV1V2Service }) =>
  createMachine({
    types: {} as { events: Event; context: Context; input: Partial<Context> | undefined },
    id: 'leaderboardsOptIn',
    // Without input the machine starts as a guest whose identity isn't in question, since only a
    // status message can say otherwise. A press then still ends at the login, because validating
    // asks for both.
    context: ({ input }) => ({
      boardId: '',
      playerId: input?.playerId ?? '',
      userName: input?.userName ?? '',
      isAuthenticated: input?.isAuthenticated ?? false,
      isKycVerified: input?.isKycVerified ?? true,
      error: null,
    }),
    invoke: {
      src: listen<Event>((send) => {
        // Every running machine hears a press, but only the one with the newest turn passes it on;
        // without this, a carousel and a list would both act on it. The turn is given up along
        // with the subscriptions, so a stopped machine doesn't keep it.
        const turn = newestOnly.enter();
        return [
          followSession(send),
          messageBus.on(kycStatusUpdated, ({ status }) => send({ type: 'KYC_STATUS_UPDATED', status })),
          messageBus.on(optInClicked, ({ boardId }) => {
            if (turn.isNewest()) send({ type: 'OPT_IN_CLICKED', boardId });
          }),
          messageBus.on(optInDismissed, () => send({ type: 'DISMISS' })),
          turn.leave,
        ];
      }),
    },
    on: {
      SESSION_LOGGED_IN: {
        actions: [
          assign(({ context, event }) => ({
            isAuthenticated: true,
            // A session is told anew with every token, and a status only when it changes.
            isKycVerified: context.playerId === event.playerId ? context.isKycVerified : true,
            playerId: event.playerId,
            userName: event.userName,
          })),
          () => void resumeJoins(service),
        ],
      },
      SESSION_LOGGED_OUT: {
        actions: assign({ isAuthenticated: false, isKycVerified: false, playerId: '', userName: '' }),
      },
      KYC_STATUS_UPDATED: {
        actions: assign(({ event }) => ({ isKycVerified: event.status === 'verified' || event.status === 'unknown' })),
      },
    },
    initial: 'idle',
    states: {
      idle: {
        entry: assign({ error: null }),
        on: {
          OPT_IN_CLICKED: { target: 'validating', actions: assign(({ event }) => ({ boardId: event.boardId })) },
        },
      },
      validating: {
        always: [
          { guard: ({ context }) => context.isAuthenticated && context.isKycVerified, target: 'optingIn' },
          { target: 'requireAuthKyc' },
        ],
      },
      requireAuthKyc: {
        always: {
          target: 'idle',
          // Login comes first: a guest is never asked for their identity, even when isKycVerified
          // is false. The press isn't kept for later, so the player has to press again afterwards.
          actions: ({ context }) =>
            messageBus.emit(context.isAuthenticated ? kycCheckRequired : sessionLoginRequiredTopic, {}),
        },
      },
      optingIn: {
        invoke: {
          src: fromPromise<void, Pick<Context, 'boardId' | 'playerId' | 'userName'>>(({ input }) =>
            join(service, input),
          ),
          // Read when the state is entered, so a session change during the request doesn't alter
          // what was sent. A further press is ignored here, as this state has no handler for it.
          // If the answer is lost, join resolves all the same, so success means only that the
          // machine is free again, not that the player has joined.
          input: ({ context: { boardId, playerId, userName } }) => ({ boardId, playerId, userName }),
          onDone: 'success',
          onError: {
            target: 'error',
            actions: assign(({ event }) => ({ error: event.error instanceof Error ? event.error.message : '' })),
          },
        },
      },
      success: { always: 'idle' },
      error: {
        on: {
          DISMISS: 'idle',
          OPT_IN_CLICKED: { target: 'validating', actions: assign(({ event }) => ({ boardId: event.boardId })) },
        },
      },
    },
  });
