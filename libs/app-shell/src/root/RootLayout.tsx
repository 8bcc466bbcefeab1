/*
 * Starts the app and builds the tree around every page: gestures, status bar, query client,
 * feature flags and portals, with the navigator innermost. Loading this module runs startApp
 * before anything is drawn. Root components are split in two: those marked outsideGate sit beside
 * App, the others inside the pages, where they wait for the onboarding gate and the flags.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { SessionActivityBoundary } from '@varantis/core-auth/keepalive';
import { requestPushPermission } from '@varantis/core-deeplinking/push';
import { FeatureFlagProvider, useFlagsKnown } from '@varantis/feature-flags';
import { HomeDrawn, OnboardingGate } from '@varantis/onboarding-screens';
import { queryClient } from '@varantis/sportsbook-shared';
import { PortalHost } from '@varantis/ui/Portal';
import { StatusBar } from '@varantis/ui/StatusBar';
import { useAppFonts } from '@varantis/ui/Typography';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { startApp } from '../startup/startApp';
import { FeatureFlagSplashScreen } from './FeatureFlagSplashScreen';
import { mountWhenDue } from './mountWhenDue';
import { RootNavigator } from './RootNavigator';
import { rootComponents } from './rootComponents';

// Before the first render: the order of the start is behaviour.
startApp();

const askForPushToken = () => void requestPushPermission();

/**
 * Both sets are built once, at module level, so a new render of the layout does not build them
 * again.
 */
const insideGate = mountWhenDue(rootComponents.filter((entry) => !entry.outsideGate));
const outsideGate = mountWhenDue(rootComponents.filter((entry) => entry.outsideGate));

/**
 * A constant element: when App renders again React is handed the same object and need not go
 * through the pages anew.
 */
const pages = (
  <SessionActivityBoundary>
    <RootNavigator />
    <HomeDrawn />
    {insideGate}
  </SessionActivityBoundary>
);

/** The pages come once the flags that decide what they show are known or have taken too long. */
function App() {
  // Called in App and not in RootLayout, because the hook has to run below FeatureFlagProvider.
  const areFlagsKnown = useFlagsKnown();
  return (
    <OnboardingGate onNotificationPermissionGranted={askForPushToken}>
      {areFlagsKnown ? pages : <FeatureFlagSplashScreen />}
    </OnboardingGate>
  );
}

export function RootLayout() {
  // Until the fonts are ready nothing is mounted, not even the components outside the gate; the
  // startup modules have been started by then.
  if (!useAppFonts()) return null;
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <StatusBar />
      <QueryClientProvider client={queryClient}>
        <FeatureFlagProvider>
          <PortalHost>
            <App />
            {outsideGate}
          </PortalHost>
        </FeatureFlagProvider>
      </QueryClientProvider>
    </GestureHandlerRootView>
  );
}
