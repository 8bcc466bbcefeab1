import { Activity, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { OutageScreen } from '../outage/OutageScreen';
import { BluetoothScreen } from '../steps/BluetoothScreen';
import { LocationAccessScreen } from '../steps/LocationAccessScreen';
import { LocationScreen } from '../steps/LocationScreen';
import { NetworkScreen } from '../steps/NetworkScreen';
import { NotificationsScreen } from '../steps/NotificationsScreen';
import { SplashScreen } from '../steps/SplashScreen';
import { StateSelectorScreen } from '../steps/StateSelectorScreen';
import type { JurisdictionResolution, OnboardingStep } from '../store/onboardingStore';
import { ForcedUpdateScreen } from '../update/ForcedUpdateScreen';
import { useOnboardingConfig } from './useOnboardingConfig';

interface OnboardingScreenContentProps {
  activeStep: OnboardingStep | undefined;
  jurisdictionResolution: JurisdictionResolution;
  isOutageSplashed: boolean;
  jurisdictionCode?: string | null;
  onNotificationPermissionGranted?: () => void;
  children?: ReactNode;
}

/**
 * In a browser the home page is drawn out of sight while the splash has its second: without effects,
 * so it asks for nothing yet. Only that page: one with a frame would miss what the frame says before
 * anybody listens, and a link may still lead elsewhere. A phone draws fast enough to do without.
 */
const DRAWS_AHEAD = Platform.OS === 'web' && globalThis.location?.pathname === '/' && !globalThis.location.search;

export function OnboardingScreenContent(props: OnboardingScreenContentProps) {
  const isOpen = (props.activeStep === undefined || props.activeStep === 'ready') && !props.isOutageSplashed;
  return (
    <>
      {!isOpen && <WhatStandsBefore {...props} />}
      {(isOpen || DRAWS_AHEAD) && <Activity mode={isOpen ? 'visible' : 'hidden'}>{props.children}</Activity>}
    </>
  );
}

function WhatStandsBefore(props: OnboardingScreenContentProps) {
  const { activeStep, jurisdictionResolution, jurisdictionCode, onNotificationPermissionGranted } = props;
  const base = useOnboardingConfig(jurisdictionCode);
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
      return <OutageScreen />;
  }
}
