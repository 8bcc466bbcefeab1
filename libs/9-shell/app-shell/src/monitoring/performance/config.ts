export interface PerformanceMonitorConfig {
  intervalMs: number;
  cpuSamplingRateSeconds: number;
  /** Used share of the managed heap from which memory is reported. */
  javaHeapUsageThreshold: number;
  /** In place of the share, where the heap's maximum is unknown. */
  memoryThresholdMB: number;
  /** Share of the device's memory from which memory is reported. */
  rssDeviceUsageThreshold: number;
  rssThresholdMB: number;
  /** Memory is reported when less than this many times the system's own threshold is left. */
  systemPressureMultiplier: number;
  reportOnLowMemory: boolean;
  foregroundOnly: boolean;
  debug: boolean;
  highCpuThreshold: number;
  highThreadCpuThreshold: number;
}

export const DEFAULTS: PerformanceMonitorConfig = {
  intervalMs: 30_000,
  cpuSamplingRateSeconds: 5,
  javaHeapUsageThreshold: 0.75,
  memoryThresholdMB: 200,
  rssDeviceUsageThreshold: 0.25,
  rssThresholdMB: 700,
  systemPressureMultiplier: 2,
  reportOnLowMemory: true,
  foregroundOnly: true,
  debug: false,
  highCpuThreshold: 75,
  highThreadCpuThreshold: 85,
};
