/** A slow device that draws a long page is never idle, and live scores and team logos wait behind this. */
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
