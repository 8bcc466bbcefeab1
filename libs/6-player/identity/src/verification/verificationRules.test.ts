/*
 * Pins two sets of rules as tables: the header's title and step count for each screen, and what
 * the browser's way back does for each status. Both functions are called with plain values, so no
 * screen is rendered.
 */
import { webKycBackAction } from './backActions';
import { getHeaderConfig } from './headerConfig';

/**
 * With these five steps the document screen is step 3 of 4, so the total is not the list's length.
 * An empty list falls back to step 2 of 3.
 */
const steps = ['credentials', 'details', 'doc-upload-capture', 'terms', 'gender'];
const capture = { context: 'standard', phase: 'front', registrationSteps: steps } as const;

it.each([
  ['document', {}, ['Photograph ID', 2, 3]],
  ['capture', { phase: 'selfie' }, ['Take a selfie', 3, 3]],
  ['capture', { phase: 'selfie', context: 'adhoc' }, ['Verify Identity', undefined, undefined]],
  ['document', { context: 'registration' }, ['Verify Your Identity', 3, 4]],
  ['document', { context: 'registration', registrationSteps: [] }, ['Photograph ID', 2, 3]],
  ['tethered', {}, ['Identity Verification', undefined, undefined]],
] as const)('names "%s" with %j', (routeName, change, expected) => {
  // Each row states only what differs from the standard capture of the front side.
  const { label, currentStep, totalSteps } = getHeaderConfig(routeName, { ...capture, ...change });
  expect([label, currentStep, totalSteps]).toEqual(expected);
});

it.each([
  ['awaiting-kba', 'kba-questions', { type: 'none' }],
  ['awaiting-review', 'capture', { type: 'exit' }],
  ['awaiting-docs', 'ssn', { type: 'exit' }],
  ['awaiting-docs', 'check', { type: 'none' }],
  ['device-verification', 'ssn', { type: 'none' }],
  ['approved', 'ssn', { type: 'exit' }],
] as const)('with the status "%s", the browser\'s way back to "%s" means %j', (status, routeName, expected) => {
  const place = { jurisdiction: 'ms', flowType: 'prove', captureInProgress: false } as const;
  expect(webKycBackAction({ status, routeName, ...place })).toEqual(expected);
});

// With the same status and screen, 'ms' gives an exit in the table above, but 'ny' redirects to
// the success screen.
it('leads past the rights of players, which are read once', () => {
  const back = { status: 'approved', jurisdiction: 'ny', flowType: 'prove', captureInProgress: false } as const;
  expect(webKycBackAction({ ...back, routeName: 'ssn' })).toEqual({ type: 'redirect', route: 'success' });
  expect(webKycBackAction({ ...back, routeName: 'player-rights' })).toEqual({ type: 'none' });
});
