import { statusName } from './statusName';

/**
 * The back-end answered, but not with what was asked for. The body of `response` is unread: clone it
 * before reading, since others may want it too.
 *
 * Callers sort failures by the words of the message. It names the status and never the address, and
 * none of its words may sound like a lost connection.
 */
export class ResponseNotOKError extends Error {
  override readonly name = 'ResponseNotOKError';

  constructor(readonly response: Response) {
    super(`HTTP ${response.status} ${statusName(response.status)}`.trimEnd());
  }
}

const statusOf = (error: unknown): number => (error instanceof ResponseNotOKError ? error.response.status : 0);

/** What was asked for doesn't exist. The connection is fine. */
export const isNotFound = (error: unknown): boolean => statusOf(error) === 404;

/** The same request would get the same answer, unless the service was only busy. */
export const isRefused = (error: unknown): boolean => {
  const status = statusOf(error);
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
};
