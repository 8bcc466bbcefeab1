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
  trackRegistrationRewardGranted,
  trackRegistrationTosViewed,
  trackSignUpAttempt,
  trackSignUpPromoClaimed,
  trackSignUpRewards,
  trackWelcomeOfferChoice,
} from './registrationEvents';
export { getReferAFriend } from './reportContext';
export {
  trackPlayerVerification,
  trackVerificationDeviceCompleted,
  trackVerificationDeviceStarted,
  trackVerificationDocumentCanceled,
  trackVerificationDocumentStarted,
  trackVerificationEkycCompleted,
  trackVerificationEkycStarted,
  trackVerificationFlow,
  trackVerificationIdentityManualEntry,
  trackVerificationIdentityPartialEntry,
  trackVerificationPhoneCodeSent,
  trackVerificationPrefillReturned,
} from './verificationEvents';
export { Components, CtaTexts, DOC_UPLOAD_COMPONENT, LoaderSteps, Locations, OverlaySteps, Params } from './vocabulary';
export type { VerifyType } from './vocabulary';
