import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { debugLog } from '../debug/debugLog';
import { stripPii } from './stripPii';
import type { AnalyticsEvent, AnalyticsProvider } from './types';

type Call = () => unknown;

/** What a provider may be owed while its service starts; the oldest go first. */
const MOST_WAITING = 200;

/**
 * The way to one provider. Each has its own, so that a service that starts slowly, hangs or fails
 * costs the others nothing. Calls that come before a service has started wait for it.
 */
export class ProviderLane {
  private state: 'new' | 'starting' | 'ready' | 'away' = 'new';
  private waiting: { operation: string; call: Call }[] = [];
  private readonly reported = new Set<string>();

  constructor(
    private readonly name: string,
    private readonly provider: AnalyticsProvider,
  ) {}

  start(): void {
    if (this.state !== 'new') return;
    if (!this.provider.enabled) {
      this.state = 'away';
      return;
    }
    this.state = 'starting';
    settled(() => this.provider.onInit()).then(
      () => {
        this.state = 'ready';
        for (const { operation, call } of this.waiting.splice(0)) this.run(operation, call);
      },
      (error: unknown) => {
        this.state = 'away';
        this.waiting = [];
        this.report('onInit', error);
      },
    );
  }

  logEvent(event: AnalyticsEvent): void {
    this.run('triggers', () => {
      if (this.state === 'away' || !this.admits(event)) return;
      const own = this.provider.stripPii ? { ...event, parameters: stripPii(event.parameters) } : event;
      this.send('onLogEvent', (provider) => provider.onLogEvent(own));
    });
  }

  send(operation: string, call: (provider: AnalyticsProvider) => unknown): void {
    if (this.state === 'away') return;
    if (this.state === 'ready') this.run(operation, () => call(this.provider));
    else {
      this.waiting.push({ operation, call: () => call(this.provider) });
      if (this.waiting.length > MOST_WAITING) this.waiting.shift();
    }
  }

  private admits(event: AnalyticsEvent): boolean {
    const { triggers } = this.provider;
    return (
      !triggers || triggers.some(({ eventName, onlyIf }) => eventName === event.name && (!onlyIf || onlyIf(event)))
    );
  }

  private run(operation: string, call: Call): void {
    settled(call).catch((error: unknown) => this.report(operation, error));
  }

  /** Once per operation: a service that is down would fail with every press. */
  private report(operation: string, error: unknown): void {
    debugLog(`[AnalyticsClient] ${this.name} ${operation} failed:`, error);
    if (this.reported.has(operation)) return;
    this.reported.add(operation);
    monitoring.captureError(error, {
      domain: DOMAIN.APP_PERFORMANCE,
      metric: 'analytics.provider_error',
      context: createEventContext({ provider: this.name, operation }),
    });
  }
}

/** Starts at once; what the call throws becomes a rejection. */
const settled = (call: Call): Promise<unknown> => new Promise((resolve) => resolve(call()));
