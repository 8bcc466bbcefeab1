const reasonOf = (cause: unknown): string => {
  const name = (cause as { name?: unknown } | null | undefined)?.name;
  if (name === 'TimeoutError') return 'timeout';
  if (name === 'AbortError') return 'aborted';
  return 'failed';
};

/**
 * `notSent`: the request never left the device, so repeating it is safe. `unknown`: the server may
 * have carried it out, so find out before repeating it or telling the player that it failed.
 */
export type Delivery = 'notSent' | 'unknown';

/** No answer came, or not all of it. What stopped the request is its `cause`. */
export class RequestFailedError extends Error {
  override readonly name = 'RequestFailedError';
  override readonly cause: unknown;

  constructor(
    cause?: unknown,
    readonly delivery: Delivery = 'unknown',
  ) {
    super(`Network request ${reasonOf(cause)}`);
    this.cause = cause;
  }
}
