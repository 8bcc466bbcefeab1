/*
 * Drives followPreferences through start, login and logout by changing authState, with fake timers
 * covering the wait before the server is asked. Choices are put into device storage before the
 * start, the gateway's `get` is a spy, and the outcome is read from userPreferences$. Both tests
 * first clear storage and jurisdiction, which they share.
 */
import { AuthStatus, authState } from '@varantis/core-auth';
import { resetJurisdictionForTests } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { clearStorageForTests } from '@varantis/storage';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { followPreferences } from './followPreferences';
import {
  getPersistedOddsChangeBehavior,
  persistHomeDefault,
  persistOddsChangeBehavior,
  persistOddsFormat,
} from './preferenceStorage';

it('brings back the device’s choices, takes over the player’s at a login and forgets them after it', async () => {
  clearStorageForTests();
  resetJurisdictionForTests();
  await persistOddsFormat('decimal');
  await persistHomeDefault('sportsbook');
  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () =>
    Response.json({
      userPreferences: { homeDefault: 'casino' },
      bettingPreferences: { acceptPriceChangeType: 'acceptAll' },
    }),
  );

  const stop = followPreferences();
  await jest.advanceTimersByTimeAsync(0);
  expect(userPreferences$.oddsFormat.peek()).toBe('decimal');

  authState.assign({ status: AuthStatus.AUTHENTICATED, user: { id: '101' } as never });
  // The sync starts 500 ms after the login: at 499 nothing has gone out, one millisecond later
  // both reads have, one for each preference.
  await jest.advanceTimersByTimeAsync(499);
  expect(get).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(get).toHaveBeenCalledTimes(2);
  // The record replaces 'sportsbook' with 'casino' and 'default' with 'acceptAll'. It brings no
  // odds format, so the device's 'decimal' stays.
  expect(userPreferences$.peek()).toEqual({
    oddsFormat: 'decimal',
    oddsChangeBehavior: 'acceptAll',
    homeDefault: 'casino',
  });

  authState.assign({ status: AuthStatus.UNAUTHENTICATED, user: null });
  await jest.advanceTimersByTimeAsync(0);
  expect(userPreferences$.peek()).toEqual({
    oddsFormat: 'decimal',
    oddsChangeBehavior: 'default',
    homeDefault: 'sportsbook',
  });

  // Gone before the half second is over: nothing is asked for.
  authState.assign({ status: AuthStatus.AUTHENTICATED, user: { id: '101' } as never });
  // The id goes back to undefined, which clears the pending timer, so the count stays at 2.
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, user: null });
  await jest.advanceTimersByTimeAsync(1000);
  expect(get).toHaveBeenCalledTimes(2);
  stop();
});

it.each([
  ['the next player, after a session that ended while the app was closed', AuthStatus.UNAUTHENTICATED, 'default'],
  ['the player whose session goes on', AuthStatus.LOADING, 'acceptAll'],
])('a kept "accept all" and %s', async (_who, statusAtStart, expected) => {
  clearStorageForTests();
  resetJurisdictionForTests();
  await persistOddsChangeBehavior('acceptAll');
  // Their record can't be read, so nothing else decides.
  jest.spyOn(ApiGatewayClient, 'get').mockRejectedValue(new Error('offline'));
  // Set before the start so that the observer's first run leaves its start check open; the status
  // assigned after it decides whether the kept choice is dropped.
  authState.assign({ status: AuthStatus.LOADING, user: null });
  const stop = followPreferences();
  authState.assign({ status: statusAtStart });
  // In the first row the reset raises the choice count, so the load begun by followPreferences
  // can't bring 'acceptAll' back when it ends.
  await jest.advanceTimersByTimeAsync(0);
  authState.assign({ status: AuthStatus.AUTHENTICATED, user: { id: '102' } as never });
  await jest.advanceTimersByTimeAsync(1000);
  expect(userPreferences$.oddsChangeBehavior.peek()).toBe(expected);
  expect(await getPersistedOddsChangeBehavior()).toBe(expected);
  stop();
});
