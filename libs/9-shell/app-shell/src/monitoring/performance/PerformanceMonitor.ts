/*
 * Keeps a single monitor that reads CPU, memory and JS heap figures at a fixed interval and sends
 * them as user events. Native CPU sampling and the timer that reads it are started together and
 * ended together. With foregroundOnly, changes of the app's state pause and resume this pair while
 * the monitor still counts as running. Each capture takes its limits from the config of that
 * moment, then decides about memory and CPU separately. The exported functions at the end all act
 * on the same instance.
 */
import monitoring, {
  buildMemoryMetricEvents,
  CPU_METRICS,
  createEventContext,
  DOMAIN,
  getJsHeapMetrics,
  Perf,
  shouldReportMemory,
} from '@varantis/core-monitoring';
import { AppState } from 'react-native';
import { DEFAULTS, type PerformanceMonitorConfig } from './config';

type MemorySample = ReturnType<typeof Perf.getMemoryUsage>;
type CpuUsage = ReturnType<typeof Perf.getCpuUsage>;

const SCREEN = 'global';

/** Reports from time to time how hard the device works for the app, and memory only when it runs short. */
export class PerformanceMonitor {
  private static instance: PerformanceMonitor | undefined;

  /**
   * A config given here is merged over the current one but does not restart a running timer;
   * updateConfig does that for a new interval.
   */
  static getInstance(config?: Partial<PerformanceMonitorConfig>): PerformanceMonitor {
    PerformanceMonitor.instance ??= new PerformanceMonitor();
    if (config) PerformanceMonitor.instance.config = { ...PerformanceMonitor.instance.config, ...config };
    return PerformanceMonitor.instance;
  }

  /**
   * Changes replace this object with a merged copy, so the shared defaults are not altered.
   */
  private config = DEFAULTS;
  private isRunning = false;
  /**
   * Undefined while resting, even though isRunning is still true then. Both watch and rest go by
   * this field to tell whether there is anything to do.
   */
  private timer: ReturnType<typeof setInterval> | undefined;
  private subscription: { remove(): void } | undefined;

  private constructor() {}

  getIsRunning(): boolean {
    return this.isRunning;
  }

  start(): void {
    if (this.isRunning) {
      this.log('Performance monitor already running');
      return;
    }
    this.isRunning = true;
    this.watch();
    if (!this.config.foregroundOnly) return;
    this.subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') this.watch();
      else this.rest();
    });
  }

  stop(): void {
    if (!this.isRunning) return;
    // The subscription goes first, because rest takes a remaining one as the sign that the app
    // went to the background and logs that.
    this.subscription?.remove();
    this.subscription = undefined;
    this.rest();
    this.isRunning = false;
  }

  private watch(): void {
    // The state can turn active while the timer already runs. A second interval would overwrite
    // the first one's handle, and nothing could clear the first any more.
    if (this.timer !== undefined) return;
    // The config holds seconds and the sampler is given milliseconds: 5 becomes 5000.
    Perf.startCpuSampling(this.config.cpuSamplingRateSeconds * 1000);
    this.timer = setInterval(() => this.captureAndReport(), this.config.intervalMs);
  }

  /** The sampling would go on waking the device while nobody uses the app. */
  private rest(): void {
    if (this.timer === undefined) return;
    if (this.subscription) this.log('Skipping capture - app in background');
    Perf.stopCpuSampling();
    clearInterval(this.timer);
    this.timer = undefined;
  }

  updateConfig(partial: Partial<PerformanceMonitorConfig>): void {
    this.config = { ...this.config, ...partial };
    // Only the interval is fixed when the timer is made, so limits alone need no restart: they are
    // read at the next capture.
    if (!this.isRunning || partial.intervalMs === undefined) return;
    this.stop();
    this.start();
  }

  captureOnce() {
    return this.captureAndReport();
  }

  captureAndReport() {
    // The CPU window is as long as the interval, in whole seconds: 30,000 ms asks for the last 30
    // seconds.
    const windowSeconds = Math.floor(this.config.intervalMs / 1000);
    const cpu = Perf.getCpuUsage(windowSeconds);
    const memory = Perf.getMemoryUsage();
    const heap = getJsHeapMetrics();
    if (cpu.error) this.log('CPU reading failed:', cpu.error);
    if (memory.error) this.log('Memory reading failed:', memory.error);

    // A failed memory reading holds back only the memory events; CPU is still judged below, and
    // the other way round.
    if (!memory.error && this.isMemoryReportable(memory)) {
      for (const { metric, value } of buildMemoryMetricEvents(memory, heap)) this.sendMetric(metric, value, SCREEN);
    }
    if (!cpu.error && cpu.samples.length > 0) {
      const { numCores } = cpu;
      this.sendMetric(CPU_METRICS.USAGE_PERCENT, cpu.avgCpuPercent, SCREEN, { numCores });
      this.sendMetric(CPU_METRICS.NORMALIZED_USAGE_PERCENT, cpu.normalizedAvgCpuPercent, SCREEN, { numCores });
      this.checkHighCpu(cpu);
    }
    return { cpu, memory, heap };
  }

  checkHighCpu(cpu: CpuUsage): void {
    const { highCpuThreshold, highThreadCpuThreshold, intervalMs } = this.config;
    const context = {
      avgCpu: cpu.avgCpuPercent,
      normalizedCpu: cpu.normalizedAvgCpuPercent,
      avgUI: cpu.avgUIThreadPercent,
      avgJS: cpu.avgJsThreadPercent,
      numCores: cpu.numCores,
      windowSeconds: Math.floor(intervalMs / 1000),
      samples: this.toCompactSamples(cpu.samples),
    };
    // Reaching a limit is enough: 85 against 85 is sent. The app's total is compared after
    // normalizing, so 160 percent on 4 cores counts as 40. One capture can send several of these,
    // each with the same context.
    const limits: [string, number, number][] = [
      [CPU_METRICS.HIGH, cpu.normalizedAvgCpuPercent, highCpuThreshold],
      [CPU_METRICS.HIGH_UI_THREAD, cpu.avgUIThreadPercent, highThreadCpuThreshold],
      [CPU_METRICS.HIGH_JS_THREAD, cpu.avgJsThreadPercent, highThreadCpuThreshold],
    ];
    for (const [metric, value, limit] of limits) if (value >= limit) this.sendMetric(metric, value, SCREEN, context);
  }

  toCompactSamples(samples: CpuUsage['samples']) {
    return samples.map(({ timestamp, cpuPercent, uiThreadPercent, jsThreadPercent }) => ({
      t: timestamp,
      cpu: cpuPercent,
      ui: uiThreadPercent,
      js: jsThreadPercent,
    }));
  }

  isMemoryReportable(memory: MemorySample): boolean {
    return shouldReportMemory(memory, this.config);
  }

  sendMetric(metric: string, value: number | boolean, screen: string, context?: Record<string, unknown>): void {
    // Flags travel as numbers, true as 1 and false as 0.
    monitoring.captureUserEvent({
      domain: DOMAIN.APP_PERFORMANCE,
      metric,
      screen,
      value: Number(value),
      context: context && createEventContext(context),
    });
  }

  log(...line: unknown[]): void {
    if (this.config.debug) console.debug('[PerformanceMonitor]', ...line);
  }
}

export const startPerformanceMonitor = (config?: Partial<PerformanceMonitorConfig>): void =>
  PerformanceMonitor.getInstance(config).start();
/**
 * Harmless before the first start: the instance is then created, found not running and left as it
 * is.
 */
export const stopPerformanceMonitor = (): void => PerformanceMonitor.getInstance().stop();
export const updatePerformanceMonitorConfig = (partial: Partial<PerformanceMonitorConfig>): void =>
  PerformanceMonitor.getInstance().updateConfig(partial);
export const capturePerformanceMetricsOnce = () => PerformanceMonitor.getInstance().captureOnce();
