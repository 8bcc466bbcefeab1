import { getSettings } from '@varantis/core-buildtime-config';
import { GeoComplySDKError } from './sdkErrors';

/** The vendor's web client, as far as the app calls it. */
export interface WebClient {
  connect(key: string, env: string): void;
  on(event: string, handler: (...args: unknown[]) => void): void;
  setLicense(license: string): void;
  setUserId(userId: string): void;
  setGeolocationReason(reason: string): void;
  customFields: { set(key: string, value: string): void };
  setRequireLocationService(isRequired: boolean): void;
  requestGeolocation(): void;
  startMyIpService(notifyAtOnce: boolean): void;
  stopMyIpService(): void;
  ackMyIpSuccess(): void;
}

const installed = () => (globalThis as { GeoComply?: { Client?: WebClient } }).GeoComply?.Client;

/** Only a load that succeeded is reused: after one that failed or hangs, the next call asks anew. */
export async function loadWebClient(): Promise<WebClient> {
  if (!installed()) {
    await new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.src = getSettings().geolocationWebClientUrl;
      script.onload = resolve;
      script.onerror = () => {
        script.remove();
        reject(new Error('The script could not be fetched'));
      };
      document.head.append(script);
    });
  }
  const client = installed();
  if (!client) throw new GeoComplySDKError('GeoComply SDK not available on global object');
  return client;
}
