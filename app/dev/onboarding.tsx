/*
 * Shows one screen of the onboarding at a time, picked by name from a table through the address.
 * The page hands it the configuration of the current jurisdiction and switches automatic advance
 * off, so that the screen doesn't move on by itself.
 */
import {
  BluetoothScreen,
  checkSplashStatus,
  ForcedUpdateScreen,
  LocationAccessScreen,
  LocationScreen,
  NetworkScreen,
  NotificationsScreen,
  OutageScreen,
  SplashScreen,
  StateSelectorScreen,
  useOnboardingConfig,
} from '@varantis/onboarding-screens';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { isThemeKey, VUITheme } from '@varantis/ui/theme';
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

/** Shows the built-in words, or the sandbox's while its region is down. */
function Outage() {
  // Runs once, when the screen appears. `void` drops the promise, since React would take a
  // returned value for a clean-up function.
  useEffect(() => void checkSplashStatus('ms'), []);
  return <OutageScreen />;
}

const screens = {
  splash: SplashScreen,
  network: NetworkScreen,
  location: LocationScreen,
  locationAccess: LocationAccessScreen,
  notifications: NotificationsScreen,
  bluetooth: BluetoothScreen,
  stateSelector: StateSelectorScreen,
  forcedUpdate: ForcedUpdateScreen,
  outage: Outage,
};

/** Each step of the start by itself: "?step=splash&theme=vrn-dark". */
export default function OnboardingSteps() {
  const { step = 'location', theme } = useLocalSearchParams<{ step?: string; theme?: string }>();
  const config = useOnboardingConfig(useCurrentJurisdiction().jurisdictionCode);
  // The default above covers a missing step, this line an unknown one. Only the table's own keys
  // count: "toString", which every object inherits, leads to `location` too.
  const Screen = screens[Object.hasOwn(screens, step) ? (step as keyof typeof screens) : 'location'];
  // A theme that is missing or not a known key becomes `vrn-light`.
  return (
    <VUITheme theme={theme && isThemeKey(theme) ? theme : 'vrn-light'}>
      <Screen config={config} autoAdvance={false} />
    </VUITheme>
  );
}
