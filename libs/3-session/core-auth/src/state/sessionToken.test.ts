/*
 * Feeds the token reader malformed and readable tokens: the former must yield the same all-null
 * claims as no token, without throwing.
 */
import { parseSessionIdFromToken, parseSessionToken } from './sessionToken';

const url = (payload: string) => Buffer.from(payload, 'latin1').toString('base64url');
const NONE = parseSessionToken(null);

it.each([
  ['none', null],
  ['two parts', `a.${url('{"sid":"s"}')}`],
  ['four parts', `a.${url('{"sid":"s"}')}.b.c`],
  ['no Base64', 'a.%%%.b'],
  ['no JSON', `a.${url('{sid')}.b`],
  ['no record', `a.${url('null')}.b`],
])('reads no claims from a token with %s', (_, token) => {
  expect(parseSessionToken(token)).toEqual(NONE);
  expect(parseSessionIdFromToken(token)).toBeUndefined();
});

it('reads what is there, also without padding and with "-" and "_"', () => {
  const payload = url('{"eid":"~~~???>>>","sid":"s1","expiration":12}');
  // Guards the sample itself: without one of these characters, the translation back to plain
  // Base64 would go untested.
  expect(payload).toMatch(/[-_]/);
  expect(parseSessionToken(`a.${payload}.b`)).toEqual({
    ...NONE,
    externalId: '~~~???>>>',
    sid: 's1',
    expiration: 12,
  });
});
