/*
 * Builds the browser client, which passes the web options to the page's connection.
 */
import { GeoComplyWebPluginSdk } from './GeoComplyWebPluginSdk';
import type { SdkClient } from './sdkClient';
import type { WebSdkOptions } from './WebConnection';

export const createSdkClient = (sdk: { web: WebSdkOptions }): SdkClient => new GeoComplyWebPluginSdk(sdk.web);
