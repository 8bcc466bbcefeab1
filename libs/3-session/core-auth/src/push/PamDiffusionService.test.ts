/*
 * Tests the push service against a fake stream adapter, a mocked wallet request and a clock moved
 * by hand. Each test starts with player 1 logged in, one session open and the wallet read; it then
 * breaks the connection, changes the login or delays answers. What counts is the number of
 * connection attempts, the adapters left open and the state that the service publishes. One
 * service instance is shared, so the logout after each test is needed to end its session.
 */
import { ConnectionState, StreamAdapter, type StreamHandler } from '@varantis/core-data-stream';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { AppState } from 'react-native';
import { authState, emptyAuthState } from '../state/authState';
import { AuthStatus } from '../state/types';
import { fallbackUser } from '../state/user';
import { getPlayableCashBalanceInCents, wireWalletSync } from '../wallet/walletSync';
import { PamDiffusionService } from './PamDiffusionService';
import { pamDiffusionState } from './pamDiffusionState';

/**
 * The principal of each connection attempt in order, failed ones included.
 */
let connects: string[];
let isDown: boolean;
/** While it is set, sessions stay half open. */
let gate: Promise<void> | undefined;
/**
 * Adapters that began to connect and were not disconnected since; one still waiting at the gate
 * counts too.
 */
let open: Set<Push>;
/**
 * The newest adapter that the service asked for, not necessarily one that is connected.
 */
let adapter: Push;

class Push extends StreamAdapter {
  /**
   * The attempt is recorded before the gate and before the failure, so half-open and refused
   * sessions are counted as well.
   */
  async doConnect({ principal = '' }) {
    connects.push(principal);
    open.add(this);
    await gate;
    if (isDown) throw new Error('down');
  }
  doDisconnect() {
    open.delete(this);
  }
  handlers: StreamHandler[] = [];
  /**
   * Unsubscribing does nothing here, so a handler can still be called after its session has ended.
   */
  subscribe = async (_topics: string | string[], handler: StreamHandler) => {
    this.handlers.push(handler);
    return () => undefined;
  };
  getSubscriptionsForRestore = () => [];
  clearSubscriptions() {}
}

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
 * Even with 0 ms this lets pending promise callbacks run, which is why it follows nearly every
 * change.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

let wallet: jest.SpyInstance;
let changeAppState: (state: 'active') => void;

beforeEach(async () => {
  connects = [];
  isDown = false;
  gate = undefined;
  open = new Set();
  const availableBalance = { net: 5, unavailable: 2 };
  wallet = jest
    .spyOn(ApiGatewayClient, 'get')
    .mockImplementation(async () => Response.json({ playableBalance: 7, availableBalance }));
  // Must come before the login: without a jurisdiction code the service waits and opens no
  // connection.
  await hydratePersistedJurisdiction();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeAppState = listener;
    return { remove() {} };
  });
  // Takes effect in the first test only, because the service ignores a second wiring.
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
  // The mocked answer has no `cashBalance`, so `balance` falls back to its `playableBalance` of 7,
  // while net 5 and unavailable 2 fill the other two.
  expect(pamDiffusionState.wallet.peek()?.message).toEqual({
    balance: 7,
    playableBalance: 5,
    nonPlayableBalance: 2,
  });
  // A new token for the same player opens a second session, but no gap was noted, so the wallet is
  // not read again.
  logIn('1', 'b');
  await pass();
  expect(connects).toHaveLength(2);
  expect(wallet).toHaveBeenCalledTimes(1);
});

it('tries five times to get a lost session back, each time after twice the wait, and anew after a rest', async () => {
  isDown = true;
  adapter.setState(ConnectionState.DISCONNECTED);
  for (const [index, seconds] of [2, 4, 8, 16, 32].entries()) {
    // One millisecond short of the wait nothing may have happened; the next millisecond brings
    // exactly one more attempt.
    await pass(seconds * 1000 - 1);
    expect(connects).toHaveLength(index + 1);
    await pass(1);
    expect(connects).toHaveLength(index + 2);
  }
  await pass(100_000);
  expect([status(), connects.length]).toEqual(['error', 6]);
  isDown = false;
  wallet.mockImplementation(async () => Response.json({ availableBalance: { net: 900 } }));
  // Together with the 100 seconds above this completes the rest of 120 seconds, after which the
  // seventh attempt starts at once.
  await pass(20_000);
  expect([status(), connects.length]).toEqual(['connected', 7]);
  expect(pamDiffusionState.wallet.peek()?.message).toMatchObject({ playableBalance: 900 });
});

it('stops trying when the player logs out', async () => {
  adapter.setState(ConnectionState.DISCONNECTED);
  authState.set(emptyAuthState(AuthStatus.UNAUTHENTICATED));
  await pass(1e6);
  expect(connects).toHaveLength(1);
  expect(status()).toBe('disconnected');
});

it('keeps one session, and nothing of the player before, when the next one logs in at once', async () => {
  authState.set(emptyAuthState(AuthStatus.UNAUTHENTICATED));
  let release = () => {};
  // The executor runs immediately, so `release` is the real resolver before anyone logs in.
  gate = new Promise((resolve) => (release = resolve));
  const answers: (() => void)[] = [];
  wallet.mockImplementation(
    (url: string) =>
      new Promise((resolve) => {
        const net = url.includes('/A/') ? 111 : 222;
        answers.push(() => resolve(Response.json({ availableBalance: { net } })));
      }),
  );
  logIn('A', 'a');
  // Lets the service start connecting for A and ask for A's wallet, so that both are still pending
  // when B takes over.
  await pass();
  authState.set(emptyAuthState(AuthStatus.UNAUTHENTICATED));
  logIn('B', 'b');
  release();
  await pass();
  const [toFirst, toSecond] = answers;
  toFirst!();
  await pass();
  expect(pamDiffusionState.wallet.peek()).toBeNull();
  toSecond!();
  await pass();
  expect(connects.slice(-2)).toEqual(['bq-ms/A', 'bq-ms/B']);
  // A's connection finished opening after its run was over, so the service had to close it itself.
  expect([...open]).toEqual([adapter]);
  expect(pamDiffusionState.wallet.peek()).toMatchObject({
    topic: 'PAM/v3/bq-ms/B/Wallet',
    message: { playableBalance: 222 },
  });
});

it('prefers what was pushed to an answer that was on its way longer', async () => {
  let answer = () => {};
  wallet.mockReturnValue(
    new Promise((resolve) => (answer = () => resolve(Response.json({ availableBalance: { net: 5 } })))),
  );
  // Not awaited: the read takes its clock number now, the push below takes a higher one, and the
  // answer is then dropped as older.
  void service.syncDiffusionWalletWithHttpWallet('1');
  adapter.handlers[0]!('PAM/v3/bq-ms/1/Wallet', { playableBalance: 900 });
  answer();
  await pass();
  expect(pamDiffusionState.wallet.peek()?.message).toEqual({ playableBalance: 900 });
});

it('gives a first attempt that fails the same five tries', async () => {
  isDown = true;
  connects = [];
  logIn('2', 'b');
  await pass(2_000);
  expect(connects).toHaveLength(2);
  // The four waits that remain, 4, 8, 16 and 32 seconds, add up to 60, so all tries are used up
  // while the long rest is still running.
  await pass(100_000);
  expect(connects).toHaveLength(6);
});

it('starts afresh and reads the wallet when the player comes back after the last try', async () => {
  isDown = true;
  adapter.setState(ConnectionState.DISCONNECTED);
  await pass(100_000);
  connects = [];
  wallet.mockImplementation(async () => Response.json({ availableBalance: { net: 900 } }));
  changeAppState('active');
  await pass();
  expect(pamDiffusionState.wallet.peek()?.message).toMatchObject({ playableBalance: 900 });
  // The return made one attempt at once, and waits of 2, 4, 8 and 16 seconds add four more. The
  // fifth retry, 32 seconds later, is the sixth attempt and succeeds.
  await pass(30_000);
  isDown = false;
  await pass(32_000);
  expect([status(), connects.length]).toEqual(['connected', 6]);
});

it.each([
  ['an open connection', () => {}, 1],
  ['a session that was torn down on purpose', () => service.teardown(), 0],
])('opens nothing new for %s when the player comes back', async (_name, prepare, openAfter) => {
  prepare();
  changeAppState('active');
  await pass(1e6);
  expect([connects.length, open.size]).toEqual([1, openAfter]);
});

it.each([
  ['a new connection', () => pass(2_000)],
  ["the adapter's own reconnection", () => adapter.setState(ConnectionState.CONNECTED)],
])('reads the balance that it missed after %s', async (_name, recover) => {
  adapter.setState(ConnectionState.DISCONNECTED);
  wallet.mockImplementation(async () => Response.json({ availableBalance: { net: 900 } }));
  await recover();
  await pass();
  expect(pamDiffusionState.wallet.peek()?.message).toMatchObject({ playableBalance: 900 });
});

// The first read would bring 100 and the second 200. In the order [1,0] the answer of 100 arrives
// last, but carries the lower clock number and is discarded.
it.each([[[0, 1]], [[1, 0]]])('keeps the later of two wallet reads, answered in the order %j', async (order) => {
  const answers: (() => void)[] = [];
  wallet.mockImplementation(() => {
    const net = 100 * (answers.length + 1);
    return new Promise((resolve) => answers.push(() => resolve(Response.json({ availableBalance: { net } }))));
  });
  void service.syncDiffusionWalletWithHttpWallet('1');
  void service.syncDiffusionWalletWithHttpWallet('1');
  for (const index of order) {
    answers[index]!();
    await pass();
  }
  expect(pamDiffusionState.wallet.peek()?.message).toMatchObject({ playableBalance: 200 });
});

it.each([
  [
    'beside a message of another payment',
    () => adapter.handlers[0]!('PAM/v3/bq-ms/1/Wallet', { playableBalance: 900 }),
    5000,
  ],
  [
    'at once while no push can come',
    () => {
      isDown = true;
      adapter.setState(ConnectionState.DISCONNECTED);
    },
    0,
  ],
])('reads the wallet after money has moved, %s', async (_when, prepare, afterMs) => {
  prepare();
  // Forgets the calls so far, such as the read at login, but keeps the mocked answer.
  wallet.mockClear();
  service.followMoney();
  await pass(afterMs);
  expect(wallet).toHaveBeenCalledTimes(1);
  expect(pamDiffusionState.wallet.peek()?.message).toMatchObject({ playableBalance: 5 });
});

it('keeps the last balance over answers that were no use, and reads the wallet until one is known', async () => {
  wallet.mockClear();
  wallet.mockRejectedValueOnce(new Error('no JSON'));
  // A null `net` fails the schema, so this answer counts as a failure just like the rejected one.
  wallet.mockResolvedValueOnce(Response.json({ playableBalance: 7, availableBalance: { net: null } }));
  service.resume();
  await pass(2000);
  expect(pamDiffusionState.wallet.peek()?.message).toMatchObject({ playableBalance: 5 });
  // The next retry comes 5 seconds after the second failure and gets the usual answer; the total
  // of three shows that reading then stops.
  await pass(60_000);
  expect(wallet).toHaveBeenCalledTimes(3);
});

// Guards against treating 0 as a missing balance, which would leave the earlier 5 in place.
it("takes a pushed balance of 0 into the player's record", () => {
  const stop = wireWalletSync();
  expect(getPlayableCashBalanceInCents()).toBe(5);
  adapter.handlers[0]!('PAM/v3/bq-ms/1/Wallet', { playableBalance: 0, nonPlayableBalance: 0 });
  stop();
  expect(authState.user.peek()).toMatchObject({ playableCashBalanceInCents: 0, unavailableCashBalanceInCents: 0 });
});
