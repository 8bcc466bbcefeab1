export { getSettings, getSettingsProblem, isReleaseBuild, setSettingsForTests } from './settings/settings';
export type { Settings } from './settings/defaults';
export type { BrandId, RuntimeEnv } from './settings/types';

export {
  createContext,
  getBrand,
  getRuntimeEnv,
  isCasinoSupportedState,
  isNftBuild,
  isRetailMode,
} from './edition/context';
export type { BrandCode } from './edition/editions';
export { casinoPath, homePath, rewardsPath } from './edition/appPaths';
export { branding } from './edition/branding';
export { getBrandWords } from './edition/brandWords';
export { BRANDS, isCasinoBrand } from './edition/brands';
export { deeplinkingConfig } from './edition/deeplinkingConfig';
export {
  analyticsEnabled,
  appOnlyDownloadUrls,
  appsFlyerAppId,
  appsFlyerDevKey,
  appsFlyerEnabled,
  availableJurisdictions,
  betCardLogoIcon,
  brandCode,
  brandDisplayName,
  brandName,
  defaultJurisdiction,
  fullstoryEnabled,
  fullstoryOrgId,
  isCasinoOnly,
  primaryBrandColor,
  registrationDefaultWelcomeOffer,
  shortBrandName,
  showJurisdictionSelector,
  vuiBrand,
  vuiForceDarkTheme,
  vuiImagesDir,
  vuiTheme,
  w2gEnabled,
} from './edition/editionValues';
export {
  _CASINO_STATES,
  allSportsbookJurisdictions,
  CANADIAN_JURISDICTIONS,
  type CasinoState,
  RETAIL_MODE_DEEPLINK_VALUE,
  SUPPORTED_JURISDICTION_CODES,
} from './edition/jurisdictionCodes';
export type { CasinoBrandName } from './edition/editions';
export { supportConfig } from './edition/support';

export { toSocketUrl } from './endpoints/addresses';
export { brandApiConfig } from './endpoints/apiBrand';
export { awsWaf } from './endpoints/awsWaf';
export {
  API_BRANDS,
  type ApiBrand,
  casinoAppRatingConfig,
  casinoLeaderboardsUrls,
  casinoLobbyBaseUrl,
  casinoLobbyBrandConfig,
  type CasinoPlace,
  gradientInfoIconEnabled,
} from './endpoints/casinoConfig';
export { featureFlagsApiUrl, getPamDiffusionSocket, sportsbookConfig } from './endpoints/sportsbookConfig';

export {
  assertPamUrl,
  getApiBrand,
  getGlobalPamBaseUrl,
  getPamRegionCountryState,
  getRegionPamBaseUrl,
  interpolateRegionPamUrl,
  PAM_JURISDICTION_REQUIRED_ERROR_PREFIX,
  PAM_ORIGINS,
  pamApiOrigin,
  type PamRegion,
  pickUrl,
  regionPamBaseUrl,
  requirePamJurisdictionCode,
  resolveGlobalByEnv,
  resolvePamUrlFromEnvMap,
  resolveRegionByEnv,
} from './pam-api/pamApi';
