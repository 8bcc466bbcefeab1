export { DocCaptureStep } from './DocCaptureStep';
export { DocUploadIntroScreen } from './DocUploadIntroScreen';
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
