import {
  CAPTURE_STEPS,
  type CapturePhase,
  getDocumentConfig,
  kyc$,
  PATHS,
  screens$,
  type StepPath,
} from '@varantis/sign-up-journey/flow';

/** What is photographed of the chosen document. Until there is one, all that may be. */
function getSides(): CapturePhase[] {
  const config = getDocumentConfig(kyc$.selectedDocumentId.peek());
  if (config?.skipSelfie) return ['front'];
  return config?.frontOnly ? ['front', 'selfie'] : ['front', 'back', 'selfie'];
}

/** Where a player stands who leaves, with each picture and its review counted as a step. */
export function computeExitStepPosition(path: string): { stepNumber: number; totalSteps: number } {
  const screens = screens$.peek();
  const sides = getSides();
  const capture = screens.indexOf(PATHS.DOC_UPLOAD_CAPTURE);
  // Consent and the choice of a document, then a picture and its review for each side. One of them is listed.
  const furtherSteps = capture < 0 ? 0 : 2 + 2 * sides.length - 1;
  const totalSteps = screens.length + furtherSteps;

  const isCapturing =
    kyc$.captureGroup.peek() === 'registration' && (CAPTURE_STEPS as readonly string[]).includes(path);
  if (!isCapturing) {
    const index = Math.max(0, screens.indexOf(path as StepPath));
    return { stepNumber: index + 1 + (capture >= 0 && index > capture ? furtherSteps : 0), totalSteps };
  }
  const side = Math.max(0, sides.indexOf(kyc$.capturePhase.peek()));
  const offsets: Record<string, number> = { consent: 0, document: 1, capture: 2 + 2 * side, review: 3 + 2 * side };
  return { stepNumber: capture + (offsets[path] ?? 0) + 1, totalSteps };
}
