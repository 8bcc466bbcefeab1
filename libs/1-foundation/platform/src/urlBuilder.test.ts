/*
 * Checks how a base and a path are joined: slashes at the seam, an empty path, queries on both
 * sides and a segment that must stay encoded.
 */
import { UrlBuilder } from './urlBuilder';

test.each([
  ['http://localhost:4600/gateway', 'v1/games', 'http://localhost:4600/gateway/v1/games'],
  ['http://localhost:4600/gateway/', '/v1/games', 'http://localhost:4600/gateway/v1/games'],
  ['https://api.example', 'v1', 'https://api.example/v1'],
  ['https://api.example/a', '', 'https://api.example/a'],
  ['https://api.example/a?x=1', 'b?y=2', 'https://api.example/a/b?x=1&y=2'],
  ['https://api.example/a', 'https%3A%2F%2Fevil.example', 'https://api.example/a/https%3A%2F%2Fevil.example'],
])('%s and %s give one address', (base, path, expected) => {
  expect(new UrlBuilder(base).buildUrl(path).toString()).toBe(expected);
});

test('the text of an address feeds the next builder, with its query', () => {
  const url = new UrlBuilder('https://api.example/').buildUrl('casino');
  url.searchParams.set('state', 'nj');
  // The query is split off the base before `games` is appended, so `state=nj` ends up behind the
  // longer path instead of in its middle.
  expect(new UrlBuilder(url.toString()).buildUrl('games').toString()).toBe('https://api.example/casino/games?state=nj');
});
