export const GeoComplianceCheckReason = {
  INITIAL_CHECK: 'INITIAL_CHECK',
  MANUAL_REFRESH: 'MANUAL_REFRESH',
  BET_PLACEMENT: 'BET_PLACEMENT',
  LOCATION_CHECK_IN: 'LOCATION_CHECK_IN',
  IP_CHANGE: 'IP_CHANGE',
  EXPIRATION: 'EXPIRATION',
  REGISTRATION: 'REGISTRATION',
  DEPOSIT: 'DEPOSIT',
  WITHDRAWAL: 'WITHDRAWAL',
  RACEBOOK_RETRY: 'RACEBOOK_RETRY',
} as const;
export type GeoComplianceCheckReason = keyof typeof GeoComplianceCheckReason;

/** The adapter's own reason for checking again after a failure. Such a check never shows as "checking". */
export const RECOVERY_CHECK_REASON = 'RECOVERY';
export type AnyCheckReason = GeoComplianceCheckReason | typeof RECOVERY_CHECK_REASON;

export const OutOfBoundsReason = {
  CROSS_STATE: 'CROSS_STATE',
  GEOFENCE_VIOLATION: 'GEOFENCE_VIOLATION',
  INVALID_LOCATION: 'INVALID_LOCATION',
} as const;
export type OutOfBoundsReason = keyof typeof OutOfBoundsReason;

export interface AcceptedLocation {
  expiration: string;
  detectedStateCode: string;
  /** `geolocate_in`: the seconds that the location still counts. */
  transaction: { gc_transaction: string; geolocate_in: number; user_id: string; [field: string]: unknown };
  coordinates?: { lat: number; lon: number } | null;
}

interface RejectedLocation {
  detectedStateCode: string;
  transaction: Record<string, unknown>;
}

export type ValidationResult = { success: true; data: AcceptedLocation } | { success: false; data: RejectedLocation };

/** The back-end's verdict, with the packet that it judged. */
export type GeoComplianceResult = ValidationResult & { packet?: string };

export type GeoComplianceState =
  | { status: 'idle' }
  | { status: 'checking'; reason: GeoComplianceCheckReason }
  | { status: 'in-bounds'; metadata: GeoComplianceResult | null }
  | { status: 'out-of-bounds'; reason: OutOfBoundsReason; metadata: GeoComplianceResult | null }
  | { status: 'error'; error: Error; metadata: GeoComplianceResult | null };

export type GeoStatus = GeoComplianceState['status'];

/** Nothing: the check ended without a verdict, as when the device may not be located or the player has left. */
export type CheckOutcome = GeoComplianceResult | Error | undefined;

type Unsubscribe = () => void;

export interface GeoComplianceAdapter {
  setSession(userId: string, sessionToken: string): void;
  start(): void;
  stop(): void;
  clear(): void;
  /** Returns at once; `onComplete` runs exactly once. */
  checkLocation(reason: GeoComplianceCheckReason, onComplete?: (outcome: CheckOutcome) => void): void;
  onInBounds(callback: () => void): Unsubscribe;
  onOutOfBounds(callback: (reason: OutOfBoundsReason) => void): Unsubscribe;
  onError(callback: (error: Error) => void): Unsubscribe;
  onCheckStarted(callback: (reason: GeoComplianceCheckReason) => void): Unsubscribe;
  onClear(callback: () => void): Unsubscribe;
  getResult(): Promise<GeoComplianceResult | undefined>;
}
