export {
  beginAttributionCapture,
  captureGlobalParams,
  captureMarketingParams,
  clearGlobalParamsForTests,
  forgetLinkCode,
  hydrateGlobalParams,
  spendRegistrationAttribution,
} from './attribution';
export type { RouteParams } from './attribution';
export { getGlobalParams } from './attributionParams';
export type { GlobalParam } from './attributionParams';
