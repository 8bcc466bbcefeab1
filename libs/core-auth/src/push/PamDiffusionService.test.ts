/*
 * Tests the push service against a fake stream adapter, a mocked wallet answer and Jest's fake
 * timers. `connects` collects the principal of each connection attempt, and `isDown` makes those
 * attempts fail. One service lives through all the tests: each begins with player 1 logged in and
 * one session open, and the logout afterwards ends that session.
 */
import { ConnectionState, StreamAdapter } from '@varantis/core-data-stream';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { authState, emptyAuthState } from '../state/authState';
import { AuthStatus } from '../state/types';
import { fallbackUser } from '../state/user';
import { PamDiffusionService } from './PamDiffusionService';
import { pamDiffusionState } from './pamDiffusionState';

let connects: string[];
let isDown: boolean;
let adapter: Push;

class Push extends StreamAdapter {
  async doConnect({ principal = '' }) {
    // Recorded before the failure, so that refused attempts count too.
    connects.push(principal);
    if (isDown) throw new Error('down');
  }
  doDisconnect() {}
  subscribe = async () => () => undefined;
  getSubscriptionsForRestore = () => [];
  clearSubscriptions() {}
}

/**
 * `adapter` is replaced whenever the service connects, so a test speaks to the newest session's
 * adapter.
 */
const service = new PamDiffusionService(() => (adapter = new Push()));
const logIn = (playerId: string, sessionToken: string) =>
  authState.set({
    ...emptyAuthState(AuthStatus.AUTHENTICATED),
    user: fallbackUser({ id: playerId }),
    playerId,
    sessionToken,
  });
const status = () => pamDiffusionState.connectionStatus.peek();
/**
 * Even a wait of 0 ms lets promises that are already settled run their callbacks.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

let wallet: jest.SpyInstance;

beforeEach(async () => {
  connects = [];
  isDown = false;
  const availableBalance = { net: 5, unavailable: 2 };
  wallet = jest
    .spyOn(ApiGatewayClient, 'get')
    .mockImplementation(async () => Response.json({ playableBalance: 7, availableBalance }));
  await hydratePersistedJurisdiction();
  // Takes effect before the first test alone, because `wired` stays true.
  service.wireToAuth('host/pam');
  logIn('1', 'a');
  await pass();
});
afterEach(() => authState.set(emptyAuthState(AuthStatus.UNAUTHENTICATED)));

it('opens one session with the four topics and reads the wallet once', async () => {
  expect(connects).toEqual(['bq-ms/1']);
  expect(pamDiffusionState.subscribedTopics.peek()).toEqual(
    ['Session', 'Wallet', 'KYC', 'Payment'].map((name) => `PAM/v3/bq-ms/1/${name}`),
  );
  expect(pamDiffusionState.wallet.peek()?.message).toEqual({
    balance: 7,
    playableBalance: 5,
    nonPlayableBalance: 2,
  });
  // A new token for the same player opens a second session but doesn't read the wallet again.
  logIn('1', 'b');
  await pass();
  expect(connects).toHaveLength(2);
  expect(wallet).toHaveBeenCalledTimes(1);
});

it('tries five times to get a lost session back, each time after twice the wait', async () => {
  isDown = true;
  adapter.setState(ConnectionState.DISCONNECTED);
  // The first connection is already in the list: one millisecond before 2 s there is still one
  // entry, at 2 s there are two, and after the wait of 32 s there are six.
  for (const [index, seconds] of [2, 4, 8, 16, 32].entries()) {
    await pass(seconds * 1000 - 1);
    expect(connects).toHaveLength(index + 1);
    await pass(1);
    expect(connects).toHaveLength(index + 2);
  }
  // About 17 minutes, far more than the 64 s that a sixth wait would take.
  await pass(1e6);
  expect(connects).toHaveLength(6);
  expect(status()).toBe('error');
});

it('stops trying when the player logs out', async () => {
  // The lost connection starts a wait, which the logout has to cancel.
  adapter.setState(ConnectionState.DISCONNECTED);
  authState.set(emptyAuthState(AuthStatus.UNAUTHENTICATED));
  await pass(1e6);
  expect(connects).toHaveLength(1);
  expect(status()).toBe('disconnected');
});
