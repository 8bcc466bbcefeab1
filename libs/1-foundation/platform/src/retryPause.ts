/**
 * How long to wait after so many failures in a row: each pause is twice the one before. Whatever is tried again by
 * itself waits by this, so that a service that is down isn't asked without end.
 */
export const retryPause = (failures: number, firstMs = 1000, longestMs = 30_000): number =>
  Math.min(firstMs * 2 ** failures, longestMs);
