/*
 * Runs the list machine against the shared list store, with the service's three requests replaced
 * by spies and the router by a mock. The tests drive the machine by emitting topics on the message
 * bus, then read the outcome from the store, from topics they listen to, or from the router's
 * calls. Store, service and bus are shared by all tests, so what a test starts must be stopped and
 * the store emptied after it. Answers arrive as promises, so a test has to let them settle before
 * it looks at a loaded list.
 */
import {
  promosNavigateToListTopic,
  realtimeBonusTerminatedTopic,
  sessionStateTopic,
  walletBalanceUpdatedTopic,
} from '@varantis/casino-bridge/topics';
import { launchRequestedTopic, messageBus, type Topic } from '@varantis/core-data-stream';
import { type Actor, type AnyStateMachine, createActor } from 'xstate';

import { PromosHttpService } from '../client';
import { createPromosNavigationService } from '../navigation/navigationService';
import { initOptInStore } from '../optin/store';
import { normalizePromo, normalizeStaticPromo, type Promo } from '../records';
import {
  cancelled,
  listCtaClicked,
  listHistoryToggled,
  listPromoSelected,
  listViewAllClicked,
  optInClaiming,
  optInClicked,
  optInRequested,
  optInSuccess,
} from '../topics';
import { createListMachine } from './listMachine';
import { initListStore } from './store';
import { keepOrder } from './useSteadyOrder';

/**
 * The name must begin with "mock": Jest lifts the mock factory below above the imports and only
 * lets it refer to outer variables named so.
 */
const mockRouter = { navigate: jest.fn(), replace: jest.fn(), canDismiss: () => false };
jest.mock('expo-router', () => ({
  // A getter, because the factory may run while the imports load, before the constant above has
  // its value. It is read only when someone asks for the router.
  get router() {
    return mockRouter;
  },
}));

/**
 * Fields in the second argument come last and so win over the defaults, such as another slug or an
 * instance id that makes the bonus a held one.
 */
const bonus = (id: string, rest: object = {}): Promo =>
  normalizePromo({ bonusConfigurationId: id, title: `Offer ${id}`, slug: id, ...rest } as never, false);
const banner = (id: string, rest: object = {}): Promo =>
  normalizeStaticPromo({ uid: id, title: `Banner ${id}`, slug: id, ...rest } as never);

const service = new PromosHttpService({ region: { countryCode: 'us', stateCode: 'nj' } });
const store = initListStore();
const navigationService = createPromosNavigationService({ basePath: '/promo', listPath: '/list' });
/**
 * Machines and handlers stay on the shared bus until they are stopped, so both helpers below note
 * theirs here for the clean-up.
 */
let actors: Actor<AnyStateMachine>[] = [];
let stops: (() => void)[] = [];

function start() {
  const actor = createActor(createListMachine({ service, store, navigationService }));
  actors.push(actor);
  actor.start();
  return actor;
}
/**
 * Gives pending promise chains twenty turns to finish. No timer moves on, so work that waits for a
 * timer would still be open afterwards.
 */
const settle = async () => {
  for (let turn = 0; turn < 20; turn += 1) await Promise.resolve();
};
const logIn = async (playerId: string) => {
  messageBus.emit(sessionStateTopic, {
    status: 'loggedIn',
    playerId,
    userName: '',
    fullName: '',
    sessionToken: '',
    loggedInAt: '',
  });
  await settle();
};
function heard<T extends Topic>(topic: T) {
  const handler = jest.fn();
  stops.push(messageBus.on(topic, handler));
  return handler;
}
/**
 * The ids in the order in which the store holds them, so that comparisons check the sorting as
 * well.
 */
const shown = () => store.promos$.get().map(({ bonusConfigurationId: id }) => id);

let getPromos: jest.SpyInstance;
let getStaticPromos: jest.SpyInstance;
let getPromoHistory: jest.SpyInstance;
beforeEach(() => {
  // Together with the banner below, this loads as s, a, b: nothing is held, and priority 5 comes
  // before 1.
  getPromos = jest.spyOn(service, 'getPromos').mockResolvedValue([bonus('a', { priority: 1 }), bonus('b')]);
  getStaticPromos = jest.spyOn(service, 'getStaticPromos').mockResolvedValue([banner('s', { priority: 5 })]);
  getPromoHistory = jest.spyOn(service, 'getPromoHistory').mockResolvedValue([]);
  mockRouter.navigate.mockClear();
});
afterEach(async () => {
  // The machines stop before the logout is emitted, so none of them reacts to it while the test is
  // being cleared away.
  for (const actor of actors) actor.stop();
  for (const stop of stops) stop();
  actors = [];
  stops = [];
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  store.reset();
  jest.restoreAllMocks();
});

it('acts on a press once, however many lists run, and lets all of them follow what comes of it', async () => {
  start();
  // The second machine is now the newest. It answers the presses, while the first only follows.
  const list = start();
  await logIn('1');
  const clicks = heard(optInClicked);
  const launches = heard(launchRequestedTopic);
  messageBus.emit(optInRequested, { promoId: 'a', bonusConfigurationId: 'a' });
  expect(clicks).toHaveBeenCalledTimes(1);
  expect(clicks).toHaveBeenCalledWith({ bonusConfigurationId: 'a', title: 'Offer a' });
  messageBus.emit(optInClaiming, { bonusConfigurationId: 'a' });
  expect(store.optInStatus$.a?.get()).toBe('pending');
  const promo = bonus('a', { bonusInstanceId: 'i1', playCTA: { gameId: '101' } });
  messageBus.emit(optInSuccess, { promoId: 'a', promo });
  // The claimed bonus stays second. Sorted as a held one it would have come first, as a, s, b, but
  // that waits for the next load, which has not been answered yet.
  expect([store.optInStatus$.a?.get(), shown()]).toEqual(['completed', ['s', 'a', 'b']]);
  // With the newest gone, the first machine takes over the presses, so the launch still happens
  // once.
  list.stop();
  messageBus.emit(listCtaClicked, { promoId: 'a', promoTitle: 'Offer a', promoUid: 'a' });
  expect(launches).toHaveBeenCalledTimes(1);
  expect(launches).toHaveBeenCalledWith(expect.objectContaining({ gameId: '101', mode: 'real' }));
});

it('shows nothing of one player to the next, not even when their list fails', async () => {
  const first = start();
  await logIn('1');
  getPromoHistory.mockResolvedValue([{ bonusInstanceId: 'i9', lossbackRewardAmount: null }]);
  messageBus.emit(listHistoryToggled, { showHistory: true });
  await settle();
  expect(store.historyPromos$.get()).toHaveLength(1);
  // Stopped before the logout, this machine can clear nothing for the next player. The store still
  // holds the first one's list and history.
  first.stop();
  // With both halves failing, no new answer could cover up old entries. An empty list then proves
  // that they were removed.
  getPromos.mockRejectedValue(new Error('down'));
  getStaticPromos.mockRejectedValue(new Error('down'));
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  start();
  await logIn('2');
  expect([shown(), store.historyPromos$.get(), store.showHistory$.get()]).toEqual([[], [], false]);
  expect([store.error$.get()?.name, store.isLoading$.get()]).toEqual(['AggregatePromoAndStaticError', false]);
});

it('drops a history that arrives after its player has left', async () => {
  start();
  await logIn('1');
  let answer: (items: object[]) => void = () => {};
  // The promise hands out its resolve function at once, so the test decides when the history
  // arrives.
  getPromoHistory.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  messageBus.emit(listHistoryToggled, { showHistory: true });
  await logIn('2');
  answer([{ bonusInstanceId: 'i9', lossbackRewardAmount: null }]);
  await settle();
  // The loading flag counts too: a dropped answer must not leave the history waiting.
  expect([store.historyPromos$.get(), store.isHistoryLoading$.get()]).toEqual([[], false]);
});

it('keeps the half of the list that doesn’t arrive, and never two loads at a time', async () => {
  start();
  await logIn('1');
  getPromos.mockRejectedValue(new Error('down'));
  getStaticPromos.mockResolvedValue([banner('t')]);
  // Forgets the calls made by the login but keeps the rejection set above.
  getPromos.mockClear();
  for (const balance of [1, 2, 3]) messageBus.emit(walletBalanceUpdatedTopic, { balance, currency: 'USD' });
  expect(getPromos).toHaveBeenCalledTimes(1);
  await settle();
  // Three balances lead to two loads, not three: the first starts one, and the others share a
  // single one after it.
  expect(getPromos).toHaveBeenCalledTimes(2);
  // The bonuses a and b remain from the first load because their request failed, while banner t
  // replaces s because its half arrived.
  expect(shown()).toEqual(['a', 'b', 't']);
});

it('shows at once that the casino has ended a bonus', async () => {
  getPromos.mockResolvedValue([bonus('a', { bonusInstanceId: '7' }), bonus('b')]);
  start();
  await logIn('1');
  expect(shown()).toContain('a');
  getPromos.mockResolvedValue([bonus('b')]);
  // The topic carries the number 7, while the record holds the text '7'.
  messageBus.emit(realtimeBonusTerminatedTopic, { bonusInstanceId: 7 });
  await settle();
  expect(shown()).not.toContain('a');
});

it('doesn’t offer a bonus again because of a list that was asked for before the claim', async () => {
  start();
  await logIn('1');
  let answerLate: (promos: Promo[]) => void = () => {};
  // Only this one request hangs. Later ones get the answer that is set further down.
  getPromos.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  messageBus.emit(walletBalanceUpdatedTopic, { balance: 1, currency: 'USD' });
  const held = bonus('a', { bonusInstanceId: 'i1' });
  getPromos.mockResolvedValue([held, bonus('b')]);
  messageBus.emit(optInSuccess, { promoId: 'a', promo: held });
  await settle();
  // This answer was asked for before the claim, so it still shows the bonus without an instance.
  // Written to the store, it would undo i1.
  answerLate([bonus('a'), bonus('b')]);
  await settle();
  expect(store.promos$.get().find(({ bonusConfigurationId: id }) => id === 'a')?.bonusInstanceId).toBe('i1');
});

it('frees the button of a claim that ended while no list was open, and of no other', () => {
  const optIn = initOptInStore();
  const first = start();
  // Marks a claim as running, which is why the second machine must leave the status alone. After
  // the reset below, the third one clears it.
  optIn.setOptingIn(true);
  messageBus.emit(optInClaiming, { bonusConfigurationId: 'a' });
  first.stop();
  const second = start();
  expect(store.optInStatus$.a?.get()).toBe('pending');
  second.stop();
  optIn.reset();
  start();
  expect(store.optInStatus$.a?.get()).toBeUndefined();
});

it('puts a cancelled bonus back among the offers, or takes it out when it was held twice', async () => {
  const held = (id: string, instance: string) => bonus(id, { bonusInstanceId: instance });
  getPromos.mockResolvedValue([held('a', 'i1'), held('a', 'i2'), held('b', 'i3')]);
  start();
  await logIn('1');
  // The load that follows a cancellation never ends here, so what the test sees is the store's own
  // change and not a fresh list.
  getPromos.mockReturnValue(new Promise(() => {}));
  messageBus.emit(cancelled, { bonusInstanceId: 'i1' });
  messageBus.emit(cancelled, { bonusInstanceId: 'i3' });
  const instances = store.promos$.get().map(({ bonusConfigurationId: id, bonusInstanceId }) => [id, bonusInstanceId]);
  // Four entries less the removed i1. The length is checked separately because turning pairs into
  // an object would hide a second entry with the same id.
  expect(instances).toHaveLength(3);
  expect(Object.fromEntries(instances)).toEqual({ a: 'i2', b: null, s: null });
});

it.each([
  ['a bonus by its slug', bonus('a', { slug: 'free spins/now' }), '/promo/free%20spins%2Fnow'],
  ['one that shares its slug by its id', bonus('a', { slug: 'b' }), '/promo/a'],
  ['the player’s own with its instance', bonus('a', { bonusInstanceId: 'i 1' }), '/promo/a?bonusInstanceId=i%201'],
  ['a banner', banner('a'), '/promo/static/a'],
  ['a banner without a slug', banner('a', { slug: '' }), '/promo/static/id/a'],
  ['a banner of the leaderboards', banner('a', { type: 'LEADERBOARD' }), '/promos/leaderboards'],
])('opens %s', async (_name, promo, path) => {
  // The other bonus has the slug b, which makes the slug in the second row ambiguous, so that row
  // falls back to the id.
  getPromos.mockResolvedValue([promo, bonus('b')]);
  start();
  await logIn('1');
  const { title, bonusInstanceId } = promo;
  messageBus.emit(listPromoSelected, { promoId: 'a', bonusConfigurationId: 'a', title, bonusInstanceId });
  // Comparing all calls also shows that one press navigates once.
  expect(mockRouter.navigate.mock.calls).toEqual([[path]]);
});

it('leads from "View All" to the casino’s part of the page', async () => {
  start();
  const filter = heard(promosNavigateToListTopic);
  messageBus.emit(listViewAllClicked, {});
  expect(filter).toHaveBeenCalledTimes(1);
  expect(mockRouter.navigate).toHaveBeenCalledWith('/list');
});

// Each letter stands for one promotion: the order shown before, the new list, and the order
// expected. In the second row, d follows b in the new list, so it goes behind b in the old order:
// acb becomes acbd.
it.each([
  ['a bonus that was taken stays', 'abc', 'bac', 'abc'],
  ['a new offer stands behind the one before it', 'acb', 'abdc', 'acbd'],
  ['an offer that has ended leaves no gap', 'abc', 'cb', 'bc'],
])('%s', (_what, before, now, expected) => expect(keepOrder([...before], [...now]).join('')).toBe(expected));
