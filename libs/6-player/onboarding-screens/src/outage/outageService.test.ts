/*
 * Follows a check from the request to the store, with `fetch` replaced and the rest of the outage
 * code real. The stub answers status addresses from `status` and others from `document`, which a
 * test may swap between two checks, and `asked` records the order of requests. The fake clock
 * drives the time limits. The last group captures the interceptor as it is registered and feeds it
 * responses by hand, to see which of them start a check.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { Platform } from 'react-native';
import { checkSplashStatus } from './outageService';
import { registerOutageInterceptor } from './registerOutageInterceptor';
import { clearOutage, splashOutageStore } from './splashOutageStore';

/**
 * A function instead of a finished Response, because a body can be read only once and a test may
 * ask several times.
 */
type Answer = () => Promise<Response>;
const json =
  (body: unknown): Answer =>
  () =>
    Promise.resolve(new Response(JSON.stringify(body)));
const down = json({ splashed: true, kind: 'UPGRADE' });
const up = json({ splashed: false });

let status: Answer;
let document: Answer;
let asked: string[];

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
  // Checks are tied to the jurisdiction of the moment, and the interceptor takes its region from
  // it, so every test starts in `nj`.
  setCurrentJurisdiction('nj');
  clearOutage();
  status = up;
  document = json({ full_state_name: 'New Jersey', system_upgrade_message: 'Back at noon' });
  asked = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((url) => {
    // Keeps only the end of the address, such as `status/nj.json`, so the tests don't depend on
    // the base address.
    asked.push(String(url).replace(/^.*\/us\/outage\//, ''));
    return String(url).includes('/status/') ? status() : document();
  });
});
afterAll(() => setSettingsForTests());

const isSplashed = () => splashOutageStore.isSplashed.peek();

test('a region that is down takes the app away with the operator’s words, and gives it back', async () => {
  status = down;
  // Three calls at once share one look, hence a single status request and a single document
  // request below.
  await Promise.all([checkSplashStatus('nj'), checkSplashStatus('nj'), checkSplashStatus('nj')]);
  expect(asked).toEqual(['status/nj.json', 'states/nj.json']);
  expect(splashOutageStore.peek()).toMatchObject({
    isSplashed: true,
    kind: 'UPGRADE',
    details: { state: 'ready', config: { message: 'Back at noon' } },
  });

  // Nobody can say now: what is shown stays.
  status = () => Promise.reject(new Error('offline'));
  await checkSplashStatus('nj');
  expect(isSplashed()).toBe(true);

  status = up;
  await checkSplashStatus('nj');
  expect(isSplashed()).toBe(false);
});

test.each([
  ['android', { 'Cache-Control': 'no-cache' }, undefined],
  // A header would have the browser ask for permission first, which a plain file server doesn't give.
  ['web', undefined, 'no-store'],
] as const)('on %s the status is asked for past what the device keeps', async (os, headers, cache) => {
  const system = jest.replaceProperty(Platform, 'OS', os);
  await checkSplashStatus('nj');
  // The region is up, so no document is fetched and the last call is the status request.
  const init = jest.mocked(fetch).mock.lastCall![1];
  expect([init?.headers, init?.cache]).toEqual([headers, cache]);
  system.restore();
});

test('a check that hangs ends without an answer, and one without a document with the built-in words', async () => {
  status = () => new Promise(() => {});
  const check = checkSplashStatus('nj');
  // As long as a check waits for the status; without one, the store stays as it was.
  await jest.advanceTimersByTimeAsync(4000);
  await check;
  expect(isSplashed()).toBe(false);

  status = down;
  document = () => new Promise(() => {});
  const second = checkSplashStatus('nj');
  // Lets the status arrive without using up any of the document's time: the screen is already
  // shown, with its details still loading.
  await jest.advanceTimersByTimeAsync(0);
  expect(splashOutageStore.peek()).toMatchObject({ isSplashed: true, details: { state: 'loading' } });
  // The document has a limit of its own, counted from when it is asked for, so the whole check can
  // take twice 4000 ms.
  await jest.advanceTimersByTimeAsync(4000);
  await second;
  expect(splashOutageStore.details.peek()).toEqual({ state: 'missing' });
});

test('a late answer about the state that the player has left changes nothing', async () => {
  let answer: (response: Response) => void = () => {};
  status = () => new Promise((resolve) => (answer = resolve));
  const check = checkSplashStatus('nj');
  // The move comes while the status is still open, so the check's mark is out of date when
  // "splashed" arrives and the answer is dropped.
  setCurrentJurisdiction('pa');
  answer(new Response('{"splashed":true}'));
  await check;
  expect(isSplashed()).toBe(false);
});

describe('responses of the back-end', () => {
  let watch: (response: Response) => void = () => {};
  // Registering is remembered for as long as the module lives, so it can be observed only once,
  // before all tests of this group. The second call has to add nothing.
  beforeAll(() => {
    const register = jest.spyOn(ApiGatewayClient, 'registerResponseInterceptor');
    registerOutageInterceptor();
    registerOutageInterceptor();
    expect(register).toHaveBeenCalledTimes(1);
    watch = register.mock.calls[0]?.[0] ?? watch;
  });

  // An empty header counts as none: with 503 the status code still starts a check, with 200
  // nothing does. Without a jurisdiction there is no region to ask about, whatever the response
  // says.
  test.each([
    [200, '1', 'nj', 1],
    [503, '1', 'nj', 1],
    [503, '', 'nj', 1],
    [503, undefined, 'nj', 1],
    [503, '1', null, 0],
    [500, undefined, 'nj', 0],
    [200, '', 'nj', 0],
  ])('%p with the header %p in %p starts %p checks', async (code, header, jurisdiction, checks) => {
    setCurrentJurisdiction(jurisdiction);
    watch(new Response(null, { status: code, headers: header === undefined ? {} : { 'X-Splashed': header } }));
    await jest.advanceTimersByTimeAsync(0);
    // Requests stand for checks here, because a region that is up costs exactly one, for its
    // status.
    expect(asked).toHaveLength(checks);
    // The region is up: one answer that says otherwise takes nothing away.
    expect(isSplashed()).toBe(false);
  });

  test('while the outage screen shows they start nothing', () => {
    splashOutageStore.isSplashed.set(true);
    // This 503 would start a check if the screen weren't showing; the screen does its own looking.
    watch(new Response(null, { status: 503 }));
    expect(asked).toEqual([]);
  });
});
