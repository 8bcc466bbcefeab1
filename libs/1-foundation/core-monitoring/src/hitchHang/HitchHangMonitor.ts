/*
 * Looks for two signs of a blocked app: an interval that fires late and long gaps between
 * animation frames. Both add to one window of totals, which is reported and replaced when its time
 * is up, when the app goes to the background and on `flushWindow`. `start` draws whether to
 * measure; from then on `watch` and `rest` follow the app's activity until `stop`. One shared
 * instance holds the configuration, the screen and the open window.
 */
import { isInBackground, onActivityChange } from '../appActivity';
import { createEventContext } from '../facade/context';
import { DOMAIN } from '../facade/domain';
import { HITCH_HANG_METRICS } from '../facade/metrics';
import { monitoring } from '../facade/monitoring';
import { createWindow, hitchRatio, recordFrame, recordPing, type MeasuringWindow } from './measuringWindow';

interface HitchHangConfig {
  enabled: boolean;
  /** The share of runs that are measured at all. */
  samplingRate: number;
  /**
   * Counted on top of the ping interval: with pings every 100 ms and a threshold of 250, the gap
   * has to exceed 350 ms.
   */
  hangThresholdMs: number;
  pingIntervalMs: number;
  /**
   * Looked at only when a ping fires, so a window can last somewhat longer than this.
   */
  reportingWindowMs: number;
  hitchRatioThreshold: number;
  debug: boolean;
}

const DEFAULTS: HitchHangConfig = {
  enabled: true,
  samplingRate: 0.1,
  hangThresholdMs: 250,
  pingIntervalMs: 100,
  reportingWindowMs: 10000,
  hitchRatioThreshold: 0.1,
  debug: false,
};

/** Notices when the app stops answering, and when its picture stutters. */
export class HitchHangMonitor {
  private static instance: HitchHangMonitor | undefined;

  /**
   * A later config is merged into the existing instance. `watch` copies the intervals and the hang
   * threshold when it begins, so changes to those wait until it begins again.
   */
  static getInstance(config?: Partial<HitchHangConfig>): HitchHangMonitor {
    if (!HitchHangMonitor.instance) HitchHangMonitor.instance = new HitchHangMonitor(config);
    else if (config) HitchHangMonitor.instance.config = { ...HitchHangMonitor.instance.config, ...config };
    return HitchHangMonitor.instance;
  }

  private config: HitchHangConfig;
  private active = false;
  private screen = 'unknown';
  private window: MeasuringWindow | undefined;
  private stopWatching: (() => void) | undefined;
  private stopListening: (() => void) | undefined;

  private constructor(config?: Partial<HitchHangConfig>) {
    this.config = { ...DEFAULTS, ...config };
  }

  start(): void {
    // `Math.random()` stays below 1, so a rate of 1 measures every time and 0 never does. After a
    // lost draw the monitor stays inactive, and another call draws again.
    if (this.active || !this.config.enabled || Math.random() >= this.config.samplingRate) return;
    this.active = true;
    this.log('Started', this.config);
    if (!isInBackground()) this.watch();
    // Timers stand still in the background, which would look like one long hang.
    this.stopListening = onActivityChange((isActive) => (isActive ? this.watch() : this.rest()));
  }

  stop(): void {
    if (!this.active) return;
    // Resting reports what the open window still holds, so the last stretch isn't lost.
    this.rest();
    this.stopListening?.();
    this.active = false;
    this.log('Stopped');
  }

  /** True while this run is one of those that are measured. */
  getIsActive(): boolean {
    return this.active;
  }

  /** Later reports belong to this screen; close the window of the one before first. */
  setScreen(name: string): void {
    this.screen = name;
  }

  /** Reports what the current window holds and begins the next. */
  flushWindow(): void {
    const ended = this.window;
    if (!ended) return;
    const now = performance.now();
    // The next window begins at the same moment that closes this one, so no time falls between
    // them.
    this.window = createWindow(now);
    if (ended.hangs > 0) {
      this.report(HITCH_HANG_METRICS.MAIN_THREAD_HANG, Math.round(ended.longestHangMs), { count: ended.hangs });
    }
    const ratio = hitchRatio(ended, now);
    if (ratio >= this.config.hitchRatioThreshold) {
      this.report(HITCH_HANG_METRICS.FRAME_HITCH_RATIO, ratio, { windowMs: Math.round(now - ended.startedAt) });
    }
  }

  private watch(): void {
    // A second notice of activity would otherwise replace `stopWatching` and leave the first
    // interval and frame loop running with nothing to cancel them.
    if (this.stopWatching) return;
    const { pingIntervalMs, hangThresholdMs, reportingWindowMs } = this.config;
    let lastPing = performance.now();
    let lastFrame: number | undefined;
    this.window = createWindow(lastPing);

    const pings = setInterval(() => {
      const now = performance.now();
      // Lateness is taken from the previous ping: 600 ms since then less the interval of 100 is
      // 500, a hang at a threshold of 250.
      if (this.window) recordPing(this.window, now - lastPing - pingIntervalMs, hangThresholdMs);
      lastPing = now;
      if (this.window && now - this.window.startedAt >= reportingWindowMs) this.flushWindow();
    }, pingIntervalMs);

    const onFrame = (): void => {
      const now = performance.now();
      // The first frame has none before it to measure from and only sets the mark.
      if (this.window && lastFrame !== undefined) recordFrame(this.window, now - lastFrame);
      lastFrame = now;
      // Keeps the handle of the frame now pending, which is the one `stopWatching` must cancel.
      frame = requestAnimationFrame(onFrame);
    };
    let frame = requestAnimationFrame(onFrame);

    this.stopWatching = () => {
      clearInterval(pings);
      cancelAnimationFrame(frame);
    };
  }

  private rest(): void {
    if (!this.stopWatching) return;
    this.stopWatching();
    this.stopWatching = undefined;
    // Flush before dropping the window, as a flush without one does nothing. The empty window that
    // the flush opens is dropped too.
    this.flushWindow();
    this.window = undefined;
  }

  private report(metric: string, value: number, context: Record<string, unknown>): void {
    this.log('Reporting', metric, value, this.screen);
    monitoring.captureUserEvent({
      domain: DOMAIN.APP_PERFORMANCE,
      metric,
      value,
      screen: this.screen,
      context: createEventContext(context),
    });
  }

  private log(...line: unknown[]): void {
    if (this.config.debug) console.debug('[HitchHangMonitor]', ...line);
  }
}

export function startHitchHangMonitor(options?: Partial<HitchHangConfig>): void {
  HitchHangMonitor.getInstance(options).start();
}
