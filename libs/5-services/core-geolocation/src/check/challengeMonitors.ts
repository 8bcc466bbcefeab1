/*
 * Watches for the two events that make an accepted location stale: a changed IP address and the
 * end of its validity. After start, each monitor calls the challenge callback with its reason; the
 * owner then checks and hands the result back through onPacketUpdated, which sets the next expiry
 * timer. Results that arrive before start or after stop set no timer.
 */
import { voidLogger, type Logger } from '../monitoring/logger';
import type { MonitoringContext, SdkClient } from '../sdk/sdkClient';
import type { GeoComplianceCheckReason, ValidationResult } from '../store/types';
import { DEFAULT_TIMINGS, remainingValidityMs } from './checkRules';
import { nextRecoveryBackoffDelayMs } from './Recovery';

type OnChallenge = (reason: GeoComplianceCheckReason) => void;
type Timer = ReturnType<typeof setTimeout>;

/** Asks a started adapter for a check when the last one no longer counts. */
export interface ChallengeMonitor {
  readonly monitorName: string;
  setLogger(logger: Logger): void;
  start(onChallenge: OnChallenge, onError: (error: Error) => void, context: MonitoringContext): void;
  stop(): void;
  onPacketUpdated(result: ValidationResult): void;
}

export class GeoComplyIpChallengeMonitor implements ChallengeMonitor {
  readonly monitorName = 'GeoComplyIpChallengeMonitor';
  private isMonitoring = false;
  private debounceTimer: Timer | undefined;
  private logger = voidLogger;

  constructor(
    private readonly sdkClient: SdkClient,
    private readonly debounceMs = 5000,
  ) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  start(onChallenge: OnChallenge, onError: (error: Error) => void, context: MonitoringContext): void {
    // A second start leaves the first callbacks in place; to replace them, stop first.
    if (this.isMonitoring) return this.logger.info('IP monitor already running');
    this.isMonitoring = true;
    this.logger.info('IP monitor started');
    this.sdkClient.startIpMonitoring(() => this.handleIpChange(onChallenge), onError, context);
  }

  stop(): void {
    if (!this.isMonitoring) return;
    this.isMonitoring = false;
    // Without this, the first change after a quick restart would count as a duplicate and be
    // dropped.
    this.closeWindow();
    this.logger.info('IP monitor stopped');
    this.sdkClient.stopIpMonitoring();
  }

  onPacketUpdated(): void {}

  private handleIpChange(onChallenge: OnChallenge): void {
    const isDuplicate = this.debounceTimer !== undefined;
    this.logger.info(
      isDuplicate
        ? 'IP change debounced — skipping duplicate within window'
        : 'IP change detected, triggering challenge',
    );
    // Duplicates are acknowledged too; only the challenge is left out.
    this.sdkClient.acknowledgeIpChange();
    if (isDuplicate) return;
    // The window opens with the first change and later ones don't extend it. With 5000 ms, changes
    // at 0, 3000 and 6000 ms lead to challenges at 0 and 6000.
    this.debounceTimer = setTimeout(() => this.closeWindow(), this.debounceMs);
    onChallenge('IP_CHANGE');
  }

  private closeWindow(): void {
    clearTimeout(this.debounceTimer);
    this.debounceTimer = undefined;
  }
}

/** A timer with a longer delay fires at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

export class GeoComplyExpirationChallengeMonitor implements ChallengeMonitor {
  readonly monitorName = 'GeoComplyExpirationChallengeMonitor';
  private timer: Timer | undefined;
  private onChallengeCallback: OnChallenge | undefined;
  /**
   * Counts locations in a row that arrived already expired; one that is still valid, or a stop,
   * sets it back to 0.
   */
  private expiredInARow = 0;
  private logger = voidLogger;

  constructor(private readonly maxDelayMs = Infinity) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  start(onChallenge: OnChallenge): void {
    this.onChallengeCallback = onChallenge;
    this.logger.info('Expiration monitor started');
  }

  stop(): void {
    this.clearTimer();
    this.onChallengeCallback = undefined;
    this.expiredInARow = 0;
    this.logger.info('Expiration monitor stopped');
  }

  onPacketUpdated(result: ValidationResult): void {
    if (!this.onChallengeCallback) {
      return this.logger.info('onPacketUpdated called, but monitor not started, ignoring packet update');
    }
    // Comes before the test for success, so a failed validation also drops the timer of the
    // previous location.
    this.clearTimer();
    if (!result.success) return this.logger.info('New expiration not scheduled, packet validation was not successful');

    let waitMs = remainingValidityMs(result.data);
    if (waitMs > 0) {
      this.expiredInARow = 0;
    } else {
      this.expiredInARow += 1;
      // The first expired arrival is challenged at once. The second waits for the backoff of
      // attempt 0, the third for that of attempt 1, so a wrong clock can't cause an endless run of
      // checks without pause.
      if (this.expiredInARow === 1) return this.challenge();
      // On a device whose clock is ahead, every location arrives expired.
      waitMs = nextRecoveryBackoffDelayMs(this.expiredInARow - 2, DEFAULT_TIMINGS);
    }
    // Caps both kinds of wait; the default of Infinity changes nothing.
    waitMs = Math.min(waitMs, this.maxDelayMs);
    this.logger.info(`Scheduling expiration challenge in ${Math.round(waitMs / 1000)}s`);
    this.challengeAfter(waitMs);
  }

  private challengeAfter(waitMs: number): void {
    // Long waits are cut into steps. For 3,456,000,000 ms the first step takes 2,147,483,647 and
    // the second the remaining 1,308,516,353, and only then comes the challenge. The field holds
    // the timer of the current step, so clearing it ends the whole chain.
    const stepMs = Math.min(waitMs, LONGEST_TIMER_MS);
    this.timer = setTimeout(() => {
      // This timer is spent; forgetting it first keeps the update that follows the challenge from
      // clearing it again.
      this.timer = undefined;
      if (waitMs > stepMs) this.challengeAfter(waitMs - stepMs);
      else this.challenge();
    }, stepMs);
  }

  private challenge(): void {
    this.logger.info('Packet expired, triggering challenge');
    this.onChallengeCallback?.('EXPIRATION');
  }

  private clearTimer(): void {
    if (this.timer === undefined) return;
    this.logger.info('Clearing expiration timer');
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
