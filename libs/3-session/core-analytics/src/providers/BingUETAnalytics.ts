/*
 * Fills the provider interface with methods that do nothing and marks itself as disabled, so a
 * call sends nothing and resolves at once.
 */
import type { AnalyticsProvider } from '../client/types';

/** Only the former web site used this service. */
export class BingUETAnalytics implements AnalyticsProvider {
  readonly enabled = false;
  async onInit(): Promise<void> {}
  async onLogEvent(): Promise<void> {}
  async onLogScreen(): Promise<void> {}
  async setUserId(): Promise<void> {}
  async setUserProperties(): Promise<void> {}
  async setUserProperty(): Promise<void> {}
}

export const bingUetAnalytics = new BingUETAnalytics();
