// Part of every first visit: no adapter, schema or view may be imported here.
export { createGeoCompliance } from './createGeoCompliance';
export {
  consumePendingInitialCheckReason,
  GeoCompliance,
  geoComplianceStore,
  geoComplianceUnknownRetryCount,
  setPendingInitialCheckReason,
  useGeoCompliance,
} from './defaultInstance';
export { GeoComplianceError, GeoComplianceErrorCause, LocationServicesDisabledError } from './errors';
export { LocationBar } from './LocationBar';
export { getGeoModalScenario, MAX_UNKNOWN_RETRIES, shouldAutoPopupGeoModal, shouldShowGeoModal } from './scenarios';
export { GeoComplianceCheckReason, OutOfBoundsReason, RECOVERY_CHECK_REASON } from './types';
export type { CheckOutcome, GeoComplianceAdapter, GeoComplianceState } from './types';
