import { createBrowserNetworkDetector } from './BrowserNetworkDetector';
import { createDeviceNetworkDetector } from './DeviceNetworkDetector';
import type { NetworkDetector } from './NetworkDetector';

/** The device's detector where its service loads, else the browser's. */
export async function createNetworkDetector(): Promise<NetworkDetector> {
  const detector = createDeviceNetworkDetector();
  try {
    await detector.load();
    return detector;
  } catch {
    return createBrowserNetworkDetector();
  }
}
