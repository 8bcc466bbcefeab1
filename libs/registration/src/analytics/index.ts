// What registration and verification report. It reaches no view and no request.
export {
  Events,
  Params,
  Components,
  COMPONENT,
  TETHERED_COMPONENT,
  DOC_UPLOAD_COMPONENT,
  Locations,
  CtaTexts,
  OverlaySteps,
  DocUploadSteps,
  LoaderSteps,
  DEFAULT_VERIFY_PAM,
  verifyVersion,
} from './vocabulary';
export { registrationAttribution, rewardsAttribution, schemaAttribution } from './reportContext';
export type { VerifyType } from './vocabulary';
export {
  trackCTAClick,
  trackFormFlow,
  trackFormNext,
  trackFormStepField,
  trackPiiLookup,
  trackPiiAutofilled,
  trackOneTimePasscode,
  trackPromoAdded,
  trackWelcomeOfferChoice,
  trackRegistrationOfferViewed,
  trackRegistrationOfferSelected,
  trackRegStart,
  trackRegistrationFormStarted,
  trackRegistrationFormContinued,
  trackRegistrationFormCompleted,
  trackSignUpAttempt,
  trackSignUpPromoClaimed,
  trackRegistrationTosViewed,
  trackSignUpRewards,
  trackRegEmailValidated,
  trackRegistrationDuplicateAccount,
  trackRegistrationRewardGranted,
  trackRegistrationExitShown,
  trackRegistrationCancel,
  trackRegistrationFormCanceled,
  trackRegistrationError,
  trackRegistrationErrorLegacy,
  trackError,
} from './registrationEvents';
export {
  schemaEvent,
  trackVerificationFlow,
  trackPlayerVerification,
  trackPlayerVerificationStatus,
  trackLocationBeacon,
  trackVerificationPhoneCodeSent,
  trackVerificationPrefillReturned,
  trackVerificationIdentityPartialEntry,
  trackVerificationIdentityManualEntry,
  trackVerificationDocumentStarted,
  trackVerificationDocumentCanceled,
  trackVerificationDocumentPhotoTaken,
  trackVerificationDocumentCompleted,
  trackVerificationEkycStarted,
  trackVerificationEkycCompleted,
  trackVerificationDeviceStarted,
  trackVerificationDeviceCompleted,
  trackVerificationManualReviewStarted,
  trackVerificationManualReviewCompleted,
} from './verificationEvents';
export {
  TetheredMonitoringAction,
  reportJourneyEvent,
  reportJourneyError,
  startRegistrationJourney,
  reportRegistrationJourney,
} from './journeyMonitoring';
export type { JourneyResult } from './journeyMonitoring';
export { getScreenNames, resetScreenNames, resolveScreenName, ScreenNames, setCurrentScreenName } from './screenNames';
export { EntryPoints, getEntryPoint } from './entryPoint';
export type { EntryPoint } from './entryPoint';
export { resetKeyedImpressions, useImpression, useKeyedImpression } from './impressions';
export { ctaId, getFlowPosition, idTypeSelected, photoType } from './labels';
export { startKycJourneyAnalytics, stopKycJourneyAnalytics } from './kycJourneyAnalytics';
export {
  beginKycJourney,
  getKycMethodSequence,
  noteKycMethod,
  resetKycJourney,
  resolutionFromStatus,
} from './kycJourney';
