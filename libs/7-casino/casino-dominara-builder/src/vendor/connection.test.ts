/*
 * Runs the connection machine against fake timers and a fake line, and drives it as the app would,
 * through bus messages and wantVendor. The first two tests cover whose line is open and how a lost
 * or refused one is retried; the third follows broadcast subscriptions from request to delivery.
 * The last ones check the realm name and the mock vendor by themselves. The bus and the count of
 * opened screens are shared by the tests, so their order matters.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { monitoring } from '@varantis/core-monitoring';
import { createActor } from 'xstate';

import { toZiqniRealm } from './broadcasts';
import { createZiqniMachine, wantVendor, ZiqniConnectionConfigSchema } from './connection';
import { createMockZiqniService } from './mockZiqniService';
import type { LineHandlers } from './stompLine';
import {
  ziqniBroadcastReceivedTopic,
  ziqniBroadcastSubscribeTopic,
  ziqniConnectionChangedTopic,
  ziqniRpcRequestTopic,
  ziqniRpcResponseTopic,
} from './topics';

const logIn = (playerId: string) =>
  messageBus.emit(sessionStateTopic, {
    status: 'loggedIn',
    playerId,
    userName: '',
    fullName: '',
    sessionToken: 't',
    loggedInAt: '',
  });
/**
 * Parsing also fills in the default timeout. Brand and universe together make the realm VRN-BQ-MS
 * expected further down.
 */
const config = ZiqniConnectionConfigSchema.parse({
  wsUrl: 'ws://x',
  apiKey: 'k',
  memberTokenUrl: 'http://x',
  universe: 'bq-ms',
  brand: 'vrn',
});

/**
 * Starts a machine whose ways are fakes. Each opened line is recorded with its token, which names
 * the player, and with its handlers, so that a test can play the vendor's part.
 */
function start() {
  const listen = jest.fn<void, [string, (item: unknown) => void]>();
  const lines: { token: string; isClosed: boolean; handlers: LineHandlers }[] = [];
  const ways = {
    token: jest.fn(async (member: string) => `token of ${member}`),
    open: jest.fn(async (_url: string, token: string, _timeout: number, handlers: LineHandlers) => {
      const line = { token, isClosed: false, handlers };
      lines.push(line);
      return { call: jest.fn(), listen, close: () => void (line.isClosed = true) };
    }),
  };
  const states: string[] = [];
  const actor = createActor(createZiqniMachine(config, ways)).start();
  stops.push(
    () => actor.stop(),
    messageBus.on(ziqniConnectionChangedTopic, ({ state }) => states.push(state)),
  );
  // Drops whatever was recorded while subscribing, so a test sees just the states it causes.
  states.length = 0;
  return { lines, ways, states, listen };
}

const stops: (() => void)[] = [];
beforeEach(() => jest.useFakeTimers());
// Taking the list's contents out with splice keeps a stop from running again after the next test.
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
});
/**
 * Even 0 ms is of use: the async variant lets pending promises settle, and connecting awaits first
 * the token and then the line.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

it('opens a line for whoever plays, and another for the next player', async () => {
  const { lines, ways } = start();
  logIn('A');
  await pass(0);
  // Being logged in is not enough until a screen has opened. That count never goes back down, so
  // this holds only if no earlier test has called wantVendor.
  expect(ways.token).not.toHaveBeenCalled();
  wantVendor();
  await pass(0);
  expect(lines).toMatchObject([{ token: 'token of A', isClosed: false }]);

  logIn('B');
  await pass(0);
  expect(lines).toMatchObject([{ isClosed: true }, { token: 'token of B', isClosed: false }]);
  const answers: unknown[] = [];
  stops.push(messageBus.on(ziqniRpcResponseTopic, (answer) => answers.push(answer)));
  // The first line belongs to attempt 1 and the second to attempt 2, so the late answer about A is
  // dropped and can't reach B.
  lines[0]!.handlers.onAnswer({ correlationId: '1', result: 'about A' });
  lines[1]!.handlers.onAnswer({ correlationId: '2', result: 'about B' });
  expect(answers).toEqual([{ correlationId: '2', result: 'about B' }]);

  // Closing happens within the emit itself, so no time has to pass before the check.
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  expect(lines[1]!.isClosed).toBe(true);
});

it('tries three times more after 1, 2 and 4 seconds, and afresh when a screen opens', async () => {
  const { lines, ways, states } = start();
  ways.open.mockRejectedValue(new Error('down'));
  wantVendor();
  logIn('A');
  await pass(0);
  // The steps add up: the first attempt is made at once, the second at 1000 ms, the third at 3000
  // and the fourth at 7000. After that no delay is left, and another minute brings no further
  // call.
  for (const [ms, calls] of [
    [999, 1],
    [1, 2],
    [2000, 3],
    [4000, 4],
    [60_000, 4],
  ] as const) {
    await pass(ms);
    expect(ways.open).toHaveBeenCalledTimes(calls);
  }
  expect(states.at(-1)).toBe('error');

  // Nobody is to wait half a minute for a call that can't be made.
  const answers: unknown[] = [];
  stops.push(messageBus.on(ziqniRpcResponseTopic, (answer) => answers.push(answer)));
  messageBus.emit(ziqniRpcRequestTopic, { correlationId: '1', apiClass: 'A', method: 'm', params: {} });
  expect(answers).toEqual([{ correlationId: '1', error: 'Not connected' }]);

  // The refusing fake never recorded a line, so the one opened from here on is lines[0].
  ways.open.mockReset();
  ways.open.mockImplementation(async (_url, token, _timeout, handlers) => {
    lines.push({ token, isClosed: false, handlers });
    return { call: jest.fn(), listen: jest.fn(), close: jest.fn() };
  });
  wantVendor();
  await pass(0);
  expect(states.at(-1)).toBe('connected');
  // Having connected set the failures back to zero, so the wait is one second again and not the
  // next longer one.
  lines[0]!.handlers.onLost();
  expect(states.at(-1)).toBe('retrying');
  await pass(1000);
  expect(states.at(-1)).toBe('connected');
});

it('passes on the streams that exist, whoever asked for them before the line was open, and reports the others', async () => {
  const report = jest.spyOn(monitoring, 'captureError');
  const streams = ['jackpotValues', 'weather', 'jackpotWins'];
  // Sent before the machine exists. Once the line is open, connect reads the last request from the
  // bus and applies it.
  messageBus.emit(ziqniBroadcastSubscribeTopic, {
    api: 'JackpotsBroadcastApiWs',
    topic: 'all',
    spaceName: 's',
    streams,
  });
  const { listen } = start();
  wantVendor();
  logIn('A');
  await pass(0);
  expect(listen.mock.calls.map(([destination]) => destination)).toEqual([
    '/topic/VRN-BQ-MS/s/all/jackpotValues',
    '/topic/VRN-BQ-MS/s/all/jackpotWins',
  ]);
  // The unknown stream stands between two known ones, which shows that reporting it doesn't end
  // the loop.
  expect(report.mock.calls.map(([error]) => (error as Error).message)).toEqual([
    'Broadcast stream "weather" not found on "JackpotsBroadcastApiWs"',
  ]);
  const heard = jest.fn();
  stops.push(messageBus.on(ziqniBroadcastReceivedTopic, heard));
  // The second call to listen was for jackpotWins, and its second argument is the handler for
  // incoming data.
  listen.mock.calls[1]![1]({ amount: 5 });
  expect(heard).toHaveBeenCalledWith({ api: 'JackpotsBroadcastApiWs', stream: 'jackpotWins', data: { amount: 5 } });
});

// Halves are trimmed before they are checked, so one made of blanks counts as missing, just like
// undefined.
it.each([
  [' bq ', 'ms', 'BQ-MS'],
  ['  ', 'ms', null],
  ['vrn', undefined, null],
])('names the realm of %j and %j %j', (first, second, realm) => expect(toZiqniRealm(first, second)).toBe(realm));

// Calls that can't be served resolve with an error and don't reject, both before connecting and
// where no answer was set.
it('has a vendor without a socket, which answers as it was told', async () => {
  const vendor = createMockZiqniService();
  const call = { apiClass: 'AwardsApiWs', method: 'getAwards' };
  await expect(vendor.rpc(call)).resolves.toEqual({ error: 'Not connected (mock)' });
  await vendor.connect();
  await expect(vendor.rpc(call)).resolves.toEqual({ error: 'No mock configured for AwardsApiWs.getAwards' });
  vendor.mockRpcResponse('AwardsApiWs', 'getAwards', { result: [] });
  await expect(vendor.rpc(call)).resolves.toEqual({ result: [] });
  const heard = jest.fn();
  vendor.onPush(heard);
  vendor.simulatePush({ objectType: 'Award' });
  vendor.disconnect();
  vendor.simulatePush({});
  // Just the first push is heard, as the second comes after the disconnect.
  expect(heard.mock.calls).toEqual([[{ objectType: 'Award' }]]);
});
