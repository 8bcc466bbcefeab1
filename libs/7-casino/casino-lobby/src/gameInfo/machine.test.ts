/*
 * Checks the machine against the real message bus and a real store, with the service and the
 * analytics replaced. Both the bus and the machine's note of the last opened request outlive an
 * actor, so the order of steps inside the first test matters.
 */
import { messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { createGameInfoStore } from './gameInfoStore';
import { createGameInfoMachine } from './machine';
import { loadRequestedTopic, openRequestedTopic } from './topics';

/** As the host of one state does. */
function start() {
  const store = createGameInfoStore();
  // Never settles, so a load stays under way and no answer or error disturbs what is checked.
  const getGameInfo = jest.fn(() => new Promise<never>(() => {}));
  const analyticsService = { trackViewItem: jest.fn(), trackScreenView: jest.fn() };
  const machine = createGameInfoMachine({
    store,
    gameInfoService: { getGameInfo },
    analyticsService: analyticsService as never,
  });
  const actor = createActor(machine).start();
  return { isOpen: () => store.isOverlayOpen$.peek(), getGameInfo, stop: () => actor.stop() };
}

it('opens a game for each link, and not again for the host of another state', () => {
  messageBus.emit(openRequestedTopic, { gameId: '101' });
  const first = start();
  expect(first.isOpen()).toBe(true);
  first.stop();

  const second = start();
  expect(second.isOpen()).toBe(false);
  // The same game id in a new payload object: requests are compared by identity, so this one
  // opens.
  messageBus.emit(openRequestedTopic, { gameId: '101' });
  expect(second.isOpen()).toBe(true);
  second.stop();
});

it('loads the game of a page without opening anything over it', () => {
  jest.useFakeTimers();
  const { isOpen, getGameInfo, stop } = start();
  messageBus.emit(loadRequestedTopic, { gameId: '102' });
  // No session was announced, so the load starts when the wait of 3000 ms runs out, and without an
  // account.
  jest.advanceTimersByTime(3000);
  expect(getGameInfo).toHaveBeenCalledWith('102', undefined);
  expect(isOpen()).toBe(false);
  stop();
});
