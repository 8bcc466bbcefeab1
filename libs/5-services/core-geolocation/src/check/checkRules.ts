/*
 * Holds the rules by which a location check decides: what goes into the SDK's packet request,
 * which failures earn another try, how a failure or a rejected location is named, and how long an
 * accepted one lasts. The functions keep no state; apart from the clock that the validity is
 * measured against, an answer depends on the arguments and the constants here. The retry rules
 * look for the raw error classes, so they have to be asked before toGeoComplianceError wraps the
 * error.
 */
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';
import type { PacketRequest } from '../sdk/sdkClient';
import { GeoComplyLicenseError, GeoComplySDKError, hasSdkCode } from '../sdk/sdkErrors';
import { GeoComplyServiceError } from '../service/PamGeoComplyService';
import { GeoComplianceError, LocationServicesDisabledError, type GeoComplianceErrorCause } from '../store/errors';
import type { AcceptedLocation, AnyCheckReason, OutOfBoundsReason } from '../store/types';

/**
 * Names ending in Ms hold milliseconds, so the two caps are one minute and five minutes; the ratio
 * is a plain fraction.
 */
export const DEFAULT_TIMINGS = {
  networkErrorRetryDelayMs: 1000,
  recoveryBackoffBaseMs: 5000,
  recoveryBackoffCapMs: 60_000,
  recoveryJitterRatio: 0.2,
  preflightRecoveryDelayMs: 5000,
  ipReassertBaseMs: 5000,
  ipReassertCapMs: 300_000,
};
export type Timings = typeof DEFAULT_TIMINGS;

/** A player pressed something, and sees "checking" even when a check is already running. */
export const USER_RETRY_REASONS: readonly AnyCheckReason[] = ['MANUAL_REFRESH', 'RACEBOOK_RETRY'];

/**
 * These need a packet of their own: it carries their fields, or the old one is what they doubt.
 * A timer can fire a moment before the cache gives the packet up.
 */
export const PACKET_CACHE_BYPASS_REASONS: readonly AnyCheckReason[] = [
  'IP_CHANGE',
  'EXPIRATION',
  'LOCATION_CHECK_IN',
  'DEPOSIT',
  'WITHDRAWAL',
];

/** So a check that was already running is no answer to them either. */
export const RERUN_AFTER_WAIT_REASONS = PACKET_CACHE_BYPASS_REASONS;

/**
 * This code and the next go out twice in one request: as the reason_code, and as a string in the
 * payment field.
 */
const DEPOSIT_REASON_CODE = 5;
const WITHDRAWAL_REASON_CODE = 6;
const IP_CHANGE_DETECT = 'ip_change';

const CUSTOM_FIELDS = {
  GLOBAL_ID: 'global_id',
  SESSION_TOKEN: 'session_token',
  LICENSE_KEY: 'license_key',
  IP_DETECT: 'ip_detect',
  PAYMENT_DEPOSIT: 'payment_deposit',
  PAYMENT_WITHDRAWAL: 'payment_withdrawal',
};

/**
 * The Record type makes a new check reason fail to compile until it has a text and a code here.
 * Codes need not be unique: both retries send 9 and differ only in their text.
 */
const SDK_REASONS: Record<AnyCheckReason, [text: string, code: number]> = {
  INITIAL_CHECK: ['Login', 1],
  BET_PLACEMENT: ['Wager', 2],
  EXPIRATION: ['Interval', 3],
  IP_CHANGE: ['IP change', 4],
  DEPOSIT: ['Deposit', DEPOSIT_REASON_CODE],
  WITHDRAWAL: ['Withdrawal', WITHDRAWAL_REASON_CODE],
  REGISTRATION: ['Registration', 7],
  LOCATION_CHECK_IN: ['Check-in', 8],
  MANUAL_REFRESH: ['Retry', 9],
  RACEBOOK_RETRY: ['Racebook retry', 9],
  RECOVERY: ['Recovery', 10],
};

/**
 * Turns a check reason into the SDK's request. A DEPOSIT, for example, gives reason 'Deposit',
 * reason_code 5 and a payment_deposit field of '5', next to the session and license fields.
 */
export function buildPacketRequest(
  reason: AnyCheckReason,
  { userId, sessionToken, globalId }: { userId: string; sessionToken: string; globalId?: string },
  license: string,
): PacketRequest {
  const fields: Record<string, string> = {};
  if (globalId) fields[CUSTOM_FIELDS.GLOBAL_ID] = globalId;
  // A check-in carries neither the session token nor the license among its custom fields; the
  // license still goes out at the top level of the request.
  if (reason !== 'LOCATION_CHECK_IN') {
    // An empty token is left out rather than sent as an empty field.
    if (sessionToken) fields[CUSTOM_FIELDS.SESSION_TOKEN] = sessionToken;
    fields[CUSTOM_FIELDS.LICENSE_KEY] = license;
  }
  if (reason === 'IP_CHANGE') fields[CUSTOM_FIELDS.IP_DETECT] = IP_CHANGE_DETECT;
  if (reason === 'DEPOSIT') fields[CUSTOM_FIELDS.PAYMENT_DEPOSIT] = String(DEPOSIT_REASON_CODE);
  if (reason === 'WITHDRAWAL') fields[CUSTOM_FIELDS.PAYMENT_WITHDRAWAL] = String(WITHDRAWAL_REASON_CODE);
  const [text, code] = SDK_REASONS[reason];
  return { cancel_if_ls_disabled: false, userId, reason: text, reason_code: code, custom_fields: fields, license };
}

export const shouldRetryWithFreshLicense = (error: unknown): boolean =>
  error instanceof GeoComplyLicenseError ||
  hasSdkCode(error, 'INVALID_LICENSE_DATA', 'LICENSE_NOT_AUTHORIZED', 'LICENSE_EXPIRED');

export function shouldRetryNetworkError(error: unknown, retriesSoFar: number): boolean {
  // Only an explicit false from the SDK forbids a retry; an error that leaves isNeedRetry
  // undefined is still judged by its code.
  if (!(error instanceof GeoComplySDKError) || error.isNeedRetry === false) return false;
  // retriesSoFar counts the retries already made, not the attempts: 0 and 1 allow another here, 2
  // doesn't. A failed server communication gets a single retry.
  if (hasSdkCode(error, 'NO_NETWORK_CONNECTION')) return retriesSoFar < 2;
  return hasSdkCode(error, 'SERVER_COMMUNICATION_FAILED') && retriesSoFar < 1;
}

/** A back-end in trouble, a lost connection or an answer that can't be read: asked again, it mostly answers. */
export function isPassingTrouble(error: unknown): boolean {
  // The service wraps what went wrong, so its cause is judged, one level deep.
  const reason = error instanceof GeoComplyServiceError ? error.cause : error;
  // A 503 passes; a 404 doesn't, as the same request would be refused again.
  if (reason instanceof ResponseNotOKError) return reason.response.status >= 500;
  // A request that ran into its timeout doesn't count as passing. Whatever else gets this far
  // does, including errors of a kind not named here.
  return !(reason instanceof RequestFailedError && (reason.cause as Error | undefined)?.name === 'TimeoutError');
}

/**
 * Disabled location services have no case here: the caller gives them an error class of their own
 * before it asks.
 */
function causeOfSdkError(error: GeoComplySDKError): GeoComplianceErrorCause {
  if (hasSdkCode(error, 'NO_NETWORK_CONNECTION', 'SERVER_COMMUNICATION_FAILED')) return 'NETWORK_UNREACHABLE';
  if (hasSdkCode(error, 'PERMISSIONS_NOT_GRANTED')) return 'PERMISSION_DENIED';
  if (hasSdkCode(error, 'LOCAL_SERVICE_UNAVAILABLE', 'LOCAL_SERVICE_COMMUNICATION')) return 'SOFTWARE_UNAVAILABLE';
  return 'UNKNOWN';
}

export function toGeoComplianceError(error: unknown): GeoComplianceError {
  // Converting twice does no harm: an error that already has its cause keeps it.
  if (error instanceof GeoComplianceError) return error;
  if (error instanceof RequestFailedError || error instanceof ResponseNotOKError) {
    return new GeoComplianceError('NETWORK_UNREACHABLE', 'Network error', error);
  }
  if (!(error instanceof GeoComplySDKError)) {
    // Anything can be thrown, so a value that is no Error, or an Error with an empty message, gets
    // a text of its own.
    return new GeoComplianceError('UNKNOWN', (error instanceof Error && error.message) || 'Unknown error', error);
  }
  if (hasSdkCode(error, 'LOCATION_SERVICES_DISABLED')) return new LocationServicesDisabledError(error.message, error);
  return new GeoComplianceError(causeOfSdkError(error), error.message, error);
}

/** Why a location was rejected, told by the state in which the back-end found it. */
export function classifyDetectedState(detectedCode: string, ownState: string): OutOfBoundsReason {
  const code = detectedCode.trim().toLowerCase();
  // The right state but still rejected: the player is inside its borders and outside the permitted
  // area. Case and outer spaces don't count, so with ownState 'nj' a detected ' NJ ' ends here.
  if (code === ownState.toLowerCase()) return 'GEOFENCE_VIOLATION';
  // Two letters, or two pairs joined by a hyphen, pass for a state: 'ny' and 'us-ny' give
  // CROSS_STATE, while 'unknown' gives INVALID_LOCATION.
  return /^[a-z]{2}(-[a-z]{2})?$/.test(code) ? 'CROSS_STATE' : 'INVALID_LOCATION';
}

/** The date, or what the check itself allowed, whichever ends first. */
export function remainingValidityMs({ expiration, transaction }: AcceptedLocation): number {
  // Negative once the date has passed; the value isn't raised to zero.
  const byDateMs = Date.parse(expiration) - platformNow();
  // geolocate_in is in seconds, and zero or less sets no limit. With a date ten minutes ahead and
  // geolocate_in 300, the result is min(600000, 300000) = 300000.
  return transaction.geolocate_in > 0 ? Math.min(byDateMs, transaction.geolocate_in * 1000) : byDateMs;
}
