/*
 * Runs the quick-play menu for one logged-in player: loads the games into the store, and turns
 * messages from the drawer, the location check and the launcher into store changes and launch
 * requests. A chosen game first becomes the active one, and its request goes out once the launcher
 * runs. The timers and subscriptions belong to the XState callback actor and end with it.
 */
import { geoStatusTopic } from '@varantis/casino-bridge/topics';
import {
  gameClosedTopic,
  gameCloseRequestedTopic,
  GameLaunchedFrom,
  launchBlockedByGeoTopic,
  launchRequestedTopic,
  messageBus,
} from '@varantis/core-data-stream';
import { getGameLauncherEntry } from '@varantis/game-launcher/overlay';
import { generateUUID, retryPause } from '@varantis/platform';
import { type EventObject, fromCallback } from 'xstate';

import type { QuickPlayService } from './quickPlayService';
import type { QuickPlayStore } from './quickPlayStore';
import {
  quickPlayDrawerClosedTopic,
  quickPlayDrawerOpenedTopic,
  quickPlayGameSelectedTopic,
  quickPlayRetryTopic,
} from './topics';

/** The launcher of games inside the drawer. */
export const QUICK_PLAY_TARGET = 'quickplay';

const FIRST_RETRY_MS = 15_000;
const LONGEST_RETRY_MS = 5 * 60_000;
const LAUNCHER_CHECK_MS = 50;

export interface ManagedPlayer {
  playerId: string;
  sessionToken: string;
}

interface ManagerOptions {
  store: QuickPlayStore;
  service: QuickPlayService;
  /** A request is said once: a launcher that isn't running yet would never hear it. */
  isLauncherRunning?: () => boolean;
}

/** While a player is logged in: fills the menu, and opens and closes the games chosen there. */
export const createQuickPlayManager = ({ store, service, ...options }: ManagerOptions) => {
  // Asked anew at each check, since the launcher may register later. No entry counts as not
  // running.
  const { isLauncherRunning = () => getGameLauncherEntry(QUICK_PLAY_TARGET)?.isRunning() ?? false } = options;

  return fromCallback<EventObject, ManagedPlayer>(({ input: { playerId, sessionToken } }) => {
    // A request under way isn't aborted. This flag keeps its late answer out of a store that may
    // already serve the next player.
    let isStopped = false;
    let failures = 0;
    let retry: ReturnType<typeof setTimeout> | undefined;
    let wait: ReturnType<typeof setInterval> | undefined;

    async function load(): Promise<void> {
      // A retry by hand may come while one is scheduled. Without this, both would load.
      clearTimeout(retry);
      store.setLoading();
      try {
        const games = await service.getQuickPlayGames(playerId, sessionToken);
        if (isStopped) return;
        failures = 0;
        store.setGames(games.filter(({ inMaintenance }) => !inMaintenance));
        store.setReady();
      } catch {
        if (isStopped) return;
        store.setError();
        // Counted only after the pause is worked out, so the first failure passes 0. A success
        // starts the count again.
        retry = setTimeout(() => void load(), retryPause(failures, FIRST_RETRY_MS, LONGEST_RETRY_MS));
        failures += 1;
      }
    }

    function emitLaunchRequested(): void {
      const game = store.state$.activeGame.peek();
      if (!game) return;
      messageBus.emit(launchRequestedTopic, {
        gameId: game.gameId,
        mode: 'real',
        source: 'quickplay',
        correlationId: generateUUID(),
        target: QUICK_PLAY_TARGET,
        game_launched_from: GameLaunchedFrom.LOBBY_HOME,
      });
    }

    function launch(): void {
      clearInterval(wait);
      if (isLauncherRunning()) return emitLaunchRequested();
      // Checks every 50 ms with no time limit. Only a running launcher or `release` ends it.
      wait = setInterval(() => {
        if (!isLauncherRunning()) return;
        clearInterval(wait);
        emitLaunchRequested();
      }, LAUNCHER_CHECK_MS);
    }

    // Ends the wait as well as the game, or a launcher that starts later would still get the
    // request. The view goes back to `open` only from `checkingGeo`, so a collapsed drawer stays
    // collapsed.
    function release(): void {
      clearInterval(wait);
      store.clearActiveGame();
      if (store.state$.viewState.peek() === 'checkingGeo') store.setViewState('open');
    }
    const isOwn = ({ target }: { target?: string }) => target === QUICK_PLAY_TARGET;

    const subscriptions = [
      messageBus.on(quickPlayRetryTopic, () => void load()),
      messageBus.on(quickPlayDrawerOpenedTopic, () => store.setViewState('open')),
      messageBus.on(quickPlayDrawerClosedTopic, () => {
        if (store.state$.activeGame.peek()) messageBus.emit(gameCloseRequestedTopic, { target: QUICK_PLAY_TARGET });
        release();
        store.setViewState('collapsed');
      }),
      messageBus.on(quickPlayGameSelectedTopic, (game) => {
        // A second press while it opens is the same wish.
        if (store.state$.activeGame.peek()) return;
        // Must come before `launch`, which reads the game from the store and sends nothing without
        // one.
        store.setActiveGame(game);
        launch();
      }),
      messageBus.on(geoStatusTopic, ({ status }) => {
        // Location checks are also told when no game is open here, and those must not change the
        // drawer.
        if (!store.state$.activeGame.peek()) return;
        if (status === 'checking') store.setCheckingGeo();
        else if (store.state$.viewState.peek() === 'checkingGeo') store.setViewState('open');
      }),
      // What is wrong with the location is explained on the page below.
      messageBus.on(launchBlockedByGeoTopic, ({ gameId }) => {
        // The block may concern a game launched elsewhere on the page.
        if (store.state$.activeGame.peek()?.gameId !== gameId) return;
        release();
        store.setViewState('collapsed');
      }),
      messageBus.on(gameClosedTopic, (closed) => isOwn(closed) && release()),
      // A launch that was stopped before its game opened ends without that word.
      messageBus.on(gameCloseRequestedTopic, (request) => {
        // A request that names no target counts for this launcher too.
        if (isOwn(request) || request.target === undefined) release();
      }),
    ];
    void load();
    return () => {
      isStopped = true;
      clearTimeout(retry);
      release();
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  });
};
