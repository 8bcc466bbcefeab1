import { useEffect, useRef } from 'react';
import { DOMAIN } from '../facade/domain';
import { monitoring } from '../facade/monitoring';
import { markAppInteractive } from '../startup/StartupMonitor';
import { getJsHeapMetrics } from './getJsHeapMetrics';
import { buildMemoryMetricEvents, SCREEN_CAPTURE_MEMORY_METRICS } from './memoryRules';
import { Perf } from './perf';

function captureMemory(screen: string): void {
  for (const { metric, value } of buildMemoryMetricEvents(Perf.getMemoryUsage(), getJsHeapMetrics())) {
    if (!SCREEN_CAPTURE_MEMORY_METRICS.has(metric)) continue;
    monitoring.captureUserEvent({ domain: DOMAIN.APP_PERFORMANCE, metric, value, screen });
  }
}

function useOnceReady(ready: boolean, act: () => void): void {
  const done = useRef(false);
  useEffect(() => {
    if (!ready || done.current) return;
    done.current = true;
    act();
    // What is done doesn't change while the view is mounted, only whether it is time for it.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [ready]);
}

/** One look at the memory for each mounted screen, when its content is there. */
export function usePerformanceCapture(screen: string, ready: boolean): void {
  useOnceReady(ready, () => captureMemory(screen));
}

/** The home screen also marks the end of the start-up. */
export function useStartupPerformanceCapture(ready: boolean): void {
  useOnceReady(ready, () => {
    markAppInteractive('home');
    captureMemory('home');
  });
}
