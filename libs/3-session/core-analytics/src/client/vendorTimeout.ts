/** A service that never answers must not hold back an event that only asked it for a detail. */
export const VENDOR_TIMEOUT_MS = 5000;
