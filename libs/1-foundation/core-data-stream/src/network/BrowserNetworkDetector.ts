import type { NetworkDetector } from './NetworkDetector';

class BrowserNetworkDetector implements NetworkDetector {
  async isOnline(): Promise<boolean> {
    return (globalThis.navigator as { onLine?: boolean } | undefined)?.onLine ?? true;
  }

  onOnline(callback: () => void): () => void {
    // On a phone there is a window object too, but it hears no events.
    const page = (globalThis as { window?: Partial<Window> }).window;
    if (!page?.addEventListener) return () => {};
    page.addEventListener('online', callback);
    return () => page.removeEventListener?.('online', callback);
  }
}

export const createBrowserNetworkDetector = (): NetworkDetector => new BrowserNetworkDetector();
