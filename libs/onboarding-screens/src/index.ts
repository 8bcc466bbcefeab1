export { OnboardingGate } from './gate/OnboardingGate';
export { appStartupCheck } from './gate/appStartupCheck';
export { DRAWS_HOME_AHEAD } from './gate/drawsHomeAhead';
export { HomeDrawn } from './gate/HomeDrawn';
export { useOnboardingConfig } from './gate/useOnboardingConfig';
export { appStartupChecksComplete$, type OnboardingStep, onboardingStore$ } from './store/onboardingStore';

export { BrandLogo, CasinoBrandedSplash, getBrandConfig, useBrandedAssets } from '@varantis/branded';
export { SplashScreen } from './steps/SplashScreen';
export { LocationScreen } from './steps/LocationScreen';
export { LocationAccessScreen } from './steps/LocationAccessScreen';
export { NetworkScreen } from './steps/NetworkScreen';
export { NotificationsScreen } from './steps/NotificationsScreen';
export { BluetoothScreen } from './steps/BluetoothScreen';
export { StateSelectorScreen } from './steps/StateSelectorScreen';

export { detectJurisdictionFromLocation } from './jurisdiction/detectJurisdictionFromLocation';
export { resolveJurisdictionFromLocation } from './jurisdiction/resolveJurisdictionFromLocation';

export { canAccessInternet } from './network/canAccessInternet';
export { NoConnectionModal } from './network/NoConnectionModal';
export { useNetworkStatus } from './network/useNetworkStatus';

export { getApiRegion } from './outage/getApiRegion';
export { OutageScreen } from './outage/OutageScreen';
export { checkSplashStatus, handle503Fallback, handleSplashedHeader } from './outage/outageService';
export { registerOutageInterceptor } from './outage/registerOutageInterceptor';
export { splashOutageConfig } from './outage/splashOutageConfig';
export { splashOutageStore } from './outage/splashOutageStore';

export { checkForcedUpdate } from './update/checkForcedUpdate';
export { ForcedUpdateScreen } from './update/ForcedUpdateScreen';
export { forcedUpdateUrl } from './update/forcedUpdateUrl';
export { isVersionLower } from './update/isVersionLower';
