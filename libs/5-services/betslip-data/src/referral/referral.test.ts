/*
 * Takes a referred bet from placement through the trader's messages to its receipt, its refusal or
 * its loss. The code under test talks to a fake socket and a fake book, and the tests move the
 * clock themselves, so each step is seen before the next. The stores and the placement lock live
 * in modules and outlast a test, which is why the setup resets them.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { forgetPlatformTimeForTests, learnPlatformTime, playerScope } from '@varantis/platform';

import { placeWager, resetPlacementLock } from '../placement';
import { resumePlacements } from '../placement/placementOutcomes';
import { fillBetslip, logIn, openBook, straight } from '../placement/testing/fakeBook';
import { placeWagerStore$, resetPlaceWager } from '../store/placeWagerStore';
import { acceptOffer, betAuthStore$, cancelReferral, rejectOffer, type ReferralMessageType } from '.';

const TOPIC = 'player-1:RefBet';

/** The traders' desk, on the other end of the app's socket. */
class Desk {
  static OPEN = 1;
  static all: Desk[] = [];
  /**
   * Open from the start, because the socket under test drops what it sends while the state differs
   * from `WebSocket.OPEN`.
   */
  readyState = Desk.OPEN;
  sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: unknown }) => void;
  onclose?: () => void;
  constructor(readonly url: string) {
    // The app creates the socket itself, so this list is how a test gets hold of it.
    Desk.all.push(this);
  }
  send(frame: string) {
    this.sent.push(frame);
  }
  close() {
    // Closing calls no `onclose`. A test that wants a lost connection calls that handler itself.
    this.readyState = 3;
  }
  frame(data: string) {
    // Disconnecting sets the handlers to null, so a frame that comes later is silently dropped
    // here.
    this.onmessage?.({ data });
  }
  /** What a server does at the start, down to the second answer to the token that comes twice. */
  open() {
    // Both `0` and `40` make the app send its token, and each of the two answers makes it
    // subscribe. That gives four frames: auth, auth, subscribe, subscribe.
    this.onopen?.();
    this.frame('0{"sid":"s1","pingInterval":25000}');
    this.frame('40');
    this.frame('42["auth",{"ok":true}]');
    this.frame('42["auth",{"ok":true}]');
  }
  /**
   * `body` is spread beside the betslip, not into it, because an acceptance carries `placedBets`
   * there.
   */
  say(type: ReferralMessageType, betslip: object = {}, body: object = {}, topic = TOPIC) {
    const message = { header: { id: 'r1', type }, body: { referredBetslip: betslip, ...body } };
    this.frame(`42${JSON.stringify([topic, message])}`);
  }
}

const leg = (id: string, americanOdds: string) => ({
  event: { name: '|Nets| at |Bulls|' },
  market: { name: 'Spread' },
  selection: { id, name: 'Bulls' },
  price: { americanOdds },
  line: -3.5,
});
/**
 * In cents: $1000.00 at 2.5 × 2.1 = 5.25 returns $5250.00.
 */
const referred = {
  type: 'DBL',
  totalStake: 100_000,
  potentialReturns: 525_000,
  legs: [leg('a', '+150'), leg('b', '+110')],
};
const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
/**
 * A function, so that the 30 seconds count from the moment the offer is made and not from the
 * loading of the tests.
 */
const offer = () => ({
  bets: [referred],
  offers: [{ ...referred, totalStake: 50_000, legs: [leg('a', '+150'), leg('b', '-120')], price: '+358' }],
  expiresAt: inSeconds(30),
});

const referral = () => betAuthStore$.referralState.peek();
const placement = () => placeWagerStore$.placementState.peek();
/**
 * With 0 it still lets settled promises and the timers that are due run.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/** A bet that the back-end refers to a trader. */
async function referBet() {
  const book = openBook(['referred', 'ok']);
  void placeWager('straight');
  await pass();
  // The socket exists once the book's answer has been handled, hence the pass before it.
  const desk = Desk.all.at(-1)!;
  desk.open();
  return { book, desk, paths: () => book.posts.map(({ path }) => path) };
}

let players = 0;
beforeEach(() => {
  globalThis.WebSocket = Desk as never;
  Desk.all = [];
  playerScope.change();
  resetPlacementLock();
  // Has to follow the change of player, which leaves a bet still with a trader in the state
  // `error`.
  resetPlaceWager();
  // The device keeps bets of unknown fate for their player.
  players += 1;
  logIn(`ext-${players}`);
  fillBetslip(straight('a', { wager: 1000 }));
});

it('waits for the trader and shows the receipt of a bet that they accept, once', async () => {
  const { book, desk, paths } = await referBet();
  expect(desk.url).toMatch(/^wss?:.*\/be-push\/socket\.io\/\?EIO=3&transport=websocket$/);
  const frames = desk.sent.map((frame) => JSON.parse(frame.slice(2))[0]);
  expect(frames).toEqual(['auth', 'auth', 'subscribe', 'subscribe']);
  expect(desk.sent.at(-1)).toBe(`42["subscribe","${TOPIC}"]`);
  await pass(60_000);
  // A ping goes out every 30 seconds, so a minute adds two to the first four frames.
  expect(desk.sent.slice(4)).toEqual(['2', '2']);

  expect([placement(), referral()]).toEqual(['referring', 'betReferred']);
  // The lock holds during a referral: a second try sends no bet.
  await placeWager('straight');
  expect(book.bets()).toHaveLength(1);

  desk.say('IN_REVIEW');
  desk.say('ACCEPTED', {}, {}, 'somebody-else:RefBet');
  expect(referral()).toBe('inReview');
  const accepted = { placedBets: [{ betSlipId: 'b7' }] };
  // Kept before the acceptance, since the end of the referral takes the handler off. Calling it
  // directly plays a frame that was already on its way, and must not fetch a second receipt.
  const late = desk.onmessage!;
  desk.say('ACCEPTED', { bets: [referred] }, accepted);
  late({ data: `42${JSON.stringify([TOPIC, { header: { type: 'ACCEPTED' }, body: accepted }])}` });
  await pass();
  expect(paths()).toEqual(['v2/bets', 'v2/bets/transform']);
  expect([placement(), referral()]).toEqual(['placedSuccess', 'idle']);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b7'], receiptCards: [{ id: 'b7' }] });
});

it('sets the trader’s offer against what was asked for, and accepts it once', async () => {
  const { book, desk, paths } = await referBet();
  desk.say('OFFER', offer());
  expect(referral()).toBe('offerReceived');
  const { submittedBetData: submitted, offeredBetData: offered } = betAuthStore$.peek();
  expect(submitted).toMatchObject({ wager: '$1000.00', betTypeLabel: 'Parlay (2 legs)' });
  expect(offered).toMatchObject({ wager: '$500.00', odds: '+358' });
  // Legs are compared by position: the first keeps +150, the second went from +110 to -120.
  expect(offered!.legs.map(({ odds, isChanged }) => [odds, isChanged])).toEqual([
    ['+150', false],
    ['-120', true],
  ]);

  // Three answers in one go: the first one counts, and the paths below show a single request for
  // it.
  void acceptOffer();
  void acceptOffer();
  void rejectOffer();
  await pass();
  expect(paths()).toEqual(['v2/bets', 'bets/referral/accept', 'v2/bets/transform']);
  expect(placement()).toBe('placedSuccess');
  expect(book.placed.size).toBe(1);
});

it('shows a trader’s next offer and its time, until the player has answered', async () => {
  const { desk } = await referBet();
  const offerOf = (totalStake: number) => ({ ...offer(), offers: [{ ...referred, totalStake }] });
  const wager = () => betAuthStore$.offeredBetData.peek()?.wager;
  desk.say('OFFER', offerOf(50_000));
  await pass(20_000);
  desk.say('OFFER', offerOf(40_000));
  expect(wager()).toBe('$400.00');
  // 45 seconds after the first offer, which would have ended at 30. The second came at 20 and
  // lasts until 50.
  await pass(25_000);
  expect(referral()).toBe('offerReceived');

  const { onmessage } = desk;
  void acceptOffer();
  // Puts the handler back in case accepting took it off, so that the new offer does get in and has
  // to be ignored by state.
  desk.onmessage = onmessage;
  desk.say('OFFER', offerOf(30_000));
  expect(wager()).toBe('$400.00');
});

test.each([45, -300])('an offer lasts as long as the trader says on a phone that is %d s fast', async (fastBy) => {
  // The platform's time is the phone's less `fastBy`. At 45 the offer's end is already 15 seconds
  // past on the phone's own clock, and at -300 it is 330 seconds ahead; in both cases 30 seconds
  // really remain.
  learnPlatformTime({ date: new Date(Date.now() - fastBy * 1000).toUTCString(), waitedMs: 0, mayBeOld: false });
  const { desk, paths } = await referBet();
  desk.say('OFFER', { ...offer(), expiresAt: inSeconds(30 - fastBy) });
  await pass(28_000);
  expect(referral()).toBe('offerReceived');
  void acceptOffer();
  await pass();
  expect(paths()).toContain('bets/referral/accept');
  forgetPlatformTimeForTests();
});

it('leaves the next bet alone when the answer to an offer arrives late', async () => {
  const { desk, book } = await referBet();
  desk.say('OFFER', offer());
  let answer = (_: Response) => {};
  const post = jest.mocked(ApiGatewayClient.post);
  // Holds back the answer to the acceptance until `answer` is called, by when the player has left
  // and placed another bet.
  post.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  const accepting = acceptOffer();
  await pass();
  cancelReferral();
  expect(placement()).toBe('notPlacing');

  fillBetslip(straight('b', { wager: 1000 }));
  let release = () => {};
  // A promise as the book's answer keeps this bet under way until `release`.
  const next = openBook([new Promise<void>((resolve) => (release = resolve))]);
  void placeWager('straight');
  await pass();
  answer(Response.json({ bets: [{ id: 'old' }] }));
  await accepting;
  await pass();
  // Still under way, and locked.
  expect([placement(), placeWagerStore$.receipt.peek()]).toEqual(['placing', null]);
  void placeWager('straight');
  expect(next.bets()).toHaveLength(1);
  release();
  await pass();
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b1'] });
  expect(book.bets()).toHaveLength(1);
});

// A connection lost during the review ends as an error at once, while one lost before it is left
// to run into the timeout.
it.each([
  ['the trader says no', (desk: Desk) => desk.say('REJECTED'), 'rejection'],
  ['the trader lets it run out', (desk: Desk) => desk.say('TIMED_OUT'), 'timeout'],
  ['nobody ever answers', () => pass(130_000), 'timeout'],
  [
    'the connection is lost in the middle of the review',
    (desk: Desk) => (desk.say('IN_REVIEW'), desk.onclose!()),
    'error',
  ],
  ['the connection is lost before it', (desk: Desk) => (desk.onclose!(), pass(130_000)), 'timeout'],
  ['the player lets the offer expire', (desk: Desk) => (desk.say('OFFER', offer()), pass(35_000)), 'offerExpired'],
])('keeps the way out when %s, and lets the next bet be placed', async (_, happen, state) => {
  const { desk, book } = await referBet();
  await happen(desk);
  expect([placement(), referral()]).toEqual(['referring', state]);
  await acceptOffer();
  // The one request is the bet itself: without an open offer, accepting sends nothing.
  expect(book.posts).toHaveLength(1);
  cancelReferral();
  expect([placement(), referral()]).toEqual(['notPlacing', 'idle']);
  fillBetslip(straight('b', { wager: 1000 }));
  await placeWager('straight');
  expect(placement()).toBe('placedSuccess');
});

// In each case the trader may still take the bet, so placing again is held back with a message
// until the player's list shows what became of it.
it.each([
  ['the player left', () => cancelReferral(), 'notPlacing'],
  ['the connection was lost', (desk: Desk) => desk.onclose!(), 'referring'],
  ['nobody answered in time', () => pass(130_000), 'referring'],
])('shows the receipt of a bet that the trader takes after %s, and places it once', async (_, lose, state) => {
  const { book, desk } = await referBet();
  desk.say('IN_REVIEW');
  await lose(desk);
  await pass(3000);
  expect(placement()).toBe(state);
  cancelReferral();
  void placeWager('straight');
  await pass(4000);
  expect(placeWagerStore$.errorMessage.peek()).toContain('Your wager may have been placed');
  list(book, 100_000);
  await pass(5000);
  expect([placement(), referral()]).toEqual(['placedSuccess', 'idle']);
  expect(book.bets()).toHaveLength(1);
});

/** From now on the player's list has the bet. */
function list({ get }: ReturnType<typeof openBook>, totalStake: number) {
  const card = { id: 'b9', selectionIds: ['a'], totalStake, placedAt: new Date().toISOString() };
  // The bet stands among the open ones alone; other lists are empty.
  get.mockImplementation(async (url) => Response.json({ bets: url.includes('open') ? [card] : [] }));
}

it('goes on after a restart with a bet that was with the trader', async () => {
  const { book } = await referBet();
  // A change of session and an empty store play the restart. Nobody logs in anew, so the bet that
  // the device kept still belongs to this player.
  playerScope.change();
  resetPlaceWager();
  const resumed = resumePlacements();
  await pass(3000);
  await resumed;
  expect(placeWagerStore$.errorMessage.peek()).toContain('Your wager may have been placed');
  list(book, 100_000);
  await pass(5000);
  expect([placement(), placeWagerStore$.receipt.peek()?.betIds]).toEqual(['placedSuccess', ['b9']]);
});

/**
 * Fails just the next request; later ones go to the book again.
 */
const answerAcceptance = (status: number) =>
  jest.mocked(ApiGatewayClient.post).mockRejectedValueOnce(new ResponseNotOKError(new Response('', { status })));

it('looks for the bet when the answer to an accepted offer is lost, and lets it be placed no second time', async () => {
  const { book, desk } = await referBet();
  desk.say('OFFER', offer());
  // A 500 leaves open whether the bet was placed, so it must be looked for and not sent again.
  answerAcceptance(500);
  const accepting = acceptOffer();
  await pass(3000);
  await accepting;
  expect([placement(), referral()]).toEqual(['referring', 'error']);
  cancelReferral();
  void placeWager('straight');
  await pass(3000);
  expect(placeWagerStore$.errorMessage.peek()).toContain('Your wager may have been placed');
  expect(book.bets()).toHaveLength(1);

  // At the trader's stake, which is half of what was asked for.
  list(book, 50_000);
  await pass(5000);
  expect([placement(), referral()]).toEqual(['placedSuccess', 'idle']);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b9'] });
});

it('says that an offer has expired when the back-end no longer takes it', async () => {
  const { desk } = await referBet();
  desk.say('OFFER', offer());
  answerAcceptance(409);
  await acceptOffer();
  expect([placement(), referral()]).toEqual(['referring', 'offerExpired']);
});

// The same 409 as above, but now the list has the bet at the offered stake of $500.00, which
// proves that it was placed.
it('shows the receipt when an offer is refused because it was taken already', async () => {
  const { book, desk } = await referBet();
  desk.say('OFFER', offer());
  list(book, 50_000);
  answerAcceptance(409);
  await acceptOffer();
  expect([placement(), referral()]).toEqual(['placedSuccess', 'idle']);
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['b9'] });
});

it('ends with the session, and the desk’s late words reach nobody', async () => {
  const { desk } = await referBet();
  playerScope.change();
  expect([placement(), referral()]).toEqual(['error', 'idle']);
  expect(placeWagerStore$.errorMessage.peek()).toContain('You were logged out');
  // 3 is the closed state. The handlers are gone too, so the acceptance below changes nothing.
  expect(desk.readyState).toBe(3);
  desk.say('ACCEPTED', {}, { placedBets: [{ id: 'b1' }] });
  await pass();
  expect(placement()).toBe('error');
});
