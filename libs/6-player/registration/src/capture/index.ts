// The capture of documents, in registration and in verification: one component for each route.
export {
  RegistrationCaptureRoute,
  RegistrationConsentRoute,
  RegistrationDocumentRoute,
  RegistrationReviewRoute,
  RegistrationSubmittingRoute,
  VerificationCaptureRoute,
  VerificationConsentRoute,
  VerificationDocumentRoute,
  VerificationReviewRoute,
  VerificationSubmittingRoute,
} from './routes';
export { DocCaptureStep } from './DocCaptureStep';
export { DocUploadIntroScreen } from './DocUploadIntroScreen';
export { DocUploadStep } from './DocUploadStep';
