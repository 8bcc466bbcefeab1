/** What ends a geolocation. An error event with another code is only a remark. */
export const GeoComplyErrorCodes = {
  UNEXPECTED_ERROR: 600,
  NOT_CERTIFIED_BINARIES: 601,
  NO_NETWORK_CONNECTION: 602,
  SERVER_COMMUNICATION_FAILED: 603,
  ACCOUNT_SUSPENDED: 604,
  SDK_ACCESS_SUSPENDED: 605,
  INVALID_LICENSE_DATA: 606,
  LICENSE_NOT_AUTHORIZED: 607,
  LICENSE_EXPIRED: 608,
  INVALID_CUSTOM_FIELDS: 609,
  GEOLOCATION_CANCELED_BY_OPERATOR: 610,
  LOCAL_SERVICE_UNAVAILABLE: 611,
  LOCAL_SERVICE_COMMUNICATION: 612,
  GEOLOCATION_IN_PROGRESS: 613,
  PERMISSIONS_NOT_GRANTED: 614,
  TRANSACTION_INTERRUPTED: 615,
  TRANSACTION_TIMEOUT: 616,
  LOCATION_SERVICES_DISABLED: 617,
  MANDATORY_REASON_CODE_MISSING: 618,
  INVALID_HMAC: 619,
  NO_MEMORY: 620,
  WRONG_OR_MISSING_PARAMETER: 621,
} as const;

export const IPChangeDetectionErrorCodes = {
  MYIP_SERVICE_STOPPED: 700,
  LICENSE_NOT_SET: 701,
  MYIP_CONFIG_NOT_DEFINED: 702,
  SSL_ERROR: 703,
  INVALID_IP_FORMAT: 704,
  NETWORK_CONNECTION_ERROR: 705,
  MYIP_SERVICE_HTTP_NOT_200: 706,
  MYIP_HOST_UNREACHABLE: 707,
  MYIP_SERVICE_TIMEOUT: 708,
  UNKNOWN_ERROR: 709,
} as const;

export class GeoComplySDKError extends Error {
  override name = 'GeoComplySDKError';
  /** The native SDK sends it as a text at times. */
  readonly code?: number | string;
  /** The SDK's own hint at whether another try can help. */
  readonly isNeedRetry?: boolean;
  override readonly cause: unknown;

  constructor(message: string, details: { code?: number | string; isNeedRetry?: boolean; cause?: unknown } = {}) {
    super(message);
    this.code = details.code;
    this.isNeedRetry = details.isNeedRetry;
    this.cause = details.cause;
  }
}

/** The web client's way to tell of an expired licence. */
export class GeoComplyLicenseError extends Error {
  override name = 'GeoComplyLicenseError';
}

export const hasSdkCode = (error: unknown, ...names: (keyof typeof GeoComplyErrorCodes)[]): boolean =>
  error instanceof GeoComplySDKError && names.some((name) => GeoComplyErrorCodes[name] === Number(error.code));
