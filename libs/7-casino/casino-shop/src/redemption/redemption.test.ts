/*
 * Runs the real machine and store against a mocked service, pressing buttons by emitting the
 * topics that the screens emit. The main concern is that credits are spent once for each purchase,
 * even when a request ends without an answer. The balance has two sources here:
 * varantisRewardsStateTopic tells the page what to show, and mockCredits is what a fresh reading
 * returns when the outcome must be found out. Time moves on through `pass`, which also lets
 * waiting promises finish.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import {
  messageBus,
  routeStateTopic,
  varantisRewardsFetchRequestedTopic,
  varantisRewardsStateTopic,
} from '@varantis/core-data-stream';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { type Actor, type AnyStateMachine, createActor } from 'xstate';

import { createMockShopNavigationService, ShopRedemptionMockService } from '../shared/mockServices';
import {
  shopRedemptionBackToSelectionPressed,
  shopRedemptionConfirmPressed,
  shopRedemptionContinuePressed,
  shopRedemptionDenominationSelected,
  shopRedemptionRetryPressed,
  shopRedemptionSpinsOfferSelected,
} from '../topics';
import { createRedemptionMachine } from './redemptionMachine';
import { redemption$ } from './redemptionStore';

/**
 * 750 is what remains of the 1000 credits at the start after the package of 250 that
 * openConfirmation chooses.
 */
const RESULT = { newRewardsBalance: 750, playNow: { gameId: '101', gameName: 'Lucky Reef', supplierGameId: 's' } };

/**
 * Jest lifts jest.mock above the declarations and lets its factory use outer variables only if
 * their names begin with "mock".
 */
let mockCredits: number;
jest.mock('@varantis/reward-center-data/loyalty', () => ({
  ...jest.requireActual('@varantis/reward-center-data/loyalty'),
  // Read at each call, so a test can change the credits halfway through.
  readVarantisRewards: async () => ({ rewardCreditBalance: mockCredits }),
}));
jest.mock('@varantis/reward-center-data/growth', () => ({
  ...jest.requireActual('@varantis/reward-center-data/growth'),
  getExternalId: () => 'gloria',
}));

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
/**
 * Moves no time, but lets timers that are due and answered promises run.
 */
const settle = () => pass(0);

const LOGGED_IN = {
  status: 'loggedIn',
  playerId: '7',
  userName: 'gloria',
  fullName: 'Gloria',
  sessionToken: 'token',
  loggedInAt: '',
} as const;

/**
 * Each started actor is kept here so that afterEach can stop it; one left running would go on
 * answering the next test's messages on the shared bus.
 */
const running: Actor<AnyStateMachine>[] = [];
const redeem = jest.fn();
const refetched = jest.fn();
const navigation = createMockShopNavigationService();

/** A player on the page of one game, with this offer chosen and "Continue" pressed. */
async function openConfirmation(): Promise<Actor<AnyStateMachine>> {
  const service = new ShopRedemptionMockService({ scenario: 'success', delayMs: 0, bonusType: 'BONUS_SPINS' });
  service.redeem = redeem;
  const machine = createRedemptionMachine({ service, navigation, bonusType: 'BONUS_SPINS', bonusId: '101' });
  const actor = createActor(machine).start();
  running.push(actor);
  await settle();
  // These wait for the listing, because an offer can be chosen only from a loaded one. Continue
  // comes last, since without a chosen offer the machine ignores it.
  messageBus.emit(shopRedemptionDenominationSelected, { value: 10 });
  messageBus.emit(shopRedemptionSpinsOfferSelected, { spinsValue: 10 });
  messageBus.emit(shopRedemptionContinuePressed, {});
  return actor;
}
const press = async (topic: typeof shopRedemptionConfirmPressed) => {
  messageBus.emit(topic, {});
  await settle();
};
/**
 * The third argument of redeem is the timestamp by which a purchase is known: equal ones mean the
 * same purchase sent again.
 */
const timestamps = () => redeem.mock.calls.map((call) => call[2] as string);

beforeEach(async () => {
  await clearStorageForTests();
  playerScope.change();
  mockCredits = 1000;
  redeem.mockReset().mockResolvedValue(RESULT);
  refetched.mockReset();
  // Both states are sent before a machine exists, so the tests count on a topic telling a new
  // listener its latest state.
  messageBus.emit(sessionStateTopic, LOGGED_IN);
  messageBus.emit(varantisRewardsStateTopic, { status: 'ready', rewardCreditBalance: 1000, tier: 'Gold' });
});
afterEach(() => running.splice(0).forEach((actor) => actor.stop()));

// The second press is dropped because isRedeeming is already set, and the way back because the
// request is still out.
it('pays once for two presses, and lets nothing close the drawer meanwhile', async () => {
  let answer = (_result: typeof RESULT) => {};
  redeem.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  await press(shopRedemptionConfirmPressed);
  await press(shopRedemptionBackToSelectionPressed);
  expect(redeem).toHaveBeenCalledTimes(1);
  expect(redemption$.step.peek()).toBe('confirmation');
  answer(RESULT);
  await settle();
  expect(redemption$.peek()).toMatchObject({ step: 'success', rewardCreditBalance: 750, isRedeeming: false });
});

// RequestFailedError leaves open whether the purchase arrived. With the credits still at 1000
// after five seconds the question stays open, and the page keeps waiting.
it('is still finding out while nobody knows, and then has what the credits say', async () => {
  redeem.mockRejectedValue(new RequestFailedError());
  const first = await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  await pass(5000);
  expect(redemption$.peek()).toMatchObject({ step: 'confirmation', isRedeeming: true });

  // Whoever leaves and comes back meanwhile buys nothing more.
  first.stop();
  // The second page's press meets the unsettled purchase of the first and sends nothing. The drop
  // to 750 then settles that earlier purchase, so this page stays at its confirmation instead of
  // showing a success.
  await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  mockCredits = 750;
  await pass(5000);
  expect(redeem).toHaveBeenCalledTimes(1);
  expect(redemption$.step.peek()).toBe('confirmation');

  // With the first purchase settled, the same press now buys again, under a timestamp of its own.
  await press(shopRedemptionConfirmPressed);
  expect(redeem).toHaveBeenCalledTimes(2);
  expect(new Set(timestamps()).size).toBe(2);
});

// The last column is the number of different timestamps after two tries. Without an answer the
// first one is kept, which gives 1; a 409 is an answer, so the next try gets a new one, which
// gives 2.
it.each([
  ['never arrived, as the same purchase', new RequestFailedError(), 1],
  ['was refused, as another one', new ResponseNotOKError(new Response(null, { status: 409 })), 2],
])('tries again what %s', async (_what, error, purchases) => {
  redeem.mockRejectedValueOnce(error);
  await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  // Long enough for the finding out to give up while the credits stay unchanged.
  await pass(120_000);
  expect(redemption$.step.peek()).toBe('failed');
  await press(shopRedemptionRetryPressed);
  expect(redemption$.step.peek()).toBe('success');
  expect(new Set(timestamps()).size).toBe(purchases);
});

// One confirmation and two retries make three failures. The fourth press finds the step at
// multipleFailed, where a retry is no longer taken.
it('stops offering another try after the third failure', async () => {
  redeem.mockRejectedValue(new ResponseNotOKError(new Response(null, { status: 409 })));
  await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  await press(shopRedemptionRetryPressed);
  await press(shopRedemptionRetryPressed);
  expect(redemption$.step.peek()).toBe('multipleFailed');
  await press(shopRedemptionRetryPressed);
  expect(redeem).toHaveBeenCalledTimes(3);
});

// The request itself has ended here, so the player may go back although its outcome is still open.
// The later drop to 750 belongs to the 10 spins and must not turn the 20 spins now chosen into a
// success.
it('never takes one purchase for another that was chosen while nobody knew', async () => {
  redeem.mockRejectedValue(new RequestFailedError());
  await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  await press(shopRedemptionBackToSelectionPressed);
  messageBus.emit(shopRedemptionSpinsOfferSelected, { spinsValue: 20 });
  await press(shopRedemptionContinuePressed);
  mockCredits = 750;
  await pass(5000);
  expect(redemption$.peek()).toMatchObject({ step: 'confirmation', spinsValue: 20, isRedeeming: false });
});

// Leaving resets the store to selection, and the late answer must not move it. The request for a
// new balance still goes out, once, because the credits are gone whoever is looking.
it('asks for the new balance when the answer comes after the page was left', async () => {
  const stop = messageBus.on(varantisRewardsFetchRequestedTopic, refetched);
  let answer = (_result: typeof RESULT) => {};
  redeem.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const page = await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  page.stop();
  expect(refetched).not.toHaveBeenCalled();
  answer(RESULT);
  await settle();
  expect(refetched).toHaveBeenCalledTimes(1);
  expect(redemption$.step.peek()).toBe('selection');
  stop();
});

it('sends nothing that the credits do not reach for', async () => {
  // One credit less than the package costs, the closest balance that must still be refused.
  messageBus.emit(varantisRewardsStateTopic, { status: 'ready', rewardCreditBalance: 249, tier: 'Gold' });
  await openConfirmation();
  await press(shopRedemptionConfirmPressed);
  expect(redeem).not.toHaveBeenCalled();
});

// While the shop is out of sight, a change of player must not pull the app to another page. The
// departure waits for a route message that arrives when isShown says yes.
it('makes way for the next player when it is seen again', async () => {
  const leave = jest.spyOn(navigation, 'navigateToForYou');
  const isShown = jest.spyOn(navigation, 'isShown').mockReturnValue(false);
  await openConfirmation();
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  messageBus.emit(sessionStateTopic, { ...LOGGED_IN, playerId: '8' });
  expect(leave).not.toHaveBeenCalled();
  isShown.mockReturnValue(true);
  messageBus.emit(routeStateTopic, { pathname: '/promos/varantis-rewards/spins', params: {} });
  expect(leave).toHaveBeenCalledTimes(1);
});
