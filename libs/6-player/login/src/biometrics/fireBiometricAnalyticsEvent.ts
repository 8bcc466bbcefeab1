/*
 * Sends each event to analytics and, if its name is in one of the two tables, to monitoring as
 * well: failures as captured errors, the player's choices as successful user events. A new event
 * that monitoring should see therefore needs an entry in FAILURES or CHOICES.
 */
import { logEvent } from '@varantis/core-analytics';
import { createEventContext, DOMAIN, monitoring, type MonitoringResult } from '@varantis/core-monitoring';

const FAILURES = new Map<string, MonitoringResult>([
  ['biometric_login_exhausted', 'Failed-BusinessRules'],
  ['biometric_login_failed', 'Failure'],
  ['biometric_login_stale_credentials', 'Failed-UnexpectedError'],
  ['biometric_login_credentials_invalid', 'Failure'],
  ['biometric_login_post_merge_reset', 'Failed-BusinessRules'],
  ['biometric_login_error', 'Failed-UnexpectedError'],
  ['biometric_capability_check_failed', 'Failed-UnexpectedError'],
  ['biometric_stored_creds_check_failed', 'Failed-UnexpectedError'],
]);

const CHOICES = new Set([
  'biometric_enabled',
  'biometric_disabled',
  'biometric_re_enabled',
  'biometric_credentials_removed',
  'biometric_credentials_kept',
]);

interface BiometricAnalyticsEvent {
  name: string;
  source?: string;
  reason?: string;
  error?: unknown;
  attempts?: number;
  /**
   * Extra fields pass unfiltered into the analytics parameters and the monitoring context, so
   * callers must keep credentials out of them.
   */
  [field: string]: unknown;
}

/** Never takes a user name or a password. */
export function fireBiometricAnalyticsEvent({ name, ...fields }: BiometricAnalyticsEvent): void {
  logEvent({ name, parameters: fields });
  // 'biometric_login_failed' becomes 'biometric.login_failed'.
  const metric = `biometric.${name.replace(/^biometric_/, '')}`;
  const report = {
    domain: DOMAIN.AUTH,
    metric,
    screen: fields.source === 'settings' ? 'settings' : 'credentials',
    ...(Object.keys(fields).length > 0 ? { context: createEventContext(fields) } : {}),
  };
  const result = FAILURES.get(name);
  if (result) {
    // Only a string serves as the message; an Error object would fall back to the metric name,
    // which is why callers pass its message.
    const message = typeof fields.error === 'string' ? fields.error : metric;
    monitoring.captureError(new Error(message), { ...report, result });
  } else if (CHOICES.has(name)) {
    monitoring.captureUserEvent({ ...report, result: 'Success' });
  }
}
