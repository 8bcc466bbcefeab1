/*
 * Takes launch requests for one target through a fixed row of checks and ends each with an
 * approval, a notice in the store or a quiet stop. The store's phase steers what is accepted:
 * `preparing` can be replaced or cancelled, while `dispatched` ignores new requests until the game
 * has closed. An `AbortController` per launch ties the asynchronous checks to it, so a launch that
 * was replaced can't write its outcome over the newer one.
 */
import { attempt, listen, reportError } from '@varantis/casino-bridge/runner';
import {
  analyticsEventTopic,
  geoModalRequestedTopic,
  geoStatusTopic,
  sessionStateTopic,
} from '@varantis/casino-bridge/topics';
import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import {
  gameClosedTopic,
  gameCloseRequestedTopic,
  gameUnavailableTopic,
  launchApprovedTopic,
  launchBlockedByGeoTopic,
  launchRequestedTopic,
  messageBus,
  type TopicPayload,
} from '@varantis/core-data-stream';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { opaqueObject } from '@varantis/state';
import { createMachine } from 'xstate';

import { type GameInfoService, GameUnavailableError } from '../gameInfo';
import { isBrandBlocked, resolveBrandRenderData } from './brands';
import { checkLocation, type LoggedIn, readPlayer, requireLogin, requireSafeguards } from './checks';
import { BrandDeepLinksConfigError, GeoTimeoutError, SafeguardsMissingError } from './errors';
import { guardAtRest, type GuardStore } from './guardStore';
import type { GameInfo } from './launchInfo';
import { Stopped } from './waitFor';

type LaunchRequest = TopicPayload<typeof launchRequestedTopic>;

export interface ApprovedCallback {
  fn?: () => void;
}

interface GuardOptions {
  guard$: GuardStore;
  gameInfoService: GameInfoService<GameInfo>;
  skipGeoCheck: boolean;
  target: string;
  loginRedirectTo?: string;
  /** Before a game opens: only one may be open at a time. */
  closeOtherGames: () => void;
  onApprovedCallback?: ApprovedCallback;
}

/**
 * Turns an error into words for the player. Whatever isn't named here gets the general text, so
 * technical messages don't reach the screen.
 */
function explain(error: unknown): string {
  if (error instanceof GameUnavailableError) return 'It isn’t available at the moment. Please choose another game.';
  if (error instanceof GeoTimeoutError) return 'We couldn’t confirm your location in time. Please try again.';
  if (error instanceof SafeguardsMissingError) {
    return 'We’re still getting your account ready. Please try again in a moment.';
  }
  return 'Something went wrong on the way to the casino. Please check your connection and try again.';
}

/** Checks a launch before the game opens: the game, the brand, the player, their location. */
export function createGuardMachine(options: GuardOptions) {
  const { guard$, target } = options;
  /** Of the launch that came last. Only that one may go on. */
  let launch = new AbortController();
  // True from the opening of the login until it settles. Meanwhile a `loggedOut` status must not
  // cancel the launch that is waiting for that login.
  let isLoginOpen = false;

  // Both steps belong together: the abort stops the running checks, and the reset removes their
  // notices.
  function rest(): void {
    launch.abort();
    guard$.set(guardAtRest());
  }

  function logIn(signal: AbortSignal): Promise<LoggedIn> {
    isLoginOpen = true;
    return requireLogin(signal, options.loginRedirectTo).finally(() => (isLoginOpen = false));
  }

  async function requireLocation(gameId: string, signal: AbortSignal): Promise<void> {
    // A location already confirmed is accepted as it is, without a new check.
    if (messageBus.last(geoStatusTopic)?.status === 'in-bounds') return;
    guard$.geoCheckPending.set(true);
    const isInBounds = await checkLocation(signal);
    // Reached only when a verdict comes. If the check throws, for example on a timeout, `stopWith`
    // clears the flag instead.
    guard$.geoCheckPending.set(false);
    if (isInBounds) return;
    messageBus.emit(launchBlockedByGeoTopic, { gameId });
    // The app explains there what is wrong with the location.
    messageBus.emit(geoModalRequestedTopic, {});
    // The player has been sent to the location dialog, so `check` must end without an error notice
    // on top of it.
    throw new Stopped();
  }

  function blockForBrand(gameId: string, otherBrands: string[]): void {
    const { brandHeader, brandDeepLinks } = casinoLobbyBrandConfig;
    const { renderData, availableBrandsCsv, bodyText } = resolveBrandRenderData(otherBrands, gameId, brandDeepLinks);
    // Other brands have the game, but none of them can be shown. That is reported as a
    // configuration error, and the player still gets the modal, without buttons. An empty
    // `otherBrands` isn't reported.
    if (otherBrands.length > 0 && renderData.length === 0) {
      monitoring.captureError(new BrandDeepLinksConfigError(otherBrands), {
        domain: DOMAIN.CASINO,
        metric: 'brand_exclusivity.config_missing',
        screen: 'game-launcher-guard',
      });
    }
    guard$.brandExclusive.set(opaqueObject({ otherBrands: renderData, gameId, bodyText }));
    messageBus.emit(analyticsEventTopic, {
      name: 'brand_exclusive_blocked',
      event: { game_id: gameId, current_brand: brandHeader, available_brands: availableBrandsCsv },
    });
  }

  function approve(request: LaunchRequest, gameInfo: GameInfo, player?: LoggedIn): void {
    options.closeOtherGames();
    // Set before the approval is emitted, so a second request arriving from then on already finds
    // `dispatched` and is ignored.
    guard$.set({ ...guardAtRest(), phase: 'dispatched', approved: true });
    messageBus.emit(launchApprovedTopic, {
      ...request,
      source: request.source || 'lobby',
      target,
      gameInfo,
      playerId: player?.playerId,
      sessionToken: player?.sessionToken,
    });
  }

  async function check(request: LaunchRequest): Promise<void> {
    // Aborts the launch before and clears its notice. An aborted controller can't be used again,
    // hence the new one right after.
    rest();
    launch = new AbortController();
    const { signal } = launch;
    guard$.phase.set('preparing');
    // Whoever is logged in at the start. It's kept apart from `player`, because the callback at
    // the end depends on it.
    const visitor = readPlayer();
    let game: GameInfo | undefined;
    try {
      game = await options.gameInfoService.getGameInfo(request.gameId, visitor?.accountId);
      // The request itself isn't given the signal, so an answer for a replaced launch can still
      // arrive and has to be dropped here.
      if (signal.aborted) return;
      if (game.inMaintenance) return guard$.maintenance.set(true);
      const { blocked, otherBrands } = isBrandBlocked(game.brandAvailability, casinoLobbyBrandConfig.brandHeader);
      if (blocked) return blockForBrand(request.gameId, otherBrands);

      let player = visitor;
      // A demo is played for nothing, by anybody.
      if (request.mode !== 'demo') {
        // Read again, because the session may have changed while the game information was on its
        // way. The login opens only if there is still no player.
        player = readPlayer() ?? (await logIn(signal));
        // The safeguards come after the login, since they are fetched for the player who has just
        // logged in.
        await requireSafeguards(signal);
        if (!options.skipGeoCheck) await requireLocation(request.gameId, signal);
        if (signal.aborted) return;
      }
      approve(request, game, player);
      // Skipped for somebody who logged in during this launch. A demo started by a logged-in
      // player does call it.
      if (visitor) attempt('launcher.guard_error', () => options.onApprovedCallback?.fn?.());
    } catch (error) {
      // An error of a cancelled launch concerns nobody any more, and showing it could cover the
      // state of a newer one.
      if (signal.aborted) return;
      if (error instanceof Stopped) rest();
      else stopWith(error, request.gameId, game?.name);
    }
  }

  function stopWith(error: unknown, gameId: string, gameName?: string): void {
    // An unavailable game is an expected answer: it is announced with its code, and only other
    // errors are reported.
    if (error instanceof GameUnavailableError) {
      messageBus.emit(gameUnavailableTopic, { gameId, errorCode: error.errorCode });
    } else {
      reportError(error, 'launcher.guard_error');
    }
    // The phase stays `preparing`, so the player can launch again, and a close request clears the
    // notice.
    guard$.assign({ geoCheckPending: false, error: { gameName, message: explain(error) } });
  }

  // A missing target means `global`, so only the guard of that target takes such a message.
  const isOwn = (payload: { target?: string }) => (payload.target ?? 'global') === target;

  return createMachine({
    id: 'gameLauncherGuard',
    invoke: {
      src: listen(() => [
        messageBus.on(launchRequestedTopic, (request) => {
          // A second press while the game opens, or while it is open, is the same wish.
          if (isOwn(request) && guard$.phase.peek() !== 'dispatched') {
            attempt('launcher.guard_error', () => check(request));
          }
        }),
        messageBus.on(gameCloseRequestedTopic, (payload) => {
          // Here a missing target means everyone, unlike in `isOwn`: a close request without one
          // reaches the guard of each target.
          const isMeant = payload.target === undefined || payload.target === target;
          // Once a game is dispatched, the request alone resets nothing. The guard waits for
          // `gameClosedTopic`, which says that the game is really gone.
          if (isMeant && guard$.phase.peek() === 'preparing') rest();
        }),
        messageBus.on(gameClosedTopic, (payload) => isOwn(payload) && rest()),
        // Nobody goes on as the next player.
        messageBus.on(sessionStateTopic, ({ status }) => {
          if (status === 'loggedOut' && guard$.phase.peek() === 'preparing' && !isLoginOpen) rest();
        }),
        rest,
      ]),
    },
  });
}
