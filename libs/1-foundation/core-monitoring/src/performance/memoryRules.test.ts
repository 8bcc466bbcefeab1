/*
 * Pins down when a memory sample is worth a report and which metrics it turns into. Each case
 * changes one or two values of a sample that stays below all the limits, so the changed value is
 * what decides.
 */
import { buildMemoryMetricEvents, shouldReportMemory } from './memoryRules';
import { standByPerf } from './standByPerf';

const calm = {
  ...standByPerf.getMemoryUsage(),
  usedMemoryMB: 100,
  javaHeapMaxMB: 400,
  availableMemoryMB: 2000,
  thresholdMB: 200,
  totalDeviceMemoryMB: 4000,
  rssMB: 500,
};
const options = {
  reportOnLowMemory: true,
  systemPressureMultiplier: 2,
  javaHeapUsageThreshold: 0.75,
  memoryThresholdMB: 200,
  rssDeviceUsageThreshold: 0.25,
  rssThresholdMB: 700,
};

// 399 lies below 2 × 200 MB. 300 of 400 reaches the heap share of 0.75, and 1000 of 4000 the
// device share of 0.25. Where the total is 0 or -1, the fixed limits of 200 and 700 decide, and
// they must be exceeded.
it.each([
  [{}, {}, false],
  [{ lowMemory: true }, {}, true],
  [{ lowMemory: true }, { reportOnLowMemory: false }, false],
  [{ availableMemoryMB: 399 }, {}, true],
  [{ availableMemoryMB: 399 }, { systemPressureMultiplier: 0 }, false],
  [{ usedMemoryMB: 300 }, {}, true],
  [{ javaHeapMaxMB: 0, usedMemoryMB: 200 }, {}, false],
  [{ javaHeapMaxMB: 0, usedMemoryMB: 201 }, {}, true],
  [{ rssMB: 1000 }, {}, true],
  [{ rssMB: 701, totalDeviceMemoryMB: -1 }, {}, true],
  [{ rssMB: -1 }, {}, false],
])('decides on %p with %p: %p', (sample, changed, expected) => {
  expect(shouldReportMemory({ ...calm, ...sample }, { ...options, ...changed })).toBe(expected);
});

it('leaves out what was not measured, and a sum of which a part is missing', () => {
  const metrics = (jsHeapSizeMB: number) =>
    buildMemoryMetricEvents({ ...calm, nativeHeapAllocatedMB: 10.123 }, { jsHeapSizeMB, jsHeapAllocatedMB: -1 });
  // 100 used, 20 of JS heap and 10.123 native, rounded to two decimals.
  expect(metrics(20)).toContainEqual({ metric: 'memory.total_used_mb', value: 130.12 });
  const names = metrics(-1).map(({ metric }) => metric);
  expect(names).not.toContain('memory.total_used_mb');
  expect(names).not.toContain('memory.swap_mb');
  expect(names).toContain('memory.low');
});
