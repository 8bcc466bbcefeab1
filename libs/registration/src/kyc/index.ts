// What the screens of verification share, and the identity service. Without a view.
export {
  buildDormancyStatusUrl,
  dormancyReactivation$,
  dormancyReactivationActions,
  dormancyReactivationEnabled,
  fetchDormancyStatus,
} from './dormancy';
export { handleDeviceVerification, resolveKycStatus } from './deviceVerification';
export { buildDocumentFormData } from './documentForm';
export {
  CAPTURE_STEPS,
  CAPTURE_SUBFLOW_SCREENS,
  clearCachedDocuments,
  DESKTOP_CONTENT_WIDTH,
  DESKTOP_FORM_WIDTH,
  DOCS_JOURNEY_ROUTES,
  DOCUMENT_IDS,
  getCachedDocuments,
  getDocumentConfig,
  hasCachedDocuments,
  mapAdhocRequestToCaptureDocs,
  setCachedDocuments,
  SUBMITTING_SCREEN,
  TABLET_FORM_WIDTH,
} from './documents';
export {
  dismissToHome,
  exitAfterRegistration,
  exitAfterRegistrationInPlace,
  exitToHome,
  nativeHomeRoute,
} from './exits';
export { geoTokenFingerprint } from './geoTokenFingerprint';
export {
  postKYC,
  postProvideReAttestation,
  skipDeviceVerification,
  submitAdhocDocuments,
  submitCachedDocuments,
  submitDeviceVerification,
  submitDocuments,
  submitKbaAnswers,
  submitSSN,
} from './kycApi';
export { KycProhibitedError, parseKycError } from './kycErrors';
export { KycResponseSchema, ReattestationResponseSchema } from './kycSchemas';
export { kycStatusToRoute } from './kycStatusToRoute';
export { kyc$, kycActions } from './kycStore';
export type { CaptureContext } from './kycStore';
export { applyKycResultToStore, navigateByKycResult } from './navigateByKycResult';
export { useKycEntry } from './useKycEntry';
export { usePostLoginKycCheck } from './usePostLoginKycCheck';
export { useDormancyReactivationRedirect, useVerifiedSuccessRedirect } from './redirects';
export {
  returnToActions,
  shouldSkipVerifiedSuccess,
  verifiedSuccess$,
  verifiedSuccessActions,
} from './verifiedSuccess';
