/*
 * Feeds fetchChecked one faked call for each way an answer can end, and checks which ids
 * pathSegment encodes and which it refuses.
 */
import { z } from 'zod';
import { ResponseNotOKError } from '../errors/ResponseNotOKError';
import { fetchChecked } from './fetchChecked';
import { pathSegment } from './pathSegment';

const schema = z.object({ id: z.number() });
/**
 * Builds the Response inside the call, because a body can be read only once.
 */
const answer =
  (body: string, status = 200) =>
  async () =>
    new Response(body, { status });

// The 409 row rejects as a client with its own error does, the 404 row resolves; both must end as
// 'status'.
it.each([
  ['ok', answer('{"id":1}'), { data: { id: 1 } }],
  ['status', answer('{}', 404), { status: 404 }],
  ['status', () => Promise.reject(new ResponseNotOKError(new Response('{}', { status: 409 }))), { status: 409 }],
  ['noAnswer', () => Promise.reject(new TypeError('no route')), {}],
  ['noJson', answer('<html>'), { status: 200 }],
  ['noJson', answer(''), { status: 200 }],
  ['wrongFields', answer('{"id":"1"}'), { status: 200 }],
] as const)('sorts an answer as %s', async (kind, call, rest) => {
  // Matches in part: `response` and `error` are left unchecked.
  expect(await fetchChecked(call, schema)).toMatchObject({ kind, ...rest });
});

it.each([
  ['a/b?c', 'a%2Fb%3Fc'],
  [7, '7'],
])('keeps the id %p in one segment', (id, segment) => expect(pathSegment(id)).toBe(segment));

it.each(['', '.', '..'])('refuses %p as an id', (id) => expect(() => pathSegment(id)).toThrow());
