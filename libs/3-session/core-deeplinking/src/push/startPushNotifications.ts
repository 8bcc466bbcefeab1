import { pushSdk } from './pushSdk';
import { reportFailure } from './reportFailure';
import { extractDeeplinkFromPushData, routeDeeplink } from './routeDeeplink';
import type { PushNotification } from './types';
import { wireUserAssociation } from './wireUserAssociation';

function open({ data }: PushNotification): void {
  try {
    const link = extractDeeplinkFromPushData(data);
    if (link) routeDeeplink(link);
  } catch (error) {
    reportFailure('optimove.push_opened_handler_failure', error);
  }
}

let isStarted = false;

/** Called once, when the app is first idle. */
export function startPushNotifications(): void {
  if (isStarted) return;
  isStarted = true;
  try {
    pushSdk.setPushReceivedHandler(() => {});
    pushSdk.setPushOpenedHandler(open);
  } catch {
    // A device without notifications has none to open.
  }
  wireUserAssociation();
}
