import { createBrowserNetworkDetector } from './BrowserNetworkDetector';
import { DeviceNetworkDetector } from './DeviceNetworkDetector';
import type { NetworkDetector } from './NetworkDetector';

/** The device's detector where its service loads, else the browser's. */
export async function createNetworkDetector(): Promise<NetworkDetector> {
  const detector = new DeviceNetworkDetector();
  try {
    await detector.load();
    return detector;
  } catch {
    return createBrowserNetworkDetector();
  }
}
