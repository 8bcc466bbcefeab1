import { announceLink } from '../links/announceLink';

/** One path waits for the navigator; a newer one takes its place. */
let pending: string | null = null;
const subscribers = new Set<() => void>();

export function queueDeeplink(path: string): void {
  announceLink(path);
  pending = path;
  for (const notify of [...subscribers]) notify();
}

/** Returns the way to stop. */
export function subscribeToPendingDeeplink(callback: () => void): () => void {
  subscribers.add(callback);
  return () => {
    subscribers.delete(callback);
  };
}

/** Empties the slot first, so that no path is ever followed twice. */
export function consumePendingDeeplink(): string | null {
  const path = pending;
  pending = null;
  return path;
}
