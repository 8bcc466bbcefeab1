import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ResponseNotOKError } from '@varantis/core-networking';
import { settleWithin, withTimeout } from '@varantis/platform';
import { when } from '@varantis/state';
import { SESSION_END_REASON_WAIT_MS, STATUS_CHECK_TIMEOUT_MS } from '../choices';
import { isSessionGone, sessionKeepalive } from '../keepalive/sessionKeepalive';
import { evaluateSessionMessage } from '../push/evaluateSessionMessage';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { regionBaseUrl } from '../requests/baseUrls';
import { extractHttpStatus } from '../requests/extractHttpStatus';
import { timeLimitDeferralState$, wasTimeLimitLogoutLeftOver } from '../timeLimit/timeLimitDeferral';
import { authState } from '../state/authState';
import type { AuthFlowDebugLog } from '../state/debugLog';
import type { PamLogoutReason, User } from '../state/types';
import { fallbackUser } from '../state/user';
import type { SessionFacts } from './mapPlayerDetailsToUser';

const late = () => new Error('The keepalive was not answered in time.');

/**
 * Asks the platform, and hands over its refusal when it knows the session no more. Silence and outages
 * are none: they must not log anyone out.
 */
export async function findRefusal(log: AuthFlowDebugLog): Promise<unknown> {
  sessionKeepalive.init({ baseUrl: regionBaseUrl });
  try {
    await withTimeout(sessionKeepalive.validate(), STATUS_CHECK_TIMEOUT_MS, late);
  } catch (error) {
    if (isSessionGone(error)) return error;
    log('status check: keepalive failed', { status: extractHttpStatus(error) });
  }
  return undefined;
}

/**
 * Gives the push session the time to end the running session itself: it knows the reason, such as a time
 * limit, which would otherwise read as inactivity. Without a connection there is nothing to wait for.
 */
export async function waitForPushedEnd(token: string): Promise<void> {
  if (pamDiffusionState.connectionStatus.peek() !== 'connected') return;
  const isDecided = () =>
    authState.sessionToken.get() !== token || timeLimitDeferralState$.pendingTimeLimitLogout.get();
  await settleWithin(() => when(isDecided), SESSION_END_REASON_WAIT_MS, false);
}

/** The refusal may say what the push session would have said. Most of them don't, and the session lapsed. */
export async function readEndReason(refusal: unknown, liveToken: string): Promise<PamLogoutReason> {
  if (!(refusal instanceof ResponseNotOKError)) return 'inactivity';
  const message: unknown = await refusal.response
    .clone()
    .json()
    .catch(() => null);
  const decision = evaluateSessionMessage(message, { liveToken });
  return (decision.action === 'force-logout' && decision.reason) || 'inactivity';
}

/** Keeps a reason that is there already, and leaves a time limit of the last run its own notice. */
export async function explainLostSession(reason: PamLogoutReason): Promise<void> {
  const hasNotice = await wasTimeLimitLogoutLeftOver();
  const { logoutReason } = pamDiffusionState;
  if (!hasNotice && !logoutReason.peek()) logoutReason.set(reason);
}

/** The session holds, but the profile could not be read. */
export function standInUser({ playerId, accountIsClosed }: SessionFacts, error: unknown): User {
  monitoring.captureUserEvent({
    domain: DOMAIN.AUTH,
    metric: 'session.profile_soft_fail',
    result: 'Success',
    context: createEventContext({ httpStatus: extractHttpStatus(error), playerId }),
  });
  return fallbackUser({ id: playerId ?? '', accountStatus: accountIsClosed ? 'closed' : 'active' });
}
