/*
 * Holds the streaming connection of the logged-in player and writes what it learns to
 * `pamDiffusionState`. `initialize` closes the session before it, waits for a jurisdiction,
 * connects and then subscribes; messages pass through `handleMessage` to `routeMessage`, whose
 * decision may end in a logout. Each of these steps remembers `run` and compares it after waiting,
 * and `release` is the one place that raises it. New work that awaits something needs the same
 * check.
 */
import { getStreamManager, setStreamAdapter, type StreamAdapter } from '@varantis/core-data-stream';
import { DiffusionAdapter } from '@varantis/core-data-stream/diffusion';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { when } from '@varantis/state';
import { authService } from '../facade/authService';
import { mapPamLogoutReasonToMethod } from '../facade/trackLogout';
import { timeLimitDeferralService } from '../session/timeLimitDeferral';
import { authState } from '../state/authState';
import { parseSessionIdFromToken } from '../state/sessionToken';
import { AuthStatus } from '../state/types';
import { fetchWallet } from './fetchWallet';
import { createPamDiffusionLogger } from './pamDiffusionLogger';
import { pamDiffusionState, resetPamDiffusionState } from './pamDiffusionState';
import { buildPamTopicPaths, buildPamTopicPrefix, extractUniverseFromPrefix, mapConnectionState } from './pamTopics';
import { registerPushTeardown } from './pushTeardown';
import { routeMessage } from './routeMessage';
import { wirePushToAuth } from './wirePushToAuth';

const MANAGER = 'pam';
const log = createPamDiffusionLogger('service');

type Disposer = () => void;

/**
 * The push session of the player who is logged in. `run` is the number of the current session:
 * whatever an older one still does (a connection that opens late, messages in the queue) is dropped.
 */
export class PamDiffusionService {
  static readonly MAX_REINIT_ATTEMPTS = 5;
  static readonly REINIT_BASE_DELAY_MS = 2000;

  adapter: StreamAdapter | undefined;
  initialized = false;
  /**
   * Not reset by `teardown`: the wiring to the login state outlives the sessions.
   */
  wired = false;
  reinitTimer: ReturnType<typeof setTimeout> | undefined;
  /**
   * Tries since a session last opened. `release` leaves it alone, since it also runs within each
   * try and would otherwise start the count afresh.
   */
  reinitAttempts = 0;
  private cleanups: { connection?: Disposer; topics?: Disposer } = {};
  private run = 0;

  /**
   * Called once per connection, so that a session doesn't share an adapter with the one before it.
   */
  constructor(private readonly makeAdapter: () => StreamAdapter = () => new DiffusionAdapter()) {}

  /** `baseUrl` is a host with a path, without a scheme. */
  wireToAuth(baseUrl: string): void {
    if (this.wired) return;
    this.wired = true;
    wirePushToAuth(this, baseUrl);
  }

  /** True when the push session is open. */
  async initialize(playerId: string, sessionToken: string, url: string): Promise<boolean> {
    // Returns before the release, so a call without a token leaves an open session as it is.
    if (!sessionToken) return false;
    // Must come before `run` is read, because it raises the number.
    this.release();
    const run = this.run;
    this.resetTopicData();
    try {
      if (!jurisdiction$.jurisdictionCode.peek()) await when(jurisdiction$.jurisdictionCode);
      if (run !== this.run) return false;
      // Without a prefix there is nothing to subscribe to, and the code falls through to the error
      // status below.
      const prefix = buildPamTopicPrefix(playerId);
      if (prefix) {
        await this.connect(extractUniverseFromPrefix(prefix), playerId, sessionToken, url);
        if (run !== this.run) return false;
        await this.subscribe(playerId, sessionToken);
        if (run !== this.run) return false;
        this.initialized = true;
        this.reinitAttempts = 0;
        return true;
      }
    } catch (error) {
      log('initialisation failed', error);
      if (run !== this.run) return false;
    }
    // Reached without a prefix or after an error in the current session. This second release
    // raises `run` once more, which `reinit` counts on.
    this.release();
    pamDiffusionState.connectionStatus.set('error');
    return false;
  }

  async connect(universe: string, playerId: string, credentials: string, url: string): Promise<void> {
    const run = this.run;
    const adapter = this.makeAdapter();
    // Stored before the wait, so that `release` can also reach an adapter that is still
    // connecting.
    this.adapter = adapter;
    const principal = `${universe}/${playerId}`;
    await adapter.connect({ url, principal, credentials, autoReconnect: true });
    // `release` has already told this adapter to disconnect, but perhaps before its connection was
    // open, so it is told again.
    if (run !== this.run) {
      adapter.disconnect();
      return;
    }
    // Listens only once the connection is open; the first 'connected' is set by `subscribe`, when
    // the topics are in place too.
    this.cleanups.connection = adapter.onConnectionChange((state) =>
      pamDiffusionState.connectionStatus.set(mapConnectionState(state)),
    );
  }

  async subscribe(playerId: string, sessionToken: string): Promise<void> {
    if (!this.adapter) return;
    const run = this.run;
    // The manager needs the adapter before it can subscribe. From here on `release` closes the
    // connection through the manager.
    setStreamAdapter(this.adapter, MANAGER);
    const topics = buildPamTopicPaths(playerId);
    // Taken from the token that this subscription began with, so that `routeMessage` can weigh it
    // against the token in use when a message arrives.
    const subscriptionSid = parseSessionIdFromToken(sessionToken);
    const unsubscribe = await getStreamManager(MANAGER).subscribe(topics, (topic, message) => {
      if (run === this.run) this.handleMessage(topic, message, subscriptionSid);
    });
    if (run !== this.run) {
      unsubscribe();
      return;
    }
    this.cleanups.topics = unsubscribe;
    pamDiffusionState.assign({ subscribedTopics: topics, connectionStatus: 'connected' });
  }

  async handleForcedLogout(): Promise<void> {
    // Read before the teardown, which resets the state that holds the reason.
    const logoutMethod = mapPamLogoutReasonToMethod(pamDiffusionState.logoutReason.peek());
    try {
      this.teardown();
      await authService.logout({ logoutMethod });
    } catch (error) {
      log('forced logout failed', error);
    }
  }

  /** Leaves nothing open, also not what was still opening. */
  teardown(): void {
    this.release();
    resetPamDiffusionState();
  }

  /** Up to five tries, each after twice the wait of the one before. */
  async scheduleReinit(playerId: string, sessionToken: string, url: string): Promise<void> {
    if (this.reinitAttempts >= PamDiffusionService.MAX_REINIT_ATTEMPTS) {
      pamDiffusionState.connectionStatus.set('error');
      return;
    }
    // A repeated call replaces the waiting timer. It uses up no try, since `reinitAttempts` rises
    // only when a timer fires.
    this.cancelReinit();
    // With no tries behind it the wait is 2000 * 1 = 2000 ms; with four it is 2000 * 16 = 32000
    // ms.
    const wait = PamDiffusionService.REINIT_BASE_DELAY_MS * 2 ** this.reinitAttempts;
    this.reinitTimer = setTimeout(() => void this.reinit(playerId, sessionToken, url), wait);
  }

  cancelReinit(): void {
    clearTimeout(this.reinitTimer);
    this.reinitTimer = undefined;
  }

  cleanup(kind: 'connection' | 'topics'): void {
    const dispose = this.cleanups[kind];
    // Forgotten before it is called, so it can't run twice. An error from it is logged, so that
    // `release` goes on with its other steps.
    this.cleanups[kind] = undefined;
    try {
      dispose?.();
    } catch (error) {
      log(`${kind} could not be released`, error);
    }
  }

  resetTopicData(): void {
    resetPamDiffusionState('connecting');
  }

  async syncDiffusionWalletWithHttpWallet(playerId: string): Promise<void> {
    const mark = playerScope.mark();
    try {
      if (!jurisdiction$.jurisdictionCode.peek()) await when(jurisdiction$.jurisdictionCode);
      // Kept to compare by identity after the request: another object means that a push came in
      // between, while a wallet reset to null doesn't count as one.
      const known = pamDiffusionState.wallet.peek();
      const wallet = await fetchWallet(playerId);
      // Somebody else may be logged in by now, or nobody.
      const isTheirs = playerScope.isCurrent(mark) && authState.playerId.peek() === playerId;
      // What was pushed while the answer was on its way is newer than the answer.
      const pushed = pamDiffusionState.wallet.peek();
      const isOvertaken = pushed !== null && pushed !== known;
      if (wallet && isTheirs && !isOvertaken) pamDiffusionState.wallet.set(wallet);
    } catch (error) {
      createPamDiffusionLogger('walletSync')('the wallet could not be read', error);
    }
  }

  private handleMessage(topic: string, message: unknown, subscriptionSid: string | undefined): void {
    const liveToken = authState.sessionToken.peek();
    const decision = routeMessage(topic, message, { liveToken, subscriptionSid });
    if (decision?.action !== 'force-logout') return;
    if (decision.reason === 'time-limit-reached') {
      // The deferral service decides when this logout happens; the push session stays open here.
      void timeLimitDeferralService.requestTimeLimitLogout();
      return;
    }
    // Set first, because `handleForcedLogout` reads the reason from the state.
    pamDiffusionState.logoutReason.set(decision.reason ?? 'unknown');
    void this.handleForcedLogout();
  }

  private async reinit(playerId: string, sessionToken: string, url: string): Promise<void> {
    this.reinitTimer = undefined;
    // The adapter has its own reconnection, which may have been quicker.
    if (pamDiffusionState.connectionStatus.peek() === 'connected') return;
    this.reinitAttempts += 1;
    const { status, sessionToken: liveToken } = authState.peek();
    // The timer carries the token of its own time. After a logout or with a renewed token the try
    // is dropped without planning another.
    if (status !== AuthStatus.AUTHENTICATED || liveToken !== sessionToken) return;
    // If `this.run` is 4, this is 5, the number that `initialize` takes. A failure there ends at
    // 6, and only then is the next try planned.
    const run = this.run + 1;
    const isOpen = await this.initialize(playerId, sessionToken, url);
    const failed = !isOpen && pamDiffusionState.connectionStatus.peek() === 'error';
    // One release to begin with and one after the failure: any other number means a newer session.
    if (failed && this.run === run + 1) await this.scheduleReinit(playerId, sessionToken, url);
  }

  private release(): void {
    // Raised before anything is closed, so that callbacks set off by the closing already find
    // themselves outdated.
    this.run += 1;
    this.initialized = false;
    this.cancelReinit();
    // The listener goes before the connection does, so it can't report this deliberate closing as
    // a lost connection.
    this.cleanup('connection');
    this.cleanup('topics');
    const { adapter } = this;
    this.adapter = undefined;
    if (!adapter) return;
    const manager = getStreamManager(MANAGER);
    try {
      // The manager holds the adapter only from `subscribe` on. One that was still connecting has
      // to be closed directly.
      if (manager.adapter === adapter) manager.disconnect();
      else adapter.disconnect();
    } catch (error) {
      log('the connection could not be closed', error);
    }
  }
}

export const pamDiffusionService = new PamDiffusionService();

registerPushTeardown(() => pamDiffusionService.teardown());
