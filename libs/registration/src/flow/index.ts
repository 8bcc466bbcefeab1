// The journey itself, without a view: other features may ask where it stands.
export { flowActions, isOutsideActiveFlowGuard } from './flowActions';
export {
  currentIndex$,
  currentScreenConfig$,
  hasMfaCompleted$,
  initializedJurisdiction$,
  initState$,
  registrationFlowState,
  registrationStartedAt$,
  screens$,
} from './flowStore';
export type { FieldErrorNotice } from './flowStore';
export { clearTakenCache, ID, makeTakenKey, rafStatus$, registrationFormState, takenCache, uniqueCache } from './form';
export { getScreensForFlow } from './getScreensForFlow';
export { isStandAlone } from './isStandAlone';
export {
  genderRequiredStates,
  ethnicityRequiredStates,
  rewardsRegistrationStates,
  registrationDocUploadStates,
  requiresGender,
  requiresEthnicity,
  requiresVarantisRewardsOptIn,
  hasTermsOfServiceCheckbox,
  getHasDirectMarketing,
  isPlayerRightsEnabled,
  isProveEnabled,
  isProveOptOutEnabled,
  requiresPRScreens,
  requiresCanadaScreens,
  isRewardsRegistrationEnabled,
  isRegistrationWithDocUploadEnabled,
  getJurisdictionFlags,
  getRegionJurisdictionFlags,
} from './jurisdictionFlags';
export { FORCED_LOGOUT_OVERLAY_KINDS, restrictedAccountOverlay } from './overlays';
export type { RegistrationOverlay } from './overlays';
export { CANADIAN_REGISTRATION_REGIONS, PROVINCE_IDS, REGION_IDS, STATE_IDS } from './regions';
export { getConfigForIndex, pathToConfig, screenConfigs } from './stepConfigs';
export { getScreenTestId, isFirstScreen, PATHS, SCREEN } from './steps';
export { runValidators } from './validation';
