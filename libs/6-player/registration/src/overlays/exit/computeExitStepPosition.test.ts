/*
 * Checks the step count for a flow of six listed screens, one of which, the capture, stands for
 * several steps.
 */
import { DOCUMENT_IDS, flowActions, kycActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { computeExitStepPosition } from './computeExitStepPosition';

beforeEach(() => {
  kycActions.reset();
  flowActions.initialize({ jurisdiction: 'pa' });
});

// credentials, doc-upload-intro, find-info, doc-upload-capture, identity-review, terms
it.each([
  ['find-info', 3],
  ['consent', 4],
  ['document', 5],
  ['capture', 8],
  ['review', 9],
  ['identity-review', 12],
])('counts %s as step %i', (path, stepNumber) => {
  kycActions.setCaptureGroup('registration');
  // The back is the second of three sides, so capture is 3 + (2 + 2 * 1) + 1 = 8 and its review 9.
  // Screens listed after the capture move on by 7.
  kycActions.setCapturePhase('back');
  expect(computeExitStepPosition(path)).toEqual({ stepNumber, totalSteps: 13 });
});

it('counts fewer pictures for a document that needs fewer, and none without a capture', () => {
  kycActions.selectDocument(DOCUMENT_IDS.SELFIE_WITH_ID);
  // Only the front is photographed here: 6 + 2 + 2 * 1 - 1 = 9.
  expect(computeExitStepPosition('terms').totalSteps).toBe(9);
  registrationFlowState.context.registrationWithDocUpload.set(false);
  expect(computeExitStepPosition('terms')).toEqual({ stepNumber: 4, totalSteps: 4 });
});
