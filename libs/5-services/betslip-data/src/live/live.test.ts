/*
 * Runs the live side of the betslip against a stubbed price stream and checks what reaches the
 * store. `follow` fills a betslip and starts the subscriptions; the stubbed `subscribe` notes each
 * handler with its paths in `followed`, and `push` plays the feed by calling those handlers. The
 * tests then read the store, or `slip.asked()` for the reasons why new prices were requested.
 * Store, player and jurisdiction are shared modules, so `follow` has to come before the first
 * `push`, and the subscriptions are stopped after each test.
 */
import { AuthStatus, authState } from '@varantis/core-auth';
import { getStreamManager } from '@varantis/core-data-stream';
import { PRICING_DIFFUSION_MANAGER, pricingDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import {
  acceptPriceChanges,
  addSelection,
  getStraight,
  removeSelection,
  resetAltLine,
  setParlayWagerString,
  setStraightWagerString,
} from '..';
import { betBuildingService } from '../quotes';
import { betslipStore$, setOddsPreference } from '../store';
import type { BetslipBonus } from '../store/models';
import { patchStraight } from '../store/straights';
import { answer, fullQuote, input, startBetslip } from '../store/testing/betslip';
import { initBetslipSubscriptions } from '.';
import { hydrateRewardCreditsBalance } from './rewardCreditsBalance';

// Jest lifts this above the imports, so the factory can't use anything declared in this file. The
// device counts as connected and no change is ever reported.
jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: () => {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));

type Handler = (topic: string, value: unknown) => void;

/**
 * The handler is the key, so that letting go of it drops all of its paths at once.
 */
const followed = new Map<Handler, string[]>();
/**
 * Cuts off `?BE/` and the one segment behind it: `?BE/x/v2/a-event/a-market` becomes
 * `v2/a-event/a-market`. The order is that of subscribing, and the expectations depend on it.
 */
const topics = () => [...followed.values()].flat().map((topic) => topic.replace(/^\?BE\/[^/]+\//, ''));

/** To whoever follows a topic that ends so. */
function push(end: string, value: unknown): void {
  for (const [handler, paths] of followed) {
    // The slash makes the match begin at a whole segment: `a-event` reaches the event's own topic,
    // but not the selection's, which ends in `a-market/a`. The handler gets the path without its
    // question mark. An end that nobody follows goes unnoticed here.
    for (const path of paths) if (path.endsWith(`/${end}`)) handler(path.slice(1), value);
  }
}

/**
 * Lets pending promises and timers that are due run without moving the clock. It needs Jest's fake
 * timers.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);
/**
 * One price in three notations: American +200 wins 2 for each 1 staked, which is 3 in decimal odds
 * with the stake included.
 */
const PRICE = { a: 200, d: 3, f: '2/1' };
const LONGER = { a: 300, d: 4, f: '3/1' };
const SHORTER = { a: 100, d: 2, f: '1/1' };

/**
 * Does nothing at first, so that the clean-up can call it even if a test fails before it has
 * subscribed.
 */
let stop = () => {};

async function follow(...selections: (string | SelectionInput)[]) {
  const slip = startBetslip(...selections);
  stop = initBetslipSubscriptions();
  // Comes after the start, because an observer started there writes the user's own preference to
  // the same place.
  setOddsPreference('default');
  // Connects last: the subscriptions are made while the stream is still away and have to wait for
  // it.
  pricingDiffusionState$.isConnected.set(true);
  await settled();
  return slip;
}

beforeEach(() => {
  jurisdiction$.jurisdictionCode.set('ms');
  pricingDiffusionState$.isConnected.set(false);
  // `subscribe` takes one path or a list, and `[paths].flat()` makes a list of both. The function
  // it resolves to takes the handler out again, which is how `topics` shows that a selection was
  // let go.
  jest.spyOn(getStreamManager(PRICING_DIFFUSION_MANAGER), 'subscribe').mockImplementation(async (paths, handler) => {
    followed.set(handler, [paths].flat());
    return () => void followed.delete(handler);
  });
});
afterEach(() => stop());

it('follows what was on the betslip before the feed was there, and lets go of what leaves it', async () => {
  await follow('a');
  const own = (id: string) => [`${id}-event`, `v2/${id}-event/${id}-market`, `${id}-event/${id}-market/${id}`];
  expect(topics()).toEqual(own('a'));
  // The topic code brings a fourth topic, that of the moving lines; `a` has none and follows
  // three.
  addSelection(input('b', { marketTopicCode: 'spread' }));
  removeSelection('a');
  await settled();
  expect(topics()).toEqual([...own('b'), 'v2/b-event/spread/moving-lines']);
});

const A = { event: 'a-event', market: 'a-event/a-market', selection: 'a-market/a' };

test.each([
  ['an event', A.event, 'event'],
  ['a market', A.market, 'market'],
  ['a selection', A.selection, 'selection'],
])('%s that closes suspends the selection until it opens again', async (_title, topic, suspension) => {
  const slip = await follow('a');
  // Says what already holds, so nothing is suspended and no price is requested.
  push(topic, { active: true, display: true });
  expect(await slip.asked()).toEqual([]);
  push(topic, { active: false });
  expect(getStraight('a')).toMatchObject({ isSuspended: true, suspensions: [suspension] });
  push(topic, { active: true });
  expect(getStraight('a')?.isSuspended).toBe(false);
  // One request for the closing and one for the opening.
  expect(await slip.asked()).toEqual(['diffusion', 'diffusion']);
});

test.each([
  ['default', LONGER, 'up', true],
  ['acceptAllLongerOdds', LONGER, 'up', false],
  ['acceptAllLongerOdds', SHORTER, 'down', true],
  ['acceptAll', SHORTER, 'down', false],
] as const)('with "%s", %j waits for the player or not', async (preference, price, direction, waits) => {
  // The first push gives the price that the selection starts from, decimal 3, and asks nothing.
  // From there 4 is longer and 2 is shorter. New prices are requested in all four cases; the
  // preference decides only whether the player has to agree.
  const slip = await follow('a');
  setOddsPreference(preference);
  push(A.selection, { price: PRICE });
  expect(await slip.asked()).toEqual([]);
  push(A.selection, { price });
  expect(getStraight('a')).toMatchObject({ odds: price, previousOdds: PRICE, priceChangeDirection: direction });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(waits);
  expect(await slip.asked()).toEqual(['diffusion']);

  // The mark that shows the direction is temporary and has gone after five seconds at the latest.
  await jest.advanceTimersByTimeAsync(5000);
  expect(getStraight('a')?.priceChangeDirection).toBe('none');
});

it('asks about a main line that moved, in the selection’s own terms', async () => {
  await follow(input('a', { selectionType: 'away', line: 3.5 }));
  // The feed gives the line as the home side has it. For the away side -3.5 means 3.5, which is
  // the line it already has, while -4.5 turns into 4.5 and is a change.
  push(A.market, { line: -3.5 });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(false);
  push(A.market, { line: -4.5 });
  expect(getStraight('a')).toMatchObject({ line: 4.5, modelChangeReason: 'lineChange' });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(true);
});

it('takes its question back once price and line are what the player agreed to again', async () => {
  await follow(input('a', { line: -3.5, odds: PRICE }));
  // Gives the reason for the open question, or false when there is none.
  const move = (price: object, line: number) => {
    push(A.selection, { price });
    push(A.market, { line });
    return betslipStore$.pendingPriceOrLineChange.peek() && getStraight('a')?.modelChangeReason;
  };
  expect(move(SHORTER, -4.5)).toBe('lineAndOddsChanged');
  // Measured against what the player agreed to, not against the step before: the line is back at
  // -3.5, so only the odds still differ.
  expect(move(LONGER, -3.5)).toBe('oddsChanged');
  expect(move(PRICE, -4.5)).toBe('lineChange');
  expect(move(PRICE, -3.5)).toBe(false);
  expect(getStraight('a')?.modelChangeReason).toBeNull();
});

it('never moves a player off the line that they chose', async () => {
  await follow(
    input('a', {
      line: -3.5,
      requestedLine: -4.5,
      requestedLinePrice: LONGER,
      hasMovingLines: true,
      marketTopicCode: 'spread',
    }),
  );
  // A table with a single line in it; `a` tells whether that line is open. The array holds
  // American, decimal and fractional odds in this order.
  const lines = (line: string, a = true) =>
    push('spread/moving-lines', { linePrices: { [line]: { a, d: true, p: { home: [320, 4.2, '16/5'] } } } });

  // The price of the main line is kept aside in `originalPrice`, while the odds stay those of the
  // chosen line.
  push(A.selection, { price: SHORTER });
  expect(getStraight('a')).toMatchObject({ odds: LONGER, originalPrice: SHORTER });
  lines('-4.5');
  expect(getStraight('a')).toMatchObject({ odds: { d: 4.2 }, priceChangeDirection: 'up', isSuspended: false });

  // A chosen line that is missing from the table closes just like one marked as not active. The
  // last known odds, 4.2, stay in both cases.
  for (const close of [() => lines('-5.5'), () => lines('-4.5', false)]) {
    close();
    expect(getStraight('a')).toMatchObject({ requestedLine: -4.5, odds: { d: 4.2 }, suspensions: ['movingLine'] });
  }
  // Back on the main line, the selection takes the price that was kept aside, and the suspension
  // of the chosen line no longer applies.
  resetAltLine('a');
  expect(getStraight('a')).toMatchObject({ requestedLine: undefined, odds: SHORTER, isSuspended: false });
});

it('asks once about the new price of a chosen line', async () => {
  await follow(
    input('a', {
      line: -3.5,
      requestedLine: -4.5,
      requestedLinePrice: PRICE,
      hasMovingLines: true,
      marketTopicCode: 's',
    }),
  );
  push('s/moving-lines', { linePrices: { '-4.5': { a: true, d: true, p: { home: [100, 2, '1/1'] } } } });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(true);
  acceptPriceChanges();
  // The quote repeats the accepted price and names the main line, -3.5, beside the chosen -4.5.
  // Neither may open the question again.
  answer({ singles: [{ selectionId: 'a', price: { decimal: 2, american: '+100', fractional: '1/1' }, line: -3.5 }] });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(false);
});

it('has a chosen line priced anew with the main one when it can’t be followed by itself', async () => {
  // Without a topic code or moving lines there is no feed for -4.5 itself. Changes of the main
  // price and line therefore only cause requests, and the odds shown stay as they were.
  const slip = await follow(input('a', { line: -3.5, requestedLine: -4.5, requestedLinePrice: LONGER }));
  push(A.selection, { price: PRICE });
  expect(await slip.asked()).toEqual([]);
  push(A.selection, { price: SHORTER });
  push(A.market, { line: -9.5 });
  expect(getStraight('a')).toMatchObject({ odds: LONGER, requestedLine: -4.5 });
  expect(await slip.asked()).toEqual(['diffusion', 'diffusion']);
});

it('drops selections that can no longer be bet on, and prices what is left', async () => {
  const slip = await follow('a', 'b', 'c', 'd');
  // A start alone removes nothing, nor does a market that isn't traded in play before its event
  // starts. Only both together take `b` off.
  push(A.event, { started: true });
  push('b-event/b-market', { tradedInPlay: false });
  expect(betslipStore$.selectionCount.get()).toBe(4);
  push('b-event', { started: true });
  push('c-event', null);
  push('d-event/d-market', null);
  expect(betslipStore$.straights.peek().map(({ selectionId }) => selectionId)).toEqual(['a']);
  expect(await slip.asked()).toEqual(['debounced', 'debounced', 'debounced']);
});

it('goes on asking about changed odds when another selection is taken away', async () => {
  await follow(input('a', { odds: PRICE }), 'b');
  push(A.selection, { price: SHORTER });
  push('b-event', null);
  expect(betslipStore$.straights.peek().map(({ selectionId }) => selectionId)).toEqual(['a']);
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(true);
});

test.each([
  ['that loses a leg is asked about, whatever odds are accepted', '50', ['c'], true],
  ['is asked about until the last selection has gone too', '50', ['c', 'b', 'a'], false],
  ['without a stake is nobody’s bet', '', ['c'], false],
])('a parlay %s', async (_title, stake, gone, waits) => {
  await follow('a', 'b', 'c');
  // With every change of odds accepted, a question that remains can only come from the lost leg.
  setOddsPreference('acceptAll');
  answer(fullQuote());
  setParlayWagerString('parlay', stake);
  for (const id of gone) push(`${id}-event`, null);
  answer(fullQuote());
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(waits);
  acceptPriceChanges();
  answer(fullQuote());
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(false);
});

it('goes on telling of the bonus that went with the first of two legs', async () => {
  await follow('a', 'b', 'c', 'd');
  answer(fullQuote());
  setParlayWagerString('parlay', '50');
  const boost = { campaignId: 'boost', tokenType: 'PROFIT_BOOST' } as BetslipBonus;
  patchStraight('a', () => ({ selectedBonus: boost }));
  // The first removal takes the boost away. The second finds none left to lose, and must not wipe
  // the notice.
  for (const gone of ['d-event', 'c-event']) {
    push(gone, null);
    expect(betslipStore$.lostOffer.peek()).toBe('selections');
  }
});

it('asks about a straight that lost its boost with another one, and not about one that had none', async () => {
  await follow('a', 'b', 'c');
  for (const id of ['a', 'b']) setStraightWagerString(id, '5');
  push('c-event', null);
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(false);
  patchStraight('a', () => ({ selectedBonus: { campaignId: 'boost' } as BetslipBonus }));
  push('b-event', null);
  expect(getStraight('a')).toMatchObject({ wager: 5, selectedBonus: undefined });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(true);
});

it('forgets the player’s credits and bonuses with the player, and asks what the next one is offered', async () => {
  authState.assign({ status: AuthStatus.AUTHENTICATED, playerId: '101' });
  const slip = await follow('a');
  hydrateRewardCreditsBalance({ rewardCreditBalance: 250 });
  expect(betslipStore$.betWithRewardCreditsAllowed.peek()).toBe(true);
  // The whole stake is credits: 250 cents are the wager of 2.5. It drops to zero when the credits
  // go.
  patchStraight('a', () => ({ rewardCreditsStakePerLine: 250, wager: 2.5 }));

  playerScope.change();
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, playerId: null });
  expect(getStraight('a')).toMatchObject({ rewardCreditsStakePerLine: 0, wager: 0 });
  expect(betslipStore$.lostOffer.peek()).toBe('logout');
  expect(betslipStore$.rewardCreditsBalance.peek()).toBe(0);
  // The request comes from the reset. The logout after it makes none, since there is no new player
  // to ask for.
  expect(await slip.asked()).toEqual(['immediate']);
});

test.each([
  ['the same player, in another state', { id: '201', globalId: 'g1' }, ['a', 'b', 'c'], 5],
  ['another one', { id: '102', globalId: 'g2' }, ['c'], 0],
  ['another one, of whom no more is known', { id: '102', globalId: '' }, ['c'], 0],
])('after a logout %s finds on the slip what is theirs', async (_title, next, left, parlayStake) => {
  const enter = (user: { id: string; globalId: string }) =>
    authState.assign({ status: AuthStatus.AUTHENTICATED, playerId: user.id, user: user as never });
  enter({ id: '101', globalId: 'g1' });
  await follow('a', 'b');
  answer(fullQuote());
  setParlayWagerString('parlay', '5');

  // The reset goes first, while the user is still known: it notes whose selections these are. `c`
  // is added afterwards and is not in that note, so it stays for whoever logs in.
  playerScope.change();
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, playerId: null, user: null });
  addSelection(input('c'));
  enter(next);
  expect(betslipStore$.straights.peek().map(({ selectionId }) => selectionId)).toEqual(left);
  expect(betslipStore$.parlays.peek()[0]?.wager ?? 0).toBe(parlayStake);
});

test.each([
  ['a login that fails half-way', () => playerScope.change()],
  ['another state', () => jurisdiction$.jurisdictionCode.set('nj')],
])('%s takes the quote on its way along, and the betslip asks for another', async (_title, change) => {
  const slip = await follow('a');
  // Neither change logs anyone in, so the request can't come from a new player.
  change();
  expect(await slip.asked()).toEqual(['immediate']);
});

it('asks again while the back-end can’t be reached', async () => {
  const slip = await follow('a');
  betslipStore$.isBetBuildingLoading.set(false);
  // Sets the outage directly, without a request that fails.
  betBuildingService['outage$'].set('backEnd');
  await jest.advanceTimersByTimeAsync(5000);
  expect(await slip.asked()).toEqual(['immediate']);
  betBuildingService.cancelBetBuilding();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await slip.asked()).toEqual(['immediate']);
});
