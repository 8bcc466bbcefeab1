export {
  captureClickIds,
  captureClickIdsFromData,
  getClickIds,
  resetClickIds,
  type ClickIds,
} from './attribution/clickIds';
export {
  captureDeeplinkParams,
  clearPersistedDeeplinkParams,
  extractDeeplinkParamsFromData,
  extractDeeplinkParamsFromQuery,
  forgetPersistedDeeplinkParam,
  getPersistedDeeplinkParams,
  PARAM_ALIASES,
  type PersistedDeeplinkParams,
} from './attribution/deeplinkParams';

export { buildRetailWebHandoffUrl } from './intent/buildRetailWebHandoffUrl';
export { redirectSystemPath } from './intent/redirectSystemPath';
export { resolveWebDeeplinkOverride } from './intent/resolveWebDeeplinkOverride';
export { getRouteOverride, ROUTE_OVERRIDE_PARAMS } from './links/routeOverride';
export { queueDeeplink } from './push/pendingDeeplink';
export { OneLinkHandler } from './oneLink/OneLinkHandler';

export { extractLegacyRegion } from './mapper/extractLegacyRegion';
export { useIsJurisdictionFromLink } from './mapper/jurisdictionFromLink';
export { createRouteMapper, mapRoute } from './mapper/mapRoute';
export { extractPathFromUrl, extractQueryParams, normalizePath } from './mapper/normalizePath';
export { resolveDeeplinkJurisdiction } from './mapper/resolveDeeplinkJurisdiction';
export { startInRegionOf } from './mapper/startInRegionOf';
export {
  CASINO_ROUTE_MAPPINGS,
  getRouteMappings,
  SHARED_ROUTE_MAPPINGS,
  SPORTSBOOK_ROUTE_MAPPINGS,
} from './mapper/routeMappings';
export type { RouteMapping, RouteMappingResult } from './mapper/types';
export { parseRegionParam } from '@varantis/core-jurisdiction';

export { registerDeeplinkTarget } from './registry/registry';
export {
  extractTarget,
  hasTranslationConfig,
  resolveDeeplinkPath,
  resolveRoute,
  translateParams,
} from './registry/resolveRoute';
export { SPORT_IDS } from './registry/targets/sportIds';
export type { DeeplinkTarget, TargetParam } from './registry/types';

export { NotFoundView } from './notFound/NotFoundView';
export { UnmatchedRouteHandler } from './notFound/UnmatchedRouteHandler';
export { useNoIndexFollow } from './notFound/useNoIndexFollow';
export { useRegionUrlRedirect } from './notFound/useRegionUrlRedirect';

export {
  DeeplinkEvents,
  registerDeeplinkAnalytics,
  trackDeeplinkAppInstall,
  trackNavigationDeepLink,
  trackNavigationUniversalLink,
} from './telemetry/deeplinkEvents';
export {
  endDeeplinkTiming,
  startDeeplinkTiming,
  trackDeeplinkError,
  trackDeeplinkFailed,
  trackDeeplinkReceived,
  trackDeeplinkResolved,
  trackDeeplinkSuppressed,
} from './telemetry/deeplinkTelemetry';

export { buildSupportWebViewPath } from './webView/buildSupportWebViewPath';
export { isAllowedWebViewUrl } from './webView/isAllowedWebViewUrl';
export { isAppDeeplinkCandidate } from './webView/isAppDeeplinkCandidate';
export { openSupportLink } from './webView/openSupportLink';
export { resolveWebViewNavigation } from './webView/resolveWebViewNavigation';
export { SUPPORT_WEBVIEW_ROUTE, supportWebviewConfig } from './webView/supportWebviewConfig';
export { SupportWebViewRoute } from './webView/SupportWebViewRoute';

export { buildShareLink } from './share/buildShareLink';
export { waitForRouterReady } from '@varantis/platform';
