/*
 * Decides whether the player sees the app's own page (`children`) or what has to come before it: a
 * step screen, the splash or the outage screen. The active step and the outage flag come in as
 * props, and `WhatStandsBefore` turns them into one screen. In a browser that starts on the home
 * page, the children are already rendered in a hidden `Activity` meanwhile, then revealed in
 * place. Once the page opens, a short-lived transparent layer swallows a stray second tap.
 */
import { showJurisdictionSelector } from '@varantis/core-jurisdiction';
import { Activity, type ReactNode, startTransition, useEffect, useState } from 'react';
import { View } from 'react-native';
import { fetchedOnUse } from '@varantis/platform';
import { OutageScreen } from '../outage/OutageScreen';
import { BluetoothScreen } from '../steps/BluetoothScreen';
import { LocationAccessScreen } from '../steps/LocationAccessScreen';
import { LocationScreen } from '../steps/LocationScreen';
import { NetworkScreen } from '../steps/NetworkScreen';
import { NotificationsScreen } from '../steps/NotificationsScreen';
import { SplashScreen } from '../steps/SplashScreen';
import {
  askForAnotherState,
  DOUBLE_TAP_MS,
  isSecondTap,
  type JurisdictionResolution,
  type OnboardingStep,
  onFirstTap,
} from '../store/onboardingStore';
import { ForcedUpdateScreen } from '../update/ForcedUpdateScreen';
import { DRAWS_HOME_AHEAD } from './drawsHomeAhead';
import { useOnboardingConfig } from './useOnboardingConfig';

/**
 * Stands in while the code of the state selector is being fetched. `autoAdvance` is off because
 * this splash only fills a gap and must not move the steps on by itself.
 */
function LastingSplash() {
  return <SplashScreen config={useOnboardingConfig(null)} autoAdvance={false} />;
}

/** Most players' position says where they are, and then nobody asks them. */
const StateSelectorScreen = fetchedOnUse(
  async () => (await import('../steps/StateSelectorScreen')).StateSelectorScreen,
  <LastingSplash />,
);

interface OnboardingScreenContentProps {
  activeStep: OnboardingStep | undefined;
  jurisdictionResolution: JurisdictionResolution;
  isOutageSplashed: boolean;
  jurisdictionCode?: string | null;
  onNotificationPermissionGranted?: () => void;
  children?: ReactNode;
}

export function OnboardingScreenContent(props: OnboardingScreenContentProps) {
  const { activeStep, children } = props;
  // No active step counts as ready. An outage matters only here: during 'location', for example,
  // `isReady` is false anyway and the question stays on screen.
  const isReady = (activeStep === undefined || activeStep === 'ready') && !props.isOutageSplashed;
  // Only until it has opened: hidden for an outage, the app would leave its open overlays in sight.
  const [isAhead, setIsAhead] = useState(DRAWS_HOME_AHEAD && !isReady);
  // Whether something other than the splash has been on screen, be it a question or the outage. It
  // decides which of the two ways below ends the drawing ahead.
  const [hasAsked, setHasAsked] = useState(false);
  // A state selector whose answer is still pending shows the splash too, so it doesn't count as a
  // question.
  const isOnSplash =
    activeStep === 'splash' || (activeStep === 'stateSelector' && props.jurisdictionResolution === 'pending');
  // Both lines set state during render, so React renders again before anything is painted. The
  // conditions turn false once the state is set, which keeps this from looping.
  if (isAhead && !isReady && !isOnSplash && !hasAsked) setHasAsked(true);
  // After a question the page opens at once. Waiting for the effect below would flash the splash
  // between the last question and the page.
  if (isAhead && isReady && hasAsked) setIsAhead(false);

  // As a transition, the page is painted before its effects run.
  useEffect(() => {
    if (isAhead && isReady) startTransition(() => setIsAhead(false));
  }, [isAhead, isReady]);

  // While the steps are ready but the hidden page hasn't been revealed, this is still false, and
  // the splash is passed on as the active step to cover the wait.
  const isOpen = isReady && !isAhead;
  return (
    <>
      {!isOpen && <WhatStandsBefore {...props} activeStep={isReady ? 'splash' : activeStep} />}
      {(isOpen || isAhead) && <Activity mode={isOpen ? 'visible' : 'hidden'}>{children}</Activity>}
      {isOpen && <SecondTapShield />}
    </>
  );
}

/** The second tap on the last question's button would land on the page that has taken its place. */
function SecondTapShield() {
  // `isSecondTap` is passed as an initializer, so it is asked once, at the moment the page opens.
  const [isUp, setIsUp] = useState(isSecondTap);
  useEffect(() => {
    if (!isUp) return undefined;
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isUp]);
  return isUp ? <View testID="second-tap-shield" className="absolute inset-0 z-10" /> : null;
}

function WhatStandsBefore(props: OnboardingScreenContentProps) {
  const { activeStep, jurisdictionResolution, jurisdictionCode, onNotificationPermissionGranted } = props;
  const base = useOnboardingConfig(jurisdictionCode);
  // The callback is merged into the options beside the splash settings; replacing `options`
  // outright would lose those.
  const config = { ...base, options: { ...base.options, onNotificationPermissionGranted } };

  switch (activeStep) {
    case 'splash':
      return <SplashScreen config={config} />;
    case 'forcedUpdate':
      return <ForcedUpdateScreen />;
    case 'location':
      return <LocationScreen config={config} />;
    case 'locationAccess':
      return <LocationAccessScreen config={config} />;
    case 'network':
      return <NetworkScreen config={config} />;
    case 'notifications':
      return <NotificationsScreen config={config} />;
    case 'bluetooth':
      return <BluetoothScreen config={config} />;
    case 'stateSelector':
      // The device's position may still answer the question.
      if (jurisdictionResolution === 'pending') return <SplashScreen config={config} autoAdvance={false} />;
      return <StateSelectorScreen config={config} />;
    default:
      // Reached with 'ready' or no step at all, which this component is given only during an
      // outage.
      return <OutageScreen onOtherState={showJurisdictionSelector ? onFirstTap(askForAnotherState) : undefined} />;
  }
}
