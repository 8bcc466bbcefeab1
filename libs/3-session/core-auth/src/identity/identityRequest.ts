/*
 * Sends calls to the identity service and hands back the raw response or its JSON. `sendForJson`
 * builds on `sendIdentity`, which joins the address, turns a record into JSON text, logs the
 * request and passes it to `ApiGatewayClient` by method. A failed send is thrown on to the caller,
 * after the refusal's status and body were put on the error if the call asks for that.
 */
import { ApiGatewayClient } from '@varantis/core-networking';
import { redactLoginPayloadForLog, redactSensitiveJsonForLog } from '../state/debugLog';
import type { MfaHttpDebugLog } from './mfaHttpDebugLog';
import { resolvePamApiBaseUrl } from './mfaWire';

export interface IdentityCall {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  /** A record is sent as JSON, a text as it is. */
  body?: object | string;
  headers?: Record<string, string>;
  /** Reads the refusal's body onto the error, for the code screens and passkeys that sort by it. */
  keepErrorBody?: boolean;
  log?: MfaHttpDebugLog;
}

export const bearer = (sessionToken: string) => ({ Authorization: `Bearer ${sessionToken}` });

function headersForLog(headers: Record<string, string> = {}): Record<string, string> {
  // Masks a copy, because the same headers object is sent right after it was logged.
  return 'Authorization' in headers ? { ...headers, Authorization: 'Bearer [REDACTED]' } : headers;
}

// One-time codes travel in the query.
const urlForLog = (url: string) => url.replace(/([?&]code=)[^&]*/, '$1[REDACTED]');

/**
 * Changes the error in place, so that `sendIdentity` can rethrow the same object. An error without
 * a response stays as it was.
 */
async function attachErrorBody(error: unknown): Promise<void> {
  if (error === null || typeof error !== 'object' || !('response' in error)) return;
  const refusal = error as { response?: Response; status?: number; body?: unknown };
  if (!refusal.response) return;
  refusal.status ??= refusal.response.status;
  // Only `undefined` counts as missing here: a body of `null` already on the error is kept.
  if (refusal.body !== undefined) return;
  try {
    // From a copy: whoever wraps this error later reads the response itself.
    const text = await refusal.response.clone().text();
    // A text such as `{"a":1}` becomes a record, while `Not found` or an empty text fails to parse
    // and is kept as text.
    try {
      refusal.body = JSON.parse(text);
    } catch {
      refusal.body = text;
    }
  } catch {
    // An unreadable body leaves the status to speak.
  }
}

function dispatch(url: string, { method, headers }: IdentityCall, body?: string) {
  switch (method) {
    case 'GET':
      return ApiGatewayClient.get(url, headers);
    case 'POST':
      return ApiGatewayClient.post(url, body, headers);
    case 'PUT':
      return ApiGatewayClient.put(url, body, headers);
    case 'PATCH':
      return ApiGatewayClient.patch(url, body, headers);
    case 'DELETE':
      return ApiGatewayClient.delete(url, body, headers);
  }
}

export async function sendIdentity(baseUrl: string | (() => string), call: IdentityCall): Promise<Response> {
  const path = call.path.startsWith('/') ? call.path : `/${call.path}`;
  // With the base `/api/` and the path `passkey/credentials` this gives
  // `/api/identity/passkey/credentials`. A base given as a function is asked anew on each call.
  const url = `${resolvePamApiBaseUrl(baseUrl).replace(/\/$/, '')}/identity${path}`;
  const body = typeof call.body === 'object' ? JSON.stringify(call.body) : call.body;
  call.log?.('http request', {
    method: call.method,
    url: urlForLog(url),
    headers: headersForLog(call.headers),
    body: typeof call.body === 'object' ? redactLoginPayloadForLog(call.body) : call.body,
  });
  try {
    // Without `await` a rejection would pass this `try` by, and the error would get no body.
    return await dispatch(url, call, body);
  } catch (error) {
    if (call.keepErrorBody) await attachErrorBody(error);
    throw error;
  }
}

export async function sendForJson(baseUrl: string | (() => string), call: IdentityCall): Promise<unknown> {
  const response = await sendIdentity(baseUrl, call);
  // An empty answer or one that is not JSON rejects here, so calls with nothing to read use
  // `sendIdentity`.
  const data: unknown = await response.json();
  call.log?.('http response', {
    url: urlForLog(response.url ?? ''),
    status: response.status,
    body: redactSensitiveJsonForLog(data),
  });
  return data;
}
