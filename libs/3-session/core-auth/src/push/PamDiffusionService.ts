import { getStreamManager, setStreamAdapter, type StreamAdapter } from '@varantis/core-data-stream';
import { DiffusionAdapter } from '@varantis/core-data-stream/diffusion';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { playerScope, retryPause } from '@varantis/platform';
import { when } from '@varantis/state';
import { authService } from '../facade/authService';
import { mapPamLogoutReasonToMethod } from '../facade/trackLogout';
import { timeLimitDeferralService } from '../timeLimit/timeLimitDeferral';
import { authState } from '../state/authState';
import { parseSessionIdFromToken } from '../state/sessionToken';
import { AuthStatus } from '../state/types';
import { isWalletMessage } from '../wallet/walletSync';
import { fetchWallet } from './fetchWallet';
import { createPamDiffusionLogger } from './pamDiffusionLogger';
import { pamDiffusionState, resetPamDiffusionState } from './pamDiffusionState';
import {
  buildPamTopicPaths,
  buildPamTopicPrefix,
  extractTopicName,
  extractUniverseFromPrefix,
  mapConnectionState,
  PAM_TOPIC_NAMES,
} from './pamTopics';
import { registerPushTeardown } from './pushTeardown';
import { routeMessage } from './routeMessage';
import { wirePushToAuth } from './wirePushToAuth';

const MANAGER = 'pam';
/** Within that time after a change of the balance, every service shows the new one. */
const WALLET_SETTLES_MS = 5000;
/** Between the tries to read the wallet; the last pause repeats. */
const WALLET_RETRY_MS = [2000, 5000, 15_000, 30_000];
/** After the last try. A phone that stays lit gives no other reason to ask again, and its balance would stand still. */
const REST_MS = 120_000;
const log = createPamDiffusionLogger('service');

type Disposer = () => void;

const isLive = (sessionToken: string): boolean =>
  authState.status.peek() === AuthStatus.AUTHENTICATED && authState.sessionToken.peek() === sessionToken;

/**
 * The push session of the player who is logged in. `run` is the number of the current session:
 * whatever an older one still does (a connection that opens late, messages in the queue) is dropped.
 */
export class PamDiffusionService {
  static readonly MAX_REINIT_ATTEMPTS = 5;
  static readonly REINIT_BASE_DELAY_MS = 2000;

  adapter: StreamAdapter | undefined;
  initialized = false;
  wired = false;
  reinitTimer: ReturnType<typeof setTimeout> | undefined;
  reinitAttempts = 0;
  private cleanups: { connection?: Disposer; topics?: Disposer } = {};
  private run = 0;
  /** The session that should be open, from `initialize` until `teardown`, whether or not it is. */
  private wanted: { playerId: string; sessionToken: string; url: string } | undefined;
  /** The connection was down, so wallet messages may have been missed. */
  private hadGap = false;
  /** Orders wallet reads and pushes, so that a slow response never replaces a newer balance. */
  private walletClock = 0;
  private walletKnownAt = 0;
  private walletTimer: ReturnType<typeof setTimeout> | undefined;
  private walletFailures = 0;

  constructor(private readonly makeAdapter: () => StreamAdapter = () => new DiffusionAdapter()) {}

  /** `baseUrl` is a host with a path, without a scheme. */
  wireToAuth(baseUrl: string): void {
    if (this.wired) return;
    this.wired = true;
    wirePushToAuth(this, baseUrl);
  }

  /** True when the push session is open. */
  async initialize(playerId: string, sessionToken: string, url: string): Promise<boolean> {
    if (!sessionToken) return false;
    this.release();
    const run = this.run;
    this.wanted = { playerId, sessionToken, url };
    this.resetTopicData();
    let isWorthRetrying = false;
    try {
      if (!jurisdiction$.jurisdictionCode.peek()) await when(jurisdiction$.jurisdictionCode);
      if (run !== this.run) return false;
      const prefix = buildPamTopicPrefix(playerId);
      if (prefix) {
        await this.connect(extractUniverseFromPrefix(prefix), playerId, sessionToken, url);
        if (run !== this.run) return false;
        await this.subscribe(playerId, sessionToken);
        if (run !== this.run) return false;
        // Lost while its topics were selected: `subscribe` has just called it connected.
        if (!this.adapter?.isConnected()) throw new Error('The connection was lost during the subscription');
        this.initialized = true;
        this.reinitAttempts = 0;
        this.catchUp(playerId);
        return true;
      }
    } catch (error) {
      log('initialisation failed', error);
      if (run !== this.run) return false;
      isWorthRetrying = true;
    }
    this.release();
    this.hadGap = true;
    if (isWorthRetrying) void this.scheduleReinit(playerId, sessionToken, url);
    pamDiffusionState.connectionStatus.set('error');
    return false;
  }

  /** The network or the player is back: reads the wallet, and gives a lost connection five new tries. */
  resume(): void {
    if (!this.wanted || !isLive(this.wanted.sessionToken)) return;
    const { playerId, sessionToken, url } = this.wanted;
    const status = pamDiffusionState.connectionStatus.peek();
    this.reinitAttempts = 0;
    if (status !== 'connected' && status !== 'connecting') void this.initialize(playerId, sessionToken, url);
    // Also when the connection looks open: a dead line is only noticed by the next ping.
    void this.syncDiffusionWalletWithHttpWallet(playerId);
  }

  /**
   * Money has moved. The push tells the new balance, unless its message is lost: one that came shortly before or after
   * may belong to another payment, so the wallet is always asked once more.
   */
  followMoney(): void {
    if (pamDiffusionState.connectionStatus.peek() !== 'connected') {
      this.resume();
      return;
    }
    const playerId = this.wanted?.playerId;
    clearTimeout(this.walletTimer);
    this.walletTimer = setTimeout(() => {
      if (playerId && playerId === this.wanted?.playerId) void this.syncDiffusionWalletWithHttpWallet(playerId);
    }, WALLET_SETTLES_MS);
  }

  async connect(universe: string, playerId: string, credentials: string, url: string): Promise<void> {
    const run = this.run;
    const adapter = this.makeAdapter();
    this.adapter = adapter;
    const principal = `${universe}/${playerId}`;
    await adapter.connect({ url, principal, credentials, autoReconnect: true });
    if (run !== this.run) {
      adapter.disconnect();
      return;
    }
    this.cleanups.connection = adapter.onConnectionChange((state) => {
      const status = mapConnectionState(state);
      if (status === 'connected') this.catchUp(playerId);
      else this.hadGap = true;
      pamDiffusionState.connectionStatus.set(status);
    });
  }

  async subscribe(playerId: string, sessionToken: string): Promise<void> {
    if (!this.adapter) return;
    const run = this.run;
    setStreamAdapter(this.adapter, MANAGER);
    const topics = buildPamTopicPaths(playerId);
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
    this.wanted = undefined;
    this.hadGap = false;
    this.release();
    resetPamDiffusionState();
  }

  /** Up to five tries, each after twice the wait of the one before; after a rest they begin anew. */
  async scheduleReinit(playerId: string, sessionToken: string, url: string): Promise<void> {
    this.cancelReinit();
    if (this.reinitAttempts >= PamDiffusionService.MAX_REINIT_ATTEMPTS) {
      pamDiffusionState.connectionStatus.set('error');
      this.reinitTimer = setTimeout(() => this.resume(), REST_MS);
      return;
    }
    const wait = retryPause(this.reinitAttempts, PamDiffusionService.REINIT_BASE_DELAY_MS, Infinity);
    this.reinitTimer = setTimeout(() => void this.reinit(playerId, sessionToken, url), wait);
  }

  cancelReinit(): void {
    clearTimeout(this.reinitTimer);
    this.reinitTimer = undefined;
  }

  cleanup(kind: 'connection' | 'topics'): void {
    const dispose = this.cleanups[kind];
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
    let askedAt = this.walletClock;
    try {
      if (!jurisdiction$.jurisdictionCode.peek()) await when(jurisdiction$.jurisdictionCode);
      askedAt = this.walletClock += 1;
      const wallet = await fetchWallet(playerId);
      this.walletFailures = 0;
      // Somebody else may be logged in by now, or nobody.
      const isTheirs = playerScope.isCurrent(mark) && authState.playerId.peek() === playerId;
      if (!wallet || !isTheirs || askedAt < this.walletKnownAt) return;
      this.walletKnownAt = askedAt;
      pamDiffusionState.wallet.set(wallet);
    } catch (error) {
      createPamDiffusionLogger('walletSync')('the wallet could not be read', error);
      // Until it can be, the header shows a balance from before.
      const pauseMs = WALLET_RETRY_MS[Math.min(this.walletFailures, WALLET_RETRY_MS.length - 1)];
      this.walletFailures += 1;
      clearTimeout(this.walletTimer);
      this.walletTimer = setTimeout(() => {
        const isTheirs = playerScope.isCurrent(mark) && authState.playerId.peek() === playerId;
        if (isTheirs && askedAt > this.walletKnownAt) void this.syncDiffusionWalletWithHttpWallet(playerId);
      }, pauseMs);
    }
  }

  private catchUp(playerId: string): void {
    if (!this.hadGap) return;
    this.hadGap = false;
    void this.syncDiffusionWalletWithHttpWallet(playerId);
  }

  private handleMessage(topic: string, message: unknown, subscriptionSid: string | undefined): void {
    if (extractTopicName(topic) === PAM_TOPIC_NAMES.WALLET) {
      if (!isWalletMessage(message)) return;
      this.walletKnownAt = this.walletClock += 1;
    }
    const liveToken = authState.sessionToken.peek();
    const decision = routeMessage(topic, message, { liveToken, subscriptionSid });
    if (decision?.action !== 'force-logout') return;
    if (decision.reason === 'time-limit-reached') {
      void timeLimitDeferralService.requestTimeLimitLogout();
      return;
    }
    pamDiffusionState.logoutReason.set(decision.reason ?? 'unknown');
    void this.handleForcedLogout();
  }

  private async reinit(playerId: string, sessionToken: string, url: string): Promise<void> {
    this.reinitTimer = undefined;
    // The adapter has its own reconnection, which may have been quicker.
    if (pamDiffusionState.connectionStatus.peek() === 'connected') return;
    this.reinitAttempts += 1;
    if (isLive(sessionToken)) await this.initialize(playerId, sessionToken, url);
  }

  private release(): void {
    this.run += 1;
    this.initialized = false;
    this.cancelReinit();
    this.cleanup('connection');
    this.cleanup('topics');
    const { adapter } = this;
    this.adapter = undefined;
    if (!adapter) return;
    const manager = getStreamManager(MANAGER);
    try {
      if (manager.adapter === adapter) manager.disconnect();
      else adapter.disconnect();
    } catch (error) {
      log('the connection could not be closed', error);
    }
  }
}

export const pamDiffusionService = new PamDiffusionService();

registerPushTeardown(() => pamDiffusionService.teardown());
