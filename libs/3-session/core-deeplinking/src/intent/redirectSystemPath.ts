import { openUrl } from '@varantis/platform';
import { captureClickIds } from '../attribution/clickIds';
import { captureDeeplinkParams, extractDeeplinkParamsFromQuery } from '../attribution/deeplinkParams';
import { getRouteOverride, withoutRouteOverride } from '../links/routeOverride';
import { announceLink } from '../links/announceLink';
import { mapRoute } from '../mapper/mapRoute';
import { extractQueryParams } from '../mapper/normalizePath';
import { resolveDeeplinkJurisdiction } from '../mapper/resolveDeeplinkJurisdiction';
import { getRouteMappings } from '../mapper/routeMappings';
import { startInRegionOf } from '../mapper/startInRegionOf';
import { resolveRoute } from '../registry/resolveRoute';
import { trackNavigationDeepLink, trackNavigationUniversalLink } from '../telemetry/deeplinkEvents';
import {
  endDeeplinkTiming,
  startDeeplinkTiming,
  type SuppressionReason,
  trackDeeplinkError,
  trackDeeplinkReceived,
  trackDeeplinkResolved,
  trackDeeplinkSuppressed,
} from '../telemetry/deeplinkTelemetry';
import { buildRetailWebHandoffUrl } from './buildRetailWebHandoffUrl';
import { isDevClientIntent, isOneLink, isPaymentCallback, isRetailModeLink, isWebLink } from './linkClasses';
import { resolveOneLinkPath } from './resolveOneLinkPath';

interface SystemIntent {
  /** The address exactly as the system gave it. */
  path: string;
  /** Only for the address that launched the app. */
  initial: boolean;
}

interface Resolution {
  route: string;
  target: string | null;
  wasMapped: boolean;
}

const source = 'native_intent';

const suppress = (originalPath: string, reason: SuppressionReason): void =>
  trackDeeplinkSuppressed({ originalPath, reason, source });

/** Started, not awaited: the route never waits for storage, nor fails with it. */
function keepAttribution(query: string | null, path: string): void {
  captureDeeplinkParams(extractDeeplinkParamsFromQuery(query), path).catch(() => {});
}

function resolveLink(path: string, query: string | null): Resolution {
  if (isOneLink(path)) {
    const route = resolveOneLinkPath(path);
    return { route, target: null, wasMapped: route !== '/' };
  }
  const mappings = getRouteMappings();
  const byPath = mapRoute(path, mappings);
  const params = new URLSearchParams(query ?? '');
  const override = getRouteOverride(params);
  // The state always comes from the path, also when the query names the target.
  resolveDeeplinkJurisdiction(byPath.regionCode);
  const mapping = override ? { ...mapRoute(override, mappings), queryParams: withoutRouteOverride(params) } : byPath;
  return { route: resolveRoute(mapping), target: mapping.target, wasMapped: mapping.wasMapped };
}

/** A new player is led through the start first; what the link said about them waits until they register. */
function holdBackRegistration(route: string, { path, initial }: SystemIntent): string {
  if (!initial || !route.startsWith('/registration')) return route;
  keepAttribution(extractQueryParams(route), path);
  suppress(path, 'registration_on_initial_launch');
  return '/';
}

/**
 * Where the app goes for an address from the system: a route, or null to stay where it is. Links
 * come from anywhere, so it never throws.
 */
export function redirectSystemPath(intent: SystemIntent): string | null {
  const { path, initial } = intent;
  try {
    // The router makes up this address for a start without any link, and a linked bank has the app come to the
    // front by it.
    if (/^[a-z][a-z\d+.-]*:\/{2,3}$/i.test(path)) return initial ? '/' : null;

    if (initial && isDevClientIntent(path)) {
      suppress(path, 'dev_client_intent');
      return '/';
    }
    if (isPaymentCallback(path)) {
      suppress(path, 'payment_callback_suppressed');
      return null;
    }
    const handoffUrl = isRetailModeLink(path) ? buildRetailWebHandoffUrl(path) : null;
    if (handoffUrl) {
      // In a browser, explicitly: the system would hand an address of our own host back to the app.
      void openUrl(handoffUrl, { browser: 'in-app' });
      suppress(path, 'retail_mode_web_handoff');
      return null;
    }

    trackDeeplinkReceived(path, source);
    startDeeplinkTiming(source);
    const query = extractQueryParams(path);
    captureClickIds(query);
    keepAttribution(query, path);
    (!isOneLink(path) && isWebLink(path) ? trackNavigationUniversalLink : trackNavigationDeepLink)({ link_url: path });

    const { route, target, wasMapped } = resolveLink(path, query);
    if (initial) void startInRegionOf(query);
    endDeeplinkTiming(route);
    trackDeeplinkResolved({ originalPath: path, resolvedPath: route, target, wasMapped, source });
    if (!initial) announceLink(route);
    return holdBackRegistration(route, intent);
  } catch (error) {
    trackDeeplinkError(error, path, source);
    endDeeplinkTiming(null);
    return path;
  }
}
