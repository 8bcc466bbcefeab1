import { pushService } from './pushService';
import type { PushSdk } from './types';

/**
 * The web site gets no notifications. In the sandbox build a test opens one by calling
 * `__VARANTIS_OPEN_NOTIFICATION__` with its data.
 */
export const pushSdk: PushSdk = {
  setPushReceivedHandler() {},
  setPushOpenedHandler(handler) {
    if (process.env.EXPO_PUBLIC_BUILD === 'release') return;
    Object.assign(globalThis, { __VARANTIS_OPEN_NOTIFICATION__: (data: unknown) => handler({ data }) });
  },
  registerUser: pushService.registerUser,
  signOutUser: pushService.signOutUser,
  pushRequestDeviceToken: async () => pushService.tell('pushRequestDeviceToken', { granted: false }),
  pushUnregister: async () => pushService.tell('pushUnregister'),
};
