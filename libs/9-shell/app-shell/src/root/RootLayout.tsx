import { SessionActivityBoundary } from '@varantis/core-auth/keepalive';
import { requestPushPermission } from '@varantis/core-deeplinking/push';
import { useFlagsKnown } from '@varantis/feature-flags';
import { HomeDrawn, OnboardingGate } from '@varantis/onboarding-screens';
import { startApp } from '../startup/startApp';
import { startupModules } from '../startup/startupModules';
import { AppFrame } from './AppFrame';
import { FeatureFlagSplashScreen } from './FeatureFlagSplashScreen';
import { mountWhenDue } from './mountWhenDue';
import { RootNavigator } from './RootNavigator';
import { rootComponents } from './rootComponents';
import { SheetClock } from './SheetClock';

// Before the first render: the order of the start is behaviour.
startApp(startupModules);

const askForPushToken = () => void requestPushPermission();

const insideGate = mountWhenDue(rootComponents.filter((entry) => !entry.outsideGate));
const outsideGate = mountWhenDue(rootComponents.filter((entry) => entry.outsideGate));

const pages = (
  <SessionActivityBoundary>
    <RootNavigator />
    <HomeDrawn />
    {insideGate}
  </SessionActivityBoundary>
);

/** The pages come once the flags that decide what they show are known or have taken too long. */
function App() {
  const areFlagsKnown = useFlagsKnown();
  return (
    <OnboardingGate onNotificationPermissionGranted={askForPushToken}>
      {areFlagsKnown ? pages : <FeatureFlagSplashScreen />}
    </OnboardingGate>
  );
}

export const RootLayout = () => (
  <AppFrame>
    <SheetClock>
      <App />
      {outsideGate}
    </SheetClock>
  </AppFrame>
);
