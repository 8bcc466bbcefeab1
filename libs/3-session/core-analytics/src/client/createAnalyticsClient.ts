import { ProviderLane } from './ProviderLane';
import type { AnalyticsEvent, AnalyticsParameters, AnalyticsProvider } from './types';

const isRoutePath = (name: string | undefined): boolean => name?.startsWith('/') ?? false;

/** No call waits for a provider and none fails because of one. */
export function createAnalyticsClient(providers: Readonly<Record<string, AnalyticsProvider>>) {
  const lanes = Object.entries(providers).map(([name, provider]) => new ProviderLane(name, provider));
  let currentScreen: string | undefined;

  function start(): void {
    for (const lane of lanes) lane.start();
  }

  function tellAll(operation: string, call: (provider: AnalyticsProvider) => unknown): void {
    start();
    for (const lane of lanes) lane.send(operation, call);
  }

  return {
    /** Starts every provider once. The first event does it too, if start-up hasn't. */
    start,

    logEvent(event: AnalyticsEvent): void {
      start();
      for (const lane of lanes) lane.logEvent(event);
    },

    logScreen(screenName: string, properties: AnalyticsParameters = {}): void {
      // Pages also log names of their own, such as "home". The route tells more exactly where the
      // player is, so a name never replaces one.
      if (isRoutePath(screenName) || !isRoutePath(currentScreen)) currentScreen = screenName;
      tellAll('onLogScreen', (provider) => provider.onLogScreen(screenName, properties));
    },

    getCurrentScreen: (): string | undefined => currentScreen,

    setUserId(id?: string | null): void {
      tellAll('setUserId', (provider) => provider.setUserId(id));
    },

    setUserProperties(properties: AnalyticsParameters): void {
      tellAll('setUserProperties', (provider) => provider.setUserProperties(properties));
    },

    setUserProperty(name: string, value: unknown): void {
      tellAll('setUserProperty', (provider) => provider.setUserProperty(name, value));
    },
  };
}
