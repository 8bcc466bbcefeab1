/*
 * Frames the registration steps and starts the journey behind them. The flags and the link's
 * parameters must both be known before `useFlowInitialization` acts, and the forced-logout overlay
 * waits in turn for the 'ready' state which that sets. The steps are drawn by a stack whose layout
 * wraps each one in `Step`, and the overlay host is a sibling after the stack, so that sheets do
 * not belong to a single step.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useUpdateHold } from '@varantis/core-updates';
import { useFlag, useFlagsKnown } from '@varantis/feature-flags';
import { coverablePage } from '@varantis/modal-shell';
import { useValue } from '@varantis/state';
import { Stack, useIsFocused } from 'expo-router';
import { useEffect, useLayoutEffect, type ReactElement } from 'react';
import { View } from 'react-native';
import { flowActions } from '../flow/flowActions';
import { initState$ } from '../flow/flowStore';
import { pathToConfig } from '../flow/stepConfigs';
import { kycActions } from '../kyc/kycStore';
import { RegistrationOverlayHost } from '../overlays/RegistrationOverlayHost';
import { useEntryParams } from './useEntryParams';
import { useFlowInitialization } from './useFlowInitialization';
import { useForcedLogoutOverlay } from './useForcedLogoutOverlay';

/** Names the step on display before the step's own effects ask which one it is. */
function Step({ name, children }: { name: string; children: ReactElement }) {
  // A stack keeps the steps below the top one mounted. Without this check a covered step could
  // name itself as the current one; on going back, the change of focus names the uncovered step
  // again.
  const isShown = useIsFocused();
  // Layout effects run before the passive effects of the same commit, children's included, which
  // is what lets a step's own `useEffect` read the right path.
  useLayoutEffect(() => {
    const config = pathToConfig(name);
    // A route without a step config leaves the current path as it was.
    if (isShown && config) flowActions.setCurrentPath(config.path);
  }, [isShown, name]);
  return children;
}

const stepLayout = ({ route, children }: { route: { name: string }; children: ReactElement }) =>
  coverablePage({ children: <Step name={route.name}>{children}</Step> });

/** Around all steps. */
export function RegistrationLayout() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const areFlagsKnown = useFlagsKnown();
  const areParamsKnown = useEntryParams();
  useFlowInitialization({
    jurisdiction: jurisdictionCode,
    isReady: areFlagsKnown && areParamsKnown,
    showWelcomeOfferChoice: useFlag('ff_registrationOfferChoice').value,
    isUnavailable: useFlag('ff_registrationUnavailable').value,
  });
  useForcedLogoutOverlay(useValue(initState$) === 'ready');
  // An update restarts the app, and what was typed lives in memory alone.
  useUpdateHold(true, 'registration');
  useEffect(() => {
    kycActions.setRegistrationInProgress(true);
    return () => kycActions.setRegistrationInProgress(false);
  }, []);

  return (
    <View className="flex-1 bg-bg-default">
      <Stack screenLayout={stepLayout} screenOptions={{ headerShown: false, animation: 'slide_from_right' }} />
      <RegistrationOverlayHost />
    </View>
  );
}
