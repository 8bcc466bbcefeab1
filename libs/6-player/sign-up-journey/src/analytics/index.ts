export { getEntryPoint } from './entryPoint';
export { useImpression, useKeyedImpression } from './impressions';
export {
  reportJourneyError,
  reportJourneyEvent,
  reportRegistrationJourney,
  startRegistrationJourney,
  TetheredMonitoringAction,
} from './journeyMonitoring';
export type { JourneyResult } from './journeyMonitoring';
export { resolutionFromStatus, noteKycMethod } from './kycJourney';
export { ctaId, getFlowPosition, idTypeSelected, photoType } from './labels';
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
  trackError,
  trackRegistrationRewardGranted,
} from './registrationEvents';
export { getReferAFriend } from './reportContext';
export {
  trackVerificationDocumentCanceled,
  trackVerificationDocumentStarted,
  trackVerificationIdentityManualEntry,
  trackVerificationIdentityPartialEntry,
  trackVerificationPhoneCodeSent,
  trackVerificationPrefillReturned,
  trackLocationBeacon,
  trackPlayerVerification,
  trackPlayerVerificationStatus,
  trackVerificationDeviceCompleted,
  trackVerificationDeviceStarted,
  trackVerificationDocumentCompleted,
  trackVerificationDocumentPhotoTaken,
  trackVerificationEkycCompleted,
  trackVerificationEkycStarted,
  trackVerificationFlow,
} from './verificationEvents';
export {
  CtaTexts,
  DOC_UPLOAD_COMPONENT,
  LoaderSteps,
  Locations,
  OverlaySteps,
  Params,
  Components,
  DocUploadSteps,
} from './vocabulary';
export { startKycJourneyAnalytics } from './kycJourneyAnalytics';
export type { VerifyType } from './vocabulary';
