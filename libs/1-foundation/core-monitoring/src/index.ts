export { monitoring as default, monitoring } from './facade/monitoring';
export type { Monitoring } from './facade/monitoring';
export type { Attributes, MonitoringProvider, MonitoringResult, UserEvent } from './facade/types';
export { DOMAIN } from './facade/domain';
export { CPU_METRICS } from './facade/metrics';
export { createErrorContext, createEventContext } from './facade/context';
export { createRecorderProvider } from './facade/recorderProvider';

export type { FetchAdapter } from './network/FetchAdapter';
export { createLatencyInterceptor } from './network/LatencyInterceptorAdapter';
export { NetworkLatencyMonitor, startNetworkLatencyMonitor } from './network/NetworkLatencyMonitor';

export {
  consumeUserFinishedFlag,
  getStartupType,
  initStartupMonitor,
  markAppInteractive,
} from './startup/StartupMonitor';

export { getJsHeapMetrics } from './performance/getJsHeapMetrics';
export { buildMemoryMetricEvents, shouldReportMemory } from './performance/memoryRules';
export { Perf } from './performance/perf';
export { useStartupPerformanceCapture } from './performance/usePerformanceCapture';
export { useScreenRenderTiming } from './performance/useScreenRenderTiming';

export { HitchHangMonitor, startHitchHangMonitor } from './hitchHang/HitchHangMonitor';
