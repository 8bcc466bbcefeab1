/*
 * Offers asking for and giving up notifications to components, through the push SDK.
 */
import { pushSdk } from './pushSdk';

export const requestPushPermission = (): Promise<void> => pushSdk.pushRequestDeviceToken();
const unregisterPush = (): Promise<void> => pushSdk.pushUnregister();

/**
 * One object for every render, so it can be an effect dependency without running the effect again.
 */
const operations = { requestPermission: requestPushPermission, unregister: unregisterPush };

export const usePushNotifications = () => operations;
