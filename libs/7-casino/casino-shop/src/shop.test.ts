/*
 * Runs the landing and spins machines against mock services whose scenario can be switched from
 * failure to success halfway. Presses and sessions go in through the message bus, as they do in
 * the app. What comes out is read from the stores, from the bus and from a spy on the navigation,
 * while the clock is moved by hand.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, shopLandingLoadFailedTopic } from '@varantis/core-data-stream';
import { type AnyStateMachine, createActor } from 'xstate';

import { createLandingMachine } from './landing/landingMachine';
import { landing$ } from './landing/landingStore';
import {
  createMockShopNavigationService,
  ShopLandingMockService,
  ShopSpinsListMockService,
} from './shared/mockServices';
import { createSpinsListMachine } from './spins/spinsMachine';
import { spinsList$ } from './spins/spinsStore';
import { shopLandingPicksSelected, shopSpinsListRetryPressed, shopSpinsListSpinSelected } from './topics';

const navigation = createMockShopNavigationService();
let select: jest.SpyInstance;
/**
 * What each test started or subscribed to, to be undone after it.
 */
const stops: (() => void)[] = [];
const run = (machine: AnyStateMachine) => {
  const actor = createActor(machine).start();
  stops.push(() => actor.stop());
};

// The login is sent before a machine runs, so the loads below depend on the topic handing its
// latest state to a later subscriber.
beforeEach(() => {
  select = jest.spyOn(navigation, 'navigateToSelection');
  const player = { playerId: '7', userName: '', fullName: '', sessionToken: '', loggedInAt: '' };
  messageBus.emit(sessionStateTopic, { status: 'loggedIn', ...player });
});
// Taking everything out of the list while stopping it leaves it empty, so the next test does not
// stop these again.
afterEach(() => stops.splice(0).forEach((stop) => stop()));

it('hides the shop only after its service has failed three times, and shows it to the next visitor', async () => {
  const service = new ShopLandingMockService({ scenario: 'error-network' });
  const hidden = jest.fn();
  stops.push(messageBus.on(shopLandingLoadFailedTopic, hidden));
  run(createLandingMachine({ getLandingPage: service.getLandingPage, navigation }));
  // The two steps enclose the moment of giving up: nothing after 3,800 ms, exactly one signal by
  // 3,900 ms.
  await jest.advanceTimersByTimeAsync(3_800);
  expect(hidden).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect(hidden).toHaveBeenCalledTimes(1);

  service.setScenario('success');
  // The logout stands for the next visitor, for whom the page loads afresh and clears the error.
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  await jest.advanceTimersByTimeAsync(300);
  expect(landing$.peek()).toMatchObject({ isError: false, isLoading: false, isIntroVisible: true });
  messageBus.emit(shopLandingPicksSelected, {});
  expect(select).toHaveBeenCalledWith('PICK_AND_WIN', 'picks-listing-001');
});

it('leads to no game from a list that has not come, and loads it at the second try', async () => {
  const service = new ShopSpinsListMockService({ scenario: 'error-network' });
  run(createSpinsListMachine({ getSpinsList: service.getSpinsList, navigation }));
  await jest.advanceTimersByTimeAsync(300);
  expect(spinsList$.isError.peek()).toBe(true);
  // The store is in its error state, so the machine drops this press before it reaches the
  // navigation.
  messageBus.emit(shopSpinsListSpinSelected, { id: 'game-001' });
  expect(select).not.toHaveBeenCalled();

  service.setScenario('success');
  // A retry counts only while the error shows, and the scenario has to be switched before it,
  // since it starts the request.
  messageBus.emit(shopSpinsListRetryPressed, {});
  await jest.advanceTimersByTimeAsync(300);
  expect(spinsList$.items.peek().map(({ gameName }) => gameName)).toEqual(['Book of Dead', 'Starburst', 'Mega Moolah']);
  messageBus.emit(shopSpinsListSpinSelected, { id: 'game-001' });
  expect(select).toHaveBeenCalledWith('BONUS_SPINS', 'game-001');
});
