import type { MonitoringContext, PacketRequest } from '../sdk/sdkClient';

export const GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT = 'onGeolocationAvailable';
export const GEOCOMPLY_GEOLOCATION_FAILED_EVENT = 'onGeoComplyError';
export const GEOCOMPLY_MYIP_SUCCESS_EVENT = 'onMyIpSuccessEvent';
export const GEOCOMPLY_MYIP_FAILED_EVENT = 'onMyIpFailedEvent';

/** What the Expo module "LocationCompliance" has to offer. */
export interface NativeGeoModule {
  /** Answered by an event: `{packet}` when one is available, or else `{code, message, isNeedRetry?}`. */
  requestGeolocation(request: PacketRequest): Promise<void>;
  /** While the service runs, another start only renews its details. */
  startMyIpService(context: MonitoringContext): Promise<void>;
  stopMyIpService(): void;
  ackMyIpSuccess(): void;
  addListener(event: string, listener: (payload: unknown) => void): { remove(): void };
}
