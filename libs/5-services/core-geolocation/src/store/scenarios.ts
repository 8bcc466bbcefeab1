/*
 * Turns the state of the location check into the scenario that a modal shows, or null when there
 * is nothing to show. `getGeoModalScenario` looks at the state first, then at the error's class
 * and last at its cause; `shouldShowGeoModal` builds on it and adds the platform's rule.
 */
import { Platform } from 'react-native';
import { causeOf, LocationServicesDisabledError, type GeoComplianceErrorCause } from './errors';
import type { GeoComplianceState, OutOfBoundsReason } from './types';

const MAX_UNKNOWN_RETRIES = 3;

export type GeoPlatform = 'native' | 'web';
export const geoPlatform = (): GeoPlatform => (Platform.OS === 'web' ? 'web' : 'native');

type ErrorScenarioType =
  | 'location-services-off'
  | 'permission-denied'
  | 'software-unavailable'
  | 'network-error'
  | 'unknown'
  | 'unknown-exhausted';
type GeoModalScenario = { type: 'out-of-bounds'; reason: OutOfBoundsReason } | { type: ErrorScenarioType };
export type GeoModalScenarioType = GeoModalScenario['type'];

const SCENARIO_BY_CAUSE: Record<GeoComplianceErrorCause, ErrorScenarioType | null> = {
  PERMISSION_DENIED: 'permission-denied',
  SOFTWARE_UNAVAILABLE: 'software-unavailable',
  NETWORK_UNREACHABLE: 'network-error',
  UNKNOWN: 'unknown',
  // The app's own state: there is nothing that a player could do.
  NOT_INITIALIZED: null,
  ALREADY_INITIALIZED: null,
};

export function getGeoModalScenario(state: GeoComplianceState, unknownRetryCount = 0): GeoModalScenario | null {
  if (state.status === 'out-of-bounds') return { type: 'out-of-bounds', reason: state.reason };
  if (state.status !== 'error') return null;
  // Must come before the lookup by cause: this error's cause is "PERMISSION_DENIED", which would
  // give "permission-denied" instead.
  if (state.error instanceof LocationServicesDisabledError) return { type: 'location-services-off' };
  const type = SCENARIO_BY_CAUSE[causeOf(state.error)];
  // A count of 2 still gives "unknown", and 3 gives "unknown-exhausted".
  if (type === 'unknown' && unknownRetryCount >= MAX_UNKNOWN_RETRIES) return { type: 'unknown-exhausted' };
  return type && { type };
}

export function shouldShowGeoModal(state: GeoComplianceState, platform: GeoPlatform): boolean {
  // The retry count can be left out here, because both "unknown" scenarios are shown alike.
  const scenario = getGeoModalScenario(state);
  // Only a computer has location software to install.
  return scenario !== null && (scenario.type !== 'software-unavailable' || platform === 'web');
}

/** Whatever there is to show on request is worth showing unasked. */
export const shouldAutoPopupGeoModal = shouldShowGeoModal;
