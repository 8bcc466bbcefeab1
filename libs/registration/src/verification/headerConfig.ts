/*
 * Chooses the title and step count for a verification route, and says whether the route gets a
 * back control. `getHeaderConfig` tries the cases that depend on the capture first, then the table
 * by route name, then a default, so the order of its checks decides which title wins.
 */
import { CAPTURE_STEPS, type CapturePhase } from '../kyc/documents';
import type { CaptureContext } from '../kyc/kycStore';

export interface HeaderConfig {
  title: string;
  /** Where the player is on a way of several steps. */
  step?: { current: number; total: number };
}

const verify: HeaderConfig = { title: 'Verify Identity' };
const photograph: HeaderConfig = { title: 'Photograph ID', step: { current: 2, total: 3 } };

/**
 * The empty title of `dormancy-reactivation` is still an entry, so that route does not fall back
 * to the default.
 */
const HEADERS: Partial<Record<string, HeaderConfig>> = {
  ssn: verify,
  'doc-upload': verify,
  'adhoc-intro': verify,
  'dormancy-reactivation': { title: '' },
  consent: { title: 'Consent to Verify', step: { current: 1, total: 3 } },
  document: photograph,
  capture: photograph,
  review: photograph,
};

const DEFAULT_HEADER: HeaderConfig = { title: 'Identity Verification' };

const WITHOUT_BACK: readonly string[] = [
  'ssn',
  'doc-upload',
  'reviewing',
  'player-rights',
  'adhoc-intro',
  'check',
  'dormancy-reactivation',
];

export const hasBackButton = (routeName: string): boolean => !WITHOUT_BACK.includes(routeName);

const isOneOf = (names: readonly string[], name: string) => names.includes(name);

export function getHeaderConfig(
  routeName: string,
  capture: { context: CaptureContext['type']; phase: CapturePhase; registrationSteps: readonly string[] },
): HeaderConfig {
  const { context, phase, registrationSteps } = capture;
  // It is -1 when the registration has no such step; the route then goes on to the cases below.
  const position = registrationSteps.indexOf('doc-upload-capture');
  if (context === 'registration' && position >= 0 && isOneOf(CAPTURE_STEPS, routeName)) {
    // The total is one less than the list: with four steps and the capture at index 1, the header
    // says 2 of 3.
    return { title: 'Verify Your Identity', step: { current: position + 1, total: registrationSteps.length - 1 } };
  }
  // Stands before the selfie case, so an adhoc capture shows no step count even in its selfie
  // phase.
  if (context === 'adhoc' && isOneOf(['document', 'capture', 'review'], routeName)) return verify;
  // The selfie shares these routes with the photograph of the ID. Only the phase tells them apart;
  // without this check the table would answer with step 2.
  if (phase === 'selfie' && isOneOf(['capture', 'review'], routeName)) {
    return { title: 'Take a selfie', step: { current: 3, total: 3 } };
  }
  return HEADERS[routeName] ?? DEFAULT_HEADER;
}
