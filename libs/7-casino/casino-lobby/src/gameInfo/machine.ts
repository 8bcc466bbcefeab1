/*
 * Runs the loading of one game's information as a state machine that listens to the message bus
 * and writes the store. A request to open or load goes to waiting until the session is known or
 * the wait runs out, then to loading, and back to idle with a record or an error. Another request
 * or a close leaves loading at once, which drops the load under way, so a late answer can't
 * replace the newer game. Play and favourite presses change no state here: they go out as messages
 * that carry the remembered game id.
 */
import { attempt, listen } from '@varantis/casino-bridge/runner';
import { type SessionState, sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { type GameInfoService, GameInfoServiceError } from '@varantis/game-launcher/gameInfo';
import { generateUUID, platformNow } from '@varantis/platform';
import { assign, fromPromise, setup } from 'xstate';

import { favoritesChangedTopic, favoritesEnabledTopic, favoritesToggleTopic } from '../favorites/topics';
import type { CoreAnalyticsGameInfoService } from './CoreAnalyticsGameInfoService';
import type { GameInfoStore } from './gameInfoStore';
import type { GameInfo } from './schema';
import {
  closeRequestedTopic,
  favoriteToggleRequestedTopic,
  gameLoadedEvent,
  launchRequestedEvent,
  loadRequestedTopic,
  openRequestedTopic,
  playRequestedTopic,
  retryRequestedTopic,
} from './topics';

interface Context {
  /**
   * Null until the first OPEN or LOAD; until then PLAY and TOGGLE_FAVORITE send nothing. CLOSE
   * doesn't reset it.
   */
  gameId: string | null;
  accountId: string | null;
  /** Whether the app knows by now if somebody is logged in. */
  sessionResolved: boolean;
  /**
   * Reset by OPEN and LOAD but not by RETRY, so loading the same request again after a success
   * isn't counted twice.
   */
  analyticsTracked: boolean;
}

type Event =
  | { type: 'OPEN' | 'LOAD'; gameId: string }
  | { type: 'RETRY' | 'TOGGLE_FAVORITE' | 'CLOSE' }
  | { type: 'PLAY'; mode: 'real' | 'demo' }
  | { type: 'SESSION'; session: SessionState };

interface GameInfoMachineOptions {
  store: GameInfoStore;
  gameInfoService: GameInfoService<GameInfo>;
  analyticsService: CoreAnalyticsGameInfoService;
}

const isLoggedIn = (session: SessionState) => session.status === 'loggedIn';

/**
 * Tells "not known yet" from "nobody there": undefined gives sessionResolved false, a session that
 * isn't logged in gives true with a null account. A login without an account id gives null too.
 */
const identityOf = (session: SessionState | undefined): Pick<Context, 'accountId' | 'sessionResolved'> => ({
  accountId: session?.status === 'loggedIn' ? (session.accountId ?? null) : null,
  sessionResolved: session !== undefined,
});

/** The topic keeps its last payload: whoever listens anew must not open a game that was closed long ago. */
let lastOpened: TopicPayload<typeof openRequestedTopic> | undefined;

/**
 * The longest a load waits for the first session. After that it goes on with no account id.
 */
const SESSION_WAIT_MS = 3000;

/** Opens a game's information, loads it, and turns presses into requests to the launcher and the favourites. */
export function createGameInfoMachine({ store, gameInfoService, analyticsService }: GameInfoMachineOptions) {
  // Lets the favourites' own list overrule the mark that came with the record. While favourites
  // aren't enabled, or no game is loaded, the record stays as it is. With ids 101 and 102, game
  // 101 is marked and 103 is not; enabled without a list yet, nothing is marked.
  const readFavorite = () => {
    const gameId = store.gameInfo$.peek()?.gameId;
    if (gameId === undefined || !messageBus.last(favoritesEnabledTopic)?.enabled) return;
    store.setFavorite(messageBus.last(favoritesChangedTopic)?.ids.includes(gameId) ?? false);
  };

  return setup({
    types: { context: {} as Context, events: {} as Event },
    actors: {
      listeners: listen<Event>((send) => [
        messageBus.on(openRequestedTopic, (request) => {
          // Compared by identity and not by game id: the kept payload delivered again to a new
          // listener is the same object and is skipped, while a second link to the same game is a
          // new object and opens it.
          if (request === lastOpened) return;
          lastOpened = request;
          send({ type: 'OPEN', gameId: request.gameId });
        }),
        messageBus.on(loadRequestedTopic, ({ gameId }) => send({ type: 'LOAD', gameId })),
        messageBus.on(retryRequestedTopic, () => send({ type: 'RETRY' })),
        messageBus.on(playRequestedTopic, ({ mode }) => send({ type: 'PLAY', mode })),
        messageBus.on(favoriteToggleRequestedTopic, () => send({ type: 'TOGGLE_FAVORITE' })),
        messageBus.on(closeRequestedTopic, () => send({ type: 'CLOSE' })),
        messageBus.on(sessionStateTopic, (session) => send({ type: 'SESSION', session })),
        messageBus.on(favoritesChangedTopic, readFavorite),
        messageBus.on(favoritesEnabledTopic, readFavorite),
      ]),
      load: fromPromise<GameInfo, { gameId: string; accountId: string | null }>(({ input }) =>
        gameInfoService.getGameInfo(input.gameId, input.accountId ?? undefined),
      ),
    },
    actions: {
      remember: assign(({ event }) =>
        event.type === 'OPEN' || event.type === 'LOAD' ? { gameId: event.gameId, analyticsTracked: false } : {},
      ),
      // Clears another game's record so that it isn't shown under the new request. Asking for game
      // 101 while 101 is in the store keeps it visible during the reload.
      forgetOther: ({ event }) => {
        if (event.type !== 'OPEN' && event.type !== 'LOAD') return;
        if (store.gameInfo$.peek()?.gameId !== event.gameId) store.setGameInfo(null);
      },
      open: () => store.setOverlayOpen(true),
      close: () => store.setOverlayOpen(false),
      follow: assign(({ event }) => (event.type === 'SESSION' ? identityOf(event.session) : {})),
      // Goes by the status alone, so a login without an account id still counts as authenticated.
      tellWhoIsThere: ({ event }) => store.setAuthenticated(event.type === 'SESSION' && isLoggedIn(event.session)),
      play: ({ context: { gameId }, event }) => {
        if (event.type !== 'PLAY' || gameId === null) return;
        // Each press gets a new id. The casino's host compares these ids to tell a new wish from
        // the kept payload, so playing the same game twice works.
        const request = { correlationId: generateUUID(), gameId, mode: event.mode, category: 'game-info' } as const;
        messageBus.emit(launchRequestedEvent, request);
      },
      // Sends the wish and leaves the store alone. The mark changes in readFavorite, once the
      // favourites announce their new list.
      toggleFavorite: ({ context: { gameId } }) => {
        if (gameId !== null) messageBus.emit(favoritesToggleTopic, { gameId });
      },
      // Runs on entering waiting, before any request goes out, so the wait for the session already
      // shows as loading and an old error is gone.
      startLoading: () => {
        store.setError(null);
        store.setLoading(true);
      },
      // Runs on entering idle, after the actions of the transition: the record or the error is in
      // the store before loading turns false, and views don't see a moment with neither.
      endLoading: () => store.setLoading(false),
      // The record has to be stored first, because readFavorite takes the game id from the store.
      show: (_, game: GameInfo) => {
        store.setGameInfo(game);
        readFavorite();
        messageBus.emit(gameLoadedEvent, { gameId: game.gameId, game, timestamp: platformNow() });
      },
      // Must stand before rememberTracking in the list of actions, or it would find the flag set
      // and track nothing. A failed load doesn't come here, so a retry that succeeds is still
      // tracked.
      track: ({ context }, game: GameInfo) => {
        if (context.analyticsTracked) return;
        attempt('game_info.analytics_error', () => analyticsService.trackViewItem(game));
        attempt('game_info.analytics_error', () => analyticsService.trackScreenView(game));
      },
      rememberTracking: assign({ analyticsTracked: true }),
      // The store takes an Error. Anything else that was thrown is wrapped, with its text as the
      // message and the value itself passed along.
      fail: (_, { error }: { error: unknown }) =>
        store.setError(
          error instanceof Error ? error : new GameInfoServiceError(String(error), 'NETWORK_ERROR', error),
        ),
    },
    guards: { isSessionResolved: ({ context }) => context.sessionResolved },
    delays: { sessionWait: SESSION_WAIT_MS },
  }).createMachine({
    id: 'casino-game-info',
    context: { gameId: null, analyticsTracked: false, ...identityOf(messageBus.last(sessionStateTopic)) },
    // Tells the host that the machine has started and requests can be handled.
    entry: () => store.setReady(true),
    invoke: { src: 'listeners' },
    initial: 'idle',
    on: {
      OPEN: { target: '.waiting', actions: ['remember', 'forgetOther', 'open'] },
      LOAD: { target: '.waiting', actions: ['remember', 'forgetOther'] },
      SESSION: { actions: ['follow', 'tellWhoIsThere'] },
      PLAY: { actions: 'play' },
      TOGGLE_FAVORITE: { actions: 'toggleFavorite' },
      CLOSE: { target: '.idle', actions: 'close' },
    },
    states: {
      idle: { entry: 'endLoading', on: { RETRY: 'waiting' } },
      // After a cold start by a link the player may still be logging in by themselves.
      waiting: {
        entry: 'startLoading',
        always: { guard: 'isSessionResolved', target: 'loading' },
        after: { sessionWait: 'loading' },
      },
      loading: {
        invoke: {
          src: 'load',
          input: ({ context }) => ({ gameId: context.gameId ?? '', accountId: context.accountId }),
          onDone: {
            target: 'idle',
            actions: [
              { type: 'show', params: ({ event }) => event.output },
              { type: 'track', params: ({ event }) => event.output },
              'rememberTracking',
            ],
          },
          onError: { target: 'idle', actions: { type: 'fail', params: ({ event }) => ({ error: event.error }) } },
        },
      },
    },
  });
}
