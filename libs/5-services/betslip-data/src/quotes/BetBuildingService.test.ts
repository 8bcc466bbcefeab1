/*
 * Checks when the bet building service asks for prices and what it reports back, using fake timers
 * and a gateway `post` that stays open until the test settles it. Each test gets a new service
 * from setUp, asks with a trigger and then answers or fails the recorded requests in `sent`. The
 * reader looks at `slip` on each call, so a test can change the selections while a request is
 * under way.
 */
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';

import { straight } from '../placement/testing/fakeBook';
import { readQuotedPrice } from '../store/amounts';
import type { BetBuildingTrigger, BetslipSnapshot } from './types';
import { createBetBuildingService } from './BetBuildingService';

/**
 * The two ends of one open request. Holding them lets a test settle requests in whatever order it
 * needs.
 */
interface Sent {
  respond: (response: Response) => void;
  fail: (error: unknown) => void;
}

const priced = (fields: object = {}) => Response.json({ singles: [], parlays: [], roundRobins: [], ...fields });
/**
 * Moves no time forward; it only lets the promise callbacks run that follow an answer.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);

/** A betslip, whoever asks for its prices, and the requests that went out. */
function setUp(...selectionIds: string[]) {
  jurisdiction$.jurisdictionCode.set('ms');
  const sent: Sent[] = [];
  jest
    .spyOn(ApiGatewayClient, 'post')
    .mockImplementation(() => new Promise((respond, fail) => sent.push({ respond, fail })));
  // Kept in an object so that replacing `slip.ids` is seen by the reader; a captured array would
  // go on showing the old selections.
  const slip = { ids: selectionIds };
  const reader = {
    getSelectionIds: () => slip.ids,
    getSnapshot: (): BetslipSnapshot => ({
      straights: slip.ids.map((id) => straight(id)),
      parlays: [],
      roundRobins: [],
      fullBetslipSegment: 'straight',
    }),
  };
  const onResult = jest.fn();
  const onError = jest.fn();
  const service = createBetBuildingService();
  const ask = (trigger: BetBuildingTrigger) => service.initiateBetBuildingRequest(trigger, reader, onResult, onError);
  return { sent, slip, service, ask, onResult, onError };
}

// Each row lists triggers with the milliseconds that pass after them, then the requests expected
// by the end. A debounced ask starts the 250 ms wait anew: 100, 100 and 249 ms give no request
// although 449 ms have passed, and 250 at the end gives one. Pushes don't restart it: after one
// debounced ask, 100 + 100 + 50 ms are enough.
test.each<[string, [BetBuildingTrigger, number][], number]>([
  [
    'typing is priced once it pauses',
    [
      ['debounced', 100],
      ['debounced', 100],
      ['debounced', 249],
    ],
    0,
  ],
  [
    '… and then once',
    [
      ['debounced', 100],
      ['debounced', 100],
      ['debounced', 250],
    ],
    1,
  ],
  [
    'an added selection does not wait for the typing',
    [
      ['debounced', 100],
      ['immediate', 300],
    ],
    1,
  ],
  [
    'pushes do not keep a typed stake waiting',
    [
      ['debounced', 100],
      ['diffusion', 100],
      ['diffusion', 50],
    ],
    1,
  ],
  [
    'nor each other',
    [
      ['diffusion', 300],
      ['diffusion', 300],
      ['diffusion', 150],
    ],
    1,
  ],
])('%s', async (_title, asks, requests) => {
  const { ask, sent } = setUp('home');
  for (const [trigger, waitMs] of asks) {
    ask(trigger);
    await jest.advanceTimersByTimeAsync(waitMs);
  }
  expect(sent).toHaveLength(requests);
});

test('whatever becomes of an earlier request, only the latest one counts', async () => {
  const { ask, sent, service, onResult, onError } = setUp('home');
  ask('immediate');
  ask('immediate');
  ask('immediate');
  // Fails the oldest of three requests. It has been replaced by newer ones, so onError must stay
  // silent.
  sent[0]?.fail(new RequestFailedError(new Error('gone')));
  await settled();
  // The latest is still under way, so a push waits for it instead of starting another.
  ask('diffusion');
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toHaveLength(3);

  // The answers come in reverse order, and the earlier request's prices must not replace the
  // latest ones.
  sent[2]?.respond(priced({ correlationId: 'latest' }));
  await settled();
  sent[1]?.respond(priced({ correlationId: 'earlier' }));
  await settled();
  expect(onResult.mock.calls).toEqual([[expect.objectContaining({ hasError: false })]]);
  expect(onResult.mock.calls[0][0].response.correlationId).toBe('latest');
  expect(onError).not.toHaveBeenCalled();
  expect(service.getShouldRetryOnNextChange()).toBe(false);

  // The push held back above is sent within 250 ms of the latest answer, as the fourth request.
  await jest.advanceTimersByTimeAsync(250);
  expect(sent).toHaveLength(4);
});

test('no push is forgotten, however many arrive while prices are on their way', async () => {
  const { ask, sent } = setUp('home');
  ask('immediate');
  // The waits expected between an answer and the next request, tested one millisecond before the
  // mark and on it. After three waits of 250 ms the fourth takes 750 ms, so pushes that keep
  // coming are slowed down but not lost.
  for (const waitMs of [250, 250, 250, 750]) {
    const before = sent.length;
    ask('diffusion');
    // Answered only after the push was made, so the push arrives while a request is still open.
    sent.at(-1)?.respond(priced());
    await jest.advanceTimersByTimeAsync(waitMs - 1);
    expect(sent).toHaveLength(before);
    await jest.advanceTimersByTimeAsync(1);
    expect(sent).toHaveLength(before + 1);
  }
});

test('prices for other selections are asked for again, and given up after the third time', async () => {
  const { ask, sent, slip, onResult, onError } = setUp('home');
  ask('immediate');
  for (const id of ['away', 'draw', 'over', 'under']) {
    // Changed before the answer, so the prices that arrive belong to selections no longer in the
    // betslip.
    slip.ids = [id];
    sent.at(-1)?.respond(priced());
    await jest.advanceTimersByTimeAsync(250);
  }
  // The first request and three repeats. The fourth outdated answer starts no other request and
  // ends in one onError.
  expect(sent).toHaveLength(4);
  expect(onResult).not.toHaveBeenCalled();
  // Whoever asked would otherwise wait for ever.
  expect(onError).toHaveBeenCalledTimes(1);
});

// Each row gives the failure, the message expected, whether it counts as a network error and
// whether it is worth repeating. A refusal with 422 is not, while 429, 500 and a lost connection
// are.
test.each([
  [
    'the back-end’s own words',
    new ResponseNotOKError(Response.json({ errors: [{ message: 'Market closed' }] }, { status: 422 })),
    'Market closed',
    false,
    false,
  ],
  [
    'the status without them',
    new ResponseNotOKError(new Response('<html>', { status: 500 })),
    'HTTP 500 Internal Server Error',
    false,
    true,
  ],
  [
    'a busy gateway, to be tried again',
    new ResponseNotOKError(new Response('busy', { status: 429 })),
    'HTTP 429 Too Many Requests',
    false,
    true,
  ],
  ['a lost connection, to be tried again', new RequestFailedError(new Error()), 'Network request failed', true, true],
])('a failure is told with %s', async (_title, error, message, isNetworkError, isWorthRepeating) => {
  const { ask, sent, service, onError } = setUp('home');
  ask('immediate');
  sent[0]?.fail(error);
  await settled();
  expect(onError.mock.calls).toEqual([[message, isNetworkError]]);
  // Only the lost connection asks for a retry on the next change; 429 and 500 are worth repeating
  // without setting this.
  expect(service.getShouldRetryOnNextChange()).toBe(isNetworkError);
  expect(service.isWorthRepeating()).toBe(isWorthRepeating);
});

test('a response with one unreadable price says so and brings no prices', async () => {
  const { ask, sent, onResult } = setUp('home');
  ask('immediate');
  sent[0]?.respond(priced({ singles: [{ selectionId: 'home', potentialReturns: 10.5 }] }));
  await settled();
  // The response still reaches onResult, but with an empty list and the error beside it, so a
  // caller has to look at `parseError` before using prices.
  expect(onResult.mock.calls[0][0].response).toMatchObject({ straights: [], parseError: expect.any(Error) });
});

test('a null where a bet needs none costs no prices, and odds that are null are no price', async () => {
  const { ask, sent, onResult } = setUp('home');
  ask('immediate');
  const price = { american: null, decimal: null };
  // The null `marketId` and `flex` must not make the response unreadable. The null odds pass as
  // well, but are read as undefined below, not as a price of zero.
  sent[0]?.respond(priced({ singles: [{ selectionId: 'home', marketId: null, price }], flex: null }));
  await settled();
  const { response } = onResult.mock.calls[0][0];
  expect(response.parseError).toBeUndefined();
  expect(readQuotedPrice(response.straights[0].price)).toBeUndefined();
});

test('once a bet is placed, its betslip hears of no refusals', async () => {
  const { ask, sent, service, onResult, onError } = setUp('home');
  service.setBetHasBeenPlaced(true);
  // Functions, because the request they settle exists only once `ask` has run. They bring a
  // refusal inside a response, a failed request and a good answer, in that order.
  for (const answer of [
    () => sent.at(-1)?.respond(priced({ errors: [{ message: 'closed' }] })),
    () => sent.at(-1)?.fail(new RequestFailedError()),
    () => sent.at(-1)?.respond(priced()),
  ]) {
    ask('immediate');
    answer();
    await settled();
  }
  expect(onError).not.toHaveBeenCalled();
  // The one call comes from the good answer: after a placed bet, prices are still delivered while
  // both failures are kept quiet.
  expect(onResult).toHaveBeenCalledTimes(1);
});
