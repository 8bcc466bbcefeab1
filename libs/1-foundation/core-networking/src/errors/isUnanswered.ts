import { RequestFailedError } from './RequestFailedError';
import { ResponseNotOKError } from './ResponseNotOKError';

/** What reading an answer fails with: it is no JSON, or lacks the fields that the app counts on. */
const UNREADABLE = ['SyntaxError', 'ZodError', 'TypeError'];

/**
 * The service may have carried the request out all the same: no answer came, the answer is the trouble of a
 * server on the way, or it is a success that can't be read. An error of a feature's own is judged by its
 * `cause`; without one it is the feature's reading of a refusal.
 */
export function isUnanswered(error: unknown): boolean {
  if (error instanceof RequestFailedError) return error.delivery === 'unknown';
  if (error instanceof ResponseNotOKError) return error.response.status >= 500 || error.response.status === 408;
  if (!(error instanceof Error)) return false;
  return error.cause === undefined ? UNREADABLE.includes(error.name) : isUnanswered(error.cause);
}
