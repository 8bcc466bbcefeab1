/*
 * Turns requests for a location check into callbacks that say whether the player is in bounds, out
 * of bounds or could not be checked. `checkLocation` lets one check run at a time, `runCheck`
 * takes it through the pre-flight and the session, and `emitResult` or `handleFailure` tells its
 * end. Monitors and `Recovery` feed further checks into the same entry. `setSession` has to come
 * before `start`, since a check without a session fails. After a wait, the code compares the
 * current session with the one it began with, so that a former player's answer isn't told to the
 * next.
 */
import type { PamRegion } from '@varantis/core-buildtime-config';
import { retryPause } from '@varantis/platform';
import type { DeviceLocationProvider } from '../device/types';
import { logGeoComplyEvent, type GeoComplyEvent } from '../monitoring/logGeoComplyEvent';
import { loggerFor, toError, voidLogger, type Logger } from '../monitoring/logger';
import { SafeCallbackSet } from '../monitoring/SafeCallbackSet';
import type { SdkClient } from '../sdk/sdkClient';
import { GeoComplySDKError, hasSdkCode } from '../sdk/sdkErrors';
import { GeoComplyCache, type CacheStorage } from '../service/GeoComplyCache';
import { consumePendingInitialCheckReason } from '../store/defaultInstance';
import { RECOVERY_CHECK_REASON, type AnyCheckReason, type CheckOutcome, type OutOfBoundsReason } from '../store/types';
import type { GeoComplianceAdapter, GeoComplianceCheckReason, GeoComplianceResult } from '../store/types';
import type { ChallengeMonitor } from './challengeMonitors';
import { classifyDetectedState, DEFAULT_TIMINGS, toGeoComplianceError, type Timings } from './checkRules';
import { RERUN_AFTER_WAIT_REASONS, USER_RETRY_REASONS } from './checkRules';
import { CheckSession, GeoComplySessionError, type LicenseService } from './CheckSession';
import { bypassResult, checkOSLocationAvailability, isBypassActive } from './preflight';
import { classifyRecoveryFailure, Recovery } from './Recovery';

/**
 * Timings may be given one by one, and those left out come from `DEFAULT_TIMINGS`.
 */
export interface AdapterOptions extends Partial<Timings> {
  geoComplyService: LicenseService;
  sdkClient: SdkClient;
  region: PamRegion;
  challengeMonitors?: ChallengeMonitor[];
  storage: CacheStorage;
  cacheKeyPrefix?: string;
  deviceLocationProvider: DeviceLocationProvider;
}

/** An SDK that says "in progress" more often than this in a row is stuck, and the player is told. */
const MAX_IN_PROGRESS_SKIPS = 3;

/** Runs one region's location checks, one at a time. A check belongs to the session that it began with. */
export class GeoComplianceGeoComplyAdapter implements GeoComplianceAdapter {
  private readonly timings: Timings;
  private readonly monitors: ChallengeMonitor[];
  private readonly recovery: Recovery;
  private readonly callbacks = {
    inBounds: new SafeCallbackSet(),
    outOfBounds: new SafeCallbackSet<[OutOfBoundsReason]>(),
    error: new SafeCallbackSet<[Error]>(),
    checkStarted: new SafeCallbackSet<[GeoComplianceCheckReason]>(),
    clear: new SafeCallbackSet(),
  };
  /**
   * Kept beside the adapter's own logger, because the caches of later sessions and the monitors'
   * errors derive theirs from it.
   */
  private rootLogger = voidLogger;
  private logger = voidLogger;
  private session: CheckSession | undefined;
  /**
   * Empty from the start of a check until its verdict, and it stays empty after a failure.
   */
  private lastResult: GeoComplianceResult | undefined;
  /**
   * The check under way with the session that it began in, by which waiting callers tell whether
   * its outcome concerns them.
   */
  private running: { session: CheckSession | undefined; outcome: Promise<CheckOutcome> } | undefined;
  private isStarted = false;
  /**
   * Separate from `isStarted`, because the monitors need a licence and so may start well after the
   * adapter.
   */
  private monitorsStarted = false;
  /**
   * Makes the next start count as a refresh. `clear` takes it back, so a new player begins with an
   * initial check.
   */
  private hasBeenStopped = false;
  /**
   * Counts "in progress" answers that were kept from the player. A verdict sets it back, but a
   * recovery check by itself does not.
   */
  private inProgressSkips = 0;
  private ipReassertTimer: ReturnType<typeof setTimeout> | undefined;
  private ipReassertAttemptCount = 0;

  constructor(private readonly options: AdapterOptions) {
    // The options are spread last, so a timing passed as `undefined` would displace its default:
    // leave it out instead.
    this.timings = { ...DEFAULT_TIMINGS, ...options };
    this.monitors = options.challengeMonitors ?? [];
    // `log` is an arrow field and is set before the constructor's body runs, so it can be handed
    // over without binding.
    this.recovery = new Recovery(this.timings, () => this.checkLocation(RECOVERY_CHECK_REASON), this.log);
  }

  /**
   * These are arrow functions, so they keep working when passed around without the adapter.
   */
  onInBounds = (callback: () => void) => this.callbacks.inBounds.add(callback);
  onOutOfBounds = (callback: (reason: OutOfBoundsReason) => void) => this.callbacks.outOfBounds.add(callback);
  onError = (callback: (error: Error) => void) => this.callbacks.error.add(callback);
  onCheckStarted = (callback: (reason: GeoComplianceCheckReason) => void) => this.callbacks.checkStarted.add(callback);
  onClear = (callback: () => void) => this.callbacks.clear.add(callback);
  getResult = async () => this.lastResult;

  setLogger(logger: Logger): void {
    this.rootLogger = logger;
    this.logger = loggerFor('Adapter', logger);
    // There may be no session yet. `setSession` gives the logger to the cache of one that comes
    // later.
    this.session?.setCacheLogger(loggerFor('Cache', logger));
    this.options.geoComplyService.setLogger(loggerFor('Service', logger));
    this.options.sdkClient.setLogger(loggerFor('SDK', logger));
    this.callbacks.inBounds.setLogger(loggerFor('Inbound Callbacks', logger));
    this.callbacks.outOfBounds.setLogger(loggerFor('OutOfBounds Callbacks', logger));
    this.callbacks.error.setLogger(loggerFor('Error Callbacks', logger));
    this.callbacks.checkStarted.setLogger(loggerFor('CheckStarted Callbacks', logger));
    for (const monitor of this.monitors) monitor.setLogger(loggerFor(monitor.monitorName, logger));
  }

  /** For the same player this only renews the token, and a running check goes on. */
  setSession(userId: string, sessionToken: string): void {
    if (this.session?.userId === userId) {
      this.session.sessionToken = sessionToken;
      return;
    }
    // Goes first, so that the former player's licence and packet are dropped and listeners hear
    // the clear before the new session stands.
    if (this.session) this.clear();
    const { storage, cacheKeyPrefix = 'geocomply', region, geoComplyService, sdkClient } = this.options;
    // The cache key joins prefix, country, state and user: country `us`, state `ms` and user `42`
    // give `geocomply_us_ms_42`. Players and states thus don't read each other's entries.
    this.session = new CheckSession(userId, sessionToken, {
      service: geoComplyService,
      sdkClient,
      cache: new GeoComplyCache(storage, [cacheKeyPrefix, region.country, region.state, userId].join('_')),
      log: this.log,
      networkErrorRetryDelayMs: this.timings.networkErrorRetryDelayMs,
    });
    this.session.setCacheLogger(loggerFor('Cache', this.rootLogger));
  }

  start(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    // Subscribed before the first check, so that a network that returns during it isn't missed.
    this.recovery.subscribeToNetworkRestore();
    this.completeStart();
  }

  /** A running check still ends and is told; the session, the cache and the last result stay. */
  stop(): void {
    if (!this.isStarted) return;
    // Turned off before the monitors are stopped: one that throws while stopping ends up in
    // `scheduleIpReassert`, which then sets no timer.
    this.isStarted = false;
    this.monitorsStarted = false;
    this.hasBeenStopped = true;
    // Without this a recovery that was already planned would start a check after the stop.
    this.recovery.cancel();
    this.resetBackoffs();
    this.recovery.unsubscribeFromNetworkRestore();
    this.log('GeoComply adapter stopped');
    this.eachMonitor((monitor) => monitor.stop());
  }

  clear(): void {
    this.log('Clearing cache');
    // Ended before it is let go, so that work still holding the session stops. A check under way
    // then finds another session here and ends without telling anyone.
    this.session?.end();
    this.session = undefined;
    this.lastResult = undefined;
    this.hasBeenStopped = false;
    this.recovery.cancel();
    this.resetBackoffs();
    this.callbacks.clear.emit();
  }

  checkLocation(reason: AnyCheckReason, onComplete?: (outcome: CheckOutcome) => void): void {
    // `onComplete` gets the result, the error of a failed check, or `undefined` when there is
    // nothing to pass on, as with a dropped check or a pre-flight obstacle. An error that it
    // throws itself is logged by the catch.
    this.checkLocationAsync(reason)
      .then(onComplete)
      .catch((error: unknown) => this.logger.error(toError(error)));
  }

  private readonly log = (message: string) => this.logger.info(message);

  /** The check doesn't wait for the monitors' licence: a location that expired in the background would count meanwhile. */
  private completeStart(): void {
    // Held on to, because the licence may arrive after the player has changed, and the monitors
    // must not start with another player's licence.
    const { session } = this;
    if (!isBypassActive()) {
      session?.getLicense().then(
        ({ license }) => this.session === session && this.startMonitors(license),
        () => {}, // The check asks again, and tells the player.
      );
    }
    // The pending reason is consumed only when it is used: after a stop it is left where it is.
    this.checkLocation(
      this.hasBeenStopped ? 'MANUAL_REFRESH' : (consumePendingInitialCheckReason() ?? 'INITIAL_CHECK'),
    );
  }

  private startMonitors(license: string): void {
    // May be called after any verdict, so it has to do nothing when the monitors are already on or
    // the adapter has been stopped meanwhile.
    if (!this.isStarted || this.monitorsStarted || !this.session) return;
    // Set before the loop, so that the monitors aren't started twice if one of them leads back
    // here.
    this.monitorsStarted = true;
    const context = { userId: this.session.userId, license };
    this.eachMonitor((monitor) =>
      monitor.start(
        (reason) => this.checkLocation(reason),
        (error) => this.handleMonitorError(monitor, error),
        context,
      ),
    );
  }

  private eachMonitor(call: (monitor: ChallengeMonitor) => void): void {
    for (const monitor of this.monitors) {
      // Caught one by one, so that a monitor that throws doesn't keep the others from being
      // called.
      try {
        call(monitor);
      } catch (error) {
        this.handleMonitorError(monitor, toError(error));
      }
    }
  }

  private handleMonitorError({ monitorName }: ChallengeMonitor, error: Error): void {
    loggerFor(monitorName, this.rootLogger).error(error);
    this.scheduleIpReassert();
  }

  private async checkLocationAsync(reason: AnyCheckReason): Promise<CheckOutcome> {
    const { session } = this;
    if (this.running) this.announceWait(reason);
    // A loop and not a single wait: several callers can wake from the same check, and the first to
    // go on may have begun a new one. The others find it in `running` and wait again.
    while (this.running) {
      const other = this.running;
      const outcome = await other.outcome;
      // The player that asked is gone, so neither an outcome nor a new check is due.
      if (this.session !== session) return undefined;
      // What ran for the previous player is no answer for this one.
      if (other.session !== session) continue;
      // For most callers the finished check is answer enough. Reasons in this list may have come
      // up after its location was taken, so they need a check of their own.
      if (!RERUN_AFTER_WAIT_REASONS.includes(reason)) return outcome;
      this.log(`Re-running check after wait for critical reason: ${reason}`);
    }
    // Begun a step later, so that whoever hears its first event already finds it running.
    const outcome = Promise.resolve()
      .then(() => this.runCheck(reason, session))
      .catch((error: unknown) => (this.session === session ? this.handleFailure(reason, error) : undefined))
      .finally(() => (this.running = undefined));
    // Set without a wait since the loop ended, which is what keeps two checks from running at
    // once.
    this.running = { session, outcome };
    return outcome;
  }

  private announceWait(reason: AnyCheckReason): void {
    // The running check may be a silent recovery, or one served from the cache. The player who
    // pressed is shown a start here, and hears the end from that check.
    if (reason !== RECOVERY_CHECK_REASON && USER_RETRY_REASONS.includes(reason)) {
      this.callbacks.checkStarted.emit(reason);
      this.recovery.resetBackoff();
      this.log(`User retry (${reason}) attached to in-flight check — its outcome completes this cycle`);
    }
    this.log('Location check already in progress, waiting...');
    this.record({ description: 'Check already in progress', reason });
  }

  private async runCheck(reason: AnyCheckReason, session: CheckSession | undefined): Promise<CheckOutcome> {
    const isDropped = () => this.session !== session;
    // The check begins a step after it was asked for, and the session can change in between.
    if (isDropped()) return undefined;
    // This check takes the place of a planned recovery, which would otherwise run right after it.
    this.recovery.cancel();
    // A recovery keeps the count of its own tries; a check for another reason starts the pauses
    // afresh.
    if (reason !== RECOVERY_CHECK_REASON) this.recovery.resetBackoff();
    if (reason === 'IP_CHANGE') this.resetIpReassertBackoff();
    this.lastResult = undefined;
    this.log(`Starting location check: ${reason}`);
    this.recordAttempt(reason);
    // Thrown after the attempt is recorded, and then handled like other failures, so listeners get
    // an error instead of silence.
    if (!session) throw new GeoComplySessionError();
    // Runs beside the check and deals with its own errors, so it can neither delay nor fail it.
    void this.reassertIpMonitoring();

    // Comes before the pre-flight, so a bypassed check doesn't need location to be switched on.
    if (isBypassActive()) {
      this.log('AQA bypass active (?disableGeo=true) — skipping license, SDK, validation');
      this.lastResult = bypassResult(session.userId, this.options.region.state);
      this.callbacks.inBounds.emit();
      this.resetBackoffs();
      return this.lastResult;
    }

    const obstacle = await checkOSLocationAvailability(this.options.deviceLocationProvider, this.log);
    if (isDropped()) return undefined;
    if (obstacle) {
      this.log(`Pre-flight failed: ${obstacle.errorCause}`);
      this.recordAttempt(reason, obstacle);
      // Told here and ended with `undefined`. Throwing instead would tell the same obstacle again
      // through `handleFailure`.
      this.callbacks.error.emit(obstacle);
      if (this.isStarted) this.recovery.schedule('preflight', obstacle.errorCause);
      return undefined;
    }

    const result = await session.getPacketValidationResult(reason, () => {
      // Called when a location has to be determined, so a valid cached packet shows no "checking".
      // A recovery stays silent in that case too.
      if (reason !== RECOVERY_CHECK_REASON) this.callbacks.checkStarted.emit(reason);
    });
    // Asked for only when the monitors are still missing. A failure is swallowed, because the
    // verdict is already there and must not be lost over it.
    const license = this.isStarted && !this.monitorsStarted ? await session.getLicense().catch(() => {}) : undefined;
    if (isDropped()) return undefined;
    // A start that got no licence has left them off, and this location would never expire.
    this.startMonitors(license?.license ?? '');
    // Follows the start of the monitors, so that those just started also hear of this packet.
    this.emitResult(result);
    // Out of bounds resets the pauses as well: the check itself worked.
    this.resetBackoffs();
    return result;
  }

  private emitResult(result: GeoComplianceResult): void {
    // Set before anyone is told, so a listener that calls `getResult` gets the new verdict.
    this.lastResult = result;
    this.eachMonitor((monitor) => monitor.onPacketUpdated(result));
    if (result.success) {
      this.log('Location check: in bounds');
      return this.callbacks.inBounds.emit();
    }
    const detected = result.data.detectedStateCode;
    const reason = classifyDetectedState(detected, this.options.region.state);
    this.log(`Location check: validation rejected by server (detected: ${detected || '<empty>'}, reason: ${reason})`);
    this.callbacks.outOfBounds.emit(reason);
  }

  private handleFailure(reason: AnyCheckReason, failure: unknown): Error | undefined {
    // Kept from the player only while a re-check follows that can end the "checking".
    const isBusy = hasSdkCode(failure, 'GEOLOCATION_IN_PROGRESS');
    // The counter moves only when the first two conditions hold. Counting from 0, the answers at
    // 0, 1 and 2 are skipped; at 3 the test fails, and the error goes on to the player. A stopped
    // adapter skips none, because no re-check would follow.
    if (isBusy && this.isStarted && this.inProgressSkips++ < MAX_IN_PROGRESS_SKIPS) {
      this.log('Skipping check: in-progress signal from SDK — scheduling re-check');
      this.recovery.schedule('network', 'UNKNOWN');
      return undefined;
    }
    // Two forms of the same failure: listeners and the recovery get the one with an `errorCause`,
    // while the record and the caller's outcome keep the original.
    const error = toGeoComplianceError(failure);
    const original = toError(failure);
    if (hasSdkCode(failure, 'INVALID_CUSTOM_FIELDS')) this.log('SDK code 609 (INVALID_CUSTOM_FIELDS)');
    this.recordAttempt(reason, original);
    const isNeedRetry = failure instanceof GeoComplySDKError ? failure.isNeedRetry : undefined;
    this.log(
      `Check failed (reason: ${reason}, errorCause: ${error.errorCause}) — ${original.name}: ${original.message}` +
        (isNeedRetry === undefined ? '' : ` (sdk isNeedRetry: ${isNeedRetry})`),
    );
    this.logger.error(error);
    this.callbacks.error.emit(error);
    // The cause decides which kind of recovery follows. Once stopped, the failure is still told,
    // but nothing is planned.
    if (this.isStarted) this.recovery.schedule(classifyRecoveryFailure(error.errorCause), error.errorCause);
    return original;
  }

  private async reassertIpMonitoring(): Promise<void> {
    const { session } = this;
    try {
      // Uses the cached licence alone, so that keeping the IP watch alive doesn't cause a licence
      // request. Without one it leaves quietly.
      const cached = await session?.getCachedLicense();
      if (!session || !cached) return;
      const { userId, sessionToken } = session;
      await this.options.sdkClient.ensureIpMonitoring({
        userId,
        sessionToken,
        license: cached.license,
        ...this.options.region,
      });
    } catch (error) {
      // Just logged: the next check asserts it again anyway.
      this.log(`Skipping MyIP re-assert: ${String(error)}`);
    }
  }

  private scheduleIpReassert(): void {
    // One timer at a time, so several monitor errors in a row lead to a single attempt.
    if (!this.isStarted || this.ipReassertTimer !== undefined) return;
    const { ipReassertBaseMs, ipReassertCapMs } = this.timings;
    // The count goes up after it is read: the first pause is worked out for 0, and the log line
    // then calls it attempt 1.
    const delayMs = retryPause(this.ipReassertAttemptCount++, ipReassertBaseMs, ipReassertCapMs);
    this.log(`Scheduling MyIP re-assert in ${delayMs}ms (attempt: ${this.ipReassertAttemptCount})`);
    this.ipReassertTimer = setTimeout(() => {
      // Cleared before the work begins, so that an error from a monitor can plan the next attempt.
      this.ipReassertTimer = undefined;
      this.log('MyIP re-assert timer fired');
      void this.reassertIpMonitoring();
    }, delayMs);
  }

  private resetIpReassertBackoff(): void {
    // Clearing an undefined timer does nothing, so this can be called at any time.
    clearTimeout(this.ipReassertTimer);
    this.ipReassertTimer = undefined;
    this.ipReassertAttemptCount = 0;
  }

  private resetBackoffs(): void {
    // A verdict, a stop or a clear ends the run of "in progress" answers, so the player is spared
    // the next few again.
    this.inProgressSkips = 0;
    this.recovery.resetBackoff();
    this.resetIpReassertBackoff();
  }

  private recordAttempt(reason: AnyCheckReason, errorDetails?: Error): void {
    // Shows whether a forced licence was under way at the moment of recording; without a session
    // it is false.
    const forceRefreshToken = this.session?.shouldForceRefreshLicense ?? false;
    this.record({
      description: errorDetails ? 'Check failed' : 'Check started',
      reason,
      forceRefreshToken,
      errorDetails,
    });
  }

  private record(event: Omit<GeoComplyEvent, 'method'>): void {
    // The event is spread last, so a field that it brings along wins over the two set here.
    logGeoComplyEvent({ method: 'checkLocation', playerId: this.session?.userId, ...event });
  }
}
