/*
 * Takes an approved launch through fetching its address, loading its page and playing, and
 * announces on the bus how each step ends. The store holds what is shown, while `launch` in the
 * closure tells which launch is current, so that late answers can be recognised. Everything
 * arrives as bus messages, and the handlers act only on those meant for this launcher or its page.
 * A new approval first closes the game before it.
 */
import { listen, reportError } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import {
  gameClosedTopic,
  gameCloseRequestedTopic,
  gameForceCloseRequestedTopic,
  iframeLoadedTopic,
  iframeLoadErrorTopic,
  launchApprovedTopic,
  launchCompletedTopic,
  launchFailedTopic,
  messageBus,
  type TopicPayload,
} from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { createMachine } from 'xstate';

import { LauncherError, MissingContextError } from '../guard/errors';
import type { GameLauncherStore } from './launcherStore';
import type { CustomGameAssetsService, GameLauncherService } from './services';

type Approval = TopicPayload<typeof launchApprovedTopic>;

interface RootOptions {
  store: GameLauncherStore;
  launcherService: GameLauncherService;
  assetsService?: CustomGameAssetsService;
  iframeTimeoutMs: number;
  target: string;
}

/** From an approved launch to the game's page, and back to nothing when it closes. */
export function createRootMachine(options: RootOptions) {
  const { store, launcherService, assetsService, iframeTimeoutMs, target } = options;
  const { state$ } = store;
  // Compared by identity after each wait: every approval makes a new object, so even the same game
  // opened twice counts as two launches.
  let launch: (Approval & { gameSessionId: string }) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function close(): void {
    // Makes a second close silent, so one game is not announced as closed twice.
    if (state$.uiState.peek() === 'idle') return;
    clearTimeout(timer);
    // Read before setIdle() wipes them. A page that never loaded has no start and counts as 0
    // seconds; 90,400 ms are told as 90.
    const startedAt = state$.sessionStartTime.peek();
    const closed = {
      correlationId: state$.correlationId.peek(),
      gameId: state$.gameId.peek(),
      gameSessionId: launch?.gameSessionId ?? '',
      // In whole seconds, as the session's other times are told.
      sessionDuration: startedAt === null ? 0 : Math.round((platformNow() - startedAt) / 1000),
      target,
    };
    // Launch and store are cleared before the message goes out, so whoever hears it finds the
    // launcher free, and an answer still under way no longer matches.
    launch = undefined;
    store.setIdle();
    messageBus.emit(gameClosedTopic, closed);
  }

  // `launch` stays set, so a failed game can still be closed with its session id, and one for
  // money still goes when its player does.
  function fail(error: unknown): void {
    clearTimeout(timer);
    store.setError(error);
  }

  async function open(approval: Approval): Promise<void> {
    close();
    const { gameId, mode, correlationId, gameInfo } = approval;
    if (!gameId) {
      reportError(new MissingContextError('gameId'), 'launcher.approval_error');
      // Or the guard and the game's page would wait for it for ever.
      messageBus.emit(gameClosedTopic, { correlationId, gameId, gameSessionId: '', sessionDuration: 0, target });
      return;
    }
    // A copy of its own, which receives the session id once the address is there.
    const own = { ...approval, gameSessionId: '' };
    launch = own;
    const supplierName = gameInfo.supplierNameNormalized ?? gameInfo.supplierName;
    store.setGameMode(mode);
    store.setLoading({
      gameId,
      correlationId,
      gameName: gameInfo.name,
      supplierName,
      category: approval.collection_name,
      source: approval.source,
    });
    // Not awaited, so pictures never hold up the game. They are dropped if the launch has ended by
    // the time they arrive.
    void assetsService?.getGameAssets(gameId).then((answer) => {
      if (answer.status === 'ok' && launch === own) store.setGameAssets(answer.assets);
    });
    // Takes the session token out, so the messages about success and failure go without it.
    const { gameInfo: _, sessionToken, source, ...origin } = approval;
    const told = { ...origin, gameName: gameInfo.name, gameType: gameInfo.gameType, supplierName };
    try {
      const { playerId } = approval;
      const answer = await launcherService.getLauncherUrl({ gameId, mode, playerId, lobbySessionId: sessionToken });
      // Closed or overtaken meanwhile.
      if (launch !== own) return;
      // From here on close() can name the session, even if the page never loads.
      own.gameSessionId = answer.gameSessionId;
      store.setLauncherReady(answer.url);
      // Said aloud, since a time limit waits for as long as a game is open.
      timer = setTimeout(() => messageBus.emit(iframeLoadErrorTopic, { correlationId, gameId }), iframeTimeoutMs);
      messageBus.emit(launchCompletedTopic, {
        ...told,
        gameSessionId: answer.gameSessionId,
        launcherUrl: answer.url,
      });
    } catch (error) {
      // A launch that was overtaken fails silently; otherwise its error would cover the game that
      // is now open.
      if (launch !== own) return;
      fail(error);
      const errorCode = error instanceof LauncherError ? error.errorCode : undefined;
      messageBus.emit(launchFailedTopic, { ...told, errorCode });
    }
  }

  // The state is checked as well as the id, so a page that reports itself loaded after the time
  // limit does not turn 'error' back into 'playing'.
  const isOwnPage = ({ correlationId }: { correlationId: string }, ...states: string[]) =>
    correlationId === state$.correlationId.peek() && states.includes(state$.uiState.peek());

  return createMachine({
    id: 'gameLauncherRoot',
    invoke: {
      src: listen(() => [
        messageBus.on(launchApprovedTopic, (approval) => {
          if (approval.target === target) void open(approval);
        }),
        messageBus.on(iframeLoadedTopic, (page) => {
          if (!isOwnPage(page, 'loadingIframe')) return;
          clearTimeout(timer);
          store.setPlaying();
          store.setSessionStartTime(platformNow());
        }),
        messageBus.on(iframeLoadErrorTopic, (page) => {
          if (isOwnPage(page, 'loadingIframe', 'playing')) fail(new Error('The game could not be loaded'));
        }),
        messageBus.on(gameCloseRequestedTopic, (request) => {
          // A request without a target closes the game in every launcher. A forced close, below,
          // must name this one.
          if (request.target === undefined || request.target === target) close();
        }),
        messageBus.on(gameForceCloseRequestedTopic, (request) => {
          if (request.target === target) close();
        }),
        // A game for money belongs to the player who opened it.
        messageBus.on(sessionStateTopic, (session) => {
          // Another player logging in closes the game just as a logout does, while a new message
          // about the same player leaves it open. With no launch there is no mode, and nothing
          // happens.
          const isOwner = session.status === 'loggedIn' && session.playerId === launch?.playerId;
          if (launch?.mode === 'real' && !isOwner) close();
        }),
        close,
      ]),
    },
  });
}
