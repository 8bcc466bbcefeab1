/*
 * Checks the lookup of a single flag for a place named by its code, with `rawFetch` mocked so that
 * no request leaves the test. The cases cover the address and context that are sent, the default
 * after each kind of failure, and the early return without a request.
 */
import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';
import { evaluateFlagForJurisdiction } from './evaluateFlagForJurisdiction';

const rawFetch = jest.spyOn(ApiGatewayClient, 'rawFetch');
// The reset also clears recorded calls, so `calls[0]` and the not-called check see only their own
// test.
beforeEach(() => rawFetch.mockReset());

it('asks the service of the given place', async () => {
  rawFetch.mockResolvedValue(Response.json({ key: 'ff_casino', value: true }));
  expect(await evaluateFlagForJurisdiction('ff_casino', 'on')).toBe(true);
  const [url, init] = rawFetch.mock.calls[0]!;
  expect(url).toBe(`${featureFlagsApiUrl('on')}/ofrep/v1/evaluate/flags/ff_casino`);
  // The address takes the bare code `on`, while the context carries the targeting form `ca-on`.
  expect(JSON.parse(String(init?.body)).context).toMatchObject({ targetingKey: 'app', state: 'ca-on' });
});

// The refusal carries a value on purpose: a 500 has to give the default even when its body could
// be read.
it.each<[string, () => Promise<Response>]>([
  ['a refusal', async () => Response.json({ value: true }, { status: 500 })],
  ['an answer without a value', async () => Response.json({ key: 'ff_casino' })],
  ['an answer that can’t be read', async () => new Response('<html>')],
  ['a lost connection', () => Promise.reject(new TypeError('Network request failed'))],
])('gives the default after %s', async (_what, answer) => {
  rawFetch.mockImplementation(answer);
  expect(await evaluateFlagForJurisdiction('ff_casino', 'nj', 'unknown')).toBe('unknown');
});

it('asks nobody where there is no service', async () => {
  expect(await evaluateFlagForJurisdiction('ff_casino', '')).toBe(false);
  expect(rawFetch).not.toHaveBeenCalled();
});
