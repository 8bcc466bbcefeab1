import type { EvaluationContext, JsonValue } from '@openfeature/web-sdk';
import type { FetchFunction } from '@varantis/core-networking';

export type FlagValues = ReadonlyMap<string, JsonValue>;

interface Evaluation {
  values: FlagValues;
  etag: string | null;
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

function post(send: FetchFunction, url: string, context: EvaluationContext, etag?: string | null): Promise<Response> {
  const headers: Record<string, string> = { 'Content-Type': 'application/json' };
  if (etag) headers['If-None-Match'] = etag;
  return send(url, { method: 'POST', headers, body: JSON.stringify({ context }) });
}

/** All flags in one request. `unchanged` for a 304, `missing` where the service has no such call. */
export async function evaluateAll(
  send: FetchFunction,
  baseUrl: string,
  context: EvaluationContext,
  etag: string | null,
): Promise<Evaluation | 'unchanged' | 'missing'> {
  const response = await post(send, `${baseUrl}/ofrep/v1/evaluate/flags`, context, etag);
  if (response.status === 304) return 'unchanged';
  if (response.status === 404 || response.status === 501) return 'missing';
  if (!response.ok) throw new Error(`The flag service answered ${response.status}`);
  // The error of the parser quotes the answer, which is nobody's business in a report.
  const body: unknown = await response.json().catch(() => null);
  if (!isRecord(body) || !Array.isArray(body.flags)) throw new Error('The flag service sent no list of flags');
  const values = new Map<string, JsonValue>();
  for (const flag of body.flags as unknown[]) {
    // An entry without a value is one that couldn't be evaluated: its readers keep their default.
    if (isRecord(flag) && typeof flag.key === 'string' && flag.value !== undefined) {
      values.set(flag.key, flag.value as JsonValue);
    }
  }
  return { values, etag: response.headers.get('etag') };
}

/** One request for each flag: only for a service that can't do better. */
export async function evaluateOneByOne(
  send: FetchFunction,
  baseUrl: string,
  context: EvaluationContext,
  keys: Iterable<string>,
): Promise<Evaluation> {
  const values = new Map<string, JsonValue>();
  await Promise.all(
    [...keys].map(async (key) => {
      const url = `${baseUrl}/ofrep/v1/evaluate/flags/${encodeURIComponent(key)}`;
      const response = await post(send, url, context);
      if (response.status === 404) return;
      if (!response.ok) throw new Error(`The flag service answered ${response.status}`);
      const body: unknown = await response.json();
      if (isRecord(body) && body.value !== undefined) values.set(key, body.value as JsonValue);
    }),
  );
  return { values, etag: null };
}
