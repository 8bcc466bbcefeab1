import type { ZodType } from 'zod';
import { RequestFailedError } from '../errors/RequestFailedError';
import { ResponseNotOKError } from '../errors/ResponseNotOKError';

/** The five ways in which a call to a service can end. */
export type Checked<T> =
  | { kind: 'ok'; data: T; response: Response }
  /** Answered with a status that says no. The body of `response` is unread. */
  | { kind: 'status'; status: number; response: Response; error: ResponseNotOKError }
  | { kind: 'noAnswer'; error: RequestFailedError }
  | { kind: 'noJson'; status: number; error: Error }
  /** JSON, but not the fields that the app counts on. */
  | { kind: 'wrongFields'; status: number; error: Error };

/**
 * Calls a service and sorts what comes back. It never rejects, so every caller decides by `kind`:
 *
 *   const answer = await fetchChecked(() => ApiGatewayClient.get(url), gamesSchema);
 */
export async function fetchChecked<T>(call: () => Promise<Response>, schema: ZodType<T>): Promise<Checked<T>> {
  let response: Response;
  try {
    response = await call();
  } catch (error) {
    if (error instanceof ResponseNotOKError) return notOk(error);
    return { kind: 'noAnswer', error: error instanceof RequestFailedError ? error : new RequestFailedError(error) };
  }
  // Clients without an error of their own hand back every status.
  if (!response.ok) return notOk(new ResponseNotOKError(response));

  let body: unknown;
  try {
    body = await response.json();
  } catch (error) {
    if (error instanceof RequestFailedError) return { kind: 'noAnswer', error };
    return { kind: 'noJson', status: response.status, error: error as Error };
  }
  const parsed = schema.safeParse(body);
  return parsed.success
    ? { kind: 'ok', data: parsed.data, response }
    : { kind: 'wrongFields', status: response.status, error: parsed.error };
}

const notOk = (error: ResponseNotOKError) =>
  ({ kind: 'status', status: error.response.status, response: error.response, error }) as const;
