import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

import { trackCashoutRegistrationFailed } from '../analytics';
import { buildAuthHeaders, readBettingSession } from '../bets/betHeaders';
import { cashoutStore$, FIRST_VALUE_MS, isCashoutFollowed } from './liveValues';

/** Bets that come into view together are registered by one request. */
const BATCH_MS = 300;

/** Between the tries to register the bets that are still in view; the last pause repeats. */
const RETRY_MS = [2000, 5000, 15_000, 30_000, 60_000];

const queue = new Set<string>();
/** Sent, without a sign yet that the back-end knows of them. */
const unproven = new Set<string>();
let repeats = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function networkFailureReason(error: unknown): string {
  if (!(error instanceof Error)) return 'unknown_Error';
  if (error instanceof ResponseNotOKError) return `http_${error.response.status}`;
  const message = error.message.toLowerCase();
  if (/time(d )?out/.test(message)) return 'timeout';
  if (/network|connection/.test(message)) return 'no_connection';
  return message.includes('cancel') ? 'cancelled' : `unknown_${error.name}`;
}

/** Only a value proves a registration: its answer holds nothing, so anything on the way may have given it. */
function registerUnproven(): void {
  const betIds = [...unproven].filter((betId) => isCashoutFollowed(betId) && !cashoutStore$[betId]!.peek());
  unproven.clear();
  repeats = betIds.length > 0 ? repeats + 1 : 0;
  betIds.forEach(registerForCashout);
}

async function flush(): Promise<void> {
  timer = undefined;
  const mark = playerScope.mark();
  const betIds = [...queue];
  queue.clear();
  if (betIds.length === 0) return;
  let pauseMs = RETRY_MS[Math.min(repeats, RETRY_MS.length - 1)]!;
  try {
    const headers = { 'Content-Type': 'application/json', ...buildAuthHeaders(readBettingSession().externalId) };
    const url = resolveBetslipEndpoint('v2/bets/cashout-registration');
    await ApiGatewayClient.post(url, JSON.stringify(betIds), headers);
    pauseMs = Math.max(pauseMs, FIRST_VALUE_MS);
  } catch (error) {
    trackCashoutRegistrationFailed({ betCount: betIds.length, failureReason: networkFailureReason(error) });
  }
  if (!playerScope.isCurrent(mark)) return;
  for (const betId of betIds) unproven.add(betId);
  clearTimeout(retry);
  retry = setTimeout(registerUnproven, pauseMs);
}

/** Asks the back-end to work out what the bet is worth from now on. */
export function registerForCashout(betId: string): void {
  queue.add(betId);
  timer ??= setTimeout(() => void flush(), BATCH_MS);
}

function resetCashoutRegistration(): void {
  clearTimeout(timer);
  clearTimeout(retry);
  timer = undefined;
  repeats = 0;
  queue.clear();
  unproven.clear();
}

playerScope.register({ name: 'cash-out registration', reset: resetCashoutRegistration });
