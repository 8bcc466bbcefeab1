/** A slow device may never be idle, and live prices are among what waits. */
const LONGEST_WAIT_MS = 2000;

/** Runs the work when the app has nothing better to do. Returns the way to call it off. */
export function whenIdle(work: () => void): () => void {
  if (typeof globalThis.requestIdleCallback === 'function') {
    const id = globalThis.requestIdleCallback(work, { timeout: LONGEST_WAIT_MS });
    return () => globalThis.cancelIdleCallback(id);
  }
  // Some browsers have no idle callbacks: behind the work that is queued already is near enough.
  const timer = setTimeout(work, 1);
  return () => clearTimeout(timer);
}
