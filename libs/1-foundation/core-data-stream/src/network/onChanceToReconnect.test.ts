/*
 * Feeds phone network reports through the detector and counts how often `onChanceToReconnect`
 * calls back. Each table row gives the state read first, the reports that follow and the chances
 * expected of them. A report that repeats the known state counts for nothing.
 */
import { AppState } from 'react-native';
import { loadNetworkStateService } from './loadNetworkStateService';
import type { NetworkState } from './networkStateService.types';
import { onChanceToReconnect } from './onChanceToReconnect';

jest.mock('./loadNetworkStateService', () => ({ loadNetworkStateService: jest.fn() }));

const none = { type: 'NONE', isConnected: false, isInternetReachable: false };
const wifi = { type: 'WIFI', isConnected: true, isInternetReachable: true };

it.each<[string, NetworkState, NetworkState[], number]>([
  ['the same network, reported again and again', wifi, [wifi, wifi], 0],
  ['a network that returns', wifi, [none, wifi, wifi], 1],
  ['the first network after a start without one', none, [wifi], 1],
  ['a change to mobile data', wifi, [{ ...wifi, type: 'CELLULAR' }], 1],
  ['a network that begins to reach the internet', { ...wifi, isInternetReachable: false }, [wifi], 1],
])('on a phone, counts the chances in %s', async (_name, first, reports, chances) => {
  let report = (_state: NetworkState) => {};
  // Silences the app's activity, so that the network is the only cause counted.
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  jest.mocked(loadNetworkStateService).mockResolvedValue({
    getNetworkStateAsync: async () => first,
    addNetworkStateListener(listener) {
      report = listener;
      return { remove() {} };
    },
  });
  const listener = jest.fn();
  const stop = onChanceToReconnect(listener);
  // Lets the detector load and put its listener into `report`; until then a report would go to the
  // empty function above.
  await jest.advanceTimersByTimeAsync(0);
  for (const state of reports) report(state);
  stop();
  expect(listener).toHaveBeenCalledTimes(chances);
});
