/*
 * Uploads a player's documents from a venue after checking once more that they are there. The
 * beacon check comes first and yields the geo packet that goes along with the upload, so the two
 * can't be swapped. Failures of presence, whether the check broke, found no beacon or the server
 * refused the upload, reach the caller as a TetheredOutOfRangeError with a reason; other upload
 * errors keep their own type.
 */
import type { KycResult } from '@varantis/core-kyc/store';
import { ResponseNotOKError } from '@varantis/core-networking';
import {
  TetheredMonitoringAction,
  reportJourneyError,
  reportJourneyEvent,
  trackError,
} from '@varantis/sign-up-journey/analytics';
import { geoTokenFingerprint } from '../kyc/geoTokenFingerprint';
import { submitDocuments } from '../kyc/kycApi';
import { KycProhibitedError } from '../kyc/kycErrors';
import { isProdRuntime } from './places';
import { runBeaconCheck, type BeaconCheckRequest, type BeaconCheckResult } from './runBeaconCheck';

/** There a player may send their documents from a venue by themselves, with proof that they are in it. */
export const tetheredRegSelfServiceUniverses: readonly string[] = ['bq-nv-bq', 'bq-nv', 'bq-pr'];

/**
 * The check itself threw, it ran but found no beacon, or the upload was answered with 403.
 */
type OutOfRangeReason = 'check-error' | 'no-beacon' | 'submit-forbidden';

export class TetheredOutOfRangeError extends Error {
  override readonly name = 'TetheredOutOfRangeError';

  constructor(
    readonly reason: OutOfRangeReason,
    message: string,
    cause?: unknown,
  ) {
    // Without a cause the options are left out, since { cause: undefined } would still create a
    // cause property on the error.
    super(message, cause === undefined ? undefined : { cause });
  }
}

const screen = 'verification';

/**
 * Reports the error and hands it back, so that callers can write `throw reportOutOfRange(...)` and
 * the compiler sees the path end there.
 */
function reportOutOfRange(error: TetheredOutOfRangeError): TetheredOutOfRangeError {
  const { message, reason } = error;
  const isRefused = reason === 'submit-forbidden';
  // A refusal happens during the upload, the other two reasons before it, so place and metric
  // differ.
  trackError({ errorMessage: message, errorLocation: isRefused ? 'image submission' : 'beacon check' });
  reportJourneyError(error, {
    metric: isRefused
      ? TetheredMonitoringAction.SUBMIT_GEO_TOKEN_REJECTED
      : TetheredMonitoringAction.SUBMIT_BEACON_CHECK,
    screen,
    context: { reason },
    ...(reason === 'no-beacon' && { result: 'Failed-BusinessRules' as const }),
  });
  return error;
}

/**
 * Turns whatever runBeaconCheck throws, a missing session or a timeout included, into
 * "check-error" and keeps the original as cause. A check that ends without a beacon doesn't throw
 * and is left to the caller.
 */
async function confirmPresence(request: BeaconCheckRequest): Promise<BeaconCheckResult> {
  try {
    return await runBeaconCheck(request);
  } catch (error) {
    const message = error instanceof Error ? error.message : 'Beacon check failed';
    throw reportOutOfRange(new TetheredOutOfRangeError('check-error', message, error));
  }
}

interface TetheredSubmission extends BeaconCheckRequest {
  documentId: string;
  formData: FormData;
  /** From the check-in. */
  previousGeoToken?: string;
  /**
   * Called once the beacon is confirmed and before the upload starts, so the upload can still fail
   * afterwards.
   */
  onLocationConfirmed?: () => void;
}

/** Sends documents from a venue, with fresh proof that the player is still in it. */
export async function submitTetheredDocuments(submission: TetheredSubmission): Promise<KycResult> {
  const { documentId, formData, previousGeoToken, onLocationConfirmed } = submission;
  const { response, packet } = await confirmPresence(submission);
  if (!response.details) {
    throw reportOutOfRange(new TetheredOutOfRangeError('no-beacon', 'No beacon detected at submission'));
  }
  const { revShareCode, location, beaconZone } = response.details;
  // Compares with the packet of the check-in, for the report and the log only; an unchanged packet
  // doesn't stop the upload.
  const geoTokenRefreshed = packet !== previousGeoToken;
  reportJourneyEvent({
    metric: TetheredMonitoringAction.SUBMIT_BEACON_CHECK,
    result: 'Success',
    screen,
    context: { revShareCode, location, beaconZone, geoTokenRefreshed },
  });
  // Outside production the log shows fingerprints in place of the tokens themselves.
  if (!isProdRuntime()) {
    console.info('[tethered] submission geo token', {
      previous: geoTokenFingerprint(previousGeoToken),
      submitted: geoTokenFingerprint(packet),
      refreshed: geoTokenRefreshed,
    });
  }
  onLocationConfirmed?.();

  const metric = TetheredMonitoringAction.SUBMIT_IMAGE;
  try {
    const result = await submitDocuments(documentId, formData, packet);
    reportJourneyEvent({ metric, result: 'Success', screen, context: { status: result.status } });
    return result;
  } catch (error) {
    // Passed on as it is and without a report from here.
    if (error instanceof KycProhibitedError) throw error;
    // Once presence is confirmed, a 403 is taken as a rejected geo token, so the player counts as
    // out of range.
    if (error instanceof ResponseNotOKError && error.response.status === 403) {
      throw reportOutOfRange(
        new TetheredOutOfRangeError('submit-forbidden', 'Geo-Token rejected at submission', error),
      );
    }
    reportJourneyError(error instanceof Error ? error : new Error(String(error)), { metric, screen });
    throw error;
  }
}
