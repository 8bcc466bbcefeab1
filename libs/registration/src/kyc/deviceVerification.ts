import { GeoCompliance, GeoComplianceCheckReason, type CheckOutcome } from '@varantis/core-geolocation/store';
import { Kyc, type KycResult, type KycStatus } from '@varantis/core-kyc/store';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { withTimeout } from '@varantis/platform';
import { flowActions } from '../flow/flowActions';
import { skipDeviceVerification, submitDeviceVerification } from './kycApi';
import { kycActions } from './kycStore';
import { resultOf } from './resultOf';

const LONGEST_CHECK_MS = 10_000;

type LocationService = Pick<typeof GeoCompliance, 'checkLocation' | 'start' | 'stop'>;

function report(error: Error, result: 'Failed-BusinessRules' | 'Failed-UnexpectedError'): void {
  monitoring.captureError(error, {
    domain: DOMAIN.KYC,
    metric: 'device_verification',
    result,
    context: createEventContext({ stage: 'geocomply device check' }),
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
    report(new Error('No gc_transaction found for device verification'), 'Failed-BusinessRules');
  } catch (thrown) {
    report(thrown instanceof Error ? thrown : new Error(String(thrown)), 'Failed-UnexpectedError');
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
export async function handleDeviceVerification(service: LocationService): Promise<KycResult> {
  const id = await checkDevice(service);
  return id ? submitDeviceVerification(id) : skipDeviceVerification();
}

/** Checks the device when that is what the service waits for, and returns what it asks for next; else null. */
export async function resolveKycStatus(status: KycStatus): Promise<KycResult | null> {
  if (status !== 'device-verification') return null;
  kycActions.setLoading(true);
  try {
    return await handleDeviceVerification(GeoCompliance);
  } catch {
    Kyc.setResult(resultOf('device-verification'));
    flowActions.showOverlay({ kind: 'device-verification-error' });
    throw new Error('device-verification-failed');
  } finally {
    kycActions.setLoading(false);
  }
}
