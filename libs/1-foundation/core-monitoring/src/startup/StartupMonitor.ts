/*
 * Takes the time from start to interactive from the tracker and sends it as a metric, at most once
 * for a cold start. The exported functions all work on one shared monitor, or go straight to the
 * tracker. Marking the app interactive normally reports as well; with automatic reports off, the
 * caller has to ask for the report after the mark. The native and the web path share one flag, so
 * whichever reports first silences the automatic reports of the other.
 */
import { DOMAIN } from '../facade/domain';
import { STARTUP_METRICS } from '../facade/metrics';
import { monitoring } from '../facade/monitoring';
import { startupTiming } from './startupTiming';
import type { StartupMetrics } from './startupTiming.types';

interface StartupMonitorConfig {
  debug: boolean;
  autoReport: boolean;
  screen: string;
}

const DEFAULTS: StartupMonitorConfig = { debug: false, autoReport: true, screen: 'global' };
const TTFD_LIMIT_MS = 60000;

/** Reports how long the app took from its start until the player could use it. */
class StartupMonitor {
  private static instance: StartupMonitor | undefined;

  /**
   * The first call creates the monitor, with the defaults if it brings no settings. Later settings
   * are laid over the current ones, so a partial change keeps the rest, and the mark of what was
   * reported survives.
   */
  static getInstance(config?: Partial<StartupMonitorConfig>): StartupMonitor {
    if (!StartupMonitor.instance) StartupMonitor.instance = new StartupMonitor(config);
    else if (config) StartupMonitor.instance.config = { ...StartupMonitor.instance.config, ...config };
    return StartupMonitor.instance;
  }

  private config: StartupMonitorConfig;
  /**
   * Holds back automatic and web reports once set. A direct call of reportStartupMetrics doesn't
   * look at it.
   */
  private hasReportedInitialStartup = false;

  private constructor(config?: Partial<StartupMonitorConfig>) {
    this.config = { ...DEFAULTS, ...config };
  }

  init(): void {
    this.log('Startup monitor initialized');
  }

  markAppInteractive(screen?: string): void {
    // Must come before the report, which reads the moment recorded here; the other way round the
    // tracker would answer that the app isn't interactive yet.
    startupTiming.markAppInteractive(screen ?? this.config.screen);
    this.log('App interactive');
    if (this.config.autoReport && !this.hasReportedInitialStartup) this.reportStartupMetrics(screen);
  }

  reportStartupMetrics(screen: string = this.config.screen): void {
    const { startupType, ttfdMs, error } = startupTiming.getStartupMetrics();
    // Returns before the mark is set, so a later call can still report this start.
    if (error) {
      this.log('Cannot report metrics:', error);
      return;
    }
    this.log('Reporting TTFD:', startupType, ttfdMs, screen);
    // A cold start counts as reported even when send drops its value: after 60001 ms nothing goes
    // out, and the next automatic report isn't tried.
    this.send(`${screen}.${startupType}`, ttfdMs);
    // Another kind of start leaves the mark unset, so a later screen of that run reports again.
    if (startupType === 'cold') this.hasReportedInitialStartup = true;
  }

  /** For a page without a start-up tracker. Shares the mark with the reports above: one per start. */
  markWebInteractive(screen: string = this.config.screen): void {
    // The clock is looked for before the mark is set, so a runtime without one doesn't use up the
    // report.
    if (this.hasReportedInitialStartup || typeof globalThis.performance?.now !== 'function') return;
    this.hasReportedInitialStartup = true;
    const ttfdMs = Math.round(performance.now());
    this.log('Reporting web TTFD:', ttfdMs);
    this.send(`${screen}.cold`, ttfdMs);
  }

  private send(screen: string, ttfdMs: number): void {
    // Only values above 0 and up to 60000 ms go out. Zero and negative ones, such as the tracker's
    // -1, are dropped without a log line.
    if (ttfdMs > TTFD_LIMIT_MS) {
      this.log(`TTFD value ${ttfdMs}ms exceeds ${TTFD_LIMIT_MS}ms threshold — dropped`);
    } else if (ttfdMs > 0) {
      monitoring.captureUserEvent({
        domain: DOMAIN.APP_PERFORMANCE,
        screen,
        metric: STARTUP_METRICS.TTFD,
        value: ttfdMs,
      });
    }
  }

  private log(...line: unknown[]): void {
    if (this.config.debug) console.debug('[StartupMonitor]', ...line);
  }
}

export const initStartupMonitor = (config?: Partial<StartupMonitorConfig>): void =>
  StartupMonitor.getInstance(config).init();
export const markAppInteractive = (screen?: string): void => StartupMonitor.getInstance().markAppInteractive(screen);
export const markWebInteractive = (screen?: string): void => StartupMonitor.getInstance().markWebInteractive(screen);
export const reportStartupMetrics = (screen?: string): void =>
  StartupMonitor.getInstance().reportStartupMetrics(screen);
export const getStartupMetrics = (): StartupMetrics => startupTiming.getStartupMetrics();
export const getStartupType = (): string => startupTiming.getStartupType();
/**
 * Asking uses up a true answer, so a caller that needs it twice must keep it.
 */
export const consumeUserFinishedFlag = (): boolean => startupTiming.consumeUserFinishedFlag();
