/*
 * Covers the way from a measured request to a reported event: the limits on duration, the rate
 * limit for each endpoint, the cleaning of addresses and the adapter that measures. The monitor is
 * one shared instance, so its settings carry over from test to test, and its memory of reported
 * endpoints has to be cleared by stopping it.
 */
import { monitoring } from '../facade/monitoring';
import { LatencyInterceptorAdapter } from './LatencyInterceptorAdapter';
import {
  NetworkLatencyMonitor,
  type RequestMeasurement,
  startNetworkLatencyMonitor,
  stopNetworkLatencyMonitor,
  updateNetworkLatencyMonitorConfig,
} from './NetworkLatencyMonitor';
import { sanitizeEndpoint } from './sanitizeEndpoint';

const monitor = NetworkLatencyMonitor.getInstance({ thresholdMs: 3000, rateLimitIntervalMs: 30000 });
let capture: jest.SpyInstance;

beforeEach(() => {
  capture = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  // Stopping forgets the endpoints reported so far. Without it, the address that most tests share
  // would still be rate limited.
  stopNetworkLatencyMonitor();
  startNetworkLatencyMonitor();
});

/**
 * 4000 ms lies above the threshold of 3000, so a call without changes is reported unless the rate
 * limit holds it back.
 */
const slow = (over: Partial<RequestMeasurement> = {}) =>
  monitor.recordRequest({
    url: 'https://a.b/c',
    method: 'GET',
    status: 200,
    durationMs: 4000,
    requestSizeBytes: 0,
    ...over,
  });

// The two limits differ at the edge: exactly 3000 is not yet slow, while exactly 60000 still
// counts.
it.each([
  [3000, 0],
  [3000.5, 1],
  [60000, 1],
  [60000.5, 0],
])('reports a request of %p ms %i times', (durationMs, times) => {
  slow({ durationMs });
  expect(capture).toHaveBeenCalledTimes(times);
});

it('reports an endpoint once in an interval, whoever asked', () => {
  slow({ url: 'https://a.b/players/123/balance?x=1' });
  // Another player and another method, yet the same endpoint once the number is replaced by
  // `{id}`.
  slow({ url: 'https://a.b/players/456/balance', method: 'POST' });
  expect(capture.mock.calls.map(([event]) => event.screen)).toEqual(['/players/{id}/balance']);
  // Exactly one interval later is enough, as only a shorter gap is held back.
  jest.advanceTimersByTime(30000);
  slow({ url: 'https://a.b/players/123/balance' });
  expect(capture).toHaveBeenCalledTimes(2);
});

it('takes another threshold while it runs, and reports nothing once it is stopped', () => {
  updateNetworkLatencyMonitorConfig({ thresholdMs: 5000 });
  slow();
  expect(capture).not.toHaveBeenCalled();
  updateNetworkLatencyMonitorConfig({ thresholdMs: 3000 });
  stopNetworkLatencyMonitor();
  slow();
  expect(capture).not.toHaveBeenCalled();
});

// `p0` to `p99` fill the map. `p100` finds it full, empties it and is the only one kept, which
// makes 101 reports. Then `p0` is reported again and `p100` is not: 102.
it('forgets its endpoints when there are a hundred', () => {
  for (let i = 0; i < 101; i += 1) slow({ url: `https://a.b/p${i}` });
  slow({ url: 'https://a.b/p0' });
  slow({ url: 'https://a.b/p100' });
  expect(capture).toHaveBeenCalledTimes(102);
});

// Status 0 counts as a failure, and `resB` is missing there because JSON leaves out undefined
// values.
it.each([
  [{ status: 404, responseSizeBytes: 9 }, 'Failure', '{"method":"GET","status":404,"reqB":0,"resB":9}'],
  [{ status: 204, responseSizeBytes: 0 }, 'Success', '{"method":"GET","status":204,"reqB":0,"resB":0}'],
  [{ status: 0 }, 'Failure', '{"method":"GET","status":0,"reqB":0}'],
])('tells how %p ended', (over, result, context) => {
  slow(over);
  expect(capture).toHaveBeenCalledWith(expect.objectContaining({ result, context }));
});

// `007` is all digits and goes, `12AB` is neither digits nor a UUID and stays. Query and fragment
// are no part of the path.
it.each([
  ['https://a.b/', '/'],
  ['no address', 'unknown'],
  ['https://a.b/v2/007/12AB/0A1b2c3d-1111-2222-3333-444455556666?q=1#f', '/v2/{id}/12AB/{id}'],
])('cleans %p', (url, endpoint) => expect(sanitizeEndpoint(url)).toBe(endpoint));

it('measures a request without touching its outcome', async () => {
  const seen: RequestMeasurement[] = [];
  const failure = new Error('no answer');
  const adapter = new LatencyInterceptorAdapter(
    {
      fetch: async (url) =>
        url === 'bad' ? Promise.reject(failure) : new Response('', { headers: { 'content-length': '12' } }),
    },
    (measurement) => {
      seen.push(measurement);
      // Thrown after the measurement is stored, to show that neither the response nor the
      // rejection changes.
      throw new Error('a broken monitor');
    },
  );
  await expect(adapter.fetch('good', { method: 'POST', body: 'four' })).resolves.toMatchObject({ status: 200 });
  // The very same error object has to come back, not a wrapped one.
  await expect(adapter.fetch('bad', { body: new FormData() })).rejects.toBe(failure);
  expect(seen).toEqual([
    expect.objectContaining({ url: 'good', method: 'POST', status: 200, requestSizeBytes: 4, responseSizeBytes: 12 }),
    expect.objectContaining({ url: 'bad', method: 'GET', status: 0, requestSizeBytes: -1 }),
  ]);
  expect(seen[1]).not.toHaveProperty('responseSizeBytes');
});
