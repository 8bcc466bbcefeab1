/*
 * Runs a failed check again after a delay, with at most one timer pending. The kind of failure
 * sets the delay, and both a timer that fires and a network that returns lead to the same step,
 * which clears the timer and then calls the check. The attempt count outlives a cancel, so a
 * string of failures keeps backing off until the count is reset or the kind changes.
 */
import { retryPause } from '@varantis/platform';
import { addNetworkStateListener } from 'expo-network';
import type { GeoComplianceErrorCause } from '../store/errors';
import type { Timings } from './checkRules';

/** "preflight" waits for the player's settings, "network" for a connection; "other" may never heal. */
type RecoveryClass = 'preflight' | 'network' | 'other';

const PARKING_LIMIT = 5;

export const classifyRecoveryFailure = (cause: GeoComplianceErrorCause): RecoveryClass =>
  cause === 'NETWORK_UNREACHABLE' ? 'network' : 'other';

/** Spread at random, so that all phones don't come back to a recovering server in the same second. */
export function nextRecoveryBackoffDelayMs(attemptsSoFar: number, timings: Timings): number {
  const { recoveryBackoffBaseMs: baseMs, recoveryBackoffCapMs: capMs, recoveryJitterRatio: ratio } = timings;
  // The random part can only shorten the pause: with a ratio of 0.2, a pause of 1000 ms becomes
  // something between 800 and 1000 ms.
  return Math.round(retryPause(attemptsSoFar, baseMs, capMs) * (1 - ratio * Math.random()));
}

/** When a failed check runs again by itself. */
export class Recovery {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private attemptCount = 0;
  private lastClass: RecoveryClass | undefined;
  private networkStateSubscription: { remove(): void } | undefined;

  constructor(
    private readonly timings: Timings,
    private readonly check: () => void,
    private readonly log: (message: string) => void,
  ) {}

  schedule(kind: RecoveryClass, cause: GeoComplianceErrorCause): void {
    if (this.timer !== undefined) return;
    if (kind !== this.lastClass) this.attemptCount = 0;
    this.lastClass = kind;
    // The count goes from 0 to 4 while five attempts are scheduled; the sixth call in a row finds
    // 5 and sets no timer.
    if (kind === 'other' && this.attemptCount >= PARKING_LIMIT) {
      this.log(
        `Recovery parked after ${PARKING_LIMIT} automatic attempts (errorCause: ${cause}) — waiting for user action`,
      );
      return;
    }
    // Only the backoff branch counts attempts. It passes the count from before this attempt, so
    // the first one gets 0, while the log below shows 1.
    const delayMs =
      kind === 'preflight'
        ? this.timings.preflightRecoveryDelayMs
        : nextRecoveryBackoffDelayMs(this.attemptCount++, this.timings);
    this.log(
      `Scheduling recovery check in ${delayMs}ms (class: ${kind}, errorCause: ${cause}, attempt: ${this.attemptCount})`,
    );
    this.timer = setTimeout(() => this.checkNow('Recovery timer fired — checking now'), delayMs);
  }

  cancel(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  resetBackoff(): void {
    this.attemptCount = 0;
  }

  subscribeToNetworkRestore(): void {
    try {
      this.networkStateSubscription ??= addNetworkStateListener(({ isConnected = false }) => {
        const isPending = this.timer !== undefined;
        if (isConnected && isPending) this.checkNow('Network restored with recovery pending — checking now');
        else this.log(`Network state change ignored (isConnected: ${isConnected}, recoveryPending: ${isPending})`);
      });
      this.log('Network-restore listener registered');
    } catch (error) {
      this.log(`Network state listener unavailable: ${String(error)}`);
    }
  }

  unsubscribeFromNetworkRestore(): void {
    this.networkStateSubscription?.remove();
    this.networkStateSubscription = undefined;
  }

  private checkNow(why: string): void {
    // The timer has to be cleared before the check runs, or a failure in it could not schedule the
    // next attempt.
    this.cancel();
    this.log(why);
    this.check();
  }
}
