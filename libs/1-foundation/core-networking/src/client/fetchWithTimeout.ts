import { RequestFailedError, type Delivery } from '../errors/RequestFailedError';

const DEFAULT_TIMEOUT_MS = 30_000;
const BODY_READERS = ['json', 'text', 'arrayBuffer', 'blob', 'bytes', 'formData'] as const;

export interface TimedRequestInit extends RequestInit {
  /** For the whole request, the response's body included. 30 s unless given; an upload needs more. */
  timeoutMs?: number;
}

const namedError = (name: string, message: string) => Object.assign(new Error(message), { name });

/**
 * The time limit and the abort signal of one request, over all its steps. The clock runs only while
 * a step is awaited, so a body that nobody reads leaves no timer behind.
 *
 * Each wait is ended here rather than by the aborted fetch: a phone's fetch does not pass on why it
 * was aborted, and its body readers don't listen to the signal.
 */
export class RequestDeadline {
  private remainingMs: number;
  private readonly signal: AbortSignal | null | undefined;
  private readonly connection = new AbortController();
  private delivery: Delivery = 'notSent';
  private failure: RequestFailedError | undefined;

  constructor({ timeoutMs = DEFAULT_TIMEOUT_MS, signal }: TimedRequestInit = {}) {
    this.remainingMs = timeoutMs;
    this.signal = signal;
  }

  /** Waiting for the headers counts against the limit too. Whatever stops the request becomes a `RequestFailedError`. */
  async send(
    url: RequestInfo | URL,
    { timeoutMs: _timeoutMs, ...init }: TimedRequestInit = {},
    buildHeaders?: () => Promise<HeadersInit>,
  ): Promise<Response> {
    const startedAt = performance.now();
    const response = await this.race(async () => {
      if (buildHeaders) init.headers = await buildHeaders();
      // The caller has been told that it was not sent.
      if (this.failure) throw this.failure;
      // From here on no error proves that the server got nothing, not even "offline".
      this.delivery = 'unknown';
      // oxlint-disable-next-line no-restricted-globals -- the one call of the platform's fetch
      return await fetch(url, { ...init, signal: this.connection.signal });
    }, this.remainingMs);
    this.remainingMs -= performance.now() - startedAt;
    return this.limitBody(response);
  }

  /**
   * A step that takes as long as the player does. Only the caller's signal cuts it short. While it lasts the
   * gateway holds the request back, so whoever gives up now has sent nothing on.
   */
  async waitUntimed<T>(step: () => Promise<T>): Promise<T> {
    const { delivery } = this;
    this.delivery = 'notSent';
    try {
      return await this.race(step);
    } finally {
      this.delivery = delivery;
    }
  }

  private limitBody(response: Response): Response {
    for (const name of BODY_READERS) {
      const read: (() => Promise<unknown>) | undefined = response[name];
      if (read) (response as Record<typeof name, unknown>)[name] = () => this.readBody(response, read);
    }
    const { clone } = response;
    response.clone = () => this.limitBody(clone.call(response));
    return response;
  }

  private async readBody(response: Response, read: () => Promise<unknown>): Promise<unknown> {
    // Reading twice is the caller's mistake, and no fault of the network.
    if (response.bodyUsed) return read.call(response);
    try {
      return await this.race(() => read.call(response), this.remainingMs);
    } catch (error) {
      // The body did arrive, but is no JSON.
      const { cause } = error as RequestFailedError;
      throw (cause as Error | undefined)?.name === 'SyntaxError' ? cause : error;
    }
  }

  private async race<T>(step: () => Promise<T>, limitMs?: number): Promise<T> {
    const { signal } = this;
    if (this.failure) throw this.failure;
    if (signal?.aborted) throw this.giveUp(this.abortCause());

    let timer: ReturnType<typeof setTimeout> | undefined;
    let stopListening: (() => void) | undefined;
    try {
      return await new Promise<T>((resolve, reject) => {
        if (signal) {
          const onAbort = () => reject(this.giveUp(this.abortCause()));
          signal.addEventListener('abort', onAbort);
          stopListening = () => signal.removeEventListener('abort', onAbort);
        }
        if (limitMs !== undefined) {
          timer = setTimeout(
            () => reject(this.giveUp(namedError('TimeoutError', 'The time limit has passed'))),
            Math.max(0, Math.ceil(limitMs)),
          );
        }
        step().then(resolve, reject);
      });
    } catch (error) {
      // Never the delivery of another request, such as the one for a token, that failed within this step.
      throw this.failure ?? new RequestFailedError(error, this.delivery);
    } finally {
      clearTimeout(timer);
      stopListening?.();
    }
  }

  private abortCause(): unknown {
    return this.signal?.reason ?? namedError('AbortError', 'The request was aborted');
  }

  private giveUp(cause: unknown): RequestFailedError {
    this.failure ??= new RequestFailedError(cause, this.delivery);
    this.connection.abort();
    return this.failure;
  }
}

/**
 * `fetch` for requests outside the gateway. Resolves whatever the status; without a response, or
 * without its body in time, the call or the body reader rejects with `RequestFailedError`.
 */
export const fetchWithTimeout = (url: string, init?: TimedRequestInit): Promise<Response> =>
  new RequestDeadline(init).send(url, init);
