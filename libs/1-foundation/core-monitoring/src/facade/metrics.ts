/**
 * Names the measurements in the text that a provider receives as `metric`, grouped by subject. `as
 * const` makes each text a literal type and its group readonly, so a mistyped key fails to
 * compile. Key and text can differ, as `TOTAL_DEVICE_MB` and `memory.total_mb` do, so look for the
 * text when you trace a report.
 */
export const MEMORY_METRICS = {
  USED_MB: 'memory.used_mb',
  JAVA_HEAP_MAX_MB: 'memory.java_heap_max_mb',
  RSS_MB: 'memory.rss_mb',
  RSS_ANON_MB: 'memory.rss_anon_mb',
  SWAP_MB: 'memory.swap_mb',
  VIRTUAL_MB: 'memory.virtual_mb',
  THREAD_COUNT: 'memory.thread_count',
  JS_HEAP_SIZE_MB: 'memory.js_heap_size_mb',
  JS_HEAP_ALLOCATED_MB: 'memory.js_heap_allocated_mb',
  AVAILABLE_MB: 'memory.available_mb',
  TOTAL_DEVICE_MB: 'memory.total_mb',
  TOTAL_USED_MB: 'memory.total_used_mb',
  LOW: 'memory.low',
  NATIVE_HEAP_ALLOCATED_MB: 'memory.native_heap_allocated_mb',
  NATIVE_HEAP_FREE_MB: 'memory.native_heap_free_mb',
  THRESHOLD_MB: 'memory.threshold_mb',
} as const;

export const CPU_METRICS = {
  USAGE_PERCENT: 'cpu.usage_percent',
  NORMALIZED_USAGE_PERCENT: 'cpu.normalized_usage_percent',
  HIGH: 'cpu.high',
  HIGH_UI_THREAD: 'cpu.high.ui_thread',
  HIGH_JS_THREAD: 'cpu.high.js_thread',
} as const;

export const STARTUP_METRICS = { TTFD: 'startup.ttfd' } as const;

export const NETWORK_METRICS = { LATENCY_MS: 'network.latency_ms' } as const;

export const HITCH_HANG_METRICS = {
  MAIN_THREAD_HANG: 'main_thread.hang',
  FRAME_HITCH_RATIO: 'frame.hitch_ratio',
} as const;
