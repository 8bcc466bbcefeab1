/*
 * Turns a memory reading into metric events and decides whether a reading is worth reporting. Both
 * jobs use the same test for a usable number, because a reading carries -1 where nothing could be
 * measured. The functions keep no state and send nothing themselves: the caller takes the reading,
 * passes it in and captures what comes back. The exported set lets a caller narrow the full list
 * of events.
 */
import { MEMORY_METRICS } from '../facade/metrics';
import type { JsHeapMetrics } from './getJsHeapMetrics';
import type { MemorySample } from './perf.types';

interface MemoryMetricEvent {
  metric: string;
  value: number;
}

interface MemoryReportingOptions {
  reportOnLowMemory: boolean;
  systemPressureMultiplier: number;
  /** A fraction of the heap's maximum. */
  javaHeapUsageThreshold: number;
  memoryThresholdMB: number;
  /** A fraction of the device's memory. */
  rssDeviceUsageThreshold: number;
  rssThresholdMB: number;
}

/** The ten that a single screen sends. */
export const SCREEN_CAPTURE_MEMORY_METRICS: ReadonlySet<string> = new Set([
  MEMORY_METRICS.RSS_MB,
  MEMORY_METRICS.RSS_ANON_MB,
  MEMORY_METRICS.TOTAL_USED_MB,
  MEMORY_METRICS.USED_MB,
  MEMORY_METRICS.NATIVE_HEAP_ALLOCATED_MB,
  MEMORY_METRICS.JS_HEAP_SIZE_MB,
  MEMORY_METRICS.AVAILABLE_MB,
  MEMORY_METRICS.TOTAL_DEVICE_MB,
  MEMORY_METRICS.LOW,
  MEMORY_METRICS.THREAD_COUNT,
]);

/**
 * Zero counts as measured; -1, NaN and Infinity don't.
 */
const available = (value: number): boolean => Number.isFinite(value) && value >= 0;

/**
 * One unusable part makes the whole sum -1, which the filter in buildMemoryMetricEvents then
 * drops; a sum without that part would pass for a smaller real total. Otherwise it is rounded to
 * two decimals: 100.004 + 50 + 20.333 gives 170.34.
 */
function totalUsed(parts: number[]): number {
  if (!parts.every(available)) return -1;
  return Math.round(parts.reduce((sum, part) => sum + part, 0) * 100) / 100;
}

export function buildMemoryMetricEvents(sample: MemorySample, heap: JsHeapMetrics): MemoryMetricEvent[] {
  const values: [string, number][] = [
    [MEMORY_METRICS.USED_MB, sample.usedMemoryMB],
    [MEMORY_METRICS.JAVA_HEAP_MAX_MB, sample.javaHeapMaxMB],
    [MEMORY_METRICS.AVAILABLE_MB, sample.availableMemoryMB],
    [MEMORY_METRICS.TOTAL_DEVICE_MB, sample.totalDeviceMemoryMB],
    [MEMORY_METRICS.TOTAL_USED_MB, totalUsed([sample.usedMemoryMB, sample.nativeHeapAllocatedMB, heap.jsHeapSizeMB])],
    [MEMORY_METRICS.LOW, sample.lowMemory ? 1 : 0],
    [MEMORY_METRICS.THRESHOLD_MB, sample.thresholdMB],
    [MEMORY_METRICS.NATIVE_HEAP_ALLOCATED_MB, sample.nativeHeapAllocatedMB],
    [MEMORY_METRICS.NATIVE_HEAP_FREE_MB, sample.nativeHeapFreeMB],
    [MEMORY_METRICS.RSS_MB, sample.rssMB],
    [MEMORY_METRICS.RSS_ANON_MB, sample.rssAnonMB],
    [MEMORY_METRICS.SWAP_MB, sample.swapMB],
    [MEMORY_METRICS.VIRTUAL_MB, sample.virtualMB],
    [MEMORY_METRICS.THREAD_COUNT, sample.threadCount],
    [MEMORY_METRICS.JS_HEAP_SIZE_MB, heap.jsHeapSizeMB],
    [MEMORY_METRICS.JS_HEAP_ALLOCATED_MB, heap.jsHeapAllocatedMB],
  ];
  // A metric that couldn't be measured is left out rather than sent as -1, so callers can't count
  // on a fixed number of events.
  return values.filter(([, value]) => available(value)).map(([metric, value]) => ({ metric, value }));
}

/**
 * The first sign of pressure decides: the system's own flag, then its available memory, then the
 * Java heap, and last the resident memory of the process.
 */
export function shouldReportMemory(sample: MemorySample, options: MemoryReportingOptions): boolean {
  if (options.reportOnLowMemory && sample.lowMemory) return true;

  // Zero or less turns this check off. With a threshold of 200 MB and a multiplier of 1.5, 299 MB
  // available reports and 300 MB doesn't.
  const pressure = options.systemPressureMultiplier;
  if (
    pressure > 0 &&
    available(sample.availableMemoryMB) &&
    available(sample.thresholdMB) &&
    sample.thresholdMB > 0 &&
    sample.availableMemoryMB < sample.thresholdMB * pressure
  ) {
    return true;
  }

  // Without a usable maximum there is no fraction to take, and the limit in MB decides instead. A
  // fraction reports as soon as it reaches its limit, while the limit in MB must be exceeded.
  const heapIsFull =
    available(sample.javaHeapMaxMB) && sample.javaHeapMaxMB > 0
      ? sample.usedMemoryMB / sample.javaHeapMaxMB >= options.javaHeapUsageThreshold
      : sample.usedMemoryMB > options.memoryThresholdMB;
  if (heapIsFull) return true;

  if (!available(sample.rssMB)) return false;
  return available(sample.totalDeviceMemoryMB) && sample.totalDeviceMemoryMB > 0
    ? sample.rssMB / sample.totalDeviceMemoryMB >= options.rssDeviceUsageThreshold
    : sample.rssMB > options.rssThresholdMB;
}
