import { createGeoCompliance } from './createGeoCompliance';
import type { GeoComplianceCheckReason } from './types';

/** The sportsbook's check, which opens bets, payments and games. */
export const {
  service: GeoCompliance,
  store: geoComplianceStore,
  unknownRetryCount: geoComplianceUnknownRetryCount,
  useGeoCompliance,
} = createGeoCompliance();

let pendingInitialCheckReason: GeoComplianceCheckReason | null = null;

/** The reason of the next first check, in whichever instance that runs. */
export function setPendingInitialCheckReason(reason: GeoComplianceCheckReason | null): void {
  pendingInitialCheckReason = reason;
}

export function consumePendingInitialCheckReason(): GeoComplianceCheckReason | null {
  const reason = pendingInitialCheckReason;
  pendingInitialCheckReason = null;
  return reason;
}
