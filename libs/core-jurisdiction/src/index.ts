// The edition's own lists are part of its configuration; whoever asks about jurisdictions finds them here too.
export {
  allSportsbookJurisdictions,
  appOnlyDownloadUrls,
  availableJurisdictions,
  CANADIAN_JURISDICTIONS,
  defaultJurisdiction,
  showJurisdictionSelector,
} from '@varantis/core-buildtime-config';

export { JURISDICTION_DISPLAY_NAMES, toJurisdictionDisplayName } from './tables/displayNames';
export {
  crossStateActivationDisabled,
  getApiUniverse,
  getUniverseJurisdiction,
  isCanadianRegion,
  isCrossStateActivationEnabled,
  webDisabledJurisdictions,
} from './tables/rules';

export { detectedRegionToJurisdiction } from './region/detectedRegion';
export { parseRegionParam } from './region/parseRegionParam';
export { stripRegionPrefix } from './region/stripRegionPrefix';

export {
  applyJurisdictionFromUrl,
  hydratePersistedJurisdiction,
  registerCrossStateActivationHandler,
  registerJurisdictionEventLogger,
  resetJurisdictionForTests,
  selectJurisdiction,
  setCurrentJurisdiction,
  followDeviceLocation,
  setDetectedJurisdiction,
} from './store/changeJurisdiction';
export {
  crossStateRequestedAt$,
  jurisdiction$,
  jurisdictionRestoring$,
  jurisdictionSource$,
} from './store/jurisdictionState';
export { readPersistedJurisdiction, writePersistedJurisdiction } from './store/persistedJurisdiction';
export {
  getCurrentApiUniverse,
  getCurrentJurisdiction,
  getSortedJurisdictionOptions,
  NATIONAL_REGION_DISPLAY,
  useApiUniverse,
  useCurrentJurisdiction,
  useEffectiveJurisdiction,
  useIsNationalMode,
  useJurisdictionSource,
} from './store/readJurisdiction';
export { getActiveTempSbkUniverse, registerTempSbkUniverse } from './store/tempSbkUniverse';
