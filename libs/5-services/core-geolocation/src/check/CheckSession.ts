/*
 * Gets a player's location confirmed: a licence lets the SDK produce a packet, and the back-end
 * gives its verdict on that packet. Licence and packet are cached, and troubles that may pass are
 * tried again within limits. Waits for the cache, the back-end and the SDK run through `alive`,
 * which turns the end of the session into an error before the next step. The adapter creates a
 * session per player, calls `getPacketValidationResult` for a check and `end` when the player
 * goes.
 */
import { parseSessionToken } from '@varantis/core-auth';
import { platformNow } from '@varantis/platform';
import { logGeoComplyEvent } from '../monitoring/logGeoComplyEvent';
import type { Logger } from '../monitoring/logger';
import type { SdkClient } from '../sdk/sdkClient';
import type { GeoComplyCache } from '../service/GeoComplyCache';
import type { PamGeoComplyService } from '../service/PamGeoComplyService';
import type { License } from '../service/schemas';
import { GeoComplianceError } from '../store/errors';
import { RECOVERY_CHECK_REASON, type AnyCheckReason, type GeoComplianceResult } from '../store/types';
import { buildPacketRequest, PACKET_CACHE_BYPASS_REASONS } from './checkRules';
import {
  isPassingTrouble,
  remainingValidityMs,
  shouldRetryNetworkError,
  shouldRetryWithFreshLicense,
} from './checkRules';

/**
 * Stands for a session that has ended as well as for a check begun without one.
 */
export class GeoComplySessionError extends GeoComplianceError {
  override name = 'GeoComplySessionError';

  constructor() {
    super('NOT_INITIALIZED', 'Session not initialized');
  }
}

export type LicenseService = Pick<PamGeoComplyService, 'requestLicense' | 'validatePacket' | 'setLogger'>;

interface Dependencies {
  service: LicenseService;
  sdkClient: SdkClient;
  cache: GeoComplyCache;
  log: (message: string) => void;
  networkErrorRetryDelayMs: number;
}

/**
 * A `gid` that is not a string is treated as missing rather than converted.
 */
function parseGlobalIdFromToken(token: string): string | undefined {
  const { gid } = parseSessionToken(token);
  return typeof gid === 'string' ? gid : undefined;
}

/**
 * One player's licence, packet and verdict. Once it has ended, work that is still under way stops at
 * its next step: nothing more is stored, or sent under the next player's token.
 */
export class CheckSession {
  /**
   * On only during `retryPacketWithFreshLicense`. It makes `fetchLicense` pass over the cache and
   * ask the back-end for a forced refresh.
   */
  shouldForceRefreshLicense = false;
  /**
   * Goes from false to true once and is not reset: the next player gets a new session.
   */
  private hasEnded = false;
  /**
   * Set anew by each validation and read by `askTwice`, so it governs the licence request of that
   * check too.
   */
  private asksTwice = true;
  private licenseRequestInProgress: Promise<License> | undefined;

  constructor(
    readonly userId: string,
    public sessionToken: string,
    private readonly deps: Dependencies,
  ) {}

  setCacheLogger(logger: Logger): void {
    this.deps.cache.setLogger(logger);
  }

  end(): void {
    // Set before the removals begin, so that steps finishing meanwhile already find the session
    // ended. `allSettled` doesn't reject, so the promise can be left alone.
    this.hasEnded = true;
    void Promise.allSettled([this.deps.cache.removePacket(), this.deps.cache.removeLicense()]);
  }

  getCachedLicense(): Promise<License | undefined> {
    return this.deps.cache.getLicense();
  }

  getLicense(): Promise<License> {
    // Callers that come while a request is running share it, such as the adapter's start and its
    // first check. It is forgotten at the end, failed or not, so that a failure isn't handed to
    // later callers.
    this.licenseRequestInProgress ??= this.fetchLicense().finally(() => (this.licenseRequestInProgress = undefined));
    return this.licenseRequestInProgress;
  }

  /** Every check asks the back-end: the cache only spares the geolocation, of which `onLocating` tells. */
  async getPacketValidationResult(reason: AnyCheckReason, onLocating: () => void): Promise<GeoComplianceResult> {
    const { cache, service, log } = this.deps;
    // A recovery comes again by itself.
    this.asksTwice = reason !== RECOVERY_CHECK_REASON;
    // `onLocating` is called on the right-hand side alone, so a check that is served from the
    // cache doesn't announce itself.
    const packet = (await this.alive(this.getCachedPacket(reason))) ?? (await this.locate(reason, onLocating));

    log('Validating packet');
    const event = { method: 'validatePacket', playerId: this.userId, reason };
    const recordError = (errorDetails: unknown) =>
      logGeoComplyEvent({ ...event, description: 'Validation failed', data: packet, errorDetails });
    try {
      // Asking twice repeats the validation with the same packet; the location isn't determined
      // again.
      const result = await this.askTwice(() => service.validatePacket({ packet }));
      if (result.success) {
        // The packet is kept just as long as the verdict holds: with 60,000 ms of validity left,
        // it expires one minute from now.
        await cache.setPacket({ packet }, new Date(platformNow() + remainingValidityMs(result.data)).toISOString());
        logGeoComplyEvent({ ...event, description: 'Validation succeeded' });
      } else {
        log('Packet validation failed, removing from cache');
        // A rejected packet would be rejected again, so the next check has to locate afresh. The
        // rejection itself is a result and is returned, not thrown.
        await cache.removePacket();
        recordError({ body: { validationFailed: true, result } });
      }
      return { ...result, packet };
    } catch (error) {
      // After the end an error is no longer worth a record for this player, but the caller still
      // has to hear of it.
      if (!this.hasEnded) recordError(error);
      throw error;
    }
  }

  private locate(reason: AnyCheckReason, onLocating: () => void): Promise<string> {
    // Told before the SDK is asked, since this is the part that can take long.
    onLocating();
    return this.alive(this.fetchPacket(reason));
  }

  /** One bad answer must not cover the page that the player is on. */
  private async askTwice<T>(ask: () => Promise<T>): Promise<T> {
    try {
      return await this.alive(ask());
    } catch (error) {
      // The error is final when the session is over, when the check is a recovery, or when the
      // trouble isn't of the passing kind.
      if (this.hasEnded || !this.asksTwice || !isPassingTrouble(error)) throw error;
    }
    await new Promise((resolve) => setTimeout(resolve, this.deps.networkErrorRetryDelayMs));
    // The session may have ended during the pause. Without this test the second request would
    // still go out.
    if (this.hasEnded) throw new GeoComplySessionError();
    // There is no third try: what this one throws goes to the caller.
    return this.alive(ask());
  }

  private async alive<T>(step: Promise<T>): Promise<T> {
    // The step is already running when it gets here, so the end of the session discards its value
    // but doesn't call it off. A failure of the step passes through unchanged.
    const value = await step;
    if (this.hasEnded) throw new GeoComplySessionError();
    return value;
  }

  private async getCachedPacket(reason: AnyCheckReason): Promise<string | undefined> {
    const { cache, log } = this.deps;
    if (reason === 'IP_CHANGE') {
      log('IP change: invalidating cached packet');
      // Removed for good, not just passed over: a packet from the old address must not serve a
      // later check with another reason.
      await cache.removePacket();
    }
    if (PACKET_CACHE_BYPASS_REASONS.includes(reason)) {
      log(`Bypassing cache. Reason: ${reason}`);
      return undefined;
    }
    log('Retrieving cached packet');
    const cached = await cache.getPacket();
    if (!cached) return undefined;
    log('Using cached packet for validation');
    const event = { method: 'getPacket', description: 'Packet restored from cache', playerId: this.userId };
    logGeoComplyEvent({ ...event, data: cached.packet, isPacketValid: true });
    return cached.packet;
  }

  private async fetchLicense(): Promise<License> {
    const { cache, service, log } = this.deps;
    // Read once before the first wait, so that the cache and the request follow the same decision.
    const forceRefresh = this.shouldForceRefreshLicense;
    const event = { method: 'getLicense', description: 'License requested', playerId: this.userId };
    // A forced refresh takes the place of the cache with an empty answer, which goes through
    // `alive` like a real one.
    const cached = await this.alive(forceRefresh ? Promise.resolve(undefined) : cache.getLicense());
    if (cached) {
      log('Using cached license');
      logGeoComplyEvent({ ...event, shouldRetrieveNewLicense: false });
      return cached;
    }
    log('Requesting fresh license');
    try {
      const license = await this.askTwice(() => service.requestLicense({ forceRefresh }));
      // Reached only while the session lives, because `askTwice` throws otherwise, so an ended
      // session doesn't put a licence back.
      await cache.setLicense(license);
      logGeoComplyEvent({ ...event, shouldRetrieveNewLicense: true });
      return license;
    } catch (error) {
      if (!this.hasEnded) logGeoComplyEvent({ ...event, shouldRetrieveNewLicense: true, errorDetails: error });
      throw error;
    }
  }

  private async fetchPacket(reason: AnyCheckReason): Promise<string> {
    const { log, networkErrorRetryDelayMs: delayMs } = this.deps;
    // Has no limit of its own: it ends with a packet or an error, and `shouldRetryNetworkError`
    // decides from the count how often it goes round.
    for (let retries = 0; ; retries += 1) {
      try {
        return await this.requestPacket(reason, 'Requesting packet from SDK');
      } catch (error) {
        // The fresh licence is tried on the first failure alone, and it leaves the loop: an error
        // on that path is not retried here.
        if (retries === 0 && shouldRetryWithFreshLicense(error)) return this.retryPacketWithFreshLicense(reason);
        if (!shouldRetryNetworkError(error, retries)) throw error;
      }
      log(`Transient network error during packet request, retrying in ${delayMs}ms (attempt ${retries + 1})`);
      await new Promise((resolve) => setTimeout(resolve, delayMs));
    }
  }

  private async retryPacketWithFreshLicense(reason: AnyCheckReason): Promise<string> {
    this.deps.log('License error detected, retrying with fresh license');
    this.shouldForceRefreshLicense = true;
    try {
      // Goes before the request, so that a refresh that fails doesn't leave the refused licence in
      // the cache.
      await this.deps.cache.removeLicense();
      return await this.requestPacket(reason, 'Requesting packet from SDK with fresh license');
    } finally {
      // Reset on failure too, or later checks would keep passing over the cache.
      this.shouldForceRefreshLicense = false;
    }
  }

  private async requestPacket(reason: AnyCheckReason, logText: string): Promise<string> {
    // Also stops a retry whose session ended during the pause in `fetchPacket`.
    const { license } = await this.alive(this.getLicense());
    this.deps.log(logText);
    // Read after the wait for the licence, so a token renewed meanwhile by `setSession` is the one
    // that goes out.
    const { userId, sessionToken } = this;
    const player = { userId, sessionToken, globalId: parseGlobalIdFromToken(sessionToken) };
    return this.deps.sdkClient.onRequestPacket(buildPacketRequest(reason, player, license));
  }
}
