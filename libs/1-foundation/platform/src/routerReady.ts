/**
 * Tells when the root navigator can take an address. The root layout says so; links, notifications
 * and redirects wait here. It imports no feature, so that every layer may use it.
 */
let isReady = false;
let waiting: (() => void)[] = [];

function attempt(callback: () => void) {
  try {
    callback();
  } catch (error) {
    console.warn('[platform] A callback that waited for the router failed:', error);
  }
}

/** Called by the root layout: true once its navigator is mounted, false when it goes away. */
export function setRouterReady(ready = true): void {
  isReady = ready;
  if (!ready) return;
  const callbacks = waiting;
  waiting = [];
  for (const callback of callbacks) attempt(callback);
}

/** At once when the navigator is ready, else as soon as it is. */
export function runWhenRouterReady(callback: () => void): void {
  if (isReady) attempt(callback);
  else waiting.push(callback);
}

/** Never rejects. */
export const waitForRouterReady = (): Promise<void> => new Promise((resolve) => runWhenRouterReady(resolve));
