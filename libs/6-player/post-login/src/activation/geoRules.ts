import { OutOfBoundsReason, type GeoComplianceState } from '@varantis/core-geolocation/store';
import {
  availableJurisdictions,
  getApiUniverse,
  getCurrentJurisdiction,
  isCrossStateActivationEnabled,
} from '@varantis/core-jurisdiction';
import { kyc$ } from '@varantis/sign-up-journey/flow';
import { csa$ } from './csaStore';

/** The state that the location check found the player in, if this edition serves it. */
export function getDetectedJurisdiction(state: GeoComplianceState): string | null {
  if (state.status !== 'out-of-bounds' || state.reason !== OutOfBoundsReason.CROSS_STATE) return null;
  const code = state.metadata?.data?.detectedStateCode?.trim().toLowerCase();
  return code && availableJurisdictions.includes(code) ? code : null;
}

/** Whether the player is offered an account where they are, in place of being told that they can't play there. */
export function canCsaHandleGeoOutOfBounds(state: GeoComplianceState): boolean {
  const current = getCurrentJurisdiction()?.jurisdictionCode;
  const detected = getDetectedJurisdiction(state);
  return (
    detected !== null &&
    detected !== current &&
    isCrossStateActivationEnabled(current) &&
    isCrossStateActivationEnabled(detected) &&
    !kyc$.registrationInProgress.get() &&
    !csa$.ineligibleUniverses.get().includes(getApiUniverse(detected))
  );
}

/** A player who wants to stay is asked again only after they have been back, or lost, in between. */
export const shouldClearGeoCsaHandledDedupe = (state: GeoComplianceState): boolean =>
  state.status === 'in-bounds' ||
  (state.status === 'out-of-bounds' && state.reason !== OutOfBoundsReason.CROSS_STATE) ||
  !isCrossStateActivationEnabled(getCurrentJurisdiction()?.jurisdictionCode);

export const isVerificationPath = (path: string): boolean => path.split('/').includes('verification');
