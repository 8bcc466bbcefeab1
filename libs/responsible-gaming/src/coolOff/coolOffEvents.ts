/*
 * Reports the steps of a cool-off to analytics and to monitoring under one shared name. The
 * exported functions fix the event and what goes with it, and `track` sends it to both.
 */
import { logEvent } from '@varantis/core-analytics';
import { createEventContext, DOMAIN, monitoring, type MonitoringResult } from '@varantis/core-monitoring';

export const COOL_OFF_EVENTS = {
  start: 'cool_off_start',
  set: 'cool_off_set',
  extensionShown: 'cool_off_extension_shown',
  extensionConfirmed: 'cool_off_extension_confirmed',
  extensionRejected: 'cool_off_extension_rejected',
} as const;

/**
 * Events without a period leave `parameters` and `context` undefined. Only `set` brings a result.
 */
function track(event: keyof typeof COOL_OFF_EVENTS, parameters?: { period: unknown }, result?: MonitoringResult): void {
  const name = COOL_OFF_EVENTS[event];
  logEvent({ name, parameters });
  monitoring.captureUserEvent({
    domain: DOMAIN.RESPONSIBLE_GAMING,
    metric: name,
    result,
    context: parameters && createEventContext(parameters),
  });
}

type Period = string | number;

export const trackCoolOffStart = (period: Period): void => track('start', { period });
/**
 * Called from the success handler of `useCreateCoolOff`, which gives the number of days and not
 * the ISO duration.
 */
export const trackCoolOffSuccess = (period: Period): void => track('set', { period }, 'Success');
export const trackCoolOffExtensionShown = (): void => track('extensionShown');
export const trackCoolOffExtensionConfirmed = (period: Period): void => track('extensionConfirmed', { period });
export const trackCoolOffExtensionRejected = (): void => track('extensionRejected');
