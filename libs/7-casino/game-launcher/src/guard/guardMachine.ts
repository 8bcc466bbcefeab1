import {
  analyticsEventTopic,
  geoCheckRequiredTopic,
  geoModalRequestedTopic,
  geoStatusTopic,
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  type SessionState,
  sessionStateTopic,
} from '@varantis/casino-bridge/topics';
import { attempt, listen, reportError } from '@varantis/casino-bridge/runner';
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
import { areSafeguardsRunning } from '@varantis/platform';
import { opaqueObject } from '@varantis/state';
import { createMachine } from 'xstate';

import { isBrandBlocked, resolveBrandRenderData } from './brands';
import { AuthTimeoutError, BrandDeepLinksConfigError, GameUnavailableError, GeoTimeoutError } from './errors';
import type { GameInfo, GameInfoService } from './gameInfo';
import { guardAtRest, type GuardStore } from './guardStore';

type LaunchRequest = TopicPayload<typeof launchRequestedTopic>;
type LoggedIn = Extract<SessionState, { status: 'loggedIn' }>;

export interface ApprovedCallback {
  fn?: () => void;
}

interface GuardOptions {
  guard$: GuardStore;
  gameInfoService: GameInfoService;
  skipGeoCheck: boolean;
  target: string;
  loginRedirectTo?: string;
  /** Before a game opens: only one may be open at a time. */
  closeOtherGames: () => void;
  onApprovedCallback?: ApprovedCallback;
}

/** A player may have to find a password, or a code in an e-mail. */
const LOGIN_TIMEOUT_MS = 15 * 60_000;
const GEO_TIMEOUT_MS = 45_000;
const SAFEGUARD_TIMEOUT_MS = 15_000;

const WORDS = {
  unavailable: 'It isn’t available at the moment. Please choose another game.',
  failed: 'Something went wrong on the way to the casino. Please check your connection and try again.',
  location: 'We couldn’t confirm your location in time. Please try again.',
  safeguards: 'We’re still getting your account ready. Please try again in a moment.',
};

/** The request was overtaken, closed or turned down: there is nothing to tell. */
class Stopped extends Error {}
class SafeguardsMissing extends Error {}

/** Checks a launch before the game opens: the game, the brand, the player, their location. */
export function createGuardMachine(options: GuardOptions) {
  const { guard$, target } = options;
  /** Each request has a number, and only the newest one may go on. */
  let latest = 0;
  let isLoginOpen = false;
  const cleanUps = new Set<() => void>();

  function rest(): void {
    latest += 1;
    for (const cleanUp of [...cleanUps]) cleanUp();
    guard$.set(guardAtRest());
  }

  /** Waits for an answer on the bus. It ends with the request, too. */
  function waitFor<T>(
    milliseconds: number,
    timeout: () => Error,
    subscribe: (answer: (value: T) => void, stop: () => void) => (() => void)[],
  ): Promise<T> {
    return new Promise((resolve, reject) => {
      let subscriptions: (() => void)[] = [];
      const finish = (settle: () => void) => () => {
        cleanUps.delete(leave);
        clearTimeout(timer);
        for (const unsubscribe of subscriptions) unsubscribe();
        settle();
      };
      const leave = finish(() => reject(new Stopped()));
      const timer = setTimeout(
        finish(() => reject(timeout())),
        milliseconds,
      );
      cleanUps.add(leave);
      let isEarly = true;
      let early: (() => void) | undefined;
      // A sticky topic answers while it is being subscribed to.
      const settleOnce = (settle: () => void) => {
        if (isEarly) early ??= finish(settle);
        else finish(settle)();
      };
      subscriptions = subscribe(
        (value) => settleOnce(() => resolve(value)),
        () => settleOnce(() => reject(new Stopped())),
      );
      isEarly = false;
      early?.();
    });
  }

  async function requirePlayer(): Promise<LoggedIn> {
    const session = messageBus.last(sessionStateTopic);
    if (session?.status === 'loggedIn') return session;
    const player = waitFor<LoggedIn>(
      LOGIN_TIMEOUT_MS,
      () => new AuthTimeoutError(),
      (answer, stop) => [
        messageBus.on(sessionStateTopic, (state) => state.status === 'loggedIn' && answer(state)),
        messageBus.on(sessionLoginDismissedTopic, stop),
      ],
    );
    isLoginOpen = true;
    messageBus.emit(sessionLoginRequiredTopic, { redirectTo: options.loginRedirectTo });
    return player.finally(() => (isLoginOpen = false));
  }

  /** Right after a login the app still fetches its checks of identity, breaks and limits. */
  async function requireSafeguards(): Promise<void> {
    if (areSafeguardsRunning()) return;
    await waitFor<void>(
      SAFEGUARD_TIMEOUT_MS,
      () => new SafeguardsMissing(),
      (answer) => {
        const timer = setInterval(() => areSafeguardsRunning() && answer(), 200);
        return [() => clearInterval(timer)];
      },
    );
  }

  async function requireLocation(gameId: string): Promise<void> {
    if (messageBus.last(geoStatusTopic)?.status === 'in-bounds') return;
    guard$.geoCheckPending.set(true);
    // The status of before is no answer to this check, unless one is running already.
    let isFresh = messageBus.last(geoStatusTopic)?.status === 'checking';
    const verdict = waitFor<boolean>(
      GEO_TIMEOUT_MS,
      () => new GeoTimeoutError(),
      (answer) => [
        messageBus.on(geoStatusTopic, ({ status }) => {
          if (status === 'in-bounds') answer(true);
          else if (status === 'out-of-bounds' && isFresh) answer(false);
          else if (status === 'checking') isFresh = true;
        }),
      ],
    );
    if (!isFresh) messageBus.emit(geoCheckRequiredTopic, { reason: 'MANUAL_REFRESH' });
    const isInBounds = await verdict;
    guard$.geoCheckPending.set(false);
    if (isInBounds) return;
    messageBus.emit(launchBlockedByGeoTopic, { gameId });
    // The app explains there what is wrong with the location.
    messageBus.emit(geoModalRequestedTopic, {});
    throw new Stopped();
  }

  function blockForBrand(gameId: string, otherBrands: string[]): void {
    const { brandHeader, brandDeepLinks } = casinoLobbyBrandConfig;
    const { renderData, availableBrandsCsv, bodyText } = resolveBrandRenderData(otherBrands, gameId, brandDeepLinks);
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

  const tellApproved = () => attempt('launcher.guard_error', () => options.onApprovedCallback?.fn?.());

  async function check(request: LaunchRequest): Promise<void> {
    rest();
    const own = latest;
    const goOn = () => {
      if (own !== latest) throw new Stopped();
    };
    guard$.phase.set('preparing');
    let gameName: string | undefined;
    try {
      const session = messageBus.last(sessionStateTopic);
      const isLoggedIn = session?.status === 'loggedIn';
      const accountId = isLoggedIn ? session.accountId : undefined;
      const info = await options.gameInfoService.getGameInfo(request.gameId, accountId);
      goOn();
      gameName = info.name;
      if (info.inMaintenance) {
        guard$.maintenance.set(true);
        return;
      }
      const { blocked, otherBrands } = isBrandBlocked(info.brandAvailability, casinoLobbyBrandConfig.brandHeader);
      if (blocked) {
        blockForBrand(request.gameId, otherBrands);
        return;
      }
      // A demo is played for nothing, by anybody.
      if (request.mode === 'demo') {
        approve(request, info, isLoggedIn ? session : undefined);
        if (isLoggedIn) tellApproved();
        return;
      }
      const player = await requirePlayer();
      await requireSafeguards();
      if (!options.skipGeoCheck) await requireLocation(request.gameId);
      goOn();
      approve(request, info, player);
      if (isLoggedIn) tellApproved();
    } catch (error) {
      if (own !== latest) return;
      if (error instanceof Stopped) rest();
      else stopWith(error, request.gameId, gameName);
    }
  }

  function stopWith(error: unknown, gameId: string, gameName?: string): void {
    if (error instanceof GameUnavailableError) {
      messageBus.emit(gameUnavailableTopic, { gameId, errorCode: error.errorCode });
    } else {
      reportError(error, 'launcher.guard_error');
    }
    const message =
      error instanceof GameUnavailableError
        ? WORDS.unavailable
        : error instanceof GeoTimeoutError
          ? WORDS.location
          : error instanceof SafeguardsMissing
            ? WORDS.safeguards
            : WORDS.failed;
    guard$.assign({ geoCheckPending: false, error: { gameName, message } });
  }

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
          const isMeant = payload.target === undefined || payload.target === target;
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
