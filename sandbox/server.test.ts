/** @jest-environment node */
import { mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { request, type IncomingHttpHeaders } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { startSandbox, type Sandbox } from './server';

const VERA = 'vera@sandbox.test';
/**
 * The handshake's key has to be base64 of 16 bytes, or the upgrade is refused for its form and not
 * for its origin.
 */
const SOCKET = {
  connection: 'upgrade',
  upgrade: 'websocket',
  'sec-websocket-version': '13',
  'sec-websocket-key': Buffer.alloc(16).toString('base64'),
};
/**
 * One folder serves all tests of the run, so files that a test adds stay until the end.
 */
const webFolder = mkdtempSync(join(tmpdir(), 'web-'));
let sandbox: Sandbox;

/** A connection that ends without a response has the status 0. */
function call(path: string, headers: Record<string, string> = {}, body?: object) {
  // Never rejects on a failed connection, so that a refusal can be compared like any other status.
  // A body, even an empty object, makes the call a POST.
  return new Promise<{ status?: number; headers?: IncomingHttpHeaders; bytes: Buffer }>((resolve) => {
    const { port } = new URL(sandbox.origin);
    const bytes = Buffer.alloc(0);
    // Connects to the loopback address whatever the `host` header says, which lets a test pose as
    // any host. Without an agent each call has its own connection.
    request({ host: '127.0.0.1', port, path, headers, method: body ? 'POST' : 'GET', agent: false })
      .on('response', async (response) =>
        resolve({
          status: response.statusCode,
          headers: response.headers,
          bytes: Buffer.concat(await response.toArray()),
        }),
      )
      .on('upgrade', () => resolve({ status: 101, bytes }))
      .on('error', () => resolve({ status: 0, bytes }))
      .end(body && JSON.stringify(body));
  });
}
const json = async (path: string, body?: object) => JSON.parse(String((await call(path, {}, body)).bytes));

beforeEach(async () => {
  jest.useRealTimers();
  writeFileSync(join(webFolder, 'index.html'), '<head></head>');
  // With the clock frozen, time moves only when a test moves it, so entries can be compared by
  // their exact time.
  sandbox = await startSandbox({ webFolder, clock: { frozen: true } });
});
afterEach(() => sandbox.close());
afterAll(() => rmSync(webFolder, { recursive: true }));

// "%73" is an escaped "s": the escaped paths must get the same answer as the plain ones. A host
// that merely begins with "localhost" is refused. Status 0 means that the socket was destroyed
// unanswered, as for "//", which can't be parsed as a URL.
it.each<[string, Record<string, string>, number]>([
  ['/sandbox/requests', {}, 200],
  ['/sandbox/requests', { origin: 'http://localhost:8081' }, 200],
  ['/sandbox/requests', { origin: 'https://evil.example' }, 403],
  ['/%73andbox/requests', { origin: 'https://evil.example' }, 403],
  ['/sandbox/flags', { origin: 'null' }, 403],
  ['/sandbox/requests', { origin: 'http://help.localhost:4600' }, 403],
  ['/sandbox/requests', { host: 'evil.example' }, 403],
  ['/splash/us/location/region', { host: 'localhost.evil.example' }, 403],
  ['/splash/us/location/region', { host: '10.0.2.2:4600' }, 403],
  ['/sites/help/support', {}, 404],
  ['/%73ites/help/support', { host: 'localhost' }, 404],
  ['/pam', { ...SOCKET, origin: 'http://games.localhost:4600' }, 101],
  ['/pam', { ...SOCKET, origin: 'https://evil.example' }, 0],
  ['/pam', { ...SOCKET, host: 'evil.example' }, 0],
  ['//', SOCKET, 0],
])('%s with %j gets %i', async (path, headers, status) => {
  expect((await call(path, headers)).status).toBe(status);
});

it('serves only its pages on a site’s host, and lets them call the gateway', async () => {
  // The site's prefix turns this path into /sites/help/sandbox/players, so the control route
  // doesn't match and the general page answers.
  const onSite = await call('/sandbox/players', { host: 'help.localhost' });
  expect(String(onSite.bytes)).toContain('Sandbox page');
  const origin = 'http://games.localhost:4600';
  const { headers } = await call('/splash/us/location/region', { origin });
  expect(headers?.['access-control-allow-origin']).toBe(origin);
});

it('gives another device the sites under the address that it used', async () => {
  await sandbox.close();
  sandbox = await startSandbox({ webFolder, host: '0.0.0.0' });
  const pageFor = async (host: string) => String((await call('/', { host, accept: 'text/html' })).bytes);
  expect(await pageFor('localhost:4600')).toContain('"helpBaseUrl":"http://help.localhost:4600"');
  expect(await pageFor('10.0.2.2:4600')).toContain('"helpBaseUrl":"http://10.0.2.2:4600/sites/help"');
  expect(String((await call('/sites/help/ms/support', { host: '10.0.2.2' })).bytes)).toContain('How can we help?');
});

it.each([
  ['drop', 0],
  ['dropResponse', 1],
])('with %s there is no response, and %i request is carried out', async (rule, issued) => {
  // `drop` acts before the handler, so nothing is issued; `dropResponse` lets the handler run and
  // loses only its answer, so the count is 1.
  await call('/sandbox/rules', {}, { path: '/bot-control/token', [rule]: true });
  expect((await call('/bot-control/token', {}, {})).status).toBe(0);
  expect(await json('/sandbox/bot-control')).toMatchObject({ issued });
});

// In order: a misspelt key, a pattern that doesn't compile, a status below the valid range, a
// header name with a space, an entry that is null, and a step of about 57 years.
it.each([
  ['/sandbox/rules', { path: '/login', dropresponse: true }],
  ['/sandbox/rules', { path: '/(/' }],
  ['/sandbox/rules', { path: '/login', status: 99 }],
  ['/sandbox/rules', { path: '/login', headers: { 'two words': '1' } }],
  ['/sandbox/recorder', [null]],
  ['/sandbox/clock', { advanceMs: 1_800_000_000_000 }],
])('%s refuses %j', async (path, body) => {
  expect((await call(path, {}, body)).status).toBe(400);
});

it('keeps an idle connection for a minute, and closes at once even so', async () => {
  const { headers } = await call('/sandbox/requests', { connection: 'keep-alive' });
  expect(headers?.['keep-alive']).toBe('timeout=60');
  const closedAt = performance.now();
  // Far less than the idle minute, so closing can't have waited for the connection to time out.
  // `afterEach` then closes again, which still resolves because `close` ignores the server's
  // error.
  await sandbox.close();
  expect(performance.now() - closedAt).toBeLessThan(10_000);
});

it('gives the page its settings under its file name too', async () => {
  expect(String((await call('/index.html', { accept: 'text/html' })).bytes)).toContain('"gatewayOrigin"');
});

it('steers time and money, refuses nonsense, and takes both back on a reset', async () => {
  const { clock } = sandbox.operator.world;
  const later = clock.now() + 86_400_000;
  await call('/sandbox/clock', {}, { advanceMs: 86_400_000 });
  await call('/sandbox/ledger', {}, { username: VERA, amountCents: -450 });
  // A step back in time, half a cent, an unknown player and more money than she has. `Promise.all`
  // keeps this order whichever answer comes first.
  const refused = await Promise.all([
    call('/sandbox/clock', {}, { advanceMs: -1 }),
    call('/sandbox/ledger', {}, { username: VERA, amountCents: 1.5 }),
    call('/sandbox/ledger', {}, { username: 'nobody', amountCents: 1 }),
    call('/sandbox/ledger', {}, { username: VERA, amountCents: -999_999 }),
  ]);
  expect(refused.map(({ status }) => status)).toEqual([400, 400, 404, 409]);
  const entries = () => json(`/sandbox/ledger?username=${VERA}`);
  // An array must match in length too, so this also proves that the refused entries left no trace.
  expect(await entries()).toMatchObject([{ reference: 'opening' }, { at: later, cents: { cash: -450 } }]);

  await call('/sandbox/reset', {}, {});
  expect(await entries()).toHaveLength(1);
  // `clock` was taken before the reset, so the reset has to set back that same object.
  expect(clock.now()).toBeLessThan(later);
});

it('compresses files for whoever accepts it, and notices a new build', async () => {
  // The first name carries 12 hex digits, the fewest that count as a hash, and so may be cached
  // for good.
  const [hashed, plain] = ['entry-eb9e1b2e6372.js', 'metadata.json'];
  for (const name of [hashed, plain]) writeFileSync(join(webFolder, name), 'first');
  // Brotli is chosen although gzip is named first: the server's order of preference decides.
  const script = await call(`/${hashed}`, { 'accept-encoding': 'gzip, br' });
  expect(String(brotliDecompressSync(script.bytes))).toBe('first');
  expect(script.headers).toMatchObject({
    'content-encoding': 'br',
    'cache-control': expect.stringMatching('immutable'),
  });
  expect(String((await call(`/${hashed}`)).bytes)).toBe('first');

  expect((await call(`/${plain}`, { 'accept-encoding': 'gzip' })).headers?.['cache-control']).toBe('no-cache');
  writeFileSync(join(webFolder, plain), 'second');
  // Sets the time to one second after the epoch, so it surely differs even if both writes fall in
  // the same millisecond. The cache asks for an equal time, so an older one counts as a change
  // too.
  utimesSync(join(webFolder, plain), 1, 1);
  expect(String(gunzipSync((await call(`/${plain}`, { 'accept-encoding': 'gzip' })).bytes))).toBe('second');
});
