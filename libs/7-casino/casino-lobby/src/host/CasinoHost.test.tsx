import { act, render } from '@testing-library/react-native';
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { launchRequestedTopic, messageBus } from '@varantis/core-data-stream';

import { launchRequestedEvent } from '../gameInfo/topics';
import { CasinoHost } from './CasinoHost';

jest.mock('@varantis/casino-bridge/region', () => ({ useCasinoValidJurisdiction: jest.fn() }));
// A path of the casino, so the overlay isn't suspended.
jest.mock('expo-router', () => ({ usePathname: () => '/casino' }));
// What else runs beside the pages asks services.
jest.mock('../favorites/feature', () => ({ useFavoritesFeature: () => {} }));
jest.mock('../jackpots', () => ({ JackpotEngine: () => null }));
jest.mock('../live-dealer', () => ({ LiveTables: () => null }));
jest.mock('../gameInfo/GameInfoOverlay', () => ({ GameInfoOverlay: () => null }));
jest.mock('../gameInfo/feature', () => ({
  // The host calls catch on what start returns, so start has to give a promise.
  createGameInfoFeature: () => ({ store: {}, start: async () => {}, stop: () => {} }),
  runningGameInfo$: { set: () => {} },
}));

/**
 * Takes effect with the next render, when the hook is asked again.
 */
const moveTo = (stateCode: string) =>
  jest.mocked(useCasinoValidJurisdiction).mockReturnValue({
    status: 'valid',
    region: { jurisdictionCode: stateCode, countryCode: 'us', stateCode },
    error: null,
  } as ReturnType<typeof useCasinoValidJurisdiction>);

it('hands each wish to play on once, also when another state starts a host of its own', () => {
  const launched: string[] = [];
  const stop = messageBus.on(launchRequestedTopic, ({ gameId }) => launched.push(gameId));
  const press = (gameId: string, correlationId: string) =>
    act(() => messageBus.emit(launchRequestedEvent, { gameId, correlationId, mode: 'real', category: 'game-info' }));

  moveTo('nj');
  const { rerender, unmount } = render(<CasinoHost />);
  press('101', 'first');
  expect(launched).toEqual(['101']);

  // The new state code changes the key, so the old subscription ends and a new one receives the
  // kept payload with the id "first". It must not launch again.
  moveTo('pa');
  rerender(<CasinoHost />);
  expect(launched).toEqual(['101']);
  // The same game under another correlation id is a new wish and goes through.
  press('101', 'second');
  expect(launched).toEqual(['101', '101']);
  unmount();
  stop();
});
