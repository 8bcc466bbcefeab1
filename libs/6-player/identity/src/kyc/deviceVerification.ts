import { GeoCompliance, GeoComplianceCheckReason, type CheckOutcome } from '@varantis/core-geolocation/store';
import { Kyc, type KycResult, type KycStatus } from '@varantis/core-kyc/store';
import { playerScope, withTimeout } from '@varantis/platform';
import {
  Locations,
  noteKycMethod,
  reportJourneyError,
  trackRegistrationError,
  trackVerificationDeviceCompleted,
  trackVerificationDeviceStarted,
} from '@varantis/sign-up-journey/analytics';
import { flowActions, kycActions } from '@varantis/sign-up-journey/flow';
import { skipDeviceVerification, submitDeviceVerification } from './kycApi';
import { resultOf } from './resultOf';

const LONGEST_CHECK_MS = 10_000;

type LocationService = Pick<typeof GeoCompliance, 'checkLocation' | 'start' | 'stop'>;

const report = { metric: 'device_verification', context: { stage: 'geocomply device check' } };

function reportFailedCheck(thrown: unknown): void {
  const errorMessage = thrown instanceof Error ? thrown.message : 'device verification failed';
  reportJourneyError(thrown instanceof Error ? thrown : new Error(String(thrown)), report);
  trackRegistrationError({
    errorCategory: 'system_failure',
    errorField: 'none',
    errorType: errorMessage === 'timeout' ? 'timeout' : 'system_error',
    errorCode: 'none',
    errorMessage,
    errorLocation: Locations.KYC,
  });
}

/** The location check looks at the device too, and its id is what the identity service asks for. */
async function checkDevice(service: LocationService): Promise<string | undefined> {
  try {
    service.stop();
    const check = new Promise<CheckOutcome>((resolve) =>
      service.checkLocation(GeoComplianceCheckReason.REGISTRATION, resolve),
    );
    const outcome = await withTimeout(check, LONGEST_CHECK_MS, () => new Error('timeout'));
    if (outcome instanceof Error) throw outcome;
    const id = outcome?.data.transaction.gc_transaction;
    if (typeof id === 'string' && id) return id;
    const error = new Error('No gc_transaction found for device verification');
    reportJourneyError(error, { ...report, result: 'Failed-BusinessRules' });
  } catch (thrown) {
    reportFailedCheck(thrown);
  } finally {
    try {
      service.start();
    } catch {
      // The location check reports its own failures.
    }
  }
  return undefined;
}

/** A device that can't be checked is skipped: the identity service then asks for another proof. */
async function handleDeviceVerification(service: LocationService): Promise<KycResult> {
  noteKycMethod('device');
  trackVerificationDeviceStarted();
  const id = await checkDevice(service);
  const result = await (id ? submitDeviceVerification(id) : skipDeviceVerification());
  const { status, kycResolutionType } = result;
  trackVerificationDeviceCompleted({ verificationSuccess: status === 'approved', kycResolutionType });
  return result;
}

/**
 * Checks the device when that is what the service waits for, and returns what it asks for next; else null.
 * Whoever no longer wants it hears of no failure: their next visit checks anew.
 */
export async function resolveKycStatus(status: KycStatus, isWanted: () => boolean): Promise<KycResult | null> {
  if (status !== 'device-verification') return null;
  const player = playerScope.mark();
  kycActions.setLoading(true);
  try {
    const result = await handleDeviceVerification(GeoCompliance);
    // Asked for the same again, the player would be checked for ever.
    if (result.status === 'device-verification') throw new Error('The device check was not accepted');
    return result;
  } catch {
    if (playerScope.isCurrent(player)) {
      Kyc.setResult(resultOf('device-verification'));
      if (isWanted()) flowActions.showOverlay({ kind: 'device-verification-error' });
    }
    throw new Error('device-verification-failed');
  } finally {
    if (playerScope.isCurrent(player)) kycActions.setLoading(false);
  }
}
