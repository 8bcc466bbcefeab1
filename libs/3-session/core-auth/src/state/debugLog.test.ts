/*
 * Pins both log redactors: nested secrets give way to a marker while harmless and null values
 * survive, and nesting past the limit is cut.
 */
import { redactLoginPayloadForLog, redactSensitiveJsonForLog } from './debugLog';

it('replaces secrets under every spelling of their key', () => {
  const value = { list: [{ refresh_token: 'a', 'X-Auth-Token': 'b', AUTHORIZATION: 'c', name: 'n', at: null }] };
  expect(redactSensitiveJsonForLog(value)).toEqual({
    list: [
      { refresh_token: '[REDACTED]', 'X-Auth-Token': '[REDACTED]', AUTHORIZATION: '[REDACTED]', name: 'n', at: null },
    ],
  });
  expect(redactLoginPayloadForLog({ username: 'u', password: 'p' })).toEqual({ username: 'u', password: '[REDACTED]' });
});

it('cuts off what is nested too deeply', () => {
  let value: unknown = 'deep';
  // The innermost of the twelve wrappers sits at depth 11, one past the limit.
  for (let depth = 0; depth < 12; depth += 1) value = { value };
  expect(JSON.stringify(redactSensitiveJsonForLog(value))).toContain('[MaxDepth]');
});
