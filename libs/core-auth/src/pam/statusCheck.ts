import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { settleWithin, withTimeout } from '@varantis/platform';
import { when } from '@varantis/state';
import { SESSION_END_REASON_WAIT_MS, STATUS_CHECK_TIMEOUT_MS } from '../choices';
import { isSessionGone, sessionKeepalive } from '../keepalive/sessionKeepalive';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { regionBaseUrl } from '../session/baseUrls';
import { extractHttpStatus } from '../session/extractHttpStatus';
import { timeLimitDeferralState$, wasTimeLimitLogoutLeftOver } from '../session/timeLimitDeferral';
import { authState } from '../state/authState';
import type { AuthFlowDebugLog } from '../state/debugLog';
import type { User } from '../state/types';
import { fallbackUser } from '../state/user';
import type { SessionFacts } from './mapPlayerDetailsToUser';

const late = () => new Error('The keepalive was not answered in time.');

/** Asks the platform. Silence and outages count as yes: they must not log anyone out. */
export async function isSessionKnown(log: AuthFlowDebugLog): Promise<boolean> {
  sessionKeepalive.init({ baseUrl: regionBaseUrl });
  try {
    await withTimeout(sessionKeepalive.validate(), STATUS_CHECK_TIMEOUT_MS, late);
    return true;
  } catch (error) {
    if (isSessionGone(error)) return false;
    log('status check: keepalive failed', { status: extractHttpStatus(error) });
    return true;
  }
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

/** Keeps a reason that is there already, and leaves a time limit of the last run its own notice. */
export async function explainLostSession(): Promise<void> {
  const hasNotice = await wasTimeLimitLogoutLeftOver();
  const { logoutReason } = pamDiffusionState;
  if (!hasNotice && !logoutReason.peek()) logoutReason.set('inactivity');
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
