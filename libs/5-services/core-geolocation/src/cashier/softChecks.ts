/*
 * Lets the cashier start a location check beside a payment without waiting for it. The two hooks
 * read a feature flag and return a function for the moment of payment; both lead to
 * `performSoftGeoCheck`, which catches and reports a check that can't start.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { useVrnPamCashierGeoSoftCheckFlag } from '@varantis/feature-flags';
import { GeoCompliance } from '../store/defaultInstance';
import type { GeoComplianceCheckReason } from '../store/types';

/** Starts a check beside a payment, which goes on whatever comes of it. */
export function performSoftGeoCheck(reason: GeoComplianceCheckReason): void {
  try {
    // Returns nothing to wait for, so the catch sees just what is thrown while starting, such as a
    // missing adapter. Results and later failures don't come through here.
    GeoCompliance.checkLocation(reason);
  } catch (error) {
    const message = '`GeoCompliance.checkLocation` threw error but was caught in `performSoftGeoCheck`';
    console.error(message, error);
    // Wrapped so that the reports share one message, with the real error kept as the cause.
    const failure = new Error(message, { cause: error });
    monitoring.captureError(failure, { domain: DOMAIN.GEOLOCATION, metric: 'soft_check.not_started', context: reason });
  }
}

export function usePerformWithdrawalGeoCheckRequirement(): () => void {
  const isFlagOn = useVrnPamCashierGeoSoftCheckFlag();
  return () => {
    if (isFlagOn) performSoftGeoCheck('WITHDRAWAL');
  };
}

export function usePerformDepositGeoCheckRequirement() {
  const isFlagOn = useVrnPamCashierGeoSoftCheckFlag();
  return ({ isFirstTimeUsingMethod, isFlagEnabled }: { isFirstTimeUsingMethod: boolean; isFlagEnabled?: boolean }) => {
    // The caller's flag wins whenever it is given, even as `false`; the hook's flag fills in for
    // `undefined`. With the hook's flag on, a first use with `isFlagEnabled: false` starts
    // nothing.
    if ((isFlagEnabled ?? isFlagOn) && isFirstTimeUsingMethod) performSoftGeoCheck('DEPOSIT');
  };
}
