export { GeoCompliance, geoComplianceStore, useGeoCompliance } from './defaultInstance';
export { GeoComplianceError } from './errors';
export { LocationBar } from './LocationBar';
export { GeoComplianceCheckReason, OutOfBoundsReason } from './types';
export type { CheckOutcome, GeoComplianceState } from './types';
