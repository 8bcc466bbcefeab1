import { QueryClientProvider } from '@tanstack/react-query';
import { SessionActivityBoundary } from '@varantis/core-auth/keepalive';
import { requestPushPermission } from '@varantis/core-deeplinking/push';
import { FeatureFlagProvider, useFlagsKnown } from '@varantis/feature-flags';
import { OnboardingGate } from '@varantis/onboarding-screens';
import { queryClient } from '@varantis/sportsbook-shared';
import { PortalHost } from '@varantis/ui/Portal';
import { vuiFontAssets } from '@varantis/ui/Typography';
import { useFonts } from 'expo-font';
import { Platform } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { startApp } from '../startup/startApp';
import { FeatureFlagSplashScreen } from './FeatureFlagSplashScreen';
import { RootNavigator } from './RootNavigator';
import { rootPieces } from './rootPieces';

// Before the first render: the order of the start is behaviour.
startApp();

const askForPushToken = () => void requestPushPermission();

/** The pages, once the flags that decide what they show are known or have taken too long. */
function App() {
  if (!useFlagsKnown()) return <FeatureFlagSplashScreen />;
  return (
    <SessionActivityBoundary>
      <RootNavigator />
      {rootPieces.map(({ purpose, Piece }) => Piece && <Piece key={purpose} />)}
    </SessionActivityBoundary>
  );
}

export function RootLayout() {
  const [hasFonts, fontError] = useFonts(vuiFontAssets);
  // A browser swaps fonts in by itself; a phone would keep the first text in the wrong one.
  if (Platform.OS !== 'web' && !hasFonts && !fontError) return null;
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <QueryClientProvider client={queryClient}>
        <FeatureFlagProvider>
          <OnboardingGate onNotificationPermissionGranted={askForPushToken}>
            <App />
          </OnboardingGate>
          <PortalHost />
        </FeatureFlagProvider>
      </QueryClientProvider>
    </GestureHandlerRootView>
  );
}
