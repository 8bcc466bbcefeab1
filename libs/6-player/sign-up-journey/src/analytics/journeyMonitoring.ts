/*
 * Passes the outcome of journey steps to `monitoring`, as user events or as errors. The
 * registration report builds on the two general ones: it takes the start time its caller kept,
 * works out the duration and picks one of them by the result. The general ones assume the KYC
 * domain unless told otherwise, while the registration report sets its own.
 */
import { createEventContext, DOMAIN, monitoring, type MonitoringResult } from '@varantis/core-monitoring';
import { platformNow } from '@varantis/platform';

/** "Failed-BusinessRules" is a refusal that the journey expects, such as an address that has an account. */
export type JourneyResult = Extract<
  MonitoringResult,
  'Success' | 'Failure' | 'Failed-BusinessRules' | 'Failed-UnexpectedError'
>;

type Context = Record<string, unknown>;

/** What the proof of identity at a venue reports. */
export const TetheredMonitoringAction = {
  BEACON_CHECK: 'tethered_beacon_check',
  SUBMIT_BEACON_CHECK: 'tethered_submit_beacon_check',
  SUBMIT_GEO_TOKEN_REJECTED: 'tethered_submit_geo_token_rejected',
  REG_LOCATIONS: 'tethered_reg_locations',
  SUBMIT_IMAGE: 'tethered_submit_image',
  MAP_CREATED: 'tethered_map_created',
  MAP_ERROR: 'tethered_map_error',
  BT_PERMISSION: 'tethered_bt_permission',
} as const;

/**
 * Made to be spread into a report, so that a missing or empty context adds no `context` key at
 * all.
 */
const written = (context?: Context) =>
  context && Object.keys(context).length > 0 ? { context: createEventContext(context) } : {};

interface JourneyEvent {
  metric: string;
  domain?: string;
  result?: JourneyResult;
  screen?: string;
  value?: number;
  context?: Context;
}

export function reportJourneyEvent({ metric, domain = DOMAIN.KYC, result, screen, value, context }: JourneyEvent) {
  // `value` is tested by its type, so a duration of 0 is still sent, whereas an empty `screen` is
  // left out.
  monitoring.captureUserEvent({
    domain,
    metric,
    ...(typeof value === 'number' && { value }),
    ...(screen && { screen }),
    ...(result && { result }),
    ...written(context),
  });
}

export function reportJourneyError(
  error: unknown,
  {
    metric,
    domain = DOMAIN.KYC,
    result = 'Failed-UnexpectedError',
    screen,
    context,
  }: { metric: string; domain?: string; result?: JourneyResult; screen?: string; context?: Context },
): void {
  monitoring.captureError(error, { domain, metric, result, ...(screen && { screen }), ...written(context) });
}

/** Hand it back to `reportRegistrationJourney`, which measures from here. */
export const startRegistrationJourney = (): number => platformNow();

export function reportRegistrationJourney(
  metric: string,
  result: JourneyResult,
  startedAt: number,
  error?: unknown,
  context: Context = {},
  screen?: string,
): void {
  const duration = platformNow() - startedAt;
  const domain = DOMAIN.REGISTRATION;
  if (result === 'Success') {
    reportJourneyEvent({ metric, domain, result, value: duration, screen, context });
  } else {
    // A rejection need not be an Error, and the caller may have none to give: both cases become an
    // Error that names the metric.
    const failure = error instanceof Error ? error : new Error(`${metric} failed`);
    // The error report takes no `value`, so the duration goes into the context, where it replaces
    // any `duration` of the caller's.
    reportJourneyError(failure, { metric, domain, result, screen, context: { ...context, duration } });
  }
}
