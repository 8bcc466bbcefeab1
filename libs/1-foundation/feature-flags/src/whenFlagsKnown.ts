import { OpenFeature, ProviderEvents, ProviderStatus } from '@openfeature/web-sdk';

/** After this a reader is better served by a default than by more waiting. */
const FLAGS_WAIT_MS = 2000;

/** Known also means that the service failed: the defaults are then all there will be. */
export function areFlagsKnown(domain?: string): boolean {
  const status = OpenFeature.getClient(domain).providerStatus;
  return status !== ProviderStatus.NOT_READY && status !== ProviderStatus.RECONCILING;
}

/**
 * Settles when the flags are known or two seconds have passed, whichever comes first. The one way to
 * wait for flags: whoever decides on a default decides again, and wrongly, a moment later.
 */
export function whenFlagsKnown(domain?: string, waitMs = FLAGS_WAIT_MS): Promise<void> {
  if (areFlagsKnown(domain)) return Promise.resolve();
  return new Promise((resolve) => {
    const client = OpenFeature.getClient(domain);
    const listening = new AbortController();
    const settle = (): void => {
      clearTimeout(timer);
      listening.abort();
      resolve();
    };
    const timer = setTimeout(settle, waitMs);
    for (const event of [ProviderEvents.Ready, ProviderEvents.Error, ProviderEvents.ContextChanged] as const) {
      client.addHandler(event, settle, { signal: listening.signal });
    }
  });
}
