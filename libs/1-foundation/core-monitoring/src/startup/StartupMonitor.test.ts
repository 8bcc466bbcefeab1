/*
 * Checks when the monitor sends a start-up time, and how often. The tracker's answers and the
 * capture are spied on, and each case loads the monitor anew, so that a mark set by one case can't
 * silence the next.
 */
import { monitoring } from '../facade/monitoring';
import { startupTiming } from './startupTiming';

// The monitor remembers for the whole run what it has reported, so each case is a run of its own.
const freshMonitor = () => {
  // Assigned inside the callback, which runs before isolateModules returns; the compiler can't see
  // that.
  let monitor!: typeof import('./StartupMonitor');
  jest.isolateModules(() => {
    // An isolated monitor would load its own copies of these modules, which the spies don't touch.
    // Handing it the outer objects keeps the spies in effect.
    jest.doMock('./startupTiming', () => ({ startupTiming }));
    jest.doMock('../facade/monitoring', () => ({ monitoring }));
    monitor = require('./StartupMonitor');
  });
  return monitor;
};

// The last column counts the captures after two calls. 60000 ms is still within the limit and
// 60001 is not; a warm start leaves the mark unset, so both calls report.
it.each([
  [1500, 'cold', 1],
  [60000, 'cold', 1],
  [60001, 'cold', 0],
  [0, 'cold', 0],
  [1500, 'warm', 2],
])('reports %p ms of a %s start %i times', (ttfdMs, startupType, times) => {
  const capture = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  jest.spyOn(startupTiming, 'getStartupMetrics').mockReturnValue({ startupType, ttfdMs });
  const { markAppInteractive } = freshMonitor();
  markAppInteractive('home');
  markAppInteractive('home');
  expect(capture).toHaveBeenCalledTimes(times);
  if (times) {
    expect(capture).toHaveBeenCalledWith({
      domain: 'app_performance',
      screen: `home.${startupType}`,
      metric: 'startup.ttfd',
      value: ttfdMs,
    });
  }
});

it('reports on demand without automatic reports, and a page without a tracker once', () => {
  const capture = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  jest.spyOn(startupTiming, 'getStartupMetrics').mockReturnValue({ startupType: 'warm', ttfdMs: 900 });
  jest.spyOn(performance, 'now').mockReturnValue(1234.6);
  const { initStartupMonitor, markAppInteractive, markWebInteractive, reportStartupMetrics } = freshMonitor();
  initStartupMonitor({ autoReport: false });
  markAppInteractive('home');
  expect(capture).not.toHaveBeenCalled();
  // A report on demand doesn't look at autoReport. As this start is warm, the mark stays unset and
  // the first web report can still go out; that one sets it, and the second is silent.
  reportStartupMetrics();
  markWebInteractive('join');
  markWebInteractive('join');
  expect(capture.mock.calls.map(([{ screen, value }]) => [screen, value])).toEqual([
    ['global.warm', 900],
    ['join.cold', 1235],
  ]);
});
