export { buildUserId } from './buildUserId';
export { consumePendingDeeplink, subscribeToPendingDeeplink } from './pendingDeeplink';
export { extractDeeplinkFromPushData, routeDeeplink } from './routeDeeplink';
export { startPushNotifications } from './startPushNotifications';
export { usePushDeeplinkNavigation } from './usePushDeeplinkNavigation';
export { requestPushPermission, unregisterPush, usePushNotifications } from './usePushNotifications';
export { wireUserAssociation } from './wireUserAssociation';
