import type { DevicePermissions, PermissionState } from './types';

const fromState = (state: string): PermissionState => ({
  granted: state === 'granted',
  canAskAgain: state !== 'denied',
});
const missing: PermissionState = { granted: false, canAskAgain: false };

/** Some browsers go on reporting "prompt" after a yes that holds for this visit only. */
let isLocationAllowedForVisit = false;

async function readLocation(): Promise<PermissionState> {
  if (!navigator.geolocation) return missing;
  // Some browsers have positions but no way to ask about them beforehand.
  const status = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  const state = status?.state ?? 'prompt';
  return fromState(state === 'prompt' && isLocationAllowedForVisit ? 'granted' : state);
}

/** A browser asks when a position is wanted, and in no other way. */
const askLocation = (): Promise<PermissionState> =>
  new Promise((resolve) => {
    if (!navigator.geolocation) return resolve(missing);
    navigator.geolocation.getCurrentPosition(
      () => resolve({ granted: true, canAskAgain: true }),
      // Without a position the player may still have said yes.
      (error) => resolve(error.code === error.PERMISSION_DENIED ? missing : { granted: true, canAskAgain: true }),
      // The player's time to answer doesn't count.
      { maximumAge: 60_000, timeout: 10_000 },
    );
  });

const hasNotifications = () => typeof Notification !== 'undefined';

export const devicePermissions: DevicePermissions = {
  async read(kind) {
    if (kind === 'location') return readLocation();
    if (kind === 'notifications') return hasNotifications() ? fromState(Notification.permission) : missing;
    // A browser asks for the camera when it is opened.
    return { granted: true, canAskAgain: true };
  },
  async ask(kind) {
    if (kind === 'location') {
      const answer = await askLocation();
      isLocationAllowedForVisit = answer.granted;
      return answer;
    }
    if (kind === 'notifications')
      return hasNotifications() ? fromState(await Notification.requestPermission()) : missing;
    return { granted: true, canAskAgain: true };
  },
  canOpenSettings: false,
  openSettings: async () => {},
};
