import type { FetchAdapter } from '@varantis/core-monitoring';
import { RequestFailedError } from '../errors/RequestFailedError';
import { ResponseNotOKError } from '../errors/ResponseNotOKError';
import type { TimedRequestInit } from './fetchWithTimeout';
import { hasHeader, mergeHeaders, type HeaderMap } from './headers';

/** JSON text, the empty text, or nothing. */
type RequestBody = string | null;
export type RequestOptions = Pick<TimedRequestInit, 'signal' | 'timeoutMs'>;
type ResponseInterceptor = (response: Response) => void;

/** A client with headers of its own, a chain of adapters, and listeners for every response. */
export class CoreNetworking {
  private headers: HeaderMap;
  private readonly interceptors: ResponseInterceptor[] = [];

  constructor(
    private readonly adapter: FetchAdapter,
    defaultHeaders: HeaderMap = {},
  ) {
    this.headers = { ...defaultHeaders };
  }

  get(url: string, headers?: HeaderMap, options?: AbortSignal | RequestOptions): Promise<Response> {
    return this.send('GET', url, undefined, headers, options && 'aborted' in options ? { signal: options } : options);
  }

  post(url: string, body?: RequestBody, headers?: HeaderMap, options?: RequestOptions): Promise<Response> {
    return this.send('POST', url, body, headers, options);
  }

  put(url: string, body?: RequestBody, headers?: HeaderMap, options?: RequestOptions): Promise<Response> {
    return this.send('PUT', url, body, headers, options);
  }

  patch(url: string, body?: RequestBody, headers?: HeaderMap, options?: RequestOptions): Promise<Response> {
    return this.send('PATCH', url, body, headers, options);
  }

  delete(url: string, body?: RequestBody, headers?: HeaderMap, options?: RequestOptions): Promise<Response> {
    return this.send('DELETE', url, body, headers, options);
  }

  postFormData(url: string, formData: FormData, headers?: HeaderMap, options?: RequestOptions): Promise<Response> {
    return this.send('POST', url, formData, headers, options);
  }

  /** Sends exactly this request, without the client's headers, and hands back any response. */
  async rawFetch(url: string, init?: TimedRequestInit): Promise<Response> {
    let response: Response;
    try {
      response = await this.adapter.fetch(url, init);
    } catch (error) {
      throw error instanceof RequestFailedError ? error : new RequestFailedError(error);
    }
    for (const interceptor of this.interceptors) {
      try {
        interceptor(response);
      } catch (error) {
        console.warn('[core-networking] A response interceptor failed:', error);
      }
    }
    return response;
  }

  /** A copy: whoever changes it changes no request. */
  getHeaders(): HeaderMap {
    return { ...this.headers };
  }

  setHeaders(headers: Partial<HeaderMap>): void {
    this.headers = mergeHeaders(this.headers, headers as HeaderMap);
  }

  /** The function sees the status, address and headers of every response; the body isn't its to read. */
  registerResponseInterceptor(interceptor: ResponseInterceptor): void {
    this.interceptors.push(interceptor);
  }

  private async send(
    method: string,
    url: string,
    body: RequestBody | FormData | undefined,
    perRequest?: HeaderMap,
    { signal, timeoutMs }: RequestOptions = {},
  ): Promise<Response> {
    const headers = mergeHeaders(this.headers, perRequest);
    // Only a text is JSON: a form names its own type, with the boundary that parts it.
    if (typeof body === 'string' && body && !hasHeader(headers, 'content-type')) {
      headers['Content-Type'] = 'application/json';
    }
    const init: TimedRequestInit = { method, headers };
    if (body !== undefined && body !== null) init.body = body;
    if (signal) init.signal = signal;
    if (timeoutMs !== undefined) init.timeoutMs = timeoutMs;

    const response = await this.rawFetch(url, init);
    if (!response.ok) throw new ResponseNotOKError(response);
    return response;
  }
}
