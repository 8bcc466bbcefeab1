/*
 * Presses the real `placeWager` against the scripted back-end of `fakeBook` and reads what came of
 * it in two places: the posts that the book received, and `placeWagerStore$` with the betslip.
 * `openBook` takes the answers in the order of the sends, and its last answer serves further sends
 * too, so a single 503 fails a whole press. Time is Jest's fake clock: a press is started, the
 * clock is moved, and then the promise is awaited. The stores, the placement lock and the device's
 * list of undecided bets outlive a test, which is why the setup before each one clears them or
 * changes the player. Many tests take the player's list of bets away with a rejecting `book.get`
 * and give it back later, to decide when the fate of a bet can be learnt.
 */
import { hasPendingUpsellTracking, safeSendBetTrackingEvent, setPendingUpsellTracking } from '@varantis/core-analytics';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { jurisdictionScope, playerScope, setSafeguardRunning } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';

import { betslipStore$ } from '../store/betslipStore';
import type { ParlayModel } from '../store/models';
import { placeWagerStore$, resetPlaceWager, setPlacementState } from '../store/placeWagerStore';
import { resolvedSegment$ } from '../store/selectors';
import { cacheBetPlacementRequest, placeWager, resetPlacementLock, stopWaitingForBet } from '.';
import { resumePlacements } from './placementOutcomes';
import { fillBetslip, logIn, openBook, straight } from './testing/fakeBook';

// Just the sending is replaced. The pending suggestion is still kept and cleared by the real
// module, which the last test relies on.
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  safeSendBetTrackingEvent: jest.fn(),
}));

/**
 * Sets the stake as a number and as typed text together, so that the two agree. `changes` is
 * spread last and wins over both.
 */
const staked = (id: string, wager = 10, changes: Parameters<typeof straight>[1] = {}) =>
  straight(id, { wager, userEnteredWagerString: String(wager), ...changes });
const state = () => placeWagerStore$.placementState.peek();
/**
 * The distinct keys in order of first use: four sends of one bet give one entry. Posts without a
 * key would also count as one entry, `undefined`.
 */
const keysOf = (posts: { key?: string }[]) => [...new Set(posts.map(({ key }) => key))];

/** Through all waits of a placement. */
async function settle(placement: Promise<void>) {
  // The waits between sends add up to 30 s, so a minute leaves room for what follows them. The
  // clock must move before the await: awaited first, a placement that waits on a timer would never
  // end.
  await jest.advanceTimersByTimeAsync(60_000);
  await placement;
}

/**
 * Never set back, so no test meets an undecided bet of an earlier one. Tests that bring the same
 * player back log in with this number again.
 */
let players = 0;
beforeEach(() => {
  // The order matters. If a test left a placement under way, this change interrupts it and puts an
  // error in the store. The two resets after it release the lock and wipe that error, so the test
  // starts from 'notPlacing'.
  playerScope.change();
  resetPlacementLock();
  resetPlaceWager();
  // The device keeps bets of unknown fate for their player.
  players += 1;
  logIn(`ext-${players}`);
  fillBetslip(staked('a'));
});

it('places one bet for one press, with the line, price and stake that were on the slip', async () => {
  const book = openBook();
  fillBetslip(straight('a', { wager: 10, line: -3.5, hasMovingLines: true, requestedLine: -2.5 }));
  // Builds the request from the slip as it is now. `placeWager` prefers this cached request to the
  // current slip.
  cacheBetPlacementRequest('straight', false);
  const placement = placeWager('straight');
  // The first call took the lock before it reached its first await, so this one finds it taken and
  // returns without sending.
  void placeWager('straight');
  // A push that arrives meanwhile doesn't change what was pressed.
  betslipStore$.straights.set([straight('a', { wager: 99, line: -4.5, odds: { a: 100, d: 2 } })]);
  await settle(placement);

  const [post, ...others] = book.bets();
  expect(others).toEqual([]);
  // The form of a random UUID, version 4: the third group starts with 4 and the fourth with 8, 9,
  // a or b.
  expect(post!.key).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  // A stake of 10 is sent as 1000, in hundredths. Had the push come through, this would be 9900 at
  // line -4.5.
  expect(post!.body.bets).toMatchObject([
    { type: 'SGL', stakePerLine: 1000, legs: [{ line: -3.5, requestedLine: -2.5, price: { american: '+150' } }] },
  ]);
  expect(state()).toBe('placedSuccess');
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'], receiptCards: [{ id: 'b1' }] });
  expect(betslipStore$.straights.peek()).toHaveLength(1);

  // The receipt still shows: the same bets are on the slip behind it.
  await placeWager('straight');
  // The state is still 'placedSuccess', for which `placeWager` returns before it even asks for the
  // lock.
  expect(book.bets()).toHaveLength(1);
});

it('sends a bet again after 5, 10 and 15 s under one key, and the next bet under another', async () => {
  const book = openBook([{ status: 503 }]);
  await settle(placeWager('straight'));
  const posts = book.bets();
  // The waits of 5, 10 and 15 s add up: 0, 5, 5 + 10 = 15, and 15 + 15 = 30 s after the press.
  expect(posts.map(({ atMs }) => atMs)).toEqual([0, 5000, 15_000, 30_000]);
  expect(keysOf(posts)).toHaveLength(1);
  // The body must stay the same to the letter as well, since one key stands for one bet.
  expect(new Set(posts.map(({ body }) => JSON.stringify(body))).size).toBe(1);
  expect(placeWagerStore$.peek()).toMatchObject({
    placementState: 'error',
    errorCategory: 'NetworkError',
    errorMessage: 'Service unavailable (503)',
  });

  // Straight from the failure: the press must neither be ignored nor end as the old error.
  const next = openBook();
  await settle(placeWager('straight'));
  expect(next.bets()).toHaveLength(1);
  // Four sends under the first key and one under the second leave two distinct keys. A 503 counts
  // as a known failure here, so the new press is a new bet.
  expect(keysOf([...posts, ...next.bets()])).toHaveLength(2);
  // `prepare` clears the old error before it sends. Without that, the message of the 503 would
  // still stand beside the receipt.
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'placedSuccess', errorMessage: null });
});

it('takes one bet when the first response is lost', async () => {
  const book = openBook(['lost', 'ok']);
  await settle(placeWager('straight'));
  expect(book.bets()).toHaveLength(2);
  // With 'lost' the book takes the bet and the response goes missing. The second send repeats the
  // key, so two posts leave one bet.
  expect(book.placed.size).toBe(1);
  expect(state()).toBe('placedSuccess');
});

it('says that the bet may be placed when no response ever came, and sends it no second time until it is known', async () => {
  const book = openBook(['lost', 'lost', 'lost', 'lost', 'ok']);
  // Kept so that the list can answer again later. Until then it fails, and nothing can tell
  // whether the bet arrived.
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  // The first round uses up the four 'lost' answers. The second presses the same bet at a price of
  // +120 and must end with the same sentence without a send.
  for (let press = 0; press < 2; press += 1) {
    await settle(placeWager('straight'));
    expect(placeWagerStore$.errorCategory.peek()).toBe('IndeterminateError');
    expect(placeWagerStore$.errorMessage.peek()).toContain('Your wager may have been placed');
    // A price that moves makes no other bet of it.
    fillBetslip(straight('a', { wager: 10, userEnteredWagerString: '10', odds: { a: 120, d: 2.2, f: '6/5' } }));
  }
  // All four belong to the first press, so the 'ok' in the script is still unused. The last press
  // of this test gets it.
  expect(book.bets()).toHaveLength(4);

  book.get.mockImplementation(list);
  // No press is needed: the search for the bet goes on in the background and shows the receipt as
  // soon as the list has it.
  await jest.advanceTimersByTimeAsync(15_000);
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'placedSuccess', receipt: { betIds: ['b1'] } });

  // Now its fate is known, and the same bet again is another one.
  resetPlaceWager();
  await settle(placeWager('straight'));
  expect(book.placed.size).toBe(2);
});

// A 500 doesn't tell whether the bet was taken, unlike the 503 above. Its absence from the
// player's list counts as an answer only after a while: at 60 s the fate is still open, by 100 s
// it is told.
it('says that a bet was not placed only when the back-end has had its time', async () => {
  const book = openBook([{ status: 500 }]);
  await settle(placeWager('straight'));
  expect(placeWagerStore$.errorCategory.peek()).toBe('IndeterminateError');
  await jest.advanceTimersByTimeAsync(40_000);
  expect(placeWagerStore$.errorMessage.peek()).toBe('Your bet was not placed. Please try again.');
  await settle(placeWager('straight'));
  // Four sends for each press. Once the bet is known not to be placed, the same slip may be sent
  // again in full.
  expect(book.bets()).toHaveLength(8);
});

// The message about the first bet must not depend on the slip that it came from. The category
// stays 'IndeterminateError' while the message changes from doubt to certainty.
it.each([
  ['no slip is left', []],
  ['the slip holds the next bet', [staked('b')]],
])('says in the dialog that a bet was not placed when %s', async (_, straights) => {
  openBook([{ status: 500 }]);
  await settle(placeWager('straight'));
  fillBetslip(...straights);
  await jest.advanceTimersByTimeAsync(40_000);
  expect(placeWagerStore$.peek()).toMatchObject({
    errorCategory: 'IndeterminateError',
    errorMessage: 'Your bet was not placed. Please try again.',
  });
});

it('goes on after a restart with a bet whose fate is unknown', async () => {
  const book = openBook(['lost']);
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  await settle(placeWager('straight'));
  // Stands for a restart: the store forgets the bet, and what the device keeps for the player is
  // all that is left of it.
  playerScope.change();
  resetPlaceWager();

  const resumed = resumePlacements();
  await jest.advanceTimersByTimeAsync(3000);
  await resumed;
  expect(placeWagerStore$.errorMessage.peek()).toContain('Your wager may have been placed');
  await settle(placeWager('straight'));
  // Still the four sends from before the restart. The press after it recognised its bet among the
  // undecided ones and sent nothing.
  expect(book.bets()).toHaveLength(4);
  book.get.mockImplementation(list);
  await jest.advanceTimersByTimeAsync(15_000);
  // The selections come back with the receipt, although the store had been emptied since the
  // press.
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'placedSuccess', pressedSelectionIds: ['a'] });
});

it('does not take a bet with a receipt for one that was lost, after a restart either', async () => {
  // The first bet fails four times and is never taken. The second is taken at once and becomes b1,
  // the only bet that the list can show.
  const book = openBook([...Array.from({ length: 4 }, () => ({ status: 500 })), 'ok']);
  await settle(placeWager('straight'));
  resetPlaceWager();
  // On another line, which its card doesn't tell.
  fillBetslip(staked('a', 10, { line: -3.5 }));
  void placeWager('straight');
  // One second is enough for the receipt of the second bet and too short to settle the first,
  // which is still undecided when the restart comes.
  await jest.advanceTimersByTimeAsync(1000);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'] });
  playerScope.change();
  resetPlaceWager();

  await settle(resumePlacements());
  // If b1 were taken for the first bet, this would be a receipt. A bet that already has its
  // receipt must not be matched with another undecided one.
  expect(placeWagerStore$.errorMessage.peek()).toBe('Your bet was not placed. Please try again.');
  expect(book.placed.size).toBe(1);
});

it('says once that nothing was placed when the player gives the press up', async () => {
  const abort = Object.assign(new Error(), { name: 'AbortError' });
  openBook();
  // 'notSent' says that the request never went out, so there is no doubt to tell of, and an abort
  // is no reason for a further send.
  const post = jest.mocked(ApiGatewayClient.post).mockRejectedValue(new RequestFailedError(abort, 'notSent'));
  await settle(placeWager('straight'));
  expect(post).toHaveBeenCalledTimes(1);
  expect(placeWagerStore$.errorMessage.peek()).toBe('Your bet was not placed. Please try again.');
});

// The first send may have placed the bet, and the 401 answers just the second. Telling it as a
// refusal would invite the player to place the bet twice.
it('does not take the end of the session for a refusal of a bet that may have arrived', async () => {
  openBook(['lost', { status: 401 }]).get.mockRejectedValue(new RequestFailedError());
  await settle(placeWager('straight'));
  expect(placeWagerStore$.errorCategory.peek()).toBe('IndeterminateError');
});

it('sends nothing while a check that protects the player is missing', async () => {
  const book = openBook();
  setSafeguardRunning('cool-off', false);
  // `prepare` looks at the safeguards itself and stops before the state becomes 'placing', so not
  // even a request for a price goes out.
  await settle(placeWager('straight'));
  expect(book.posts).toEqual([]);
  expect(placeWagerStore$.validationErrors.peek()).toEqual([expect.stringContaining('checking your account')]);
  // The refused press has released the lock in the `finally` of `placeWager`, so the same slip can
  // go out as soon as the check runs again.
  setSafeguardRunning('cool-off', true);
  await settle(placeWager('straight'));
  expect(book.bets()).toHaveLength(1);
});

it('stops waiting for a back-end that never answers, and has My Bets look for the bet', async () => {
  const refresh = jest.spyOn(queryClient, 'invalidateQueries');
  const book = openBook(['held']);
  const placement = placeWager('straight');
  // Longer than `settle` gives, because here the time runs out on answers that don't come and not
  // on the pauses between sends.
  await jest.advanceTimersByTimeAsync(70_000);
  await placement;
  // Quick failures make four sends. A send without an answer uses up much of the time itself, so
  // there is room for two.
  expect(book.bets()).toHaveLength(2);
  expect(placeWagerStore$.errorCategory.peek()).toBe('IndeterminateError');
  expect(refresh).toHaveBeenCalled();
});

/** A press whose answer is held back, and whose player waits no longer. */
async function stopWaiting(answer: Promise<void>) {
  const book = openBook([answer]);
  const list = book.get.getMockImplementation()!;
  // The list answers after 100 ms and not at once, so that the search for the bet takes some time
  // on the clock as well.
  book.get.mockImplementation(async (url) => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    return list(url);
  });
  const placement = placeWager('straight');
  await jest.advanceTimersByTimeAsync(10_000);
  stopWaitingForBet();
  await jest.advanceTimersByTimeAsync(500);
  // The placement is still pending here. The caller has to move the clock further before awaiting
  // it.
  return { book, placement };
}

/**
 * Builds a new response for each call, since the body of a `Response` can be read just once.
 */
const refusal = () =>
  new ResponseNotOKError(Response.json({ errors: [{ message: 'Market closed' }] }, { status: 400 }));

it('tells a refusal that comes soon after the player has stopped waiting, and lets the bet be placed anew', async () => {
  // A promise runs its executor at once, so `refuse` is the real one before the press. The empty
  // function is there for the type.
  let refuse = (_: Error) => {};
  const { book, placement } = await stopWaiting(new Promise((_, reject) => (refuse = reject)));
  await jest.advanceTimersByTimeAsync(1000);
  refuse(refusal());
  await jest.advanceTimersByTimeAsync(3000);
  await placement;
  expect(placeWagerStore$.errorMessage.peek()).toBe('Market closed');
  void placeWager('straight');
  await jest.advanceTimersByTimeAsync(100);
  // A refusal settles the fate of the bet, so this press sends it anew. Had it stayed unknown,
  // there would still be one post.
  expect(book.bets()).toHaveLength(2);
});

// The answer comes while a second press of the same bet is waiting. That press must take over the
// end of the first and send nothing, and the first must not tell the same end again.
it.each([
  ['placed', undefined, { placementState: 'placedSuccess', receipt: { betIds: ['b1'] } }],
  ['refused', refusal(), { placementState: 'error', errorMessage: 'Market closed' }],
])('tells once, by whichever press, that a bet was %s after the player had stopped waiting', async (_, error, end) => {
  let answer = (_: Promise<void>) => {};
  const { book, placement } = await stopWaiting(new Promise((resolve) => (answer = resolve)));
  // The player's list never shows it.
  book.get.mockResolvedValue(Response.json({ bets: [] }));
  await jest.advanceTimersByTimeAsync(3000);
  await placement;
  expect(placeWagerStore$.errorMessage.peek()).toContain('Your wager may have been placed');

  void placeWager('straight');
  // The held answer is resolved with a promise, so a rejected one turns it into the refusal.
  answer(error ? Promise.reject(error) : Promise.resolve());
  await jest.advanceTimersByTimeAsync(5000);
  expect(placeWagerStore$.peek()).toMatchObject(end);
  resetPlaceWager();
  await jest.advanceTimersByTimeAsync(10_000);
  // Had both presses told the end, the second telling would have filled the store again after the
  // reset.
  expect(state()).toBe('notPlacing');
  expect(book.bets()).toHaveLength(1);
});

it('holds nobody who has stopped waiting, when the answer is there and the player’s list of bets is silent', async () => {
  let answer = () => {};
  const book = openBook([new Promise((resolve) => (answer = resolve))]);
  // The list stays silent for 30 s and then fails, so it is no help and must not be waited for.
  book.get.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 30_000));
    throw new RequestFailedError();
  });
  void placeWager('straight');
  await jest.advanceTimersByTimeAsync(10_000);
  stopWaitingForBet();
  await jest.advanceTimersByTimeAsync(1000);
  answer();
  await jest.advanceTimersByTimeAsync(9000);
  // 9 s after the answer and 10 s after the player stopped waiting, the screen must be free
  // although the list is still silent. The receipt may follow later.
  expect(state()).not.toBe('placing');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'] });
});

it('tells its player alone of an answer that comes after they stopped waiting', async () => {
  let answer = () => {};
  const { placement } = await stopWaiting(new Promise((resolve) => (answer = resolve)));
  await jest.advanceTimersByTimeAsync(3000);
  await placement;
  // The player leaves before the answer is there. It then arrives while 'ext-next' is logged in,
  // whose store must stay empty.
  playerScope.change();
  logIn('ext-next', 'player-2');
  answer();
  await settle(resumePlacements());
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'notPlacing', receipt: null });

  playerScope.change();
  logIn(`ext-${players}`);
  // The end was not lost with the change of player: it is kept for the one who placed the bet and
  // told when they are back.
  await settle(resumePlacements());
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'] });
});

// The stake is part of what makes two bets the same, unlike the price: 20 instead of 10 on the
// same selection is sent although the first bet is undecided.
it('takes another stake for another bet, even when the fate of the first is unknown', async () => {
  const book = openBook(['lost', 'lost', 'lost', 'lost', 'ok']);
  book.get.mockRejectedValue(new RequestFailedError());
  await settle(placeWager('straight'));
  fillBetslip(staked('a', 20));
  await settle(placeWager('straight'));
  expect(book.placed.size).toBe(2);
});

// A body with an entry in `errors` is a refusal by the book, and the entry gives the sentence.
// Cool-off is recognised by code or by message. With an empty list or a body that isn't JSON, just
// the HTTP status is left to tell, as a 'SystemError'.
it.each([
  [{ errors: [{ message: 'Market closed' }] }, 'GenericError', 'Market closed'],
  [
    { errors: [{ code: 'COOL_OFF' }] },
    'GenericError',
    'You are currently in a cool-off period and cannot place bets at this time.',
  ],
  [
    { errors: [{ message: 'In Cool-Off' }] },
    'GenericError',
    'You are currently in a cool-off period and cannot place bets at this time.',
  ],
  [{ errors: [{}] }, 'GenericError', 'Unknown error'],
  [{ errors: [] }, 'SystemError', 'HTTP 400 Bad Request'],
  ['<html>', 'SystemError', 'HTTP 400 Bad Request'],
])('asks once when it is refused with %j', async (body, errorCategory, errorMessage) => {
  const book = openBook([{ status: 400, body }]);
  await settle(placeWager('straight'));
  expect(book.bets()).toHaveLength(1);
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'error', errorCategory, errorMessage });
});

// 'offline' fails before anything is sent. Unlike 'lost', it leaves no doubt, so the message may
// say plainly that there is no bet.
it('tells a bet that never left the device from one that may have arrived', async () => {
  openBook(['offline']);
  await settle(placeWager('straight'));
  expect(placeWagerStore$.errorMessage.peek()).toContain('Your bet was not placed');
});

it('frees the next press when something throws', async () => {
  const book = openBook();
  jurisdiction$.jurisdictionCode.set('');
  // However the press ends, `placeWager` releases the lock in its `finally`. Without that, the
  // next press would be ignored in silence.
  await settle(placeWager('straight'));
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'error', errorCategory: 'SystemError' });
  expect(placeWagerStore$.errorMessage.peek()).toContain('No jurisdiction set');
  logIn(`ext-${players}`);
  await settle(placeWager('straight'));
  expect(book.bets()).toHaveLength(1);
});

describe('what the betslip shows is what is placed', () => {
  const parlay: ParlayModel = {
    ...straight('a'),
    id: 'p1',
    bettable: true,
    wager: 5,
    legs: [
      { selectionId: 'a', included: true },
      { selectionId: 'b', included: true },
    ],
  };

  it('places the straight that is left of a parlay', async () => {
    const book = openBook();
    fillBetslip(staked('a', 5), straight('b'));
    betslipStore$.assign({ parlays: [parlay], fullBetslipSegment: 'parlay' });
    expect(resolvedSegment$.peek()).toBe('parlay');
    // The parlay goes while `fullBetslipSegment` still says 'parlay'. A press that used that
    // choice directly would find nothing to place.
    betslipStore$.assign({ straights: [staked('a', 5)], parlays: [] });
    const segment = resolvedSegment$.peek();
    // The segment is read once and given to both calls. The press filters the cached request by
    // segment, so two different values would leave it empty.
    cacheBetPlacementRequest(segment, true);
    await settle(placeWager(segment));
    expect(book.bets().map(({ body }) => body.bets)).toMatchObject([[{ type: 'SGL', stakePerLine: 500 }]]);
  });

  it('sends nothing for a segment without a bet, and nothing of it with the next press', async () => {
    const book = openBook();
    fillBetslip(staked('a'));
    // The slip holds a straight only, so the request for 'parlay' is cached with no bets in it.
    cacheBetPlacementRequest('parlay', false);
    await settle(placeWager('parlay'));
    expect(book.posts).toEqual([]);
    // The cache must be emptied after a failure too. Otherwise the next press would filter this
    // empty request and never look at the slip.
    expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'error', cachedPlacementRequest: null });
    await settle(placeWager('straight'));
    expect(book.bets()[0]!.body.bets).toHaveLength(1);
  });
});

describe('a price that has moved', () => {
  const moved = {
    status: 400,
    body: {
      errors: [
        { selectionId: 'a', message: 'New odds', details: { newValue: { americanOdds: '+150', f: '3/2', d: 2.5 } } },
      ],
    },
  };
  // The price on the slip, +120 or 2.2, is lower than the +150 or 2.5 of the refusal, so the
  // change counts as 'up'.
  const seen = { wager: 10, userEnteredWagerString: '10', odds: { a: 120, d: 2.2, f: '6/5' } };

  // At the new price a stake of 10 wins 10 × (2.5 − 1) = 15, against 12 before. By default the
  // player is asked, so the refused bet isn't sent again.
  it('is shown and asked about', async () => {
    const book = openBook([moved]);
    fillBetslip(straight('a', seen));
    await settle(placeWager('straight'));
    expect(book.bets()).toHaveLength(1);
    expect(placeWagerStore$.autoAcceptState.peek()).toBe('oddsChanged');
    expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(true);
    // The win, without the stake that the screens add.
    expect(betslipStore$.straights.peek()[0]).toMatchObject({
      priceChangeDirection: 'up',
      previousOdds: { a: 120 },
      payout: 15,
      userEnteredWinString: '15.00',
    });
  });

  it('is shown although the refusal has odd values where nobody looks', async () => {
    // The decimal price comes as text and the fraction as null. The text must end up as the number
    // 2.5 on the slip, and the null must not spoil the rest.
    const newValue = { americanOdds: '+150', a: 150, f: null, d: '2.5' };
    // None of these fields is needed for the new price. If one of a strange type made the whole
    // error unreadable, the player would see neither price nor reason.
    const details = { newValue, externalCode: 'E-17', details: 4, selectionIds: 'a', combinationErrorDetails: 'none' };
    const error = { selectionId: 'a', message: 'New odds', code: 409, field: {}, details };
    openBook([{ status: 400, body: { errors: [error] } }]);
    fillBetslip(straight('a', seen));
    await settle(placeWager('straight'));
    expect(betslipStore$.straights.peek()[0]).toMatchObject({ odds: { a: 150, d: 2.5 }, previousOdds: { a: 120 } });
    expect(placeWagerStore$.errorMessage.peek()).toBe('New odds');
  });

  const flexGroup = { type: 'flex-group', legRefs: ['a', 'b'], prices: [] };
  it.each([
    ['a parlay', 'default', undefined],
    // Its other prices are not in the refusal, so it can't be sent again as it is.
    ['a flex parlay, also of a player who accepts all prices,', 'acceptAll', { enabled: true, betLegs: [flexGroup] }],
  ] as const)('has %s priced again', async (_, preference, flex) => {
    const book = openBook([moved]);
    // The straight has no stake, so the parlay is the one bet that is sent.
    fillBetslip(straight('a', { ...seen, wager: 0 }), straight('b'));
    const legs = ['a', 'b'].map((selectionId) => ({ selectionId, included: true }));
    betslipStore$.parlays.set([{ ...straight('p'), id: 'p', bettable: true, wager: 5, legs, flex: flex as never }]);
    betslipStore$.oddsPreference.set(preference);
    await settle(placeWager('parlay'));
    // The refusal names the new price of leg 'a' but not that of the parlay, so the second post
    // asks for a price. A second 'v2/bets' here would be a bet sent at a price that nobody has
    // quoted.
    expect(book.posts.map(({ path }) => path)).toEqual(['v2/bets', 'v2/bets/details']);
  });

  it.each([
    ['acceptAllLongerOdds', [3], 'oddsChanged'],
    ['acceptAll', [3, 2.5], null],
  ] as const)(
    'is measured against the one that was sent, also of a group, with "%s"',
    async (preference, sent, asks) => {
      // Without a selection id, the pointer alone names the leg: index 1 of `betLegs`, the group
      // of 'b' and 'c'.
      const errors = [{ ...moved.body.errors[0], selectionId: undefined, pointer: '/bets/0/betLegs/1' }];
      const book = openBook([{ status: 400, body: { errors } }, 'ok']);
      fillBetslip(straight('a'), straight('b'), straight('c'));
      const legs = ['a', 'b', 'c'].map((selectionId) => ({ selectionId, included: true }));
      // The group was sent at 3 and the refusal says 2.5, which is shorter, so
      // 'acceptAllLongerOdds' has to ask and 'acceptAll' sends again. Leg 0 is at 2.5 already:
      // measured against that one, nothing would seem to have changed.
      const betLegs = [
        { type: 'standard', legRefs: ['a'], price: { decimal: 2.5 } },
        { type: 'leg-group', legRefs: ['b', 'c'], price: { decimal: 3 } },
      ];
      betslipStore$.parlays.set([{ ...straight('p'), id: 'p', bettable: true, wager: 5, legs, betLegs }]);
      betslipStore$.oddsPreference.set(preference);
      await settle(placeWager('parlay'));
      expect(book.bets().map(({ body }) => body.bets[0]!.betLegs![1]!.price!.decimal)).toEqual(sent);
      expect(placeWagerStore$.autoAcceptState.peek()).toBe(asks);
    },
  );

  it('is taken, once more and under a new key, when the player accepts all prices', async () => {
    const book = openBook([moved, 'ok']);
    fillBetslip(straight('a', seen));
    betslipStore$.oddsPreference.set('acceptAll');
    await settle(placeWager('straight'));
    const posts = book.bets();
    expect(posts.map(({ body }) => body.bets[0]!.legs[0]!.price!.american)).toEqual(['+120', '+150']);
    expect(posts.map(({ body }) => body.bets[0]!.stakePerLine)).toEqual([1000, 1000]);
    // Another price makes another request, so it can't go out under the key of the refused one.
    // The stake stays at 1000 in both.
    expect(keysOf(posts)).toHaveLength(2);
    expect(state()).toBe('placedSuccess');
    expect(placeWagerStore$.autoAcceptState.peek()).toBeNull();
  });

  it('is shown, and nothing more is sent, when the player has stopped waiting', async () => {
    let refuse = (_: Error) => {};
    // The slip and the preference must be set first, because `stopWaiting` makes the press itself.
    fillBetslip(straight('a', seen));
    betslipStore$.oddsPreference.set('acceptAll');
    const { book, placement } = await stopWaiting(new Promise((_, reject) => (refuse = reject)));
    refuse(new ResponseNotOKError(Response.json(moved.body, { status: 400 })));
    await settle(placement);
    // Even 'acceptAll' gives no leave to send once the player has stopped waiting. `carryOut`
    // takes the new price over to the slip before it checks that, so the slip still shows +150.
    expect(book.bets()).toHaveLength(1);
    expect(placeWagerStore$.errorMessage.peek()).toBe('New odds');
    expect(betslipStore$.straights.peek()[0]).toMatchObject({ odds: { a: 150 } });
  });
});

it.each([
  ['a logout', () => playerScope.change(), 'You were logged out'],
  ['a change of state', () => jurisdictionScope.change(), 'You moved to another state'],
])('%s ends the wait with a sentence, keeps the slip and frees the next press', async (_, leave, sentence) => {
  let answer = () => {};
  const book = openBook([new Promise<void>((resolve) => (answer = resolve)), 'ok']);
  const placement = placeWager('straight');
  await jest.advanceTimersByTimeAsync(100);
  // The reset runs within this call: it releases the lock and puts the sentence in the store, so
  // the state is 'error' before the clock moves.
  leave();
  expect(state()).toBe('error');
  expect(placeWagerStore$.errorMessage.peek()).toContain(sentence);
  expect(betslipStore$.straights.peek()).toMatchObject([{ wager: 10 }]);

  fillBetslip(staked('b'));
  await settle(placeWager('straight'));
  const receipt = placeWagerStore$.receipt.peek();
  answer();
  await settle(placement);
  // Compared by identity: the late answer finds its placement no longer under way and must not
  // even replace the receipt with an equal one.
  expect(placeWagerStore$.receipt.peek()).toBe(receipt);
  expect(book.bets()).toHaveLength(2);
});

it('takes placed bets off the slip when the player is logged out before closing the receipt', async () => {
  openBook();
  await settle(placeWager('straight'));
  // The reset has to look for 'placedSuccess' before it clears the store, since that state alone
  // tells that the bets on the slip are placed ones.
  playerScope.change();
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'notPlacing', receipt: null });
  expect(betslipStore$.straights.peek()).toEqual([]);
});

it('tells nobody else of a bet whose end was waiting behind a receipt when its player left', async () => {
  const book = openBook(['lost', 'lost', 'lost', 'lost', 'ok']);
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  await settle(placeWager('straight'));
  fillBetslip(staked('a', 20));
  await settle(placeWager('straight'));
  book.get.mockImplementation(list);
  // The list now shows the first bet, b1, but the receipt of b2 is open, so the end of b1 has to
  // wait behind it.
  await jest.advanceTimersByTimeAsync(15_000);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b2'] });
  playerScope.change();
  // Time for a waiting end to come forward. It must not, because its player is gone.
  await jest.advanceTimersByTimeAsync(1000);
  expect(placeWagerStore$.peek()).toMatchObject({ placementState: 'notPlacing', receipt: null });
});

it('shows the receipts of two lost bets one after the other', async () => {
  const book = openBook(['lost']);
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  for (const id of ['a', 'b']) {
    fillBetslip(staked(id));
    await settle(placeWager('straight'));
  }
  book.get.mockImplementation(list);
  await jest.advanceTimersByTimeAsync(15_000);
  const first = placeWagerStore$.receipt.peek()!.betIds;
  // As the receipt does when it is closed.
  setPlacementState('notPlacing');
  placeWagerStore$.receipt.set(null);
  // No time passes; this just lets pending work run. The next receipt comes as soon as the first
  // is closed.
  await jest.advanceTimersByTimeAsync(0);
  expect(state()).toBe('placedSuccess');
  // Sorted, because which of the two is found first doesn't matter. Both must be shown, and
  // neither twice.
  expect([...first, ...placeWagerStore$.receipt.peek()!.betIds].sort()).toEqual(['b1', 'b2']);
});

it('leaves the refusal of the next bet to be read before the receipt of a lost one takes its place', async () => {
  const book = openBook([
    'lost',
    'lost',
    'lost',
    'lost',
    { status: 400, body: { errors: [{ message: 'Market closed' }] } },
  ]);
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  await settle(placeWager('straight'));
  fillBetslip(staked('b'));
  await placeWager('straight');
  book.get.mockImplementation(list);
  // The lost bet can be found by now, but the refusal is seconds old. Replacing it at once would
  // hide why the second bet failed.
  await jest.advanceTimersByTimeAsync(4000);
  expect(placeWagerStore$.errorMessage.peek()).toBe('Market closed');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'] });
});

const MARKET_CLOSED = { status: 400, body: { errors: [{ message: 'Market closed' }] } };
/**
 * One press sends up to four times, so four equal answers make one press fail as a whole and leave
 * the next answer to the next press.
 */
const fourTimes = <Answer>(answer: Answer) => Array.from({ length: 4 }, () => answer);

it('answers a press with the end that waits behind a refusal, and does not place that bet twice', async () => {
  const book = openBook([...fourTimes('lost' as const), MARKET_CLOSED, 'ok']);
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  await settle(placeWager('straight'));
  // Another stake makes this another bet, so it is sent and refused while the fate of the first is
  // open.
  fillBetslip(staked('a', 500));
  await placeWager('straight');
  book.get.mockImplementation(list);
  await jest.advanceTimersByTimeAsync(4000);
  expect(placeWagerStore$.errorMessage.peek()).toBe('Market closed');
  fillBetslip(staked('a'));
  // The slip is back to the first bet, whose receipt waits behind the refusal. The press shows
  // that receipt now and sends nothing.
  await placeWager('straight');
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'] });
  expect(book.placed.size).toBe(1);

  // Told by then, and the same bet again is another one.
  resetPlaceWager();
  await settle(placeWager('straight'));
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b2'] });
});

it('leaves it to be read that one lost bet was not placed before it shows the receipt of another', async () => {
  let refuse = () => {};
  const third = new Promise<void>((_, reject) => (refuse = () => reject(refusal())));
  const book = openBook([...fourTimes({ status: 500 }), ...fourTimes('lost' as const), third]);
  const list = book.get.getMockImplementation()!;
  book.get.mockRejectedValue(new RequestFailedError());
  for (const id of ['a', 'b']) {
    fillBetslip(staked(id));
    await settle(placeWager('straight'));
  }
  // Gives bet 'a' more than the time after which its absence from the list proves that it was not
  // placed. The list still fails, so nothing can be told yet.
  await jest.advanceTimersByTimeAsync(90_000);
  fillBetslip(staked('c'));
  const placement = placeWager('straight');
  book.get.mockImplementation(list);
  // The ends of 'a' and 'b' become known while 'c' is still under way, so both have to wait for
  // its refusal and then for their turn.
  await jest.advanceTimersByTimeAsync(20_000);
  refuse();
  await placement;
  const told: unknown[] = [];
  for (const pause of [4000, 5000, 5000]) {
    await jest.advanceTimersByTimeAsync(pause);
    told.push(placeWagerStore$.receipt.peek()?.betIds ?? placeWagerStore$.errorMessage.peek());
  }
  // Read 4, 9 and 14 s after the refusal: each message has its time before the next takes its
  // place. The id is b1 although 'b' was pressed second, because the book never took 'a'.
  expect(told).toEqual(['Market closed', 'Your bet was not placed. Please try again.', ['b1']]);
});

it('does not send a bet again after a logout', async () => {
  const book = openBook([{ status: 500 }]);
  const placement = placeWager('straight');
  await jest.advanceTimersByTimeAsync(100);
  playerScope.change();
  await settle(placement);
  // The next send was due after 5 s. The logout came at 0.1 s, and the wait that was running must
  // not end in a send for a player who is gone.
  expect(book.bets()).toHaveLength(1);
});

it.each([
  ['placed', 'lost', { placementState: 'placedSuccess' }],
  ['not placed', { status: 500 }, { errorMessage: 'Your bet was not placed. Please try again.' }],
] as const)('after an hour of sleep it sends no bet again, and says that it was %s', async (_, answer, end) => {
  const book = openBook([answer, 'ok']);
  const placement = placeWager('straight');
  await jest.advanceTimersByTimeAsync(100);
  // Moves the date without firing timers, as a sleeping device does. The wait for the second send
  // then ends an hour late, and the bet is looked up instead of sent.
  jest.setSystemTime(Date.now() + 3_600_000);
  await settle(placement);
  expect(book.bets()).toHaveLength(1);
  expect(placeWagerStore$.peek()).toMatchObject(end);
});

it('reports the suggestion that led to the bet, with the bet’s id and once', async () => {
  setPendingUpsellTracking({ domainCode: 'ms', betTrackingMetadata: [] });
  openBook();
  await settle(placeWager('straight'));
  // The arrays are compared with their lengths, so a second event would fail here.
  expect(jest.mocked(safeSendBetTrackingEvent).mock.calls).toMatchObject([
    [{ eventType: 'upsell_bet_placement', betIds: ['b1'] }],
  ]);
  expect(hasPendingUpsellTracking()).toBe(false);
});
