/*
 * Sends a passkey event to auth analytics and, depending on its name, to monitoring as well. A
 * name listed in FAILURES is captured as an error with that result, an added or removed passkey as
 * a success, and the rest goes to analytics alone.
 */
import { createEventContext, DOMAIN, monitoring, type MonitoringResult } from '@varantis/core-monitoring';
import { logAuthEvent } from '../facade/analytics';

export type PasskeyEvent =
  | {
      name:
        | 'passkey_added'
        | 'passkey_removed'
        | 'passkey_add_cancelled'
        | 'passkey_limit_reached'
        | 'passkey_add_duplicate';
    }
  | {
      name:
        | 'passkey_add_failed'
        | 'passkey_remove_failed'
        | 'passkey_capability_check_failed'
        | 'passkey_list_load_failed';
      error: string;
    };

/**
 * A cancelled attempt has no entry: the player's own choice is not counted as an error.
 */
const FAILURES: Partial<Record<PasskeyEvent['name'], MonitoringResult>> = {
  passkey_add_failed: 'Failure',
  passkey_remove_failed: 'Failure',
  passkey_limit_reached: 'Failed-BusinessRules',
  passkey_add_duplicate: 'Failed-BusinessRules',
  passkey_capability_check_failed: 'Failed-UnexpectedError',
  passkey_list_load_failed: 'Failed-UnexpectedError',
};

export function firePasskeyAnalyticsEvent({ name, ...fields }: PasskeyEvent): void {
  logAuthEvent(name, fields);
  // passkey_add_failed becomes passkey.add_failed.
  const metric = `passkey.${name.replace(/^passkey_/, '')}`;
  const context = Object.keys(fields).length > 0 ? createEventContext(fields) : undefined;
  const attributes = { domain: DOMAIN.AUTH, metric, screen: 'settings', context };
  const result = FAILURES[name];
  if (result) {
    // Events without error text take the metric as their message, such as passkey.limit_reached.
    const message = 'error' in fields && typeof fields.error === 'string' ? fields.error : metric;
    monitoring.captureError(new Error(message), { ...attributes, result });
  } else if (name === 'passkey_added' || name === 'passkey_removed') {
    monitoring.captureUserEvent({ ...attributes, result: 'Success' });
  }
}
