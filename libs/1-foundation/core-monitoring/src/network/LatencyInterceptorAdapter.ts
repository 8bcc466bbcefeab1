/*
 * Wraps another adapter and hands a measurement of each request to a callback, whether the request
 * is answered or fails. The response or the error reaches the caller as it came, and nothing that
 * the callback throws gets through. `createLatencyInterceptor` ties the callback to the shared
 * monitor, which decides what is worth a report.
 */
import type { FetchAdapter } from './FetchAdapter';
import { NetworkLatencyMonitor, type RequestMeasurement } from './NetworkLatencyMonitor';

function urlOf(input: RequestInfo | URL): string {
  if (typeof input === 'string') return input;
  // A `Request` carries `url`; a `URL` object doesn't and becomes text below.
  if (typeof input === 'object' && 'url' in input) return input.url;
  return String(input);
}

/**
 * 0 stands for no body, -1 for one whose size can't be read here, such as `FormData`.
 */
function sizeOf(body: unknown): number {
  if (body === undefined || body === null) return 0;
  if (typeof body === 'string') return body.length;
  if (body instanceof ArrayBuffer || ArrayBuffer.isView(body)) return body.byteLength;
  if (typeof Blob !== 'undefined' && body instanceof Blob) return body.size;
  if (typeof URLSearchParams !== 'undefined' && body instanceof URLSearchParams) return body.toString().length;
  return -1;
}

/** Times everything below it: the bot-control token, a challenge and the repeated request included. */
export class LatencyInterceptorAdapter implements FetchAdapter {
  constructor(
    readonly inner: FetchAdapter,
    readonly onRequestComplete: (measurement: RequestMeasurement) => void,
  ) {}

  async fetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
    const startedAt = performance.now();
    const measure = (status: number, responseSizeBytes?: number): void => {
      try {
        const measurement: RequestMeasurement = {
          url: urlOf(input),
          method: init?.method ?? 'GET',
          status,
          durationMs: performance.now() - startedAt,
          requestSizeBytes: sizeOf(init?.body),
        };
        // Left off when unknown, so a failed request has no such property at all.
        if (responseSizeBytes !== undefined) measurement.responseSizeBytes = responseSizeBytes;
        this.onRequestComplete(measurement);
      } catch {
        // What goes wrong with a measurement is no business of the request.
      }
    };

    let response: Response;
    try {
      response = await this.inner.fetch(input, init);
    } catch (error) {
      measure(0);
      throw error;
    }
    // Read from the header, so the body stays unread for the caller. A missing or unreadable
    // length gives 0.
    measure(response.status, Number.parseInt(response.headers?.get('content-length') ?? '0', 10) || 0);
    return response;
  }
}

export function createLatencyInterceptor(inner: FetchAdapter): LatencyInterceptorAdapter {
  // The monitor is looked up at each request, so building the adapter doesn't create it.
  return new LatencyInterceptorAdapter(inner, (measurement) =>
    NetworkLatencyMonitor.getInstance().recordRequest(measurement),
  );
}
