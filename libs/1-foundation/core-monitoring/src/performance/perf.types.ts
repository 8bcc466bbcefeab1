/** Sizes in MB; -1 stands for what can't be measured. */
export interface MemorySample {
  /**
   * Measured against javaHeapMaxMB when a heap counts as full.
   */
  usedMemoryMB: number;
  javaHeapMaxMB: number;
  rssMB: number;
  rssAnonMB: number;
  rssFileMB: number;
  swapMB: number;
  virtualMB: number;
  threadCount: number;
  availableMemoryMB: number;
  totalDeviceMemoryMB: number;
  lowMemory: boolean;
  /**
   * The level that availableMemoryMB is compared with, after a multiplier.
   */
  thresholdMB: number;
  nativeHeapAllocatedMB: number;
  nativeHeapFreeMB: number;
  /**
   * The stand-by sets this beside sizes that are partly 0 and partly -1, so a 0 alone doesn't
   * prove a measurement.
   */
  error?: string;
}

interface CpuSample {
  timestamp: number;
  cpuPercent: number;
  uiThreadPercent: number;
  jsThreadPercent: number;
}

interface CpuUsage {
  avgCpuPercent: number;
  normalizedAvgCpuPercent: number;
  avgJsThreadPercent: number;
  avgUIThreadPercent: number;
  numCores: number;
  samples: CpuSample[];
  error?: string;
}

export interface PerfModule {
  /**
   * Answers directly, not with a promise, so a caller can use the reading in the same step.
   */
  getMemoryUsage(): MemorySample;
  getCpuUsage(windowSeconds: number): CpuUsage;
  startCpuSampling(intervalMs: number): void;
  stopCpuSampling(): void;
  isCpuSampling(): boolean;
}
