/*
 * Checks the sums of a window on their own, then the shared monitor with a captured app-state
 * listener. In the second test `performance.now` returns a fixed value, so timers fire while the
 * measured time is only what the test sets.
 */
import { AppState } from 'react-native';
import { monitoring } from '../facade/monitoring';
import { HitchHangMonitor, startHitchHangMonitor } from './HitchHangMonitor';
import { createWindow, hitchRatio, recordFrame, recordPing } from './measuringWindow';

it('counts missed frames and late pings only', () => {
  const window = createWindow(0);
  // Only 33.4 and 100 miss frames, 1 and 5 of them: six frames of 16.67 ms are 100 ms out of 1000.
  for (const duration of [16.6, 17.4, 8.3, 33.4, 100]) recordFrame(window, duration);
  expect(hitchRatio(window, 1000)).toBeCloseTo(0.1, 2);
  // Exactly at the threshold is not yet a hang.
  recordPing(window, 250, 250);
  recordPing(window, 400, 250);
  expect(window).toMatchObject({ hangs: 1, longestHangMs: 400 });
});

it('reports a hang to the screen it happened on, and rests in the background', () => {
  const capture = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  let change: (state: string) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    change = listener as typeof change;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  startHitchHangMonitor({ samplingRate: 1 });
  const monitor = HitchHangMonitor.getInstance();
  expect(monitor.getIsActive()).toBe(true);
  monitor.setScreen('/home');
  // The ping was due after 100 ms and sees 600, so it is 500 late.
  const late = jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 600);
  jest.advanceTimersByTime(100);
  monitor.flushWindow();
  expect(capture).toHaveBeenCalledWith(
    expect.objectContaining({ metric: 'main_thread.hang', value: 500, screen: '/home', context: '{"count":1}' }),
  );

  change('background');
  capture.mockClear();
  expect(jest.getTimerCount()).toBe(0);
  // A minute goes by at rest. Watching starts again from this clock, so the gap isn't taken for a
  // hang.
  late.mockReturnValue(performance.now() + 60000);
  change('active');
  jest.advanceTimersByTime(100);
  monitor.flushWindow();
  expect(capture).not.toHaveBeenCalled();
  monitor.stop();
});
