// The edition's own lists are part of its configuration; whoever asks about jurisdictions finds them here too.
export {
  allSportsbookJurisdictions,
  availableJurisdictions,
  showJurisdictionSelector,
} from '@varantis/core-buildtime-config';

export { toJurisdictionDisplayName } from './tables/displayNames';
export {
  getApiUniverse,
  getCountry,
  getUniverseJurisdiction,
  isCanadianRegion,
  isCrossStateActivationEnabled,
} from './tables/rules';

export { detectedRegionToJurisdiction } from './region/detectedRegion';
export { parseRegionParam } from './region/parseRegionParam';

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
export { jurisdiction$, jurisdictionRestoring$ } from './store/jurisdictionState';
export {
  CURRENCY_SYMBOLS,
  type Currency,
  type CurrencyFormat,
  resolveCurrency,
  dollarSign,
  formatCentsAsCurrency,
  formatCurrency,
  formatDollarDisplay,
} from './store/money';
export { writePersistedJurisdiction } from './store/persistedJurisdiction';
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
