/**
 * Gives location failures a cause from a fixed set, so that callers can choose by `errorCause` and
 * not by message text. The subclass shares "PERMISSION_DENIED" with other refusals, and
 * `instanceof` tells it apart. `causeOf` gives "UNKNOWN" for whatever is no `GeoComplianceError`.
 */
export const GeoComplianceErrorCause = {
  PERMISSION_DENIED: 'PERMISSION_DENIED',
  NETWORK_UNREACHABLE: 'NETWORK_UNREACHABLE',
  NOT_INITIALIZED: 'NOT_INITIALIZED',
  ALREADY_INITIALIZED: 'ALREADY_INITIALIZED',
  SOFTWARE_UNAVAILABLE: 'SOFTWARE_UNAVAILABLE',
  UNKNOWN: 'UNKNOWN',
} as const;
export type GeoComplianceErrorCause = keyof typeof GeoComplianceErrorCause;

export class GeoComplianceError extends Error {
  override name = 'GeoComplianceError';
  override readonly cause: unknown;

  constructor(
    readonly errorCause: GeoComplianceErrorCause,
    message: string,
    cause?: unknown,
  ) {
    super(message);
    this.cause = cause;
  }
}

export class LocationServicesDisabledError extends GeoComplianceError {
  override name = 'LocationServicesDisabledError';

  constructor(message = 'OS location services are disabled', cause?: unknown) {
    super('PERMISSION_DENIED', message, cause);
  }
}

export const causeOf = (error: unknown): GeoComplianceErrorCause =>
  error instanceof GeoComplianceError ? error.errorCause : 'UNKNOWN';
