/*
 * Gathers bet ids for a moment and posts them as one batch. When the request fails, its ids move
 * to a second set and are queued again after a pause that grows with each failure in a row. Sets,
 * counter and timers are shared by the whole module, and a reset of the player scope clears them.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

import { trackCashoutRegistrationFailed } from '../analytics';
import { buildAuthHeaders, readBettingSession } from '../bets/betHeaders';
import { isCashoutFollowed } from './liveValues';

/** Bets that come into view together are registered by one request. */
const BATCH_MS = 300;

/** Between the tries to register the bets that are still in view; the last pause repeats. */
const RETRY_MS = [2000, 5000, 15_000, 30_000];

const queue = new Set<string>();
const failed = new Set<string>();
let failures = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

export function networkFailureReason(error: unknown): string {
  if (!(error instanceof Error)) return 'unknown_Error';
  if (error instanceof ResponseNotOKError) return `http_${error.response.status}`;
  const message = error.message.toLowerCase();
  // Tested before the connection words, so "network timeout" counts as a timeout; the pattern
  // takes both "timeout" and "timed out".
  if (/time(d )?out/.test(message)) return 'timeout';
  if (/network|connection/.test(message)) return 'no_connection';
  return message.includes('cancel') ? 'cancelled' : `unknown_${error.name}`;
}

function registerFailed(): void {
  // Bets that nobody follows any more are dropped here, so they are not retried.
  const betIds = [...failed].filter(isCashoutFollowed);
  failed.clear();
  betIds.forEach(registerForCashout);
}

async function flush(): Promise<void> {
  // Timer and queue are released before the request goes out, so a bet added meanwhile starts a
  // batch of its own.
  timer = undefined;
  const betIds = [...queue];
  queue.clear();
  if (betIds.length === 0) return;
  try {
    const headers = { 'Content-Type': 'application/json', ...buildAuthHeaders(readBettingSession().externalId) };
    const url = resolveBetslipEndpoint('v2/bets/cashout-registration');
    await ApiGatewayClient.post(url, JSON.stringify(betIds), headers);
    failures = 0;
  } catch (error) {
    // Read before the counter grows: the first failure waits 2 seconds, the second 5, the fourth
    // and later ones 30.
    const pause = RETRY_MS[Math.min(failures, RETRY_MS.length - 1)];
    failures += 1;
    for (const betId of betIds) failed.add(betId);
    // One timer serves all failed bets, so a further failure replaces the pending retry.
    clearTimeout(retry);
    retry = setTimeout(registerFailed, pause);
    trackCashoutRegistrationFailed({ betCount: betIds.length, failureReason: networkFailureReason(error) });
  }
}

/** Asks the back-end to work out what the bet is worth from now on. */
export function registerForCashout(betId: string): void {
  queue.add(betId);
  // Only the first bet starts the timer; later ones join its batch without delaying it.
  timer ??= setTimeout(() => void flush(), BATCH_MS);
}

export function resetCashoutRegistration(): void {
  clearTimeout(timer);
  clearTimeout(retry);
  timer = undefined;
  failures = 0;
  queue.clear();
  failed.clear();
}

playerScope.register({ name: 'cash-out registration', reset: resetCashoutRegistration });
