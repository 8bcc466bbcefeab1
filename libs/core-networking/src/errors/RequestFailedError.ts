const reasonOf = (cause: unknown): string => {
  const name = (cause as { name?: unknown } | null | undefined)?.name;
  if (name === 'TimeoutError') return 'timeout';
  if (name === 'AbortError') return 'aborted';
  return 'failed';
};

/** No answer came. What stopped the request is its `cause`. */
export class RequestFailedError extends Error {
  override readonly name = 'RequestFailedError';
  override readonly cause: unknown;

  constructor(cause?: unknown) {
    super(`Network request ${reasonOf(cause)}`);
    this.cause = cause;
  }
}
