export { getEntryPoint } from './entryPoint';
export { useImpression } from './impressions';
export {
  reportJourneyError,
  reportJourneyEvent,
  reportRegistrationJourney,
  startRegistrationJourney,
} from './journeyMonitoring';
export type { JourneyResult } from './journeyMonitoring';
export { resolutionFromStatus } from './kycJourney';
export { ctaId, getFlowPosition } from './labels';
export {
  trackCTAClick,
  trackFormFlow,
  trackFormNext,
  trackFormStepField,
  trackOneTimePasscode,
  trackPiiAutofilled,
  trackPiiLookup,
  trackPromoAdded,
  trackRegEmailValidated,
  trackRegStart,
  trackRegistrationCancel,
  trackRegistrationDuplicateAccount,
  trackRegistrationError,
  trackRegistrationErrorLegacy,
  trackRegistrationExitShown,
  trackRegistrationFormCanceled,
  trackRegistrationFormCompleted,
  trackRegistrationFormContinued,
  trackRegistrationFormStarted,
  trackRegistrationOfferSelected,
  trackRegistrationOfferViewed,
  trackRegistrationTosViewed,
  trackSignUpAttempt,
  trackSignUpPromoClaimed,
  trackSignUpRewards,
  trackWelcomeOfferChoice,
} from './registrationEvents';
export { getReferAFriend } from './reportContext';
export {
  trackVerificationDocumentCanceled,
  trackVerificationDocumentStarted,
  trackVerificationIdentityManualEntry,
  trackVerificationIdentityPartialEntry,
  trackVerificationPhoneCodeSent,
  trackVerificationPrefillReturned,
} from './verificationEvents';
export { CtaTexts, DOC_UPLOAD_COMPONENT, LoaderSteps, Locations, OverlaySteps, Params } from './vocabulary';
