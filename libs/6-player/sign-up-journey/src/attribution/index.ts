export {
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  clearGlobalParams,
  forgetLinkCode,
  hydrateGlobalParams,
  spendRegistrationAttribution,
  appendGlobalParams,
  clearRegistrationAttribution,
} from './attribution';
export type { RouteParams } from './attribution';
export { getGlobalParams, getMarketingParams } from './attributionParams';
export type { GlobalParam } from './attributionParams';
