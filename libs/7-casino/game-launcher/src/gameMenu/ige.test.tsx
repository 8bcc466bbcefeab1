/*
 * Runs the menu's state machine with mock services and drives it as the app would: by messages on
 * the bus and by writing `menuOpen` into the store. What it did is then read from the store. Each
 * test stops its actor at the end, since the bus is shared and a machine left running could hear
 * the next test's messages.
 */
import { walletBalanceUpdatedTopic } from '@varantis/casino-bridge/topics';
import { gameClosedTopic, launchCompletedTopic, messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { MockBalanceService } from '../session/balanceService';
import { bonusesRetryRequestedTopic, createIGEMachine } from './igeMachine';
import { createIGEStore } from './igeStore';
import { MockActiveBonusesService, MockIGELeaderboardsService } from './services';

const board = { id: 7, name: 'Weekend', status: 'OPEN' };
/**
 * Moves the clock by nothing, which still lets pending promises run to their end.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * Starts the machine before it sends the launch, so that the machine is there to hear it. The
 * session is the same for each mode but for `mode` itself.
 */
function start(mode: 'real' | 'demo' = 'real') {
  const store = createIGEStore();
  const bonusesService = new MockActiveBonusesService();
  const load = jest.spyOn(bonusesService, 'getActiveBonuses');
  const leaderboardsService = new MockIGELeaderboardsService([board]);
  const balanceService = new MockBalanceService({ bonusBalance: 5 });
  const machine = createIGEMachine({ store, bonusesService, leaderboardsService, balanceService });
  const actor = createActor(machine).start();
  const launch = { gameId: '105', gameSessionId: 's', launcherUrl: '', gameName: '', supplierName: '' };
  messageBus.emit(launchCompletedTopic, {
    ...launch,
    correlationId: 'c',
    gameType: 'slots',
    mode,
    playerId: 'ann',
    target: 'global',
  });
  return { store, load, balanceService, stop: () => actor.stop() };
}

it('reads the menu each time it opens, and the bonuses once more when asked to', async () => {
  const { store, load, stop } = start();
  // Fails the first reading alone; the retry below gets the mock's usual bonuses.
  load.mockRejectedValueOnce(new Error('down'));
  expect(load).not.toHaveBeenCalled();
  store.menuOpen.set(true);
  await settle();
  // The failed bonuses don't take the leaderboards with them, and loading has ended all the same.
  expect(store.peek()).toMatchObject({ bonuses: [], bonusesLoading: false, leaderboards: [board] });
  expect(store.bonusesError.peek()).not.toBeNull();

  messageBus.emit(bonusesRetryRequestedTopic, {});
  await settle();
  // The game and the player come from the launch message: the retry itself carries nothing.
  expect(load).toHaveBeenLastCalledWith('105', 'ann');
  expect(store.peek()).toMatchObject({ bonusesError: null, bonuses: [{ bonusInstanceId: 'bonus-1' }, {}] });
  stop();
});

it('tells the balance of now, not that of the game’s beginning', async () => {
  const wallet = (balance: number) => messageBus.emit(walletBalanceUpdatedTopic, { balance, currency: 'USD' });
  // Sent before the game starts, so it must not be what the menu shows later.
  wallet(10_000);
  const { store, stop } = start();
  wallet(7550);
  store.menuOpen.set(true);
  await settle();
  // The wallet speaks in hundredths, and the store holds whole units: 7550 becomes 75.5, and 2000
  // below becomes 20. The bonus of 5 comes from the balance service as it is.
  expect(store.peek()).toMatchObject({ realBalance: 75.5, bonusBalance: 5 });
  wallet(2000);
  expect(store.realBalance.peek()).toBe(20);
  stop();
});

it('shows nothing of a game that was left while its bonuses were on their way, and asks nothing for a demo', async () => {
  const { store, load, balanceService, stop } = start();
  // Placeholders until the promises below are made: a promise runs its executor at once, so both
  // hold the real `resolve` before the menu opens.
  let answer = (_bonuses: { bonusInstanceId: string; image: string }[]) => {};
  let tellBalance = (_balance: { totalBonusBalance: number }) => {};
  jest
    .spyOn(balanceService, 'getBonusBalance')
    .mockReturnValueOnce(new Promise((resolve) => (tellBalance = resolve as typeof tellBalance)));
  load.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  store.menuOpen.set(true);
  const closed = { correlationId: 'c', gameId: '105', gameSessionId: 's', sessionDuration: 1 };
  // The order is the point: the game closes first, and the answers to its questions arrive
  // afterwards.
  messageBus.emit(gameClosedTopic, closed);
  answer([{ bonusInstanceId: 'late', image: '' }]);
  tellBalance({ totalBonusBalance: 9 });
  await settle();
  // Neither the late bonus nor the late balance of 9 gets into the store, and closing the game has
  // closed the menu as well.
  expect(store.peek()).toMatchObject({ menuOpen: false, bonuses: [], bonusesLoading: false, bonusBalance: null });
  stop();

  // A fresh store and spy, so the calls counted here are the demo's own.
  const demo = start('demo');
  demo.store.menuOpen.set(true);
  await settle();
  expect(demo.load).not.toHaveBeenCalled();
  demo.stop();
});
