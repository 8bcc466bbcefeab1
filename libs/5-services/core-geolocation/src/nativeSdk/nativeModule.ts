import type { MonitoringContext, PacketRequest } from '../sdk/sdkClient';
import type * as nativeEvents from './nativeEvents';

export type NativeGeoEvent = (typeof nativeEvents)[keyof typeof nativeEvents];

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
  addListener(event: NativeGeoEvent, listener: (payload: unknown) => void): { remove(): void };
}
