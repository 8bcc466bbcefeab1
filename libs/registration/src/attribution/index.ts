export {
  appendGlobalParams,
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  clearGlobalParams,
  clearRegistrationAttribution,
  hydrateGlobalParams,
  spendRegistrationAttribution,
} from './attribution';
export { getGlobalParams, getMarketingParams } from './attributionParams';
export { getRegistrationVersion } from './registrationVersion';
