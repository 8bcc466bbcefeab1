// What registration and verification report. It reaches no view and no request.
export { Components, Locations, CtaTexts } from './vocabulary';
export type { VerifyType } from './vocabulary';
export {
  trackCTAClick,
  trackFormFlow,
  trackRegistrationRewardGranted,
  trackRegistrationError,
  trackRegistrationErrorLegacy,
} from './registrationEvents';
export {
  trackVerificationFlow,
  trackPlayerVerification,
  trackVerificationDocumentCanceled,
  trackVerificationEkycStarted,
  trackVerificationEkycCompleted,
  trackVerificationDeviceStarted,
  trackVerificationDeviceCompleted,
} from './verificationEvents';
export {
  reportJourneyEvent,
  reportJourneyError,
  startRegistrationJourney,
  reportRegistrationJourney,
} from './journeyMonitoring';
export type { JourneyResult } from './journeyMonitoring';
export { useImpression, useKeyedImpression } from './impressions';
export { noteKycMethod } from './kycJourney';
