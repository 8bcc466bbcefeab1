/*
 * Turns the start-up findings into the ordered list of steps.
 */
import type { OnboardingStep } from '../store/onboardingStore';

/** What the start-up check found. Whatever could not be found out counts as in order. */
interface StartupFindings {
  isOnline: boolean;
  hasLocation: boolean;
  mayAskForNotifications: boolean;
  needsBluetooth: boolean;
  mustUpdate: boolean;
  hasJurisdiction: boolean;
}

export function buildOnboardingSteps(found: StartupFindings): OnboardingStep[] {
  // The order here is the order on screen. Online with only the location missing, for example,
  // gives splash, location, ready. 'stateSelector' must stay right before 'ready', since removing
  // it later relies on that.
  const steps: [OnboardingStep, boolean][] = [
    ['splash', true],
    ['network', !found.isOnline],
    ['location', !found.hasLocation],
    ['notifications', found.mayAskForNotifications],
    ['bluetooth', found.needsBluetooth],
    ['forcedUpdate', found.mustUpdate],
    ['stateSelector', !found.hasJurisdiction],
    ['ready', true],
  ];
  return steps.filter(([, isDue]) => isDue).map(([step]) => step);
}
