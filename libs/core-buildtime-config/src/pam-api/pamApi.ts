export { getGlobalPamBaseUrl, resolveGlobalByEnv } from './pamGlobal';
export { PAM_ORIGINS, pamApiOrigin } from './pamOrigins';
export {
  getApiBrand,
  getPamRegionCountryState,
  getRegionPamBaseUrl,
  interpolateRegionPamUrl,
  regionPamBaseUrl,
  resolveRegionByEnv,
} from './pamRegion';
export type { PamRegion } from './pamRegion';
export { PAM_JURISDICTION_REQUIRED_ERROR_PREFIX, requirePamJurisdictionCode } from './requirePamJurisdictionCode';
export { assertPamUrl, pickUrl, resolvePamUrlFromEnvMap } from './resolvePamUrl';
