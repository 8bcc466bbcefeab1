/*
 * Plays whole sessions of a player against the store, service and adapter, with the back-end, SDK,
 * storage and device replaced by scripts. A test changes the scripted world, logs in, moves the
 * fake clock forward and then compares the statuses, SDK requests and posted packets that were
 * recorded on the way. The world is read anew at every call, so a change halfway through a test
 * affects the next request. Timing is part of what is tested, so the order of the clock steps
 * matters.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import type { PacketRequest, SdkClient } from '../sdk/sdkClient';
import { GeoComplyErrorCodes, GeoComplyLicenseError, GeoComplySDKError } from '../sdk/sdkErrors';
import { createGeoCompliance } from '../store/createGeoCompliance';
import { setPendingInitialCheckReason } from '../store/defaultInstance';
import { getGeoModalScenario } from '../store/scenarios';
import type { GeoComplianceState } from '../store/types';
import { createGeoComplianceGeoComplyAdapterFactory } from './adapterFactory';

/**
 * Holds the listener that the code under test registers, so that a test can report a network
 * change. Jest lifts the mock above the imports and accepts outer variables in it only if their
 * names begin with "mock".
 */
let mockNetworkChanged: (state: { isConnected: boolean }) => void;
jest.mock('expo-network', () => ({
  addNetworkStateListener(listener: typeof mockNetworkChanged) {
    mockNetworkChanged = listener;
    return { remove() {} };
  },
}));

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
type Reply = [status: number, body: unknown];

/**
 * Works on Jest's fake clock. With 0 it runs the timers that are already due and lets pending
 * promises settle.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/**
 * A pause of 0 sets no timer at all, so the reply can arrive within a bare pass().
 */
const pause = (ms: number) => (ms ? new Promise((resolve) => setTimeout(resolve, ms)) : undefined);
const inMs = (ms: number) => new Date(Date.now() + ms).toISOString();
const sdkError = (name: keyof typeof GeoComplyErrorCodes, isNeedRetry?: boolean) =>
  new GeoComplySDKError(name, { code: String(GeoComplyErrorCodes[name]), isNeedRetry });
/**
 * Gives the validity twice: as a moment on the device's clock and as a number of seconds. By
 * default they agree, 30 minutes and 1800; passing both lets them contradict each other, as with a
 * clock that is wrong. The moment is fixed when this is called, so replies for later requests have
 * to be built inside a function.
 */
const accepted = (validMs = 30 * MINUTE_MS, secondsLeft = validMs / 1000): Reply => [
  200,
  {
    expiration: inMs(validMs),
    detectedStateCode: 'ms',
    transaction: { gc_transaction: 't', geolocate_in: secondsLeft, user_id: 'vera' },
  },
];

/** The real store, adapter, service and cache, between a scripted back-end, SDK and device. */
function setUp() {
  const world = {
    license: (): Reply => [200, { license: 'L', expiration: inMs(24 * HOUR_MS) }],
    transaction: () => accepted(),
    licenseDelayMs: 0,
    transactionDelayMs: 0,
    sdkErrors: [] as Error[],
    areServicesOn: true,
    isGranted: true,
    // Does nothing until IP monitoring starts, which puts the real callback here.
    changeIp() {},
  };
  const seen = {
    licenseUrls: [] as string[],
    posted: [] as unknown[],
    located: [] as PacketRequest[],
    statuses: [] as string[],
  };
  const stored = new Map<string, string>();

  // Builds a new Response for each request, since a body can be read only once. A string goes out
  // as it is, which allows bodies that are not JSON. Statuses outside 200 to 299 are thrown, so a
  // 409 verdict reaches the service as an error that carries the response.
  function respond([status, body]: Reply) {
    const response = new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
    if (!response.ok) throw new ResponseNotOKError(response);
    return response;
  }
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async (url) => {
    seen.licenseUrls.push(url.split('/pam')[1]!);
    await pause(world.licenseDelayMs);
    return respond(world.license());
  });
  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async (_url, packet) => {
    seen.posted.push(packet);
    await pause(world.transactionDelayMs);
    return respond(world.transaction());
  });
  const sdkClient: SdkClient = {
    async onRequestPacket(request) {
      // push returns the new length, so the number counts requests across all players: if vera
      // made the first, lisa's first packet is "lisa-2". Requests that go on to fail are counted
      // too.
      const number = seen.located.push(request);
      // Each request uses up one scripted error; once the list is empty, requests succeed.
      const error = world.sdkErrors.shift();
      if (error) throw error;
      return `${request.userId}-${number}`;
    },
    startIpMonitoring: (onIpChange) => (world.changeIp = onIpChange),
    stopIpMonitoring() {},
    acknowledgeIpChange() {},
    ensureIpMonitoring() {},
    setLogger() {},
  };
  const createAdapter = createGeoComplianceGeoComplyAdapterFactory(() => ({
    sdkClient,
    storage: {
      get: async (key) => stored.get(key),
      set: async (key, text) => void stored.set(key, text),
      remove: async (key) => void stored.delete(key),
    },
    deviceLocationProvider: {
      getServicesEnabled: async () => world.areServicesOn,
      getPermissionStatus: async () => ({ granted: world.isGranted }),
      requestPermission: jest.fn(),
      getCurrentCoordinates: jest.fn(),
    },
  }));

  const { service, store } = createGeoCompliance();
  service.init(createAdapter({ region: { country: 'us', state: 'ms' } }));
  // Subscribes after init, so the lists in the tests hold the changes from here on and not the
  // status the store began with.
  store.status.onChange(({ value }) => seen.statuses.push(value));
  const state = () => store.peek() as GeoComplianceState;
  // The session comes before the start, so that the first check already has a player and a token.
  // The last step lets everything finish that needs no time.
  function logIn(userId = 'vera') {
    service.setSession(userId, `token-of-${userId}`);
    service.start();
    return pass();
  }
  const reasons = () => seen.located.map(({ reason }) => reason);
  return { world, seen, stored, service, state, logIn, reasons, scenario: () => getGeoModalScenario(state()) };
}

// The adapter's region is "ms", so " NJ" is another state and "MS" is the same one: spaces and
// case don't count. A 409 is a verdict on the location only if it has both a state code and a
// transaction; without them, or with a 403, it ends as a network error. A 200 whose body can't be
// used ends as "unknown".
test.each<[Reply, object]>([
  [[409, { detectedStateCode: ' NJ', transaction: {} }], { type: 'out-of-bounds', reason: 'CROSS_STATE' }],
  [[409, { detectedStateCode: 'MS', transaction: {} }], { type: 'out-of-bounds', reason: 'GEOFENCE_VIOLATION' }],
  [[409, { detectedStateCode: '', transaction: {} }], { type: 'out-of-bounds', reason: 'INVALID_LOCATION' }],
  [[409, { detectedStateCode: 'nj' }], { type: 'network-error' }],
  [[409, '<html>'], { type: 'network-error' }],
  [[403, { detectedStateCode: 'nj', transaction: {} }], { type: 'network-error' }],
  [[500, ''], { type: 'network-error' }],
  [[500, { code: 'Down', message: 'Try later' }], { type: 'unknown' }],
  [[200, {}], { type: 'unknown' }],
  [[200, '<html>'], { type: 'unknown' }],
  [[200, { ...(accepted()[1] as object), expiration: 'soon' }], { type: 'unknown' }],
])('the verdict %j is %j', async (reply, expected) => {
  const { world, logIn, scenario } = setUp();
  world.transaction = () => reply;
  await logIn();
  // Leaves time for a request that is made a second time before the outcome is shown.
  await pass(1000);
  expect(scenario()).toEqual(expected);
});

test.each<[string, 'license' | 'transaction', Reply]>([
  ['a licence', 'license', [503, '']],
  ['a verdict', 'transaction', [503, '']],
  ['a verdict that is empty', 'transaction', [200, '']],
])('one failed request for %s is made again before the player is told anything', async (_what, call, reply) => {
  const { world, seen, logIn } = setUp();
  const sound = world[call];
  // Puts the working reply back on first use, so exactly one request fails.
  world[call] = () => {
    world[call] = sound;
    return reply;
  };
  await logIn();
  await pass(1000);
  expect(seen.statuses).toEqual(['checking', 'in-bounds']);
});

// The reason is used up by vera's check, so lisa's falls back to "Login" although nothing has
// reset it in between.
test('a reason that was set beforehand is that of the next first check alone', async () => {
  const { service, logIn, reasons } = setUp();
  setPendingInitialCheckReason('REGISTRATION');
  await logIn();
  service.stop();
  service.clear();
  await logIn('lisa');
  expect(reasons()).toEqual(['Registration', 'Login']);
});

test('a rejection drops the cached packet, and nothing checks again by itself', async () => {
  const { world, seen, service, logIn } = setUp();
  await logIn();
  world.transaction = () => [409, { detectedStateCode: 'nj', transaction: {} }];
  // This check posts the cached "vera-1" again and shows no "checking". After the rejection the
  // packet is gone, so the manual refresh two hours later has to ask for "vera-2". Three posts in
  // all also prove that the two hours passed without a check.
  service.checkLocation('BET_PLACEMENT');
  await pass(2 * HOUR_MS);
  service.checkLocation('MANUAL_REFRESH');
  await pass();
  expect(seen.posted).toEqual(['vera-1', 'vera-1', 'vera-2']);
  expect(seen.statuses).toEqual(['checking', 'in-bounds', 'out-of-bounds', 'checking', 'out-of-bounds']);
});

// The login check is in flight for 3 s while the others come in. The retry gets the result of
// "vera-1" instead of a check of its own, the deposit follows with "vera-2", and the IP change
// with "vera-3".
test('requests during a check wait for it: a retry shares its outcome, a deposit and an IP change get their own', async () => {
  const { world, seen, service, state, logIn, reasons } = setUp();
  world.transactionDelayMs = 3000;
  await logIn();
  const onRetried = jest.fn();
  service.checkLocation('DEPOSIT');
  service.checkLocation('MANUAL_REFRESH', onRetried);
  // Two changes at the same moment fall into one debounce window, so they lead to a single check.
  world.changeIp();
  world.changeIp();
  expect(state()).toEqual({ status: 'checking', reason: 'MANUAL_REFRESH' });

  // One millisecond before the login's verdict nothing else may have started; the deposit's
  // request belongs to the very moment it arrives.
  await pass(2999);
  expect(reasons()).toEqual(['Login']);
  await pass(1);
  expect(reasons()).toEqual(['Login', 'Deposit']);
  expect(onRetried.mock.calls).toEqual([[expect.objectContaining({ success: true, packet: 'vera-1' })]]);
  await pass(MINUTE_MS);
  expect(seen.posted).toEqual(['vera-1', 'vera-2', 'vera-3']);
  expect(seen.located[2]?.custom_fields).toEqual({
    session_token: 'token-of-vera',
    license_key: 'L',
    ip_detect: 'ip_change',
  });
  expect(state().status).toBe('in-bounds');
});

test('a start without a licence fails visibly, heals without "checking", and the location then expires', async () => {
  const { world, seen, logIn, reasons } = setUp();
  const { license } = world;
  world.license = () => [503, ''];
  await logIn();
  await pass(10 * MINUTE_MS);
  // Ten minutes of failures must stay below 20 licence requests, which holds only if the pauses
  // grow.
  expect(seen.licenseUrls.length).toBeLessThan(20);

  world.license = license;
  // A recovery timer is pending here, so the news of a connection starts the check at once.
  // Without a pending timer it would be ignored.
  mockNetworkChanged({ isConnected: true });
  await pass();
  expect(seen.statuses).toEqual(['checking', 'error', 'in-bounds']);
  // The accepted location is valid for 30 minutes, so its end brings the second SDK request, with
  // the reason "Interval".
  await pass(30 * MINUTE_MS);
  expect(reasons()).toEqual(['Recovery', 'Interval']);
});

// With both switched off, the services are reported before the permission. The first status is
// "error" and not "checking", because the device is examined before the player is told of a check.
// An hour of repeated looks asks the SDK for nothing, and 5 s after the mend the location is
// accepted.
test.each([
  [{ areServicesOn: false, isGranted: false }, 'location-services-off'],
  [{ isGranted: false }, 'permission-denied'],
])('a device with %j is not asked for a packet until that is mended', async (device, type) => {
  const { world, seen, logIn, scenario } = setUp();
  Object.assign(world, device);
  await logIn();
  await pass(HOUR_MS);
  expect([scenario(), seen.located]).toEqual([{ type }, []]);
  Object.assign(world, { areServicesOn: true, isGranted: true });
  await pass(5000);
  expect(seen.statuses).toEqual(['error', 'in-bounds']);
});

const offline = sdkError('NO_NETWORK_CONNECTION');
const expired = new GeoComplyLicenseError('expired');
// The number is how often the SDK is asked within 3 s, and the last column is the modal that
// results, if any. Two gaps mean two failures and a third request that succeeds; a third gap uses
// up the attempts. An expired licence is replaced once, and a refusal of the new one is final.
test.each<[string, Error[], number, string | undefined]>([
  ['two gaps in the network', [offline, offline], 3, undefined],
  ['three gaps', [offline, offline, offline], 3, 'network-error'],
  ['a gap not worth a retry', [sdkError('NO_NETWORK_CONNECTION', false)], 1, 'network-error'],
  ['an expired licence', [expired], 2, undefined],
  ['a fresh licence that is refused too', [expired, sdkError('LICENSE_NOT_AUTHORIZED')], 2, 'unknown'],
  ['services that are off', [sdkError('LOCATION_SERVICES_DISABLED')], 1, 'location-services-off'],
  ['missing software', [sdkError('LOCAL_SERVICE_UNAVAILABLE')], 1, 'software-unavailable'],
])('the SDK reports %s', async (_, errors, attempts, type) => {
  const { world, seen, logIn, scenario } = setUp();
  // Copied because the SDK script removes errors from its list, while the last line of the test
  // still reads the first one.
  world.sdkErrors = [...errors];
  await logIn();
  await pass(3000);
  expect([seen.located.length, scenario()?.type]).toEqual([attempts, type]);
  // The first licence request belongs to every login and is cut off; a forced refresh may follow
  // only an expired licence.
  expect(seen.licenseUrls.slice(1)).toEqual(errors[0] === expired ? ['/geocomply/license?forceRefresh='] : []);
});

test('a busy SDK is asked again in silence, but not for ever', async () => {
  const { world, seen, logIn } = setUp();
  // More errors than the test can use up, so the SDK stays busy throughout. The player still sees
  // "checking" after 15 s and an error by 35 s.
  world.sdkErrors = Array(50).fill(sdkError('GEOLOCATION_IN_PROGRESS'));
  await logIn();
  await pass(15_000);
  expect(seen.statuses).toEqual(['checking']);
  await pass(20_000);
  expect(seen.statuses).toEqual(['checking', 'error']);
});

// The hour is long enough for the automatic attempts to run out. The manual retry then adds
// another seven posts, as many as the first time, so it must have reset the count.
test('recovery from an unknown failure parks, and a retry starts it anew', async () => {
  const { world, seen, service, logIn } = setUp();
  world.transaction = () => [200, {}];
  await logIn();
  await pass(HOUR_MS);
  expect(seen.posted).toHaveLength(7);
  service.checkLocation('MANUAL_REFRESH');
  await pass(HOUR_MS);
  expect(seen.posted).toHaveLength(14);
});

// Vera's verdict arrives when lisa is already logged in. It must not change lisa's status or leave
// anything of vera's in storage, and vera's waiting deposit is told undefined, once. Lisa's own
// verdict is in only after the second 3 s.
test('a check does not outlive its player, and the next player gets one of their own', async () => {
  const { world, seen, stored, service, state, logIn } = setUp();
  world.transactionDelayMs = 3000;
  await logIn('vera');
  const onComplete = jest.fn();
  service.checkLocation('DEPOSIT', onComplete);
  service.stop();
  service.clear();
  await logIn('lisa');

  await pass(3000);
  expect(seen.statuses).toEqual(['checking', 'idle', 'checking']);
  expect(onComplete.mock.calls).toEqual([[undefined]]);
  await pass(3000);
  expect(state()).toMatchObject({ status: 'in-bounds', metadata: { packet: 'lisa-2' } });
  expect(JSON.stringify([...stored])).not.toContain('vera');
});

// The session changes only its token, so the check in flight goes on through the stop and its
// result counts. The restart posts "vera-1" a second time without asking the SDK or showing
// "checking".
test('a new token or a stop drops nothing, and a restart checks with the cached packet', async () => {
  const { world, seen, service, logIn } = setUp();
  world.transactionDelayMs = 3000;
  await logIn();
  service.setSession('vera', 'another-token');
  service.stop();
  await pass(3000);
  service.start();
  await pass(3000);
  expect([seen.statuses, seen.posted]).toEqual([
    ['checking', 'in-bounds'],
    ['vera-1', 'vera-1'],
  ]);
});

// The last pair gives the fewest and most SDK requests allowed. The first expired arrival is
// answered at once and the next only after a pause, hence exactly 2 in a second. In the third case
// the 60 seconds win over the date five hours ahead. Forty days are 3,456,000,000 ms, more than
// the 2,147,483,647 a timer can hold, and must not fire early.
test.each<[string, () => Reply, number, [number, number]]>([
  ['arrives expired is checked again at once', () => accepted(-HOUR_MS), 1000, [2, 2]],
  ['always arrives expired causes no flood', () => accepted(-HOUR_MS), 10 * MINUTE_MS, [10, 20]],
  [
    'seems valid for hours, by a clock that is behind, expires on time',
    () => accepted(5 * HOUR_MS, 60),
    61_000,
    [2, 2],
  ],
  ['outlasts the longest timer is left alone', () => accepted(40 * 24 * HOUR_MS), 39 * 24 * HOUR_MS, [1, 1]],
])('a location that %s', async (_, reply, waitMs, [fewest, most]) => {
  const { world, seen, logIn } = setUp();
  world.transaction = reply;
  await logIn();
  await pass(waitMs);
  expect(seen.located.length).toBeGreaterThanOrEqual(fewest);
  expect(seen.located.length).toBeLessThanOrEqual(most);
});

// In the first case 25 hours outlast the licence's 24. In the second the date is still four hours
// ahead after an hour away, but the 1800 seconds have passed.
test.each<[string, number, () => Reply]>([
  ['its licence has run out too', 25 * HOUR_MS, accepted],
  ['the clock is behind', HOUR_MS, () => accepted(5 * HOUR_MS, 1800)],
])('a location that expired in the background stops counting on return, also when %s', async (_, awayMs, reply) => {
  const { world, seen, service, state, logIn } = setUp();
  world.transaction = reply;
  await logIn();
  service.stop();
  await pass(awayMs);
  // Slow replies keep the check open, so that "checking" can be seen on return. The 20 s below
  // cover a licence and a verdict one after the other.
  Object.assign(world, { licenseDelayMs: 10_000, transactionDelayMs: 10_000 });
  service.start();
  await pass();
  expect(state().status).toBe('checking');
  await pass(20_000);
  expect([state().status, seen.posted]).toEqual(['in-bounds', ['vera-1', 'vera-2']]);
});

test('a damaged cache is a miss', async () => {
  const { stored, state, logIn } = setUp();
  // One entry is not valid JSON; the other parses and has not expired, but its packet is a number.
  // Both must be passed over, so the SDK is asked for "vera-1". The keys have to be the ones the
  // adapter reads, or the damage would go unnoticed.
  stored.set('geocomply_us_ms_vera_license', '{');
  stored.set('geocomply_us_ms_vera_packet', JSON.stringify({ data: { packet: 7 }, expiry: inMs(HOUR_MS) }));
  await logIn();
  expect(state()).toMatchObject({ status: 'in-bounds', metadata: { packet: 'vera-1' } });
});
