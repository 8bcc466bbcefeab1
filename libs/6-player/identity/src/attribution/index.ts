export {
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  clearGlobalParams,
  forgetLinkCode,
  hydrateGlobalParams,
  spendRegistrationAttribution,
} from './attribution';
export type { RouteParams } from './attribution';
export { getGlobalParams } from './attributionParams';
export type { GlobalParam } from './attributionParams';
