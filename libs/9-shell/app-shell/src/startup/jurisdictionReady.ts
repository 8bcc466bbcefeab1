import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';

/** Settles when the jurisdiction of the last visit is back. Started with the app, once. */
export let jurisdictionReady: Promise<void> = Promise.resolve();

export function restoreJurisdiction(): void {
  jurisdictionReady = Promise.resolve(hydratePersistedJurisdiction()).then(() => {});
  // Whoever waits handles both outcomes; a failure here must not show up as an unhandled one.
  jurisdictionReady.catch(() => {});
}
