/*
 * Reports one step of the location check as a user event, as failed or successful. Error details
 * are first made into a plain record, so that their content survives JSON.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

export interface GeoComplyEvent {
  method: string;
  description: string;
  playerId?: string;
  reason?: string;
  forceRefreshToken?: boolean;
  shouldRetrieveNewLicense?: boolean;
  data?: string;
  packet?: string;
  isPacketValid?: boolean;
  errorDetails?: unknown;
  instance?: string;
}

/**
 * Returns a copy; the record passed in stays as it is.
 */
const without = (record: object, unwanted: unknown[]) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => !unwanted.includes(value)));

/** An error as a plain record: JSON leaves out an error's name, message and cause. */
function serializeError(value: unknown): Record<string, unknown> {
  if (value === undefined || value === null) return { message: 'Unknown error' };
  if (typeof value !== 'object') return { raw: String(value) };
  const { status, code, message, body } = value as Record<string, unknown>;
  if (value instanceof Error) {
    // Follows the chain of causes down, so a wrapped SDK error keeps its code in the report.
    const cause = value.cause ? serializeError(value.cause) : undefined;
    return without({ name: value.name, message, cause, code }, [undefined]);
  }
  // Only these four fields of a plain object are passed on: { status: 503, url: 'x' } becomes {
  // status: 503 }.
  const known = without({ status, code, message, body }, [undefined]);
  return Object.keys(known).length > 0 ? known : { raw: String(value) };
}

export function logGeoComplyEvent({ errorDetails, ...fields }: GeoComplyEvent): void {
  // Only undefined means success. A null counts as a failure and is reported as 'Unknown error'.
  const hasFailed = errorDetails !== undefined;
  monitoring.captureUserEvent({
    domain: DOMAIN.GEOLOCATION,
    metric: 'vrn-pam_geocomply',
    result: hasFailed ? 'Failed' : 'Success',
    context: createEventContext({
      ...without(fields, ['']),
      errorDetails: hasFailed ? serializeError(errorDetails) : undefined,
    }),
  });
}
