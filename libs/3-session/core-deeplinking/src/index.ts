export { captureClickIds, getClickIds } from './attribution/clickIds';
export {
  captureDeeplinkParams,
  clearPersistedDeeplinkParams,
  extractDeeplinkParamsFromQuery,
  forgetPersistedDeeplinkParam,
  getPersistedDeeplinkParams,
} from './attribution/deeplinkParams';

export { redirectSystemPath } from './intent/redirectSystemPath';
export { resolveWebDeeplinkOverride } from './intent/resolveWebDeeplinkOverride';
export { queueDeeplink } from './push/pendingDeeplink';
export { OneLinkHandler } from './oneLink/OneLinkHandler';

export { extractLegacyRegion } from './mapper/extractLegacyRegion';
export { useIsJurisdictionFromLink } from './mapper/jurisdictionFromLink';
export { mapRoute } from './mapper/mapRoute';
export { extractPathFromUrl, normalizePath } from './mapper/normalizePath';
export { resolveDeeplinkJurisdiction } from './mapper/resolveDeeplinkJurisdiction';
export { startInRegionOf } from './mapper/startInRegionOf';
export { getRouteMappings } from './mapper/routeMappings';

export { resolveRoute } from './registry/resolveRoute';

export { UnmatchedRouteHandler } from './notFound/UnmatchedRouteHandler';

export { registerDeeplinkAnalytics } from './telemetry/deeplinkEvents';

export { openSupportLink } from './webView/openSupportLink';
export { SupportWebViewRoute } from './webView/SupportWebViewRoute';

export { buildShareLink } from './share/buildShareLink';
