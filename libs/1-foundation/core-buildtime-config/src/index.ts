export { getSettings, isReleaseBuild, setSettingsForTests } from './settings/settings';
export type { BrandId, RuntimeEnv } from './settings/types';

export { getBrand, getRuntimeEnv, isCasinoSupportedState, isNftBuild, isRetailMode } from './edition/context';
export type { BrandCode } from './edition/editions';
export { casinoPath, homePath, rewardsPath } from './edition/appPaths';
export { branding } from './edition/branding';
export { getBrandWords } from './edition/brandWords';
export { BRANDS, isCasinoBrand } from './edition/brands';
export { deeplinkingConfig } from './edition/deeplinkingConfig';
export {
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
  isCasinoOnly,
  registrationDefaultWelcomeOffer,
  shortBrandName,
  showJurisdictionSelector,
  vuiBrand,
  vuiForceDarkTheme,
  vuiImagesDir,
  vuiTheme,
} from './edition/editionValues';
export {
  _CASINO_STATES,
  allSportsbookJurisdictions,
  CANADIAN_JURISDICTIONS,
  type CasinoState,
  RETAIL_MODE_DEEPLINK_VALUE,
  SUPPORTED_JURISDICTION_CODES,
} from './edition/jurisdictionCodes';
export type { JurisdictionCode, StateCode } from './edition/jurisdictionCodes';
export type { CasinoBrandName } from './edition/editions';
export { supportConfig } from './edition/support';

export { toSocketUrl } from './endpoints/addresses';
export { brandApiConfig } from './endpoints/apiBrand';
export { awsWaf } from './endpoints/awsWaf';
export {
  casinoLeaderboardsUrls,
  casinoLobbyBaseUrl,
  casinoLobbyBrandConfig,
  type CasinoPlace,
  casinoServicePath,
  casinoServiceUrl,
} from './endpoints/casinoConfig';
export { featureFlagsApiUrl, pamDiffusionBaseUrl, sportsbookConfig } from './endpoints/sportsbookConfig';

export {
  getGlobalPamBaseUrl,
  getPamRegionCountryState,
  getRegionPamBaseUrl,
  PAM_ORIGINS,
  pamApiOrigin,
  type PamRegion,
  regionPamBaseUrl,
  requirePamJurisdictionCode,
} from './pam-api/pamApi';
