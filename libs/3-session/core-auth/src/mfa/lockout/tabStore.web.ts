import type { TabStore } from './tabStore.types';

const noStore: TabStore = { getItem: () => null, setItem: () => undefined, removeItem: () => undefined };

/** Null outside a browser. Where the browser forbids the store, one that keeps nothing. */
export function tabStore(): TabStore | null {
  try {
    return typeof sessionStorage === 'undefined' ? null : sessionStorage;
  } catch {
    return noStore;
  }
}
