/*
 * Decides what the player sees from the active step, the outage flag and the jurisdiction, all
 * read from shared stores. It starts the start-up check and the watch on the region, and
 * OnboardingScreenContent picks the screen from what they leave in the stores. The steps end at
 * 'ready'; until then updates are held and the gate brings its own padding and theme.
 */
import { getBrandConfig } from '@varantis/branded';
import { isCasinoOnly, vuiBrand } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useUpdateHold } from '@varantis/core-updates';
import { useValue } from '@varantis/state';
import { useThemeVar, VUITheme } from '@varantis/ui/theme';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { splashOutageStore } from '../outage/splashOutageStore';
import { useInsets } from '@varantis/ui/Layer';
import { type OnboardingStep, onboardingStore$ } from '../store/onboardingStore';
import { appStartupCheck } from './appStartupCheck';
import { OnboardingScreenContent } from './OnboardingScreenContent';
import { useRegionWatch } from './useRegionWatch';

interface OnboardingGateProps {
  /** The app, once nothing stands before it. */
  children?: ReactNode;
  onStepChange?: (step: OnboardingStep | undefined) => void;
  onNotificationPermissionGranted?: () => void;
}

/** Stands before the app: splash, open questions, a forced update, an outage, and then the app. */
export function OnboardingGate({ children, onStepChange, onNotificationPermissionGranted }: OnboardingGateProps) {
  const activeStep = useValue(onboardingStore$.activeStep);
  const jurisdictionResolution = useValue(onboardingStore$.jurisdictionResolution);
  const isOutageSplashed = useValue(splashOutageStore.isSplashed);
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { bottom } = useInsets();
  const darkBackground = useThemeVar(getBrandConfig(vuiBrand, null).bgToken.darkVar);
  // An undefined step also counts as in progress, so the hold starts with the first render.
  const isInProgress = activeStep !== 'ready';

  // Runs once per mount. `void` drops the promise, because React takes whatever an effect returns
  // for its cleanup.
  useEffect(() => void appStartupCheck(), []);
  useRegionWatch(jurisdictionCode);
  // The callback is a dependency too: a parent that passes a new function on each render hears the
  // same step again, so it should keep the function stable.
  useEffect(() => onStepChange?.(activeStep), [activeStep, onStepChange]);
  useUpdateHold(isInProgress, 'onboarding');

  const content = (
    <OnboardingScreenContent
      activeStep={activeStep}
      jurisdictionResolution={jurisdictionResolution}
      isOutageSplashed={isOutageSplashed}
      jurisdictionCode={jurisdictionCode}
      onNotificationPermissionGranted={onNotificationPermissionGranted}
    >
      {children}
    </OnboardingScreenContent>
  );
  // The state selector counts as dark only while the jurisdiction is pending; once that is settled
  // the light theme takes over within the same step.
  const isOnDark = activeStep === 'splash' || (activeStep === 'stateSelector' && jurisdictionResolution === 'pending');
  return (
    <View
      style={{
        flex: 1,
        paddingBottom: isInProgress ? bottom : 0,
        backgroundColor: isInProgress && isCasinoOnly ? darkBackground : undefined,
      }}
    >
      {vuiBrand === 'bq' && isInProgress ? (
        <VUITheme theme={isOnDark ? 'bq-dark' : 'bq-light'}>{content}</VUITheme>
      ) : (
        content
      )}
    </View>
  );
}
