import { getCurrentJurisdiction, setDetectedJurisdiction } from '@varantis/core-jurisdiction';
import { batch } from '@varantis/state';
import { withTimeout } from '@varantis/platform';
import { onboardingStore$ } from '../store/onboardingStore';
import { detectJurisdictionFromLocation } from './detectJurisdictionFromLocation';

const JURISDICTION_DETECTION_TIMEOUT_MS = 8000;

/** The selector stands right before the end, so an index that pointed at it now points at "ready". */
function completeResolution(): void {
  batch(() => {
    onboardingStore$.jurisdictionResolution.set('resolved');
    onboardingStore$.onboardingSteps.set((steps) => steps.filter((step) => step !== 'stateSelector'));
  });
}

/** Spares the player the state selector where the device's position answers it. Once in a run of the app. */
export async function resolveJurisdictionFromLocation(): Promise<void> {
  if (onboardingStore$.jurisdictionResolution.peek() !== 'idle') return;
  if (getCurrentJurisdiction()) return completeResolution();

  onboardingStore$.jurisdictionResolution.set('pending');
  let code: string | null = null;
  try {
    code = await withTimeout(
      detectJurisdictionFromLocation(),
      JURISDICTION_DETECTION_TIMEOUT_MS,
      () => new Error('jurisdiction detection timed out'),
    );
  } catch {
    // The player picks by hand.
  }
  // A link may have named a state meanwhile; it knows better than the device.
  if (getCurrentJurisdiction()) return completeResolution();
  if (!code) {
    onboardingStore$.jurisdictionResolution.set('unresolved');
    return;
  }
  setDetectedJurisdiction(code);
  completeResolution();
}
