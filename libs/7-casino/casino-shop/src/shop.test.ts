import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, shopLandingLoadFailedTopic } from '@varantis/core-data-stream';
import { type AnyStateMachine, createActor } from 'xstate';

import { createLandingMachine } from './landing/landingMachine';
import { landing$ } from './landing/landingStore';
import { createFakeNavigation } from './navigation/testing/fakeNavigation';
import { createSpinsListMachine } from './spins/spinsMachine';
import { spinsList$ } from './spins/spinsStore';
import { shopLandingPicksSelected, shopSpinsListRetryPressed, shopSpinsListSpinSelected } from './topics';

const navigation = createFakeNavigation();
const stops: (() => void)[] = [];
const run = (machine: AnyStateMachine) => {
  const actor = createActor(machine).start();
  stops.push(() => actor.stop());
};

beforeEach(() => {
  navigation.navigateToSelection.mockClear();
  const player = { playerId: '7', userName: '', fullName: '', sessionToken: '', loggedInAt: '' };
  messageBus.emit(sessionStateTopic, { status: 'loggedIn', ...player });
});
afterEach(() => stops.splice(0).forEach((stop) => stop()));

it('hides the shop only after its service has failed three times, and shows it to the next visitor', async () => {
  const page = {
    backgroundImageUrl: '',
    logoImageUrl: '',
    introductoryImageUrl: '',
    firstVisit: true,
    spinsAvailable: true,
    picksAvailable: true,
    picksListingId: 'picks',
    featuredBonuses: [],
  };
  const getLandingPage = jest.fn().mockRejectedValue(new Error('down'));
  const hidden = jest.fn();
  stops.push(messageBus.on(shopLandingLoadFailedTopic, hidden));
  run(createLandingMachine({ getLandingPage, navigation }));
  await jest.advanceTimersByTimeAsync(2_900);
  expect(hidden).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect(hidden).toHaveBeenCalledTimes(1);

  getLandingPage.mockResolvedValue(page);
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  await jest.advanceTimersByTimeAsync(0);
  expect(landing$.peek()).toMatchObject({ isError: false, isLoading: false, isIntroVisible: true });
  messageBus.emit(shopLandingPicksSelected, {});
  expect(navigation.navigateToSelection).toHaveBeenCalledWith('PICK_AND_WIN', 'picks');
});

it('leads to no game from a list that has not come, and loads it at the second try', async () => {
  const lucky = {
    id: '101',
    type: 'BONUS_SPINS',
    gameName: 'Lucky Reef',
    iconImageUrl: '',
    creditAmount: 500,
  } as const;
  const getSpinsList = jest.fn().mockRejectedValueOnce(new Error('down')).mockResolvedValue([lucky]);
  run(createSpinsListMachine({ getSpinsList, navigation }));
  await jest.advanceTimersByTimeAsync(0);
  expect(spinsList$.isError.peek()).toBe(true);
  messageBus.emit(shopSpinsListSpinSelected, { id: '101' });
  expect(navigation.navigateToSelection).not.toHaveBeenCalled();

  messageBus.emit(shopSpinsListRetryPressed, {});
  await jest.advanceTimersByTimeAsync(0);
  expect(spinsList$.items.peek()).toEqual([lucky]);
  messageBus.emit(shopSpinsListSpinSelected, { id: '101' });
  expect(navigation.navigateToSelection).toHaveBeenCalledWith('BONUS_SPINS', '101');
});
