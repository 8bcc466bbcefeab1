/*
 * Runs the cash-out code against a fake stream, a fake app state and a fake back-end, with the
 * clock moved by hand. The hook is rendered to follow bets, which puts their handlers into a map;
 * values are then pushed through those handlers and the stores are read back. Requests are judged
 * by the calls that the spied post recorded. The stores and timers live in modules and outlast a
 * test, so a change of player after each one resets them.
 */
import { act, renderHook } from '@testing-library/react-native';
import { authState } from '@varantis/core-auth';
import { cashoutDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { AppState, type AppStateStatus } from 'react-native';

import {
  askToCashOut,
  cashOuts$,
  cashoutStore$,
  confirmCashOut,
  isCashingOut,
  isCashoutEligible,
  offeredCashouts$,
  useCashoutSubscriptions,
} from '.';
import { resumeCashOuts } from './cashOuts';
import { parseCashoutError } from './parseCashoutError';

/**
 * Jest lifts the mock below above the imports, and its factory may only use outside variables
 * whose names begin with "mock". It reads this one when subscribe is looked up, not when the
 * module loads.
 */
const mockSubscribe = jest.fn();
jest.mock('../../../../1-foundation/core-data-stream/src/stream/streamManagers', () => ({
  getStreamManager: () => ({ subscribe: mockSubscribe }),
}));

type Handler = (topic: string, value: unknown) => void;
/** The topics that are selected now, with their handlers. */
let selected: Map<string, Handler>;
let setAppState: (state: AppStateStatus) => void;
let post: jest.SpyInstance<Promise<Response>, Parameters<typeof ApiGatewayClient.post>>;

beforeEach(() => {
  selected = new Map();
  // The reset also drops one-time rejections that an earlier test left unused. The returned
  // function takes the topic out again, so the size of the map tells how many subscriptions are
  // live.
  mockSubscribe.mockReset().mockImplementation(async (topic: string, handler: Handler) => {
    selected.set(topic, handler);
    return () => selected.delete(topic);
  });
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    setAppState = listener as never;
    return { remove: () => {} } as never;
  });
  // Builds a new Response for each call, because a body can be read only once.
  post = jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async () => Response.json({}));
  jurisdiction$.jurisdictionCode.set('ms');
  // Only the middle part carries data. Its eid comes back as the PlayerId header of a cash-out.
  authState.sessionToken.set(`h.${btoa(JSON.stringify({ eid: 'ext-1' }))}.s`);
  cashoutDiffusionState$.isConnected.set(true);
});
afterEach(() => playerScope.change());

/**
 * With 0 it only lets pending promises and due timers finish. The wrapper act applies the React
 * updates that they cause.
 */
const pass = (ms = 0) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
const topicOf = (betId: string) => `?cash-out/bq-ms/a1/${betId}`;
/**
 * Throws when the bet has no live subscription, so each push also proves that the bet is being
 * followed.
 */
const push = (cashoutValue: number | null, betId = 'b1') =>
  selected.get(topicOf(betId))!(topicOf(betId), { betId, accountId: 'a1', universe: 'bq-ms', cashoutValue });
const sentTo = (path: string) =>
  post.mock.calls.filter(([url]) => url.endsWith(path)).map(([, body]) => JSON.parse(String(body)));

const bet = (id: string, more?: object) => ({ id, accountId: 'a1', universe: 'BQ-MS', ...more });
/**
 * Of the four bets, one was placed in another state and one at a counter, so only b1 and b2 can be
 * followed. The second argument overrides any of the props.
 */
const follow = (ids: string[], more: object = {}) =>
  renderHook(useCashoutSubscriptions, {
    initialProps: {
      bets: [bet('b1'), bet('b2'), bet('far', { universe: 'bq-pa' }), bet('counter', { retailVenueName: 'Pier' })],
      visibleBetIds: new Set(ids),
      isFocused: true,
      ...more,
    },
  });

describe('following the visible bets', () => {
  test('registers those that can be cashed out here by one request, and follows each once', async () => {
    follow(['b1', 'b2', 'far', 'counter']);
    // A second follower of b1 must add neither another registration nor another topic.
    follow(['b1']);
    await pass(300);
    expect(sentTo('cashout-registration')).toEqual([['b1', 'b2']]);
    expect(mockSubscribe.mock.calls.map(([topic]) => topic)).toEqual([topicOf('b1'), topicOf('b2')]);
  });

  test('waits for a stream that connects after the list shows, and keeps count of the followers', async () => {
    cashoutDiffusionState$.isConnected.set(false);
    const [first, second] = [follow(['b1']), follow(['b1'])];
    await pass();
    expect(selected.size).toBe(0);
    cashoutDiffusionState$.isConnected.set(true);
    await pass();
    push(1000);
    // The count falls from 2 to 1, so the subscription stays and 1200 still arrives. The second
    // unmount brings it to 0, which ends the subscription and deletes the value.
    first.unmount();
    push(1200);
    expect(cashoutStore$.b1!.peek()).toMatchObject({ cashoutValue: 1200, priceDirection: 'up' });
    second.unmount();
    expect([selected.size, cashoutStore$.peek()]).toEqual([0, {}]);
  });

  test('tries a refused subscription again with the next connection', async () => {
    mockSubscribe.mockRejectedValueOnce(new Error('refused'));
    follow(['b1']);
    await pass();
    cashoutDiffusionState$.isConnected.set(false);
    cashoutDiffusionState$.isConnected.set(true);
    await pass();
    expect([...selected.keys()]).toEqual([topicOf('b1')]);
  });

  test('lets a bet go when it has been out of view for a moment, and at once in the background', async () => {
    const { rerender } = follow(['b1']);
    await pass();
    const show = (ids: string[]) => rerender({ bets: [bet('b1')], visibleBetIds: new Set(ids), isFocused: true });
    show([]);
    // A gap of 100 ms is bridged without a new subscription, while one of 200 ms ends it. Fast
    // scrolling thus doesn't subscribe over and over.
    await pass(100);
    show(['b1']);
    await pass(500);
    expect(mockSubscribe).toHaveBeenCalledTimes(1);
    show([]);
    await pass(200);
    expect(selected.size).toBe(0);
    show(['b1']);
    await pass();
    // No time passes between this and the check: the background doesn't get the delay that
    // scrolling gets.
    act(() => setAppState('background'));
    expect(selected.size).toBe(0);
    act(() => setAppState('active'));
    await pass();
    expect(selected.size).toBe(1);
  });
});

test('a registration that fails is repeated while the bet is in view', async () => {
  // Both attempts fail, so a third would be due if the unmount didn't stop the repeats.
  post.mockRejectedValueOnce(new RequestFailedError()).mockRejectedValueOnce(new RequestFailedError());
  const { unmount } = follow(['b1']);
  await pass(300);
  expect(sentTo('cashout-registration')).toHaveLength(1);
  await pass(2300);
  unmount();
  await pass(60_000);
  expect(sentTo('cashout-registration')).toEqual([['b1'], ['b1']]);
});

test('a registration is repeated until the bet has a value, whatever its answer said', async () => {
  follow(['b1']);
  // The first request was answered without an error, yet no message came over the stream, so a
  // second one follows within 11 seconds.
  await pass(11_000);
  expect(sentTo('cashout-registration')).toEqual([['b1'], ['b1']]);
  // Null is a message too: it says that there is no offer now, and it ends the repeats.
  push(null);
  await pass(120_000);
  expect(sentTo('cashout-registration')).toHaveLength(2);
});

test('a bet counts as one without an offer when it is first heard of without a value, or never', async () => {
  follow(['b1', 'b2']);
  await pass();
  push(null);
  expect(offeredCashouts$.peek()).toEqual({ b1: false });
  // b1 was marked at once by its null. b2 stays silent and is marked when the 10 seconds for a
  // first value are over.
  await pass(10_000);
  expect(offeredCashouts$.peek()).toEqual({ b1: false, b2: false });
  push(700);
  expect(offeredCashouts$.b1!.peek()).toBe(true);
});

test('the direction is told between two values, and a broken message changes nothing', async () => {
  follow(['b1']);
  await pass();
  // A direction needs a number on both sides: the first value, the repeated 1200, the null and the
  // 800 after it each give null.
  const directions = [1000, 1200, 1200, 900, null, 800].map((value) => {
    push(value);
    return cashoutStore$.b1!.priceDirection.peek();
  });
  expect(directions).toEqual([null, 'up', null, 'down', null, null]);
  // A value sent as text fails the schema, and receive returns before it touches the store, so 800
  // stays.
  selected.get(topicOf('b1'))!('', { cashoutValue: '5' });
  expect(cashoutStore$.b1!.cashoutValue.peek()).toBe(800);
});

test('a bet without a place can be cashed out anywhere, one with a place only there', () => {
  expect([
    isCashoutEligible(null),
    isCashoutEligible('bq-pa'),
    isCashoutEligible('bq-ms', 'Pier'),
    isCashoutEligible(5 as never),
  ]).toEqual([true, false, false, false]);
  jurisdiction$.jurisdictionCode.set('');
  expect(isCashoutEligible('bq-ms')).toBe(false);
});

/**
 * A string becomes a plain text body and anything else JSON, which lets a case choose whether the
 * reasons can be read.
 */
const refused = (status: number, body: unknown) =>
  new ResponseNotOKError(typeof body === 'string' ? new Response(body, { status }) : Response.json(body, { status }));

// The type decides what happens next: "api" is a final no from the back-end, while "network"
// leaves open whether the bet was sold. The status alone doesn't settle it: a 403 in plain text
// counts as network, and so does a 504 that lists errors.
test.each([
  ['a refusal without a reason', refused(400, { errors: [] }), { type: 'api', message: 'Cash Out failed' }],
  [
    'a refusal with a new value',
    refused(409, { errors: [{ message: 'Moved', details: { newValue: 2500 } }] }),
    { type: 'api', message: 'Moved', newValue: 2500 },
  ],
  [
    'a refusal with odd values beside the new one',
    refused(409, { errors: [{ message: 'Moved', code: 17, field: {}, details: { newValue: 2500 } }] }),
    { type: 'api', message: 'Moved', newValue: 2500 },
  ],
  ['a plain no', refused(403, 'no'), { type: 'network', message: 'HTTP 403 Forbidden' }],
  ['a gateway that gave up', refused(504, { errors: [{ message: 'Upstream timeout' }] }), { type: 'network' }],
  ['a broken gateway', refused(502, 'no'), { type: 'network' }],
  ['a request that never left', new RequestFailedError(undefined, 'notSent'), { type: 'network' }],
  ['a lost response', new RequestFailedError(), { type: 'network' }],
])('reads %s', async (_, error, expected) => {
  expect(await parseCashoutError(error)).toMatchObject(expected);
});

describe('cashing out', () => {
  // Not awaited, since the promise may need timers that the test moves on only later. It does
  // nothing unless askToCashOut came first.
  const cashOut = (value = 1000) => void confirmCashOut({ betId: 'b1' }, value);
  const stateOf = (betId = 'b1') => cashOuts$[betId]!.peek();

  // Leaves b1 followed with a live value of 1000. Clearing the recorded calls removes the
  // registration, so the first call that a test sees is its own.
  beforeEach(async () => {
    follow(['b1']);
    await pass(300);
    push(1000);
    post.mockClear();
  });

  test('sends one request, however often it is confirmed, and shows what was paid', async () => {
    post.mockImplementation(async () => Response.json({ id: 'b1', payout: 950, settled: true }));
    // Nobody has asked yet, so this press is ignored. Of the two after the question, the first
    // sends and the second finds the state "executing".
    cashOut();
    askToCashOut('b1');
    cashOut();
    cashOut();
    await pass();
    push(700);
    expect(sentTo('bets/cashout')).toEqual([{ betId: 'b1', cashOutValue: 1000 }]);
    expect(post.mock.calls[0]![2]).toEqual({ PlayerId: 'ext-1' });
    // Shows the payout of the answer, 950, and neither the 1000 that was sent nor the 700 pushed
    // since.
    expect(stateOf()).toMatchObject({ state: 'success', cashedOutAmount: 950 });
    expect(isCashingOut()).toBe(true);
    await pass(4000);
    // Or the lists would never load again by themselves.
    expect(isCashingOut()).toBe(false);
  });

  test('forgets a confirmation after ten seconds', async () => {
    askToCashOut('b1');
    await pass(9999);
    expect(stateOf()?.state).toBe('confirmation');
    await pass(1);
    expect(stateOf()?.state).toBe('idle');
  });

  // The live value equals the attempted 1000, so it doesn't count as newer. The override is then
  // the back-end's 900, or null without one, which suspends the bet until the next live value.
  test.each([
    [{ newValue: 900 }, 'idle', 900],
    [undefined, 'suspended', null],
  ])('after a refusal with %p the bet is %s', async (details, state, value) => {
    post.mockRejectedValue(refused(409, { errors: [{ message: 'Moved', details }] }));
    askToCashOut('b1');
    cashOut();
    await pass();
    expect(stateOf()).toMatchObject({ state: 'error', errorMessage: 'Moved' });
    // Set only after the refusal, so it counts just the reloads that the end of the error message
    // causes.
    const readAgain = jest.spyOn(queryClient, 'invalidateQueries');
    await pass(5000);
    expect(stateOf()).toMatchObject({ state, override: { value } });
    // The bet may have been settled, which is not pushed.
    expect(readAgain.mock.calls.length > 0).toBe(state === 'suspended');
  });

  // Text without reasons reads as network, so nothing was sold and the live 1000 is offered again.
  // That makes the bet idle and not suspended.
  test('can be tried again at once when the gateway was busy', async () => {
    post.mockRejectedValue(refused(429, 'busy'));
    askToCashOut('b1');
    cashOut();
    await pass();
    expect(stateOf()?.errorMessage).toBe('The request did not get through. Please try again.');
    await pass(5000);
    expect(stateOf()).toMatchObject({ state: 'idle', override: { value: 1000 } });
  });

  const decided = (result: string) => [{ id: 'b1', settledBetData: { payout: 1000, result } }];
  // The last number is how long to wait. A bet that stays open is given up only after the 90
  // seconds in which a sale may still come, and 95 seconds falls while the error is still showing.
  test.each([
    ['was cashed out', decided('cashedOut'), { state: 'success', cashedOutAmount: 1000 }, 1000],
    ['had been won before', decided('won'), { state: 'suspended', override: { value: null } }, 1000],
    ['is open to the end', [{ id: 'b1' }], { state: 'error' }, 95_000],
  ])('after a lost answer the record decides, also when it can’t be read at first: it %s', async (...row) => {
    const [, bets, expected, afterMs] = row;
    let looks = 0;
    post.mockImplementation(async (url) => {
      if (url.endsWith('bets/cashout')) throw new RequestFailedError();
      looks += 1;
      // The first look at the record fails as well, which must not be taken for an answer.
      if (looks === 1) throw new RequestFailedError();
      return Response.json({ bets });
    });
    askToCashOut('b1');
    cashOut();
    await pass();
    askToCashOut('b1');
    expect(stateOf()?.state).toBe('executing');
    await pass(afterMs);
    expect(stateOf()).toMatchObject(expected);
    // However the record reads, the sale itself is never sent twice, as the first request may have
    // gone through.
    expect(sentTo('bets/cashout')).toHaveLength(1);
  });

  test('goes on with a cash-out after a restart, and lets nobody sell the bet again meanwhile', async () => {
    let isSold = false;
    post.mockImplementation(async (url) => {
      if (url.endsWith('bets/cashout')) throw new RequestFailedError();
      return Response.json({ bets: isSold ? decided('cashedOut') : [{ id: 'b1' }] });
    });
    askToCashOut('b1');
    cashOut();
    await pass();
    // Stands in for the restart: it empties the shown progress, but the request stays on record
    // for the same player, and resumeCashOuts brings it back as executing.
    playerScope.change();
    expect(stateOf()).toBeUndefined();

    await resumeCashOuts();
    askToCashOut('b1');
    expect(stateOf()?.state).toBe('executing');
    isSold = true;
    await pass(5000);
    expect(stateOf()).toMatchObject({ state: 'success', cashedOutAmount: 1000 });
  });

  test('tells the next player nothing of it', async () => {
    // The executor of a promise runs at once, so respond is the real resolve before anything is
    // posted. The answer can then be held back until the player has changed.
    let respond = (_: Response) => {};
    post.mockReturnValue(new Promise((resolve) => (respond = resolve)));
    askToCashOut('b1');
    cashOut();
    playerScope.change();
    respond(Response.json({ id: 'b1', payout: 950, settled: true }));
    await pass();
    expect(cashOuts$.peek()).toEqual({});
  });
});
