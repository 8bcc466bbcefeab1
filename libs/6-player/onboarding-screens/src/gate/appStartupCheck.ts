/*
 * Finds out at launch what still has to be asked or shown, and stores the resulting steps for the
 * onboarding to walk through. `lookAround` gathers the findings one after another with time
 * limits, `buildOnboardingSteps` turns them into a list, and `check` publishes it before the
 * native splash goes. `appStartupCheck` lets callers share one run.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { markAppInteractive } from '@varantis/core-monitoring';
import { getAndroidBluetoothPermissions, hideSplash, permissions, settleWithin } from '@varantis/platform';
import { resolveJurisdictionFromLocation } from '../jurisdiction/resolveJurisdictionFromLocation';
import { askOperator } from '../network/askOperator';
import { canAccessInternet } from '../network/canAccessInternet';
import { appStartupChecksComplete$, onboardingStore$ } from '../store/onboardingStore';
import { buildOnboardingSteps } from './buildOnboardingSteps';

const DEVICE_WITHIN_MS = 2000;

const requiresBluetoothPermission = (): boolean =>
  ['varantis-mississippi', 'varantis-washington-orvanic'].includes(getBrand());

async function lookAround() {
  // Without the saved choice a returning player would be asked for their state again.
  await settleWithin(hydratePersistedJurisdiction, DEVICE_WITHIN_MS, false);
  const isOnline = await canAccessInternet();
  // The fallback for a permission that can't be read in time: granted, so the player isn't held up
  // by a question about it.
  const allowed = { granted: true, canAskAgain: false };
  const location = await settleWithin(() => permissions.read('location'), DEVICE_WITHIN_MS, allowed);
  const notifications = await settleWithin(() => permissions.read('notifications'), DEVICE_WITHIN_MS, allowed);
  const hasBluetooth =
    !requiresBluetoothPermission() || (await settleWithin(getAndroidBluetoothPermissions, DEVICE_WITHIN_MS, true));
  // The operator is asked last, since the request depends on the hydrated jurisdiction, and not at
  // all when offline.
  const mustUpdate = isOnline && (await askOperator());
  return {
    isOnline,
    hasLocation: location.granted,
    mayAskForNotifications: !notifications.granted && notifications.canAskAgain,
    needsBluetooth: !hasBluetooth,
    mustUpdate,
    hasJurisdiction: getCurrentJurisdiction() !== null,
  };
}

async function check(): Promise<void> {
  const found = await lookAround();
  const steps = buildOnboardingSteps(found);
  onboardingStore$.onboardingSteps.set(steps);
  onboardingStore$.stepIndex.set(0);
  // Not awaited, as detection may take seconds. It has to start after the steps are stored,
  // because success removes 'stateSelector' from that list.
  if (!found.hasJurisdiction && found.hasLocation) void resolveJurisdictionFromLocation();
  hideSplash();
  appStartupChecksComplete$.set(true);
  // 'splash' and 'ready' are in every list, so a third entry means that a screen is waiting for
  // the player.
  if (steps.length > 2) markAppInteractive('onboarding');
}

let running: Promise<void> | undefined;

/** Once in a run of the app. A second one beside the first would send the player back to the splash. */
export async function appStartupCheck(): Promise<void> {
  if (appStartupChecksComplete$.peek()) return;
  // Callers arriving during a run await the same promise. It is cleared at the end, so a run that
  // failed can be repeated, while a successful one is stopped by the flag above.
  running ??= check().finally(() => {
    running = undefined;
  });
  await running;
}
