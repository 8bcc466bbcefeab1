export interface JsHeapMetrics {
  jsHeapSizeMB: number;
  jsHeapAllocatedMB: number;
}

interface Hermes {
  getInstrumentedStats(): Record<string, unknown>;
}

const toMB = (bytes: unknown): number =>
  typeof bytes === 'number' && Number.isFinite(bytes) ? Math.round((bytes / 1048576) * 100) / 100 : -1;

/** The heap of the runtime that runs the app's own code; -1 where it doesn't tell. */
export function getJsHeapMetrics(): JsHeapMetrics {
  try {
    const runtime = (globalThis as { HermesInternal?: Hermes }).HermesInternal;
    const stats = runtime?.getInstrumentedStats() ?? {};
    return { jsHeapSizeMB: toMB(stats.js_heapSize), jsHeapAllocatedMB: toMB(stats.js_allocatedBytes) };
  } catch {
    return { jsHeapSizeMB: -1, jsHeapAllocatedMB: -1 };
  }
}
