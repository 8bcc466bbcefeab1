/*
 * Runs the review and instruction screens against the actual shared state, with only the router
 * replaced, and reads kyc$ after the presses. The last two tests need no screen and cover the
 * resume target and the addresses.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { flowActions, kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { captureRoute, consumeResumeTarget, peekResumeTarget, setResumeTarget } from './captureRoute';
import { DocumentReviewScreen } from './DocumentReviewScreen';
import { DocUploadInstructions } from './DocUploadInstructions';

/**
 * One object for all renders: the review's goBack depends on router and navigation, and new ones
 * each time would run its focus effect on every render.
 */
const mockRouter = { push: jest.fn(), back: jest.fn(), canGoBack: () => true };
const mockNavigation = { isFocused: () => true };
/**
 * Jest lifts the mock factory above the imports and lets it use outside variables only if their
 * names start with mock.
 */
const mockUseEffect = useEffect;
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useNavigation: () => mockNavigation,
  useLocalSearchParams: () => ({ phase: 'front' }),
  // Stands in for focus by running on mount and whenever the callback changes.
  useFocusEffect: (effect: () => void) => mockUseEffect(effect, [effect]),
}));

beforeEach(() => kycActions.reset());

it('keeps the front of a document when the player goes back to it with an unconfirmed picture of the back', async () => {
  kycActions.selectDocument('DrivingLicense');
  kycActions.captureImage('front.jpg');
  kycActions.confirmImage();
  kycActions.setCapturePhase('back');
  // The shared phase is now back with back.jpg unconfirmed, while the mocked address says front.
  // Confirming must not store back.jpg as the front.
  kycActions.captureImage('back.jpg');

  await render(<DocumentReviewScreen />);
  expect(screen.getByTestId('kyc-review-picture').props.source).toEqual({ uri: 'front.jpg' });
  await fireEvent.press(screen.getByTestId('kyc-review-confirm'));
  expect(kyc$.capturedImages.peek()).toEqual({ front: 'front.jpg' });
});

it('takes all pictures of a document after an extra one was asked for', async () => {
  kycActions.setCaptureContext({ type: 'adhoc', requestId: 'request-1', documentTypes: ['Passport'] });
  await render(<DocUploadInstructions />);
  await fireEvent.press(screen.getByTestId('kyc-doc-upload-start-verification'));
  expect(kyc$.captureContext.peek()).toEqual({ type: 'standard' });
});

it('leads the sign-up on once, however often somebody looks where to', () => {
  setResumeTarget('/registration/terms');
  // Array entries are evaluated from left to right, so the second one empties the target and the
  // third finds null.
  expect([peekResumeTarget(), consumeResumeTarget(), peekResumeTarget()]).toEqual([
    '/registration/terms',
    '/registration/terms',
    null,
  ]);
});

it('belongs to no sign-up once that was given up', () => {
  kycActions.setCaptureGroup('registration');
  expect(captureRoute('consent')).toBe('/registration/consent');
  flowActions.resetSession();
  expect(captureRoute('consent')).toBe('/verification/consent');
});
