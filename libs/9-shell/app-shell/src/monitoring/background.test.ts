/*
 * Runs the real bootstrapMonitoring against a replaced AppState and takes it through start,
 * background and return. The number of pending fake timers shows whether monitors are working, so
 * a monitor that leaves a timer running in the background fails the test.
 */
import monitoring, { HitchHangMonitor, NetworkLatencyMonitor, Perf } from '@varantis/core-monitoring';
import { AppState } from 'react-native';
import { bootstrapMonitoring } from './bootstrapMonitoring';
import { PerformanceMonitor } from './performance/PerformanceMonitor';

jest.mock('@varantis/core-analytics', () => ({ getUniqueDeviceID: async () => 'device-1' }));

test('no monitor does anything while the app is in the background', async () => {
  // Holds the subscribers, so that the test can announce a state itself and removed ones are no
  // longer told.
  const listeners = new Set<(state: string) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener as (state: string) => void);
    return { remove: () => listeners.delete(listener as (state: string) => void) } as ReturnType<
      typeof AppState.addEventListener
    >;
  });
  const change = (state: typeof AppState.currentState) => {
    // Set before the listeners run, since one of them may read currentState instead of its
    // argument.
    AppState.currentState = state;
    for (const listener of listeners) listener(state);
  };
  jest.spyOn(console, 'info').mockImplementation(() => {});
  // Among the runs whose hitches are measured.
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const sampling = (['startCpuSampling', 'stopCpuSampling'] as const).map((name) =>
    jest.spyOn(Perf, name).mockImplementation(() => {}),
  );

  bootstrapMonitoring();
  // Gives the deferred start of the monitors and the pending device id time to finish.
  await jest.advanceTimersByTimeAsync(1000);
  const monitors = [HitchHangMonitor.getInstance().getIsActive(), PerformanceMonitor.getInstance().getIsRunning()];
  expect([...monitors, NetworkLatencyMonitor.getInstance().getIsRunning()]).toEqual([true, true, true]);
  expect(jest.getTimerCount()).toBeGreaterThan(0);

  change('background');
  // Spied on after the change, so only what is reported in the background counts.
  const told = jest.spyOn(monitoring, 'captureUserEvent');
  expect(jest.getTimerCount()).toBe(0);
  // One start and one stop: going to the background ended the sampling that the start began.
  expect(sampling.map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
  NetworkLatencyMonitor.getInstance().recordRequest({
    url: 'https://a.b/c',
    method: 'GET',
    status: 200,
    durationMs: 9000,
  });
  expect(told).not.toHaveBeenCalled();

  // Timers must come back, which shows that the monitors were paused and not ended for good.
  change('active');
  expect(jest.getTimerCount()).toBeGreaterThan(0);
});
