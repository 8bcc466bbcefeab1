import { Platform } from 'react-native';
import { askInTurn } from '@varantis/platform';
import { createPersistentStorage } from '@varantis/storage';
import { pushService } from './pushService';
import type { PushNotification, PushSdk } from './types';

// Loaded when first used: the package asks for its native half at once, which the start-up shouldn't pay for.
const device = () => require('expo-notifications') as typeof import('expo-notifications');

type Response = import('expo-notifications').NotificationResponse;

const storage = createPersistentStorage('push');
const OPENED_KEY = 'opened';

const toNotification = ({ notification }: Response): PushNotification => ({
  data: notification.request.content.data,
});

async function askPlayer(): Promise<boolean> {
  const notifications = device();
  if (Platform.OS === 'android') {
    // Android asks the player only once the app has a channel to show notifications in.
    await notifications.setNotificationChannelAsync('default', {
      name: 'Notifications',
      importance: notifications.AndroidImportance.DEFAULT,
    });
  }
  return (await askInTurn(() => notifications.requestPermissionsAsync())).granted;
}

export const pushSdk: PushSdk = {
  setPushReceivedHandler(handler) {
    device().addNotificationReceivedListener(({ request }) => handler({ data: request.content.data }));
  },
  setPushOpenedHandler(handler) {
    const notifications = device();
    let handled: string | undefined;
    const open = async (response: Response) => {
      // The one that launched the app may be told twice: as the last response and as an event.
      const { request, date } = response.notification;
      // One identifier may serve several notifications, one after another.
      const id = `${request.identifier} ${date}`;
      if (id === handled) return;
      handled = id;
      // Android tells of it again when it restores an app that it had ended.
      if ((await storage.get(OPENED_KEY).catch(() => undefined)) === id) return;
      void storage.set(OPENED_KEY, id).catch(() => {});
      handler(toNotification(response));
    };
    notifications.addNotificationResponseReceivedListener((response) => void open(response));
    const launchedBy = notifications.getLastNotificationResponse();
    if (launchedBy) {
      void open(launchedBy);
      notifications.clearLastNotificationResponse();
    }
  },
  registerUser: pushService.registerUser,
  signOutUser: pushService.signOutUser,
  async pushRequestDeviceToken() {
    const granted = await askPlayer().catch(() => false);
    pushService.tell('pushRequestDeviceToken', { granted });
    try {
      if (granted) await device().getDevicePushTokenAsync();
    } catch {
      // A device or a build without the push service has no token; the player's answer stands.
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
