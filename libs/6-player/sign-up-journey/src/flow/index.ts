export {
  CAPTURE_STEPS,
  DESKTOP_CONTENT_WIDTH,
  DESKTOP_FORM_WIDTH,
  DOCUMENT_IDS,
  TABLET_FORM_WIDTH,
  assignCachedDocuments,
  clearCachedDocuments,
  getDocumentConfig,
  CAPTURE_SUBFLOW_SCREENS,
  DOCS_JOURNEY_ROUTES,
  getCachedDocuments,
  getDocumentName,
  getIssuer,
  mapAdhocRequestToCaptureDocs,
  setCachedDocuments,
  cachedDocuments$,
} from './documents';
export type { CapturePhase, DocumentImages } from './documents';
export { flowActions, getStepRoute, isOutsideActiveFlowGuard } from './flowActions';
export {
  currentIndex$,
  currentScreenConfig$,
  hasMfaCompleted$,
  initState$,
  initializedJurisdiction$,
  registrationFlowState,
  registrationStartedAt$,
  screens$,
} from './flowStore';
export type { FieldErrorNotice } from './flowStore';
export { ID, makeTakenKey, rafStatus$, registrationFormState, resetForm, takenCache, uniqueCache } from './form';
export type { FieldId, FieldValues } from './form';
export { isForcedLogoutPending } from './isForcedLogoutPending';
export {
  hasTermsOfServiceCheckbox,
  isRewardsRegistrationEnabled,
  requiresCanadaScreens,
  requiresGender,
  isPlayerRightsEnabled,
} from './jurisdictionFlags';
export { kyc$, kycActions } from './kycStore';
export { registrationMfa$ } from './mfaStore';
export type { MfaChallenge } from './mfaStore';
export { restrictedAccountOverlay } from './overlays';
export type { OverlayKind, RegistrationOverlay } from './overlays';
export { closeOwnOverlay, isOverlayShown } from './ownOverlay';
export { PROVINCE_IDS, REGION_IDS, STATE_IDS } from './regions';
export { ScreenNames, getScreenNames, setCurrentScreenName, resolveScreenName } from './screenNames';
export { getConfigForIndex, pathToConfig, screenConfigs } from './stepConfigs';
export type { StepConfig } from './stepConfigs';
export { getScreenTestId, isFirstScreen, PATHS, SCREEN } from './stepNames';
export type { ScreenId, StepPath } from './stepNames';
export { useForcedLogoutOverlay } from './useForcedLogoutOverlay';
export { welcomeOffer$, welcomeOfferActions } from './welcomeOfferStore';
export type { PromoEntryPoint } from './welcomeOfferStore';
export type { FlowType } from './getScreensForFlow';
export { isStandAlone } from './isStandAlone';
export type { CaptureContext } from './kycStore';
