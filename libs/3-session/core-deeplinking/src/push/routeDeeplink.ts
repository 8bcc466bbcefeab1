/*
 * Turns the data of an opened notification into an app path and queues it for the navigator. The
 * link is read first, then mapped, resolved and left in the pending slot, where the navigation
 * hook picks it up.
 */
import { monitoring } from '@varantis/core-monitoring';
import { withoutSecrets } from '../links/withoutSecrets';
import { mapRoute } from '../mapper/mapRoute';
import { getRouteMappings } from '../mapper/routeMappings';
import { resolveRoute } from '../registry/resolveRoute';
import { queueDeeplink } from './pendingDeeplink';
import { reportFailure } from './reportFailure';

const linkIn = (record: unknown): string | null => {
  const link =
    typeof record === 'object' && record !== null ? (record as { af_push_link?: unknown }).af_push_link : null;
  // An empty text counts as no link, so the caller goes on to the "custom" record.
  return typeof link === 'string' && link ? link : null;
};

export function extractDeeplinkFromPushData(data: unknown): string | null {
  return linkIn(data) ?? linkIn((data as { custom?: unknown } | null | undefined)?.custom);
}

export function routeDeeplink(link: string): void {
  try {
    const path = resolveRoute(mapRoute(link, getRouteMappings()));
    monitoring.recordBreadCrumb('PushDeeplink:Queued', { screen: withoutSecrets(path) });
    // Subscribers run inside this call, so what they throw is reported here as well.
    queueDeeplink(path);
  } catch (error) {
    reportFailure('route_deeplink_failure', error, `Failed to route push deeplink: ${withoutSecrets(link)}`);
  }
}
