/*
 * Gives fixed answers in the shape of the native module and ignores requests to start or stop
 * sampling. Both kinds of reading carry the same error text, which tells them from measured ones.
 */
import type { PerfModule } from './perf.types';

const error = 'Native module not available';

/** Answers where nothing can be measured, so that no caller needs to ask first. */
export const standByPerf: PerfModule = {
  // The -1 values yield no metric events, whereas the zeros do.
  getMemoryUsage: () => ({
    usedMemoryMB: 0,
    javaHeapMaxMB: 0,
    rssMB: -1,
    rssAnonMB: -1,
    rssFileMB: -1,
    swapMB: -1,
    virtualMB: -1,
    threadCount: -1,
    availableMemoryMB: 0,
    totalDeviceMemoryMB: 0,
    lowMemory: false,
    thresholdMB: 0,
    nativeHeapAllocatedMB: 0,
    nativeHeapFreeMB: 0,
    error,
  }),
  getCpuUsage: () => ({
    avgCpuPercent: 0,
    normalizedAvgCpuPercent: 0,
    avgJsThreadPercent: 0,
    avgUIThreadPercent: 0,
    numCores: 0,
    samples: [],
    error,
  }),
  startCpuSampling() {},
  stopCpuSampling() {},
  isCpuSampling: () => false,
};
