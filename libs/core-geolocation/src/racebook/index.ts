export {
  createRacebookGeoAdapter,
  RACEBOOK_API_PATH_PREFIX,
  RACEBOOK_CACHE_KEY_PREFIX,
  RACEBOOK_STORAGE_PREFIX,
  RacebookGeo,
  RacebookGeoComplianceErrorScreen,
  RacebookGeoComplianceScreen,
  RacebookGeoInfoBar,
  racebookGeoInstance,
  racebookGeoStore,
  useRacebookGeo,
  useRacebookGeoRoute,
  useRacebookLifecycle,
} from './racebookGeo';
export { RacebookScreen } from './RacebookScreen';
export { RacebookWebHost } from './RacebookWebHost';
export { racebookLogin, useRacebookSessionLogin } from './useRacebookSessionLogin';
