/*
 * Runs the activation against a sandbox platform that replaces fetch, so that login, hand-off,
 * registration and session checks go through the real services. Each test logs a player in, puts
 * the route into the store and then looks at both ends: which sessions the platform holds, and
 * what the app believes. Rules make single endpoints fail, to show where a player ends up when a
 * move breaks off.
 */
import { authService, authState, PamAuthAdapter } from '@varantis/core-auth';
import { setCurrentJurisdiction, hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { clearStorageForTests } from '@varantis/storage';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import { completeCsaActivation, completeOfflineCsaActivation } from './csaService';
import { csa$, csaActions } from './csaStore';

// Jest lifts this call above the imports, so the factory fetches Node's module itself instead of
// using an imported name.
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));

const JERSEY = { username: 'jersey@sandbox.test', password: 'Sandbox1!' };
let platform: TestPlatform;
/**
 * The platform's own view of who is logged in where, which would reveal a leftover session that
 * the app has forgotten.
 */
const sessions = () => [...platform.operator.world.sessions.values()].map(({ account }) => account.universe);

beforeEach(async () => {
  platform = createTestPlatform();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  // Storage is emptied before the jurisdiction is read back from it and before the login service
  // starts; otherwise both could take over what the previous test had saved.
  clearStorageForTests();
  await hydratePersistedJurisdiction();
  authService.reset();
  await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  setCurrentJurisdiction('ms');
  csaActions.close();
});
afterEach(() => authService.reset());

it('counts only with a session that stands', async () => {
  await authService.login(JERSEY);
  csa$.assign({ entryPoint: 'login', flowType: 'activation', targetJurisdiction: 'ms' });
  // The platform opens the session and then knows nothing of it.
  platform.rule({ path: '/session-limits/keepalive', status: 401 });
  await expect(completeOfflineCsaActivation()).rejects.toMatchObject({ kind: 'login' });
  // The error alone wouldn't do: a token left behind would make the app treat the player as logged
  // in.
  expect(authState.sessionToken.peek()).toBeNull();
});

it('moves a player with one session at a time, however often it is asked', async () => {
  setCurrentJurisdiction('nj');
  await authService.login(JERSEY);
  csa$.assign({ flowType: 'activation', sourceJurisdiction: 'nj', targetJurisdiction: 'pa' });
  // The second call comes while the first is running and gets the same promise. Its own way, by
  // identity token, is never started, which is why a single logout is expected below.
  await Promise.all([completeCsaActivation(), completeOfflineCsaActivation()]);
  expect(sessions()).toEqual(['bq-pa']);
  expect(authState.peek()).toMatchObject({ status: 'authenticated', user: { firstName: 'Jersey' } });
  expect(platform.sent('/players/v1/logout')).toHaveLength(1);
});

it('leaves the player where they are when they can’t be handed over', async () => {
  setCurrentJurisdiction('nj');
  await authService.login(JERSEY);
  csa$.assign({ flowType: 'activation', sourceJurisdiction: 'nj', targetJurisdiction: 'pa' });
  // The token is trimmed before its length is checked, so a single space counts as none. That
  // fails the hand-off before the app clears its session, and so the player keeps the old one and
  // no registration is sent.
  platform.rule({ path: '/players/v1/logout', status: 200, body: { handoffToken: ' ' } });
  await expect(completeCsaActivation()).rejects.toMatchObject({ kind: 'logout' });
  expect(sessions()).toEqual(['bq-nj']);
  expect(platform.sent('/register')).toEqual([]);
});

it('asks for the account again when no answer came, and says nothing of a failure', async () => {
  setCurrentJurisdiction('nj');
  await authService.login(JERSEY);
  csa$.assign({ flowType: 'activation', sourceJurisdiction: 'nj', targetJurisdiction: 'pa' });
  // Once only, so that the second request for the account gets a real answer.
  platform.rule({ path: '/register', status: 504, times: 1 });
  // Not awaited yet: the move pauses for 1,000 ms before it asks again, and the timers are
  // advanced by hand in the next line. Waiting here first would never end.
  const moved = completeCsaActivation();
  await jest.advanceTimersByTimeAsync(5000);
  await moved;
  expect(sessions()).toEqual(['bq-pa']);
  expect(platform.sent('/register')).toHaveLength(2);
});
