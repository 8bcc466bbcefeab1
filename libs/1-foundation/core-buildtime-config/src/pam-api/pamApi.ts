export { getGlobalPamBaseUrl } from './pamGlobal';
export { PAM_ORIGINS, pamApiOrigin } from './pamOrigins';
export { getPamRegionCountryState, getRegionPamBaseUrl, regionPamBaseUrl } from './pamRegion';
export type { PamRegion } from './pamRegion';
export { requirePamJurisdictionCode } from './requirePamJurisdictionCode';
