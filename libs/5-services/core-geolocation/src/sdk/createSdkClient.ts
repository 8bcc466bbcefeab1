/*
 * Builds the native client; the web options go unused and keep the signature alike.
 */
import { GeoComplyNativePluginSdk } from './GeoComplyNativePluginSdk';
import type { SdkClient } from './sdkClient';
import type { WebSdkOptions } from './WebConnection';

export const createSdkClient = (_sdk: { web: WebSdkOptions }): SdkClient => new GeoComplyNativePluginSdk();
