/*
 * Checks what GatewayClient sends and what it makes of the answers, with a recording adapter in
 * place of the network. That adapter sits beneath header merging, so each test acts on the client
 * and then reads the finished request from the record. Every setUp builds a new client, but the
 * platform's time outlives a client, so the test that relies on it clears it before and after.
 */
import { forgetPlatformTimeForTests, platformNow } from '@varantis/platform';
import { RequestFailedError } from '../errors/RequestFailedError';
import { ResponseNotOKError } from '../errors/ResponseNotOKError';
import { GatewayClient } from './ApiGatewayClient';
import { createFetchFromClient } from './createFetchFromClient';

/**
 * The answer is a function, so that by default each request gets a new Response: a body can be
 * read only once.
 */
function setUp(answer: () => Response | Promise<Response> = () => new Response('{}')) {
  const sent: { url: string; init: RequestInit; headers: Record<string, string> }[] = [];
  const client = new GatewayClient({
    fetch: async (url, init = {}) => {
      sent.push({ url: String(url), init, headers: init.headers as Record<string, string> });
      return answer();
    },
  });
  return { client, sent, last: () => sent.at(-1)! };
}

const url = 'https://gateway.example/path';

describe('headers', () => {
  it("lays those of a request over the client's own in any spelling, for that request only", async () => {
    const { client, last } = setUp();
    client.setDeviceId('device');
    client.setAuthToken('session');
    await client.get(url, { authorization: 'Bearer other' });
    // The exact match also proves that the lower-case name left no second entry: the value is
    // replaced under the client's spelling. Without a body no content type is added.
    expect(last().headers).toEqual({
      Accept: 'application/json',
      'X-Unique-Device-Id': 'device',
      Authorization: 'Bearer other',
    });
    // Empty is a value and replaces the session; merging skips only null and undefined.
    await client.get(url, { Authorization: '' });
    expect(last().headers.Authorization).toBe('');
    await client.get(url);
    expect(last().headers.Authorization).toBe('Bearer session');
  });

  // The first two names are already in the client's map, so its spelling stays. The third isn't,
  // so the request's spelling is kept, and it stops the default JSON type from being added beside
  // it.
  it.each([
    ['ACCEPT', 'Accept'],
    ['X-UNIQUE-DEVICE-ID', 'X-Unique-Device-Id'],
    ['Content-type', 'Content-type'],
  ])('sends %s once, as %s', async (given, kept) => {
    const { client, last } = setUp();
    client.setDeviceId('device');
    await client.post(url, '{}', { [given]: 'own' });
    const spellings = Object.entries(last().headers).filter(([name]) => name.toLowerCase() === given.toLowerCase());
    expect(spellings).toEqual([[kept, 'own']]);
  });

  it.each([null, '', undefined])('leaves an empty authorization for the token %p', (token) => {
    const { client } = setUp();
    client.setAuthToken('session');
    // The session set before shows that the token is really cleared: a null header would be
    // skipped in merging, so the client stores an empty text instead.
    client.setAuthToken(token);
    expect(client.getHeaders().Authorization).toBe('');
  });

  it('hands out a copy', () => {
    const { client } = setUp();
    client.setAuthToken('session');
    client.getHeaders().Authorization = 'changed';
    expect(client.getHeaders().Authorization).toBe('Bearer session');
  });

  it('names the type of a text and never that of a form', async () => {
    const { client, last } = setUp();
    await client.post(url, '{"a":1}');
    expect(last().headers['Content-Type']).toBe('application/json');
    await client.post(url, '<p>', { 'content-type': 'text/html' });
    expect(last().headers).toMatchObject({ 'content-type': 'text/html' });
    expect(last().headers).not.toHaveProperty('Content-Type');
    await client.postFormData(url, new FormData());
    expect(Object.keys(last().headers).join().toLowerCase()).not.toContain('content-type');
  });
});

describe('answers', () => {
  // These responses carry no status text of their own, so the words come from the number; 599 has
  // none and the message ends there.
  it.each([
    [401, 'HTTP 401 Unauthorized'],
    [404, 'HTTP 404 Not Found'],
    [409, 'HTTP 409 Conflict'],
    [599, 'HTTP 599'],
  ])('raises %i after every interceptor has seen it, its body unread', async (status, message) => {
    const { client } = setUp(() => new Response('{"errors":[]}', { status }));
    const seen: number[] = [];
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    // Registered first, so that its throw would keep the next interceptor from running if the
    // client didn't catch it. The warning that the client then writes is muted above.
    client.registerResponseInterceptor(() => {
      throw new Error('a broken interceptor');
    });
    client.registerResponseInterceptor((response) => seen.push(response.status));
    const error: ResponseNotOKError = await client.get(url).catch((caught) => caught);
    expect(error).toBeInstanceOf(ResponseNotOKError);
    expect(error.message).toBe(message);
    // Cloning throws once a body has been read, so this also proves that nobody read it.
    expect(await error.response.clone().json()).toEqual({ errors: [] });
    expect(seen).toEqual([status]);
  });

  it("tell the platform's time, unless they come from a cache of hours ago", async () => {
    forgetPlatformTimeForTests();
    const noon = Date.parse('2026-12-29T12:00:00Z');
    let date = noon;
    const { client } = setUp(() => new Response('{}', { headers: { date: new Date(date).toUTCString() } }));
    await client.get(url);
    // The second answer is dated 09:00, three hours before the first. As a GET it may come from a
    // cache, so it must not turn the time back from noon.
    date -= 3 * 3_600_000;
    await client.get(url);
    expect(platformNow()).toBeGreaterThanOrEqual(noon);
    forgetPlatformTimeForTests();
  });

  it('raises a network failure when none comes', async () => {
    const cause = new TypeError('no route');
    const { client } = setUp(() => Promise.reject(cause));
    const error: RequestFailedError = await client.get(url).catch((caught) => caught);
    expect(error).toBeInstanceOf(RequestFailedError);
    expect([error.name, error.message, error.cause]).toEqual(['RequestFailedError', 'Network request failed', cause]);
  });

  it("comes back from a raw request whatever its status, without the client's headers", async () => {
    const { client, last } = setUp(() => new Response('', { status: 500 }));
    client.setAuthToken('session');
    // A raw request passes by the merging of headers and the check of the status, so the 500
    // resolves and the session isn't sent.
    expect((await client.rawFetch(url, { method: 'POST', headers: { a: 'b' } })).status).toBe(500);
    expect(last().init).toEqual({ method: 'POST', headers: { a: 'b' } });
  });

  it('comes back from the fetch function of a client, with its headers', async () => {
    // A 304 isn't ok, so get would raise it. It may only be built with a null body.
    const { client, last } = setUp(() => new Response(null, { status: 304 }));
    client.setAuthToken('session');
    const response = await createFetchFromClient(client)(url, { headers: new Headers({ 'If-None-Match': '"1"' }) });
    expect(response.status).toBe(304);
    // Headers hands its names out in lower case, hence the spelling here.
    expect(last().headers).toMatchObject({ Authorization: 'Bearer session', 'if-none-match': '"1"' });
  });
});
