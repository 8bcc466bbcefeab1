export { monitoring as default, monitoring } from './facade/monitoring';
export type { Monitoring } from './facade/monitoring';
export type { Attributes, MonitoringProvider, MonitoringResult, UserEvent } from './facade/types';
export { DOMAIN } from './facade/domain';
export { createErrorContext, createEventContext } from './facade/context';
export { createRecorderProvider } from './facade/recorderProvider';
export { CPU_METRICS, HITCH_HANG_METRICS, MEMORY_METRICS, NETWORK_METRICS, STARTUP_METRICS } from './facade/metrics';

export type { FetchAdapter } from './network/FetchAdapter';
export { createLatencyInterceptor, LatencyInterceptorAdapter } from './network/LatencyInterceptorAdapter';
export { sanitizeEndpoint } from './network/sanitizeEndpoint';
export {
  NetworkLatencyMonitor,
  startNetworkLatencyMonitor,
  stopNetworkLatencyMonitor,
  updateNetworkLatencyMonitorConfig,
} from './network/NetworkLatencyMonitor';

export {
  consumeUserFinishedFlag,
  getStartupMetrics,
  getStartupType,
  initStartupMonitor,
  markAppInteractive,
  markWebInteractive,
  reportStartupMetrics,
  StartupMonitor,
} from './startup/StartupMonitor';

export { getJsHeapMetrics } from './performance/getJsHeapMetrics';
export { buildMemoryMetricEvents, SCREEN_CAPTURE_MEMORY_METRICS, shouldReportMemory } from './performance/memoryRules';
export { Perf } from './performance/perf';
export { usePerformanceCapture, useStartupPerformanceCapture } from './performance/usePerformanceCapture';
export { useScreenRenderTiming } from './performance/useScreenRenderTiming';

export { HitchHangMonitor, startHitchHangMonitor } from './hitchHang/HitchHangMonitor';
