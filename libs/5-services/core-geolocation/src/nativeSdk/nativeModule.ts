import type { MonitoringContext, PacketRequest } from '../sdk/sdkClient';

export const GEOCOMPLY_GEOLOCATION_AVAILABLE_EVENT = 'onGeolocationAvailable';
export const GEOCOMPLY_GEOLOCATION_FAILED_EVENT = 'onGeoComplyError';
export const GEOCOMPLY_MYIP_SUCCESS_EVENT = 'onMyIpSuccessEvent';
export const GEOCOMPLY_MYIP_FAILED_EVENT = 'onMyIpFailedEvent';
export const GEOCOMPLY_GEOLOCATION_CANCELLATION_FINISHED_EVENT = 'onGeolocationCancellationFinishedEvent';
export const GEOCOMPLY_GEOLOCATION_STOPPED_UPDATING_EVENT = 'onGeolocationStoppedUpdatingEvent';
export const GEOCOMPLY_GEOLOCATION_BLUETOOTH_ERROR_EVENT = 'onGeolocationBluetoothErrorEvent';
export const GEOCOMPLY_TRACK_ACTIVITY_EVENT = 'onTrackActivityEvent';

/** What the Expo module "LocationCompliance" has to offer. */
export interface NativeGeoModule {
  /** Answered by an event: `{packet}` when one is available, or else `{code, message, isNeedRetry?}`. */
  requestGeolocation(request: PacketRequest): Promise<void>;
  /** While the service runs, another start only renews its details. */
  startMyIpService(context: MonitoringContext): Promise<void>;
  stopMyIpService(): void;
  ackMyIpSuccess(): void;
  getCurrentUserSessionID(): Promise<string | null>;
  isLocationServiceSettingEnable(): Promise<boolean>;
  requestLocationServiceSetting(argument: unknown): Promise<boolean>;
  getTimeDrift(): Promise<string | null>;
  getCurrentNetworkTime(): Promise<string | null>;
  addListener(event: string, listener: (payload: unknown) => void): { remove(): void };
}
