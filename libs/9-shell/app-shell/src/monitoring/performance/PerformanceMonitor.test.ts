/*
 * Drives the monitor through its exported functions, with native readings, app state and event
 * sending replaced by spies, and checks which metrics go out and when sampling starts or stops.
 * The readings come from the shared cpu and memory fixtures, which a test overrides where it needs
 * another case. Both tests use the same monitor instance, so it is stopped after each one, while
 * the config it was given stays.
 */
import monitoring, { Perf } from '@varantis/core-monitoring';
import { AppState } from 'react-native';
import {
  capturePerformanceMetricsOnce,
  startPerformanceMonitor,
  stopPerformanceMonitor,
  updatePerformanceMonitorConfig,
} from './PerformanceMonitor';

const sample = { timestamp: 1, cpuPercent: 2, uiThreadPercent: 3, jsThreadPercent: 4 };
/**
 * 160 percent over 4 cores is 40 normalized, under the default limit of 75. The UI thread's 85
 * just meets its limit of 85, and the JS thread's 10 does not.
 */
const cpu = {
  avgCpuPercent: 160,
  normalizedAvgCpuPercent: 40,
  avgUIThreadPercent: 85,
  avgJsThreadPercent: 10,
  numCores: 4,
  samples: [sample],
};
const memory = {
  usedMemoryMB: 100,
  javaHeapMaxMB: 500,
  rssMB: 300,
  rssAnonMB: -1,
  rssFileMB: -1,
  swapMB: -1,
  virtualMB: -1,
  threadCount: 9,
  availableMemoryMB: 4000,
  totalDeviceMemoryMB: 8000,
  lowMemory: false,
  thresholdMB: 200,
  nativeHeapAllocatedMB: 1,
  nativeHeapFreeMB: 1,
};

let told: jest.SpyInstance;
let changeState: (state: string) => void;

beforeEach(() => {
  told = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  jest.spyOn(Perf, 'getCpuUsage').mockReturnValue(cpu);
  jest.spyOn(Perf, 'getMemoryUsage').mockReturnValue(memory);
  jest.spyOn(Perf, 'startCpuSampling').mockImplementation(() => {});
  jest.spyOn(Perf, 'stopCpuSampling').mockImplementation(() => {});
  // Keeps the monitor's own listener, so that a test can send the app to the background and back.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeState = listener as typeof changeState;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
});
afterEach(stopPerformanceMonitor);

const metrics = () => told.mock.calls.map(([event]) => event.metric);

test('memory is told only under pressure, a busy thread with what led to it', () => {
  capturePerformanceMetricsOnce();
  expect(metrics()).toEqual(['cpu.usage_percent', 'cpu.normalized_usage_percent', 'cpu.high.ui_thread']);
  expect(JSON.parse(told.mock.calls[2][0].context)).toMatchObject({
    windowSeconds: 30,
    samples: [{ t: 1, cpu: 2, ui: 3, js: 4 }],
  });

  told.mockClear();
  // Without samples the CPU part is skipped, which leaves the memory events alone to look at.
  jest.mocked(Perf.getCpuUsage).mockReturnValue({ ...cpu, samples: [] });
  jest.mocked(Perf.getMemoryUsage).mockReturnValue({ ...memory, lowMemory: true });
  capturePerformanceMetricsOnce();
  expect(metrics()).toContain('memory.low');
  expect(metrics()).not.toContain('cpu.usage_percent');
  expect(metrics()).not.toContain('memory.swap_mb');
});

test('it rests in the background and takes a new pace at once', () => {
  startPerformanceMonitor({ intervalMs: 30_000 });
  startPerformanceMonitor();
  expect(Perf.startCpuSampling).toHaveBeenCalledTimes(1);
  changeState('background');
  jest.advanceTimersByTime(30_000);
  expect(Perf.getCpuUsage).not.toHaveBeenCalled();
  expect(Perf.stopCpuSampling).toHaveBeenCalledTimes(1);
  changeState('active');
  jest.advanceTimersByTime(30_000);
  expect(Perf.getCpuUsage).toHaveBeenCalledTimes(1);

  // A new threshold leaves the running timer alone; a new interval restarts it, hence one more
  // start of the sampling.
  updatePerformanceMonitorConfig({ highCpuThreshold: 30 });
  expect(Perf.startCpuSampling).toHaveBeenCalledTimes(2);
  updatePerformanceMonitorConfig({ intervalMs: 1000 });
  expect(Perf.startCpuSampling).toHaveBeenCalledTimes(3);
  jest.advanceTimersByTime(1000);
  expect(Perf.getCpuUsage).toHaveBeenCalledTimes(2);
});
