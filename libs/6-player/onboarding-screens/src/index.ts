export { OnboardingGate } from './gate/OnboardingGate';
export { DRAWS_HOME_AHEAD } from './gate/drawsHomeAhead';
export { HomeDrawn } from './gate/HomeDrawn';
export { useOnboardingConfig } from './gate/useOnboardingConfig';

export { SplashScreen } from './steps/SplashScreen';

export { detectJurisdictionFromLocation } from './jurisdiction/detectJurisdictionFromLocation';

export { OutageGate } from './outage/OutageGate';
export { registerOutageInterceptor } from './outage/registerOutageInterceptor';
