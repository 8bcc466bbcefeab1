/*
 * Passes the request for notification permission on to the push SDK.
 */
import { pushSdk } from './pushSdk';

export const requestPushPermission = (): Promise<void> => pushSdk.pushRequestDeviceToken();
