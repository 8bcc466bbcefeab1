/*
 * Runs the auth core against a sandbox platform that answers `fetch` and emits push messages, with
 * a fake stream adapter as the push connection. The interceptor, wallet sync and push service are
 * wired once at module level and outlive the single test, so beforeEach makes a new platform and
 * resets storage, deferral state and the auth service around them. Tests act through
 * `authService`, the gateway client or a push message and let queued work finish with `settle`.
 * Then they look at `authState`, the logout reason, the analytics events and the requests the
 * platform recorded.
 */
import { StreamAdapter, type StreamConnectOptions, type StreamHandler } from '@varantis/core-data-stream';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { clearStorageForTests, createEncryptedStorage, createPersistentStorage } from '@varantis/storage';
import { createTestPlatform, type TestPlatform } from '../../../../sandbox/testPlatform';
import {
  authService,
  authState,
  PamAuthAdapter,
  pamDiffusionState,
  parseLoginMfaChallengeFromError,
  parseSessionToken,
  registerAuthAnalytics,
  registerSessionExpiredInterceptor,
  sessionKeepalive,
  suspendSessionExpiredInterceptor,
  timeLimitDeferralService,
  timeLimitDeferralState$,
  wireWalletSync,
} from './index';
import { SessionStore } from './pam/SessionStore';
import { PamDiffusionService } from './push/PamDiffusionService';
import type { AuthEvent } from './facade/analytics';

jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));

/**
 * The `mock` prefix is needed: jest lifts jest.mock above the imports and refuses other outer
 * variables in its factory. The value is read when the function is called, so a test can change it
 * later.
 */
let mockClosedByHand = false;
jest.mock('@varantis/core-monitoring', () => ({
  ...jest.requireActual<object>('@varantis/core-monitoring'),
  consumeUserFinishedFlag: () => mockClosedByHand,
}));

const VERA = { username: 'vera@sandbox.test', password: 'Sandbox1!' };
const LISA = { username: 'lisa@sandbox.test', password: 'Sandbox1!' };
const LOGIN = '/identity/v2/login';
const KEEPALIVE = '/session-limits/keepalive';
const REGION = '/regions/us/locations/ms/brands/vrn/pam';
const UUID = /^[\da-f-]{36}$/;

let platform: TestPlatform;
let events: AuthEvent[];
/**
 * The connection the service's factory made last. A test that still needs an earlier player's
 * connection has to keep its own reference.
 */
let push: FakePush;

/** A push connection whose messages the test's platform sends. */
class FakePush extends StreamAdapter {
  /**
   * Connections that got through doConnect and were not disconnected since.
   */
  static opened: FakePush[] = [];
  /**
   * While this is set, doConnect waits for it, which lets a test log out or change players in the
   * middle of connecting.
   */
  static held: Promise<void> | undefined;
  options: StreamConnectOptions | undefined;
  handler: StreamHandler | undefined;
  topics: string[] = [];

  async doConnect(options: StreamConnectOptions) {
    this.options = options;
    // Noted before the wait, so that stillWanted is asked about this attempt and not about one
    // begun meanwhile. Only an attempt that gets past that check is listed as opened.
    const { connection } = this;
    await FakePush.held;
    this.stillWanted(connection);
    FakePush.opened.push(this);
  }
  doDisconnect() {
    FakePush.opened = FakePush.opened.filter((each) => each !== this);
  }
  async subscribe(topics: string | string[], handler: StreamHandler) {
    this.topics = [topics].flat();
    this.handler = handler;
    // Messages that were queued still reach a handler whose subscription has ended.
    return () => undefined;
  }
  getSubscriptionsForRestore = () => [];
  clearSubscriptions() {}
}

/**
 * Each round lets waiting promise callbacks run and then fires the fake timers that are already
 * due, without moving the clock. Forty rounds leave room for long chains of awaits; a test that
 * wants to stop part-way asks for fewer. Time itself passes only where a test advances it.
 */
const settle = async (rounds = 40) => {
  for (let round = 0; round < rounds; round += 1) {
    await new Promise<void>((resolve) => setImmediate(resolve));
    jest.advanceTimersByTime(0);
  }
};

const storedToken = () => createEncryptedStorage('pam_').get('pam_session_token');
const names = () => events.map(({ name }) => name);
const profilePath = (username: string) =>
  `/players/v1/bq-ms/${platform.operator.world.accountByUsername(username)!.playerId}`;

/**
 * Plays an app start: the service is reset and gets a new adapter, while storage stays as it is.
 * Called after a login, it is a restart that finds the stored session. Although clearSessionOnInit
 * is set, the session survives this as long as `mockClosedByHand` is false and the platform does
 * not refuse it.
 */
async function start() {
  authService.reset();
  await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
}

const service = new PamDiffusionService(() => {
  push = new FakePush();
  return push;
});
registerSessionExpiredInterceptor();
wireWalletSync();
service.wireToAuth('localhost/pam');

beforeEach(async () => {
  // These three stay real because `settle` and the awaited work need them to move on. Timeouts are
  // faked and wait for a test to advance the clock.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  platform = createTestPlatform();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  // `push` is looked up when a message is sent, so the message goes to the latest connection, or
  // nowhere when there is no handler yet.
  platform.operator.on('push', ({ topic, value }: { topic: string; value: unknown }) => push?.handler?.(topic, value));
  events = [];
  registerAuthAnalytics({ logEvent: (event) => events.push(event) });
  FakePush.held = undefined;
  // Has to come before start, which would otherwise restore the session that the previous test
  // left in storage.
  clearStorageForTests();
  pamDiffusionState.logoutReason.set(null);
  timeLimitDeferralState$.set({ gameSessionActive: false, pendingTimeLimitLogout: false });
  await hydratePersistedJurisdiction();
  await start();
});

describe('login', () => {
  it.each(['code-in-200', 'code-in-403'])('asks for a one-time code (%s)', async (outcome) => {
    await platform.outcome(VERA.username, outcome);
    const refused = await authService.login(VERA).catch((error: unknown) => error);
    const challenge = parseLoginMfaChallengeFromError(refused);
    expect(challenge).toMatchObject({ channel: 'sms', mfaId: expect.any(String) });
    expect(authState.error.peek()).toBe(refused);
    expect(platform.sent(LOGIN)[0]?.headers.authorization).toBe('');
    expect(await storedToken()).toBeFalsy();

    const { id: mfaId } = await authService.resendLoginMfaPush({ mfaId: challenge!.mfaId! });
    expect(mfaId).not.toBe(challenge!.mfaId);

    const wrong = authService.completeLoginMfa({ credentials: VERA, mfaId, code: '111111' });
    await expect(wrong).rejects.toThrow('Incorrect authentication code. Please try again.');
    // Still only the request that asked for the code: a wrong code fails before the login is
    // repeated. The right code repeats it, with the new id in the mfa-id header.
    expect(platform.sent(LOGIN)).toHaveLength(1);

    await authService.completeLoginMfa({ credentials: VERA, mfaId, code: '123456', disableMFA: true });
    const second = platform.sent(LOGIN)[1]!;
    expect(second.headers['mfa-id']).toBe(mfaId);
    expect(JSON.parse(second.body)).toMatchObject({ disableMFA: true, universe: 'bq-ms' });
    expect(authState.peek()).toMatchObject({ status: 'authenticated', user: { firstName: 'Vera' } });
    expect(names()).toEqual(['login']);
  });

  it('holds on a phone that can store nothing, until the app is closed', async () => {
    // The original is taken before the spy replaces it, because the mock runs it and only then
    // throws. The store has thus done its work but reports a failure, and the login must survive
    // that.
    const { open } = SessionStore.prototype;
    jest.spyOn(SessionStore.prototype, 'open').mockImplementation(async function full(this: SessionStore, ...session) {
      await open.apply(this, session);
      throw new Error('No space left');
    });
    await authService.login(VERA);
    expect(authState.peek()).toMatchObject({ status: 'authenticated', user: { firstName: 'Vera' } });
    await authService.checkAuthStatus();
    expect(authState.status.peek()).toBe('authenticated');
  });

  // Each row sets either a prepared outcome of the account or a raw answer to the login request,
  // not both. The messages differ, but the state must end alike: an error, with no token and no
  // player.
  it.each([
    ['half-session', undefined, 'Login failed'],
    ['empty', undefined, 'Login failed'],
    ['SelfExcluded', undefined, 'Your account is restricted'],
    [undefined, { status: 500, body: '<html>' }, 'Login is temporarily unavailable'],
    [undefined, { status: 401 }, 'Invalid username or password'],
    [undefined, { status: 200, body: 'null' }, 'Login failed'],
  ])('never becomes half a session: %s %j', async (outcome, rule, message) => {
    if (outcome) await platform.outcome(VERA.username, outcome);
    if (rule) platform.rule({ path: LOGIN, ...rule });
    await expect(authService.login(VERA)).rejects.toThrow(message);
    expect(authState.peek()).toMatchObject({ status: 'error', sessionToken: null, playerId: null });
    expect(names()).toEqual([]);

    // With the fault lifted the same player must get in, so a failed attempt may leave nothing
    // behind that blocks the next.
    platform.operator.controls.remove();
    await platform.outcome(VERA.username);
    await authService.login(VERA);
    expect(authState.status.peek()).toBe('authenticated');
  });

  it('needs nothing of the response but the session', async () => {
    const session = { id: 's', accountId: 7, externalAccessToken: 'token' };
    platform.rule({ path: LOGIN, status: 200, body: { player: { session } } });
    platform.rule({ path: '/players/v1/bq-ms/7', status: 200, body: {} });
    await authService.login(VERA);
    // The number 7 of the response has become the string '7', and an empty profile was enough.
    expect(authState.peek()).toMatchObject({ status: 'authenticated', sessionToken: 'token', playerId: '7' });
  });

  it('ends in a pending activation when the account is in another state', async () => {
    await authService.login({ ...VERA, username: 'jersey@sandbox.test' });
    expect(authState.peek()).toMatchObject({
      status: 'unauthenticated',
      tempAuthToken: expect.any(String),
      csaInfo: { registrations: [{ universe: 'bq-nj' }], ineligibleUniverses: [] },
    });
    expect(names()).toEqual([]);
  });

  it('activates the account with the token of the identity, whatever other token comes along', async () => {
    const identity = { idToken: 'identity', csaInfo: { registrations: ['bq-nj'] } };
    platform.rule({ path: LOGIN, status: 200, body: { tempAuthToken: 'other', identity } });
    await authService.login(VERA);
    expect(authState.tempAuthToken.peek()).toBe('identity');
  });

  it('keeps no session that the platform refuses at once, and lives with a missing profile', async () => {
    const refusal = platform.rule({ path: profilePath(VERA.username), status: 403 });
    await expect(authService.login(VERA)).rejects.toThrow('Login failed');
    expect(authState.peek()).toMatchObject({ status: 'error', sessionToken: null });
    expect(await storedToken()).toBeFalsy();

    platform.operator.controls.remove(refusal);
    const warned = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    // Fails only the profile request of the next login. Unlike the 403 above, a 500 says nothing
    // against the token, so the session stays, with a blank first name and the latest terms taken
    // as accepted.
    platform.rule({ path: profilePath(VERA.username), status: 500, times: 1 });
    await authService.login(VERA);
    expect(authState.peek()).toMatchObject({
      status: 'authenticated',
      user: { acceptedLatestTerms: true, firstName: '' },
    });
    expect(warned).toHaveBeenCalledTimes(1);

    // The same refusal during a running session ends it as logged out, not as a failed login with
    // status error.
    platform.rule({ path: profilePath(VERA.username), status: 403 });
    await authService.refreshUser();
    expect(authState.peek()).toMatchObject({ status: 'unauthenticated', sessionToken: null });
    warned.mockRestore();
  });

  it('gives up on a platform that stays silent', async () => {
    platform.rule({ path: LOGIN, hold: true });
    // The expectation is attached before the clock moves, so the rejection already has a handler
    // when it comes. Settling first lets the request go out; the 30 seconds then use up its
    // waiting time.
    const login = expect(authService.login(VERA)).rejects.toThrow('Login is temporarily unavailable');
    await settle();
    jest.advanceTimersByTime(30_000);
    await login;
    // Letting the held request go after the failure must not bring a session to life.
    platform.operator.controls.remove();
    await settle();
    expect(authState.peek()).toMatchObject({ status: 'error', sessionToken: null });
  });
});

describe('restart with a stored session', () => {
  let deviceId: string | undefined;

  beforeEach(async () => {
    await authService.login(VERA);
    deviceId = ApiGatewayClient.getHeaders()['X-Unique-Device-Id'];
    // Drops the requests of the login, so that those found later were sent by the restart.
    platform.operator.requests.clear();
  });

  it('goes on with the bearer token and the real profile', async () => {
    const token = authState.sessionToken.peek();
    await start();
    expect(authState.peek()).toMatchObject({ status: 'authenticated', user: { firstName: 'Vera' } });
    expect(ApiGatewayClient.getHeaders()['X-Unique-Device-Id']).toBe(deviceId);
    // The first request on either path counts: the token and device id must be on the client
    // before the restart sends anything there.
    for (const path of [KEEPALIVE, profilePath(VERA.username)]) {
      expect(platform.sent(path)[0]?.headers).toMatchObject({
        authorization: `Bearer ${token}`,
        'x-unique-device-id': expect.stringMatching(UUID),
      });
    }
  });

  // A 409 or 401 to the keepalive ends the session as inactivity, and a 401 to the profile ends it
  // without a reason. Server errors prove nothing about the token: with 500 and 503 the player
  // stays logged in on a minimal profile, and the profile's 503 is reported.
  it.each([
    [{ keepalive: 409 }, 'unauthenticated', 'inactivity'],
    [{ keepalive: 401 }, 'unauthenticated', 'inactivity'],
    [{ details: 401 }, 'unauthenticated', null],
    [{ keepalive: 500, details: 503 }, 'authenticated', null],
  ])('%j: %s, reason %s', async ({ keepalive, details }: { keepalive?: number; details?: number }, status, reason) => {
    const report = jest.spyOn(monitoring, 'captureUserEvent');
    const playerId = authState.playerId.peek();
    if (keepalive) platform.rule({ path: KEEPALIVE, status: keepalive });
    if (details) platform.rule({ path: profilePath(VERA.username), status: details });
    await start();
    expect(authState.status.peek()).toBe(status);
    expect(pamDiffusionState.logoutReason.peek()).toBe(reason);
    if (status !== 'authenticated') return;
    expect(authState.user.peek()).toMatchObject({ id: playerId, permissions: [], acceptedLatestTerms: true });
    expect(report).toHaveBeenCalledWith(
      expect.objectContaining({
        metric: 'session.profile_soft_fail',
        context: JSON.stringify({ httpStatus: 503, playerId }),
      }),
    );
  });
});

describe('a restart after the player closed the app by hand', () => {
  it('forgets the session without a notice, and stays the same device', async () => {
    await authService.login(VERA);
    const deviceId = ApiGatewayClient.getHeaders()['X-Unique-Device-Id'];
    mockClosedByHand = true;
    await start();
    // Lowered before the assertions, so that a failed one cannot leave it up for later tests.
    mockClosedByHand = false;
    expect(authState.status.peek()).toBe('unauthenticated');
    expect(pamDiffusionState.logoutReason.peek()).toBeNull();
    expect(ApiGatewayClient.getHeaders()['X-Unique-Device-Id']).toBe(deviceId);
    expect(await storedToken()).toBeFalsy();
  });
});

describe('damaged identity values', () => {
  // Holds a line break and a character beyond Latin-1, either of which makes an HTTP header value
  // invalid.
  const NO_HEADER = 'to\nken\u20ac';
  // The unencrypted store with the prefix of the encrypted one. A start reads it too, so a test
  // can plant damaged values here.
  const stored = createPersistentStorage('pam_');

  it.each([
    ['token', { externalAccessToken: NO_HEADER }],
    ['player id', { accountId: '../other' }],
  ])('a login response with a damaged %s opens no session', async (_what, damage) => {
    const session = { id: 's', accountId: '1', externalAccessToken: 'token', ...damage };
    platform.rule({ path: LOGIN, status: 200, body: { player: { session } } });
    await expect(authService.login(VERA)).rejects.toThrow('Login failed');
    expect(await storedToken()).toBeUndefined();
    // No player request went out, so an id such as '../other' never became part of a path.
    expect(platform.sent('/players/v1')).toEqual([]);
  });

  // Each row damages one value and leaves the other usable: one bad half must be enough to refuse
  // the pair.
  it.each([
    [NO_HEADER, '1'],
    ['token', '[object Object]'],
  ])('the token %j of player %j is neither restored nor adopted', async (token, playerId) => {
    await stored.set('pam_session_token', token);
    await stored.set('player_context', playerId);
    await start();
    expect(authState.status.peek()).toBe('unauthenticated');
    expect(await storedToken()).toBeUndefined();

    await expect(authService.setToken(token, playerId)).rejects.toThrow('Login failed');
    expect(await storedToken()).toBeUndefined();
    expect(platform.sent('')).toEqual([]);
  });

  it.each([NO_HEADER, '{"half":', 'undefined'])('the stored device id %j is replaced', async (id) => {
    await stored.set('device_id', id);
    await start();
    await authService.login(VERA);
    expect(await stored.get('device_id')).toMatch(UUID);
    // The id sent and the id stored must be the same, or the next start would appear as another
    // device.
    expect(platform.sent(LOGIN)[0]?.headers['x-unique-device-id']).toBe(await stored.get('device_id'));
  });

  it.each([[{}], [['a', 'b']], [true], ['']])(
    'a player record with the id %j keeps the id of the login',
    async (id) => {
      // The bq-nj entry carries the unusable id and is dropped, while the bq-pa entry has the
      // number 7 and is kept as '7'.
      const multiverse = [
        { universe: 'bq-nj', playerId: id },
        { universe: 'bq-pa', playerId: 7 },
      ];
      platform.rule({ path: profilePath(VERA.username), status: 200, body: { id, firstName: {}, multiverse } });
      const { playerId } = await authService.login(VERA);
      expect(authState.peek()).toMatchObject({
        playerId,
        user: { id: playerId, firstName: '', multiverse: [{ universe: 'bq-pa', playerId: '7' }] },
      });
    },
  );
});

describe('the stored session', () => {
  const inTheClear = createPersistentStorage('pam_');

  it('is encrypted, also when an earlier version left it in the clear', async () => {
    const { sessionToken, playerId } = await authService.login(VERA);
    expect(await inTheClear.has('pam_session_token')).toBe(false);

    // Leaves only the copy in the clear for the first start, which must move it. The second start
    // then has nothing but the encrypted entry to restore from.
    clearStorageForTests();
    await inTheClear.set('pam_session_token', sessionToken);
    await inTheClear.set('player_context', playerId);
    await start();
    expect([await inTheClear.has('pam_session_token'), await inTheClear.has('player_context')]).toEqual([false, false]);
    await start();
    expect(authState.peek()).toMatchObject({ status: 'authenticated', sessionToken, playerId });
  });

  it('is left alone by a logout once another tab has replaced it', async () => {
    await authService.login(VERA);
    // Changes the entry behind the service's back. The service still holds its own token, so a
    // logout that removed the entry without comparing would end the other tab's login.
    await createEncryptedStorage('pam_').set('pam_session_token', 'of-another-tab');
    await authService.logout();
    expect(await storedToken()).toBe('of-another-tab');
  });
});

describe('ended by the platform', () => {
  beforeEach(async () => {
    await authService.login(VERA);
    // Login does not wait for the push connection, which must be up before the platform can end
    // the session through it.
    await settle();
    events = [];
  });

  // The columns are the message, the logout reason and the analytics method. An underlying reason
  // goes before the name, as in the second row, and an unknown name falls back to inactivity.
  it.each([
    [{ name: 'terminated-concurrent-session' }, 'terminated-concurrent-session', 'concurrent_session'],
    [{ name: 'terminated-concurrent-session', underlyingReason: 'suspended' }, 'suspended', 'suspended'],
    [{ name: 'something-new' }, 'inactivity', 'inactivity'],
    [{ name: 'time-limit-reached' }, 'time-limit-reached', 'session_limit'],
  ])('%j', async (ending, reason, method) => {
    await platform.end(VERA.username, ending);
    await settle();
    expect(authState.peek()).toMatchObject({ status: 'unauthenticated', user: null, sessionToken: null });
    expect(pamDiffusionState.logoutReason.peek()).toBe(reason);
    expect(events).toEqual([{ name: 'logout', parameters: expect.objectContaining({ logout_method: method }) }]);
    expect(FakePush.opened).toEqual([]);
  });

  it('does not listen to messages about other sessions', async () => {
    const { sid } = parseSessionToken(authState.sessionToken.peek());
    const topic = push.topics[0]!;
    // None of these may end the session: another session's id, the own session logged out, a type
    // other than terminated, and no message at all. They arrive on the subscribed topic, so their
    // content alone decides.
    push.handler!(topic, { id: 'another', type: 'terminated', name: 'x' });
    push.handler!(topic, { id: sid, type: 'terminated', name: 'logged-out' });
    push.handler!(topic, { id: sid, type: 'started', name: 'x' });
    push.handler!(topic, null);
    await settle();
    expect(authState.status.peek()).toBe('authenticated');
  });
});

describe('time limit during a game', () => {
  const flag = () => createPersistentStorage().get('pendingTimeLimitLogout');

  beforeEach(async () => {
    await authService.login(VERA);
    await settle();
    events = [];
    // The game has to be active before the limit arrives; otherwise the same message logs the
    // player out at once, as in the tests above.
    timeLimitDeferralService.setGameSessionActive(true);
    await platform.end(VERA.username, { name: 'time-limit-reached' });
    await settle();
  });

  it('lets the player play on, also when the platform already refuses the token', async () => {
    // The platform has ended the session by now. Neither a refusal here nor one in the refresh or
    // status check that follows may log the player out while the game is on.
    await ApiGatewayClient.get(`http://localhost${REGION}${profilePath(VERA.username)}`).catch(() => undefined);
    await authService.refreshUser();
    await authService.checkAuthStatus();
    await settle();
    expect(authState.status.peek()).toBe('authenticated');
    expect(pamDiffusionState.logoutReason.peek()).toBeNull();
    // The flag holds the day and not just a yes, so that a later start can tell today's limit from
    // an older one.
    expect(await flag()).toBe(new Date().toDateString());

    // Leaving the game lets the waiting logout through, with the reason of the limit, and removes
    // the flag.
    timeLimitDeferralService.setGameSessionActive(false);
    await settle();
    expect(authState.status.peek()).toBe('unauthenticated');
    expect(pamDiffusionState.logoutReason.peek()).toBe('time-limit-reached');
    expect(events[0]?.parameters).toMatchObject({ logout_method: 'session_limit' });
    expect(await flag()).toBeFalsy();
  });

  it('shows its own notice after a restart that finds the session gone', async () => {
    // What a new process finds: nothing in memory, the flag on the device.
    authService.reset();
    timeLimitDeferralState$.set({ gameSessionActive: false, pendingTimeLimitLogout: false });
    await createPersistentStorage().set('pendingTimeLimitLogout', new Date().toDateString());
    await start();
    expect(authState.status.peek()).toBe('unauthenticated');
    // A refused session would otherwise give inactivity after a restart. With today's flag on the
    // device the reason stays null, and recoverIfNeeded reports the limit instead and removes the
    // flag.
    expect(pamDiffusionState.logoutReason.peek()).toBeNull();
    expect(await timeLimitDeferralService.recoverIfNeeded(false)).toBe(true);
    expect(await flag()).toBeFalsy();
  });

  it('tells nobody of the limit of another day', async () => {
    // 24 * 60 * 60 * 1000 is 86,400,000 ms, so the flag carries yesterday's date and no longer
    // matches today's.
    await createPersistentStorage().set('pendingTimeLimitLogout', new Date(Date.now() - 86_400_000).toDateString());
    expect(await timeLimitDeferralService.recoverIfNeeded(false)).toBe(false);
  });
});

describe('a 401 while logged in', () => {
  // The error is swallowed because the test is about what the interceptor makes of the 401, not
  // about the call. The path matters, since some paths are exempt.
  const anything = (path = '/sb/anything') => {
    platform.rule({ path, status: 401 });
    return ApiGatewayClient.get(`http://localhost${path}`).catch(() => undefined);
  };

  beforeEach(async () => {
    await authService.login(VERA);
    await settle();
    // The check of a 401 is a keepalive request, so the service gets its address here. Clearing
    // the recorded requests afterwards leaves only those that the 401s bring about.
    sessionKeepalive.init({ baseUrl: `http://localhost${REGION}` });
    platform.operator.requests.clear();
  });

  it('is checked once, however many arrive', async () => {
    await Promise.all([anything(), anything(), anything()]);
    await settle();
    expect(platform.sent(KEEPALIVE)).toHaveLength(1);
    // The platform still knows the session and answers the check, so a 401 from another path ends
    // nothing by itself.
    expect(authState.status.peek()).toBe('authenticated');
  });

  /** The platform knows the session no more, and its push session says nothing. */
  const lapse = async () => {
    platform.operator.world.sessions.clear();
    await anything();
    await settle();
    // A failed check leaves the push session a moment to tell the reason before it settles for
    // inactivity; 2,000 ms are enough to get past that wait.
    await jest.advanceTimersByTimeAsync(2000);
    await settle();
  };

  it('ends a session that the platform no longer knows', async () => {
    await lapse();
    expect(authState.status.peek()).toBe('unauthenticated');
    expect(pamDiffusionState.logoutReason.peek()).toBe('inactivity');
  });

  it('does not pass for inactivity when the push session tells the reason a moment later', async () => {
    events = [];
    const { sid } = parseSessionToken(authState.sessionToken.peek());
    platform.operator.world.sessions.clear();
    await anything();
    await settle();
    // The clock has not moved since the failed check, so this message falls within the wait. Its
    // reason must win, and the 2,000 ms that follow must not add a second logout event.
    push.handler!(push.topics[0]!, { id: sid, type: 'terminated', name: 'time-limit-reached' });
    await settle();
    await jest.advanceTimersByTimeAsync(2000);
    expect(authState.status.peek()).toBe('unauthenticated');
    expect(pamDiffusionState.logoutReason.peek()).toBe('time-limit-reached');
    expect(events.map(({ parameters }) => parameters?.logout_method)).toEqual(['session_limit']);
  });

  // Two ways on from a check that gets no answer: 15 seconds pass and it is given up, or another
  // player logs in. In neither case may the open check stand in the way of the one that `lapse`
  // needs.
  it.each([
    ['the same player, once it is given up', () => jest.advanceTimersByTimeAsync(15_000)],
    [
      'the next player',
      async () => {
        await authService.logout();
        await authService.login(LISA);
        sessionKeepalive.init({ baseUrl: `http://localhost${REGION}` });
      },
    ],
  ])('is checked again after an unanswered check, for %s', async (_who, goOn) => {
    // Holds the first keepalive only, so that the later check gets its answer.
    platform.rule({ path: KEEPALIVE, hold: true, times: 1 });
    await anything();
    await settle();
    await goOn();
    await settle();
    await lapse();
    expect(authState.status.peek()).toBe('unauthenticated');
  });

  it('is not checked where it has a meaning of its own', async () => {
    await anything('/players/v1/logout');
    await anything('/identity/change-password');
    // Each caller lifts only its own suspension. Calling the first one's function twice must not
    // lift the second's, so the next 401 still goes unchecked.
    const [first, second] = [suspendSessionExpiredInterceptor(), suspendSessionExpiredInterceptor()];
    first();
    first();
    await anything();
    second();
    // Both suspensions are lifted by now, so it is the status, no longer authenticated, that must
    // keep the last 401 from being checked.
    authState.status.set('loading' as never);
    await anything();
    await settle();
    expect(platform.sent(KEEPALIVE)).toHaveLength(0);
  });
});

describe('one player after another', () => {
  const balance = () => authState.user.peek()?.playableCashBalanceInCents;

  it("keeps the first player's late answers from the second", async () => {
    const world = platform.operator.world;
    world.ledger.adjustCash(world.accountByUsername(VERA.username)!, 999);
    // Holds the first player's balance request, while `FakePush.held` holds the push connection.
    // Both are let go only after the second login, when their results belong to nobody.
    const held = platform.rule({
      path: `${profilePath(VERA.username)}/balance`.replace('players/v1', 'wallets/v2'),
      hold: true,
    });
    let open = () => {};
    FakePush.held = new Promise((resolve) => {
      open = resolve;
    });
    await authService.login(VERA);
    // The next login replaces `push`, so this connection is kept for the late Wallet message at
    // the end.
    const handlerOfVera = push;
    const emptied = jest.fn();
    const unregister = playerScope.register({ name: 'test', reset: emptied });

    await authService.logout();
    expect(emptied).toHaveBeenCalledTimes(1);
    // Affects new connections only: the first player's attempt goes on waiting for the old promise
    // until `open` is called.
    FakePush.held = undefined;
    await authService.login(LISA);
    open();
    platform.operator.controls.remove(held);
    await settle();

    expect(balance()).toBe(123450);
    // The first player's attempt was let go too, but did not get past stillWanted, so the second
    // player's connection is the only one.
    expect(FakePush.opened).toHaveLength(1);
    expect(FakePush.opened[0]?.options?.principal).toBe(`bq-ms/${authState.playerId.peek()}`);
    handlerOfVera.handler?.('PAM/v3/bq-ms/x/Wallet', { playableBalance: 999 });
    expect(balance()).toBe(123450);
    unregister();
  });

  it('ignores a profile that arrives after the logout', async () => {
    await authService.login(VERA);
    platform.rule({ path: profilePath(VERA.username), hold: true, method: 'GET' });
    const refresh = authService.refreshUser();
    await settle(5);
    await authService.logout();
    // Releases the held profile request. The refresh must then end quietly, as a rejection would
    // fail the test at the await below.
    platform.operator.controls.remove();
    await refresh;
    expect(authState.peek()).toMatchObject({ status: 'unauthenticated', user: null });
  });

  it.each([
    ['nobody', undefined, { status: 'unauthenticated', user: null, playerId: null }],
    ['the next player', LISA, { status: 'authenticated', user: { firstName: 'Lisa' } }],
  ])('leaves %s logged in when a refresh succeeds only after the logout', async (_who, next, state) => {
    await authService.login(VERA);
    await settle();
    // Answered while the session still holds, delivered late: a held request would be refused instead.
    let deliver = () => {};
    // Serves the next fetch only, so the login was settled first, lest a request of its own use
    // this up. The inner expectation makes sure that a good answer for the first player is what
    // arrives late, and not a refusal that would be dropped anyway.
    jest.mocked(fetch).mockImplementationOnce(async (url, init) => {
      const response = await platform.fetch(url, init);
      expect([response.status, response.url]).toEqual([200, expect.stringContaining(profilePath(VERA.username))]);
      return new Promise((resolve) => (deliver = () => resolve(response)));
    });
    const refresh = authService.refreshUser();
    // Lets the refresh reach the mock, which puts the real resolver into `deliver` before it is
    // called.
    await settle();
    await authService.logout();
    if (next) await authService.login(next);
    deliver();
    await refresh;
    expect(authState.peek()).toMatchObject(state);
  });

  it('keeps the login that was asked for last', async () => {
    // Holds the first login only, so that the second overtakes it and the first is answered last.
    platform.rule({ path: LOGIN, hold: true, times: 1 });
    const first = authService.login(VERA).catch((error: Error) => error.message);
    await settle(5);
    await authService.login(LISA);
    const token = authState.sessionToken.peek();
    platform.operator.controls.remove();
    expect(await first).toBe('Login failed');
    await settle();
    expect(authState.peek()).toMatchObject({
      status: 'authenticated',
      sessionToken: token,
      user: { firstName: 'Lisa' },
    });
    // The state, the client's header and the stored entry each hold the token, and all three must
    // keep the one of the later login.
    expect(ApiGatewayClient.getHeaders().Authorization).toBe(`Bearer ${token}`);
    expect(await storedToken()).toBe(token);
  });

  it('writes the token nowhere but into its entry and onto requests', async () => {
    await authService.login(VERA);
    const token = authState.sessionToken.peek()!;
    await settle();
    await authService.logout();
    expect(JSON.stringify(events)).not.toContain(token);
    // Headers are left out of the search, since the bearer header is where the token belongs.
    expect(platform.sent('').some(({ path, query, body }) => `${path}${query}${body}`.includes(token))).toBe(false);
    expect(ApiGatewayClient.getHeaders().Authorization).toBe('');
  });
});
