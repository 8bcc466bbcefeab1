import { appsFlyer } from '@varantis/core-analytics';
import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { runWhenRouterReady } from '@varantis/platform';
import { captureClickIdsFromData } from '../attribution/clickIds';
import {
  captureDeeplinkParams,
  extractDeeplinkParamsFromData,
  extractDeeplinkParamsFromQuery,
} from '../attribution/deeplinkParams';
import { ROUTE_OVERRIDE_PARAMS } from '../links/routeOverride';
import { mapRoute } from '../mapper/mapRoute';
import { extractQueryParams } from '../mapper/normalizePath';
import { getRouteMappings } from '../mapper/routeMappings';
import { queueDeeplink } from '../push/pendingDeeplink';
import { resolveRoute } from '../registry/resolveRoute';
import { trackDeeplinkAppInstall } from '../telemetry/deeplinkEvents';
import { trackDeeplinkError, trackDeeplinkResolved } from '../telemetry/deeplinkTelemetry';
import { META_KEYS } from './metaKeys';

type Data = Readonly<Record<string, unknown>>;

const source = 'one_link';
const isRecord = (value: unknown): value is Data =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const isTrue = (value: unknown) => value === true || value === 'true';
const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** The SDK wraps what it knows about a link into a record about the call. */
const unwrap = (result: unknown): Data => {
  if (!isRecord(result)) return {};
  return isRecord(result.data) ? result.data : result;
};

let isInstallReported = false;

function keep(data: Data, route?: string): void {
  captureClickIdsFromData(data);
  // Numbered slots get their meaning from the target, so the resolved route knows more than the data.
  const fromRoute = extractDeeplinkParamsFromQuery(route && extractQueryParams(route));
  captureDeeplinkParams({ ...extractDeeplinkParamsFromData(data), ...fromRoute }, source).catch(() => {});
}

/** What the attribution service says about links and installs. Its SDK calls at any time, also early. */
export class OneLinkHandler {
  static readonly META_KEYS = META_KEYS;

  /** The route of a flat record of link data; nothing when it names no target. */
  static resolvePath(data: Data): string | undefined {
    const target = ROUTE_OVERRIDE_PARAMS.map((key) => textOf(data[key])).find(Boolean);
    if (!target) return undefined;
    const query = new URLSearchParams();
    for (const [key, value] of Object.entries(data)) {
      if (!META_KEYS.includes(key) && ['string', 'number', 'boolean'].includes(typeof value)) {
        query.append(key, String(value));
      }
    }
    return resolveRoute({ ...mapRoute(target, getRouteMappings()), queryParams: query.toString() || null });
  }

  /**
   * A link that the player followed before the app was installed opens now. One that opened the
   * installed app has come through the system as well, and has its screen already.
   */
  static handleDeepLink(result: unknown): void {
    const data = unwrap(result);
    const link = textOf(data.link) ?? '';
    try {
      const route = OneLinkHandler.resolvePath(data);
      keep(data, route);
      const isDeferred = isTrue(data.is_deferred) || (isRecord(result) && isTrue(result.isDeferred));
      if (!route || !isDeferred) return;
      trackDeeplinkResolved({ originalPath: link, resolvedPath: route, target: null, wasMapped: true, source });
      runWhenRouterReady(() => queueDeeplink(route));
    } catch (error) {
      trackDeeplinkError(error, link, source);
    }
  }

  static handleConversionData(result: unknown): void {
    const data = unwrap(result);
    keep(data);
    // Told again at every start; only the first one of an install that a link brought is news.
    if (isInstallReported || data.af_status !== 'Non-organic' || !isTrue(data.is_first_launch)) return;
    isInstallReported = true;
    trackDeeplinkAppInstall({
      link_url: textOf(data.link),
      campaign: textOf(data.campaign),
      media_source: textOf(data.media_source),
      state: getCurrentJurisdiction()?.jurisdictionCode,
    });
  }
}

/** Invite links made later, such as those of shared bets, follow this edition's template. */
function setInviteTemplate(): void {
  const template = deeplinkingConfig.oneLinkHosts[0]?.templateId;
  if (template) appsFlyer.setAppInviteOneLink({ oneLinkId: template });
  else {
    console.warn(
      '[AppsFlyerAnalytics] No OneLink template configured - generateInviteLink will use generic SDK domain',
    );
  }
}

setInviteTemplate();
