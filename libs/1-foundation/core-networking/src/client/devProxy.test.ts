/*
 * Checks which address reaches the inner adapter. The proxy origin is shared by the whole module,
 * so it is cleared after each test.
 */
import { DevProxyFetchAdapter, setDevProxyOrigin } from './devProxy';

afterEach(() => setDevProxyOrigin(null));

// A slash ending the origin is dropped, and an address without scheme and host stays as it is.
it.each([
  [null, 'https://gw.example/a/b?c=1', 'https://gw.example/a/b?c=1'],
  ['http://localhost:9000/', 'https://gw.example/a/b?c=1', 'http://localhost:9000/a/b?c=1'],
  ['http://localhost:9000', 'https://gw.example', 'http://localhost:9000'],
  ['http://localhost:9000', '/a/b', '/a/b'],
])('with the proxy %p "%s" is fetched from "%s"', async (origin, url, fetched) => {
  const fetch = jest.fn(async () => new Response());
  setDevProxyOrigin(origin);
  await new DevProxyFetchAdapter({ fetch }).fetch(url, { method: 'POST' });
  expect(fetch).toHaveBeenCalledWith(fetched, { method: 'POST' });
});
