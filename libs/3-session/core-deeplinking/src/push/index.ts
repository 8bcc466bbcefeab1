export { startPushNotifications } from './startPushNotifications';
export { usePushDeeplinkNavigation } from './usePushDeeplinkNavigation';
export { requestPushPermission } from './usePushNotifications';
