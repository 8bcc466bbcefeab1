export interface PushNotification {
  data?: unknown;
}

type Handler = (notification: PushNotification) => void;

/** What the app asks of the push service. */
export interface PushSdk {
  setPushReceivedHandler(handler: Handler): void;
  /** Also hears of the notification that launched the app. */
  setPushOpenedHandler(handler: Handler): void;
  registerUser(userId: string, email: string): void;
  signOutUser(): void;
  /** Asks the player, then the device. Never rejects. */
  pushRequestDeviceToken(): Promise<void>;
  pushUnregister(): Promise<void>;
}
