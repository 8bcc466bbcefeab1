/*
 * Works out what the header of a verification screen says and whether it has a back button.
 * `getHeaderConfig` tries the cases that depend on the capture first, then the table by route
 * name, then the default. That order matters, because the same route names occur in several of the
 * cases.
 */
import { CAPTURE_STEPS, type CaptureContext, type CapturePhase } from '@varantis/sign-up-journey/flow';

export interface HeaderConfig {
  label: string;
  /** Where the player is on a way of several steps. */
  currentStep?: number;
  totalSteps?: number;
}

const verify: HeaderConfig = { label: 'Verify Identity' };
const photograph: HeaderConfig = { label: 'Photograph ID', currentStep: 2, totalSteps: 3 };

const HEADERS: Partial<Record<string, HeaderConfig>> = {
  ssn: verify,
  'doc-upload': verify,
  'adhoc-intro': verify,
  'dormancy-reactivation': { label: '' },
  consent: { label: 'Consent to Verify', currentStep: 1, totalSteps: 3 },
  document: photograph,
  capture: photograph,
  review: photograph,
};

const DEFAULT_HEADER: HeaderConfig = { label: 'Identity Verification' };

const WITHOUT_BACK: readonly string[] = [
  'ssn',
  'doc-upload',
  'reviewing',
  'player-rights',
  'adhoc-intro',
  'check',
  // Going back does nothing there, and after a failure the screen has a button of its own.
  'submitting',
  'dormancy-reactivation',
];

/**
 * A route that isn't listed gets the button. This governs the button alone: what going back does
 * is settled elsewhere, by `kycBackAction`.
 */
export const hasBackButton = (routeName: string): boolean => !WITHOUT_BACK.includes(routeName);

const isOneOf = (names: readonly string[], name: string) => names.includes(name);

export function getHeaderConfig(
  routeName: string,
  capture: { context: CaptureContext['type']; phase: CapturePhase; registrationSteps: readonly string[] },
): HeaderConfig {
  const { context, phase, registrationSteps } = capture;
  const position = registrationSteps.indexOf('doc-upload-capture');
  if (context === 'registration' && position >= 0 && isOneOf(CAPTURE_STEPS, routeName)) {
    // The position is counted from one and the total leaves out one entry: with six steps and the
    // capture at index 3 it reads "Step 4 of 5".
    return { label: 'Verify Your Identity', currentStep: position + 1, totalSteps: registrationSteps.length - 1 };
  }
  // Stands before the selfie case, so an ad hoc capture keeps the plain label without steps in
  // that phase too.
  if (context === 'adhoc' && isOneOf(['document', 'capture', 'review'], routeName)) return verify;
  // The document and the selfie share these two routes, and only the phase tells them apart. In
  // another phase the table gives step 2 of 3.
  if (phase === 'selfie' && isOneOf(['capture', 'review'], routeName)) {
    return { label: 'Take a selfie', currentStep: 3, totalSteps: 3 };
  }
  return HEADERS[routeName] ?? DEFAULT_HEADER;
}
