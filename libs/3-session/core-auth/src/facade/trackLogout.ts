/*
 * Reports the end of a session to analytics, with its length in seconds and the way it ended. The
 * sid inside the session token is remembered for the whole module, which is how a second report of
 * the same session is recognised.
 */
import { platformNow } from '@varantis/platform';

import { parseSessionToken } from '../state/sessionToken';
import { currentScreenName, logAuthEvent } from './analytics';

const METHOD_BY_REASON: Record<string, string> = {
  'time-limit-reached': 'session_limit',
  'self-excluded': 'self_exclusion',
  'terminated-concurrent-session': 'concurrent_session',
  suspended: 'suspended',
  prohibited: 'prohibited',
  inactivity: 'inactivity',
};

/**
 * Object.hasOwn keeps inherited names such as "constructor" from matching; those, unknown reasons,
 * null and an empty string all give "forced".
 */
export const mapPamLogoutReasonToMethod = (reason: string | null | undefined): string =>
  (reason && Object.hasOwn(METHOD_BY_REASON, reason) && METHOD_BY_REASON[reason]) || 'forced';

interface LogoutRecord {
  sessionToken: string | null;
  sessionStartsAt?: string | null;
  logoutMethod: string;
  screenName?: string;
}

let lastReportedSid: string | null = null;

function secondsSince(start: string | null | undefined): number {
  const startedAt = start ? Date.parse(start) : Number.NaN;
  if (Number.isNaN(startedAt)) return 0;
  // A start that lies ahead of the clock counts as 0 seconds; a start 90,400 ms ago gives 90.
  return Math.max(0, Math.round((platformNow() - startedAt) / 1000));
}

/** Several roads may end one session: the platform's, the player's, a screen's. One event goes out. */
export function trackLogout(record: LogoutRecord): void {
  if (!record.sessionToken) return;
  const { sid } = parseSessionToken(record.sessionToken);
  // A token without a sid can't be compared, so its logout is reported each time.
  if (sid && sid === lastReportedSid) return;
  lastReportedSid = sid;
  logAuthEvent('logout', {
    session_id: sid ?? '',
    session_duration: secondsSince(record.sessionStartsAt),
    logout_method: record.logoutMethod,
    screen_name: record.screenName ?? currentScreenName() ?? '',
  });
}
