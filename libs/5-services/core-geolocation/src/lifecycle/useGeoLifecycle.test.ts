import { SafeCallbackSet } from '../monitoring/SafeCallbackSet';
import { createGeoCompliance } from '../store/createGeoCompliance';
import { getGeoModalScenario } from '../store/scenarios';
import type { GeoComplianceAdapter, GeoComplianceState } from '../store/types';
import { GeoLifecycle } from './useGeoLifecycle';

test('an adapter that can not be made is told, and a retry makes it for the same player', async () => {
  const inBounds = new SafeCallbackSet();
  const setSession = jest.fn();
  const none = () => () => {};
  const adapter: GeoComplianceAdapter = {
    setSession,
    start() {},
    stop() {},
    clear() {},
    // Each check succeeds at once, so any other result must come from the failed factory.
    checkLocation: () => inBounds.emit(),
    onInBounds: (callback) => inBounds.add(callback),
    onOutOfBounds: none,
    onError: none,
    onCheckStarted: none,
    onClear: none,
    getResult: async () => undefined,
  };
  const factory = jest.fn(() => adapter);
  // Only the first call throws; later calls return the adapter above.
  factory.mockImplementationOnce(() => {
    throw new Error('No storage');
  });
  const { service, store } = createGeoCompliance();
  const settled = async () => {
    // Lets pending promises and timers that are already due finish before the state is read.
    await jest.advanceTimersByTimeAsync(0);
    return store.peek() as GeoComplianceState;
  };

  const lifecycle = new GeoLifecycle('check', service);
  lifecycle.prepare(factory, 'ms');
  lifecycle.run('vera', 'token');
  expect(getGeoModalScenario(await settled())).toEqual({ type: 'unknown' });

  service.checkLocation('MANUAL_REFRESH');
  expect((await settled()).status).toBe('in-bounds');
  // The player was given before this adapter existed, so the lifecycle must have passed the
  // session on.
  expect(setSession).toHaveBeenCalledWith('vera', 'token');
});
