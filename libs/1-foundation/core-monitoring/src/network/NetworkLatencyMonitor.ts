/*
 * Takes finished requests, sorts out the slow ones and reports them through the facade under their
 * cleaned endpoint. A measurement passes the running state, the two duration limits and the rate
 * limit in that order, and the first that fails ends it. One shared instance holds the
 * configuration and the time of the last report for each endpoint. It ignores requests until
 * `start` has been called.
 */
import { isInBackground } from '../appActivity';
import { DOMAIN } from '../facade/domain';
import { NETWORK_METRICS } from '../facade/metrics';
import { monitoring } from '../facade/monitoring';
import { sanitizeEndpoint } from './sanitizeEndpoint';

export interface RequestMeasurement {
  url: string;
  method: string;
  /** 0 when no response came. */
  status: number;
  durationMs: number;
  /** -1 when the size of the body can't be told. */
  requestSizeBytes?: number;
  /**
   * Absent when the request failed without a response.
   */
  responseSizeBytes?: number;
}

interface NetworkLatencyConfig {
  thresholdMs: number;
  /**
   * Anything longer is discarded, not cut down to this value.
   */
  maxDurationMs: number;
  rateLimitIntervalMs: number;
  debug: boolean;
}

const DEFAULTS: NetworkLatencyConfig = {
  thresholdMs: 3000,
  maxDurationMs: 60000,
  rateLimitIntervalMs: 60000,
  debug: false,
};
/**
 * Bounds the memory of the map, since paths can vary without end.
 */
const MOST_ENDPOINTS = 100;

/** Reports slow calls to the back-end, each endpoint at most once in an interval. */
export class NetworkLatencyMonitor {
  private static instance: NetworkLatencyMonitor | undefined;

  /**
   * A config given later is merged into the existing instance, so settings that it doesn't name
   * stay as they are.
   */
  static getInstance(config?: Partial<NetworkLatencyConfig>): NetworkLatencyMonitor {
    if (!NetworkLatencyMonitor.instance) NetworkLatencyMonitor.instance = new NetworkLatencyMonitor(config);
    else if (config) NetworkLatencyMonitor.instance.config = { ...NetworkLatencyMonitor.instance.config, ...config };
    return NetworkLatencyMonitor.instance;
  }

  private config: NetworkLatencyConfig;
  private isRunning = false;
  /**
   * Endpoint to the `performance.now()` of its last report; both sides of the comparison must use
   * that clock.
   */
  private readonly lastReports = new Map<string, number>();

  private constructor(config?: Partial<NetworkLatencyConfig>) {
    this.config = { ...DEFAULTS, ...config };
  }

  getIsRunning(): boolean {
    return this.isRunning;
  }

  start(): void {
    if (this.isRunning) {
      this.log('Network latency monitor already running');
      return;
    }
    this.isRunning = true;
    this.log('Starting network latency monitor', this.config);
  }

  stop(): void {
    if (!this.isRunning) return;
    this.log('Stopping network latency monitor');
    // After a restart each endpoint may be reported at once, even within its old interval.
    this.lastReports.clear();
    this.isRunning = false;
  }

  updateConfig(partial: Partial<NetworkLatencyConfig>): void {
    // Takes effect from the next request on, as `recordRequest` reads the configuration anew each
    // time.
    this.config = { ...this.config, ...partial };
    this.log('Config updated', this.config);
  }

  recordRequest(measurement: RequestMeasurement): void {
    if (!this.isRunning || isInBackground()) return;
    const { url, method, status, durationMs, requestSizeBytes, responseSizeBytes } = measurement;
    const { thresholdMs, maxDurationMs, rateLimitIntervalMs, debug } = this.config;
    // `log` checks `debug` itself; asking here as well saves building the text for each request.
    if (debug) this.log(`Request completed: ${method} ${url} - ${durationMs}ms (status: ${status})`);

    // Written as a negation so that NaN is skipped too, which `durationMs <= thresholdMs` would
    // let through.
    if (!(durationMs > thresholdMs)) return this.log(`Below threshold (${thresholdMs}ms), skipping`);
    if (durationMs > maxDurationMs) {
      return this.log(`Exceeds max duration (${maxDurationMs}ms), discarding: ${durationMs}ms`);
    }

    // The rate limit goes by the cleaned path, so calls for different players share one entry,
    // whatever their method.
    const endpoint = sanitizeEndpoint(url);
    const now = performance.now();
    const lastReport = this.lastReports.get(endpoint);
    if (lastReport !== undefined && now - lastReport < rateLimitIntervalMs) {
      return this.log(`Rate limited for endpoint: ${endpoint}`);
    }
    // Emptied as a whole, so endpoints reported a moment ago may be reported again before their
    // interval is over. This has to come before the `set`, or the new entry would be lost with the
    // others.
    if (this.lastReports.size >= MOST_ENDPOINTS) {
      this.lastReports.clear();
      this.log(`Rate limit map exceeded ${MOST_ENDPOINTS} entries, flushing`);
    }
    // Noted before the report is made, so one that fails uses up the interval as well.
    this.lastReports.set(endpoint, now);
    this.log(`Reporting slow request at ${endpoint}: ${durationMs}ms`);

    try {
      monitoring.captureUserEvent({
        domain: DOMAIN.APP_PERFORMANCE,
        metric: NETWORK_METRICS.LATENCY_MS,
        value: durationMs,
        screen: endpoint,
        result: status >= 200 && status <= 299 ? 'Success' : 'Failure',
        context: JSON.stringify({ method, status, reqB: requestSizeBytes, resB: responseSizeBytes }),
      });
    } catch (error) {
      this.log('Error reporting request to Monitoring:', error);
    }
  }

  private log(...line: unknown[]): void {
    if (this.config.debug) console.debug('[NetworkLatencyMonitor]', ...line);
  }
}

/**
 * The config is applied even when the monitor already runs and `start` has nothing left to do.
 */
export function startNetworkLatencyMonitor(config?: Partial<NetworkLatencyConfig>): void {
  NetworkLatencyMonitor.getInstance(config).start();
}

export function stopNetworkLatencyMonitor(): void {
  NetworkLatencyMonitor.getInstance().stop();
}

/**
 * Creates the instance if there is none yet, but doesn't start it.
 */
export function updateNetworkLatencyMonitorConfig(partial: Partial<NetworkLatencyConfig>): void {
  NetworkLatencyMonitor.getInstance().updateConfig(partial);
}
