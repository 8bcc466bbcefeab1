/*
 * Checks that Auth keeps asking for a profile which the login failed to read, and that a logout
 * ends the asking. Both tests log in through a small adapter whose profile request fails, then
 * move the clock by PROFILE_RETRY_MS.
 */
import { authState } from '../state/authState';
import { AuthStatus } from '../state/types';
import { DEFAULT_USER } from '../state/user';
import type { AuthAdapter } from './adapter';
import { Auth } from './Auth';

async function logInWithoutProfile() {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const onGetUserDetails = jest.fn().mockRejectedValue(new Error('No response'));
  const auth = new Auth();
  await auth.init({
    onInit() {},
    onLogout() {},
    onGetAuthStatus: async () => AuthStatus.UNAUTHENTICATED,
    onLogin: async () => ({ playerId: '7', sessionId: 's', sessionToken: 't' }),
    onGetUserDetails,
  } as unknown as AuthAdapter);
  await auth.login({ username: 'ada', password: 'secret' });
  return { auth, onGetUserDetails };
}

it('asks for a profile that the login could not read until it comes', async () => {
  const { onGetUserDetails } = await logInWithoutProfile();
  await jest.advanceTimersByTimeAsync(Auth.PROFILE_RETRY_MS);
  onGetUserDetails.mockResolvedValue({ ...DEFAULT_USER, id: '7', firstName: 'Ada' });
  await jest.advanceTimersByTimeAsync(10 * Auth.PROFILE_RETRY_MS);
  expect(authState.peek()).toMatchObject({ sessionToken: 't', user: { firstName: 'Ada' } });
  // One request at login, one failed retry, one that succeeds; the remaining intervals add none.
  expect(onGetUserDetails).toHaveBeenCalledTimes(3);
});

it('stops asking for the profile at logout', async () => {
  const { auth, onGetUserDetails } = await logInWithoutProfile();
  await auth.logout();
  await jest.advanceTimersByTimeAsync(10 * Auth.PROFILE_RETRY_MS);
  // The one request is the login's own. Logout raises the turn, so the waiting timer finds itself
  // out of date when it fires.
  expect(onGetUserDetails).toHaveBeenCalledTimes(1);
});
