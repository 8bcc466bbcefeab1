import { Platform } from 'react-native';
import { pushService } from './pushService';
import type { PushNotification, PushSdk } from './types';

// Loaded when first used: the package asks for its native half at once, which the start-up shouldn't pay for.
const device = () => require('expo-notifications') as typeof import('expo-notifications');

type Response = import('expo-notifications').NotificationResponse;

const toNotification = ({ notification }: Response): PushNotification => ({
  data: notification.request.content.data,
});

async function requestDeviceToken(): Promise<void> {
  const notifications = device();
  if (Platform.OS === 'android') {
    // Android asks the player only once the app has a channel to show notifications in.
    await notifications.setNotificationChannelAsync('default', {
      name: 'Notifications',
      importance: notifications.AndroidImportance.DEFAULT,
    });
  }
  const { granted } = await notifications.requestPermissionsAsync();
  if (granted) await notifications.getDevicePushTokenAsync();
  pushService.tell('pushRequestDeviceToken', { granted });
}

export const pushSdk: PushSdk = {
  setPushReceivedHandler(handler) {
    device().addNotificationReceivedListener(({ request }) => handler({ data: request.content.data }));
  },
  setPushOpenedHandler(handler) {
    const notifications = device();
    let handled: string | undefined;
    const open = (response: Response) => {
      // The one that launched the app may be told twice: as the last response and as an event.
      const id = response.notification.request.identifier;
      if (id === handled) return;
      handled = id;
      handler(toNotification(response));
    };
    notifications.addNotificationResponseReceivedListener(open);
    const launchedBy = notifications.getLastNotificationResponse();
    if (launchedBy) {
      open(launchedBy);
      notifications.clearLastNotificationResponse();
    }
  },
  registerUser: pushService.registerUser,
  signOutUser: pushService.signOutUser,
  async pushRequestDeviceToken() {
    try {
      await requestDeviceToken();
    } catch {
      // A device without the platform's push service has no token; the app works without it.
      pushService.tell('pushRequestDeviceToken', { granted: false });
    }
  },
  async pushUnregister() {
    pushService.tell('pushUnregister');
    try {
      await device().unregisterForNotificationsAsync();
    } catch {
      // It was never registered.
    }
  },
};
