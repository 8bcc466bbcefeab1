/*
 * Puts each capture screen into the frame of its flow. The registration frame is told its route
 * name; the verification frame holds the screen back until its guard allows it and the capture is
 * in progress. The screens get no props here.
 */
import { CaptureRouteShell, useIsStray } from './CaptureRouteShell';
import { ConsentScreen } from './ConsentScreen';
import { DocumentCaptureScreen } from './DocumentCaptureScreen';
import { DocumentReviewScreen } from './DocumentReviewScreen';
import { DocumentSelectionScreen } from './DocumentSelectionScreen';
import { SubmittingScreen } from './SubmittingScreen';
import { VerificationCapture } from './VerificationCapture';

// The same screens stand in two frames, each under addresses of its own.

export const RegistrationConsentRoute = () => (
  <CaptureRouteShell routeName="consent">
    <ConsentScreen />
  </CaptureRouteShell>
);
export const RegistrationDocumentRoute = () => (
  <CaptureRouteShell routeName="document">
    <DocumentSelectionScreen />
  </CaptureRouteShell>
);
export const RegistrationCaptureRoute = () => (
  <CaptureRouteShell routeName="capture">
    <DocumentCaptureScreen />
  </CaptureRouteShell>
);
export const RegistrationReviewRoute = () => (
  <CaptureRouteShell routeName="review">
    <DocumentReviewScreen />
  </CaptureRouteShell>
);
/**
 * Stands without the shell. A stray visit must not mount the screen at all, since mounting already
 * hands the pictures over.
 */
export const RegistrationSubmittingRoute = () => (useIsStray() ? null : <SubmittingScreen />);

export const VerificationConsentRoute = () => (
  <VerificationCapture>
    <ConsentScreen />
  </VerificationCapture>
);
/**
 * The document is chosen on this very screen, so the frame can't ask for one yet.
 */
export const VerificationDocumentRoute = () => (
  <VerificationCapture>
    <DocumentSelectionScreen />
  </VerificationCapture>
);
export const VerificationCaptureRoute = () => (
  <VerificationCapture needsDocument>
    <DocumentCaptureScreen />
  </VerificationCapture>
);
export const VerificationReviewRoute = () => (
  <VerificationCapture needsDocument>
    <DocumentReviewScreen />
  </VerificationCapture>
);
/**
 * The frame mounts the screen only once the guard allows it, which also holds back the submission
 * that starts on mount.
 */
export const VerificationSubmittingRoute = () => (
  <VerificationCapture needsDocument>
    <SubmittingScreen />
  </VerificationCapture>
);
