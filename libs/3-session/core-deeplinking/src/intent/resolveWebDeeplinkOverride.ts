import { RETAIL_MODE_DEEPLINK_VALUE } from '@varantis/core-buildtime-config';
import { getRouteOverride, withoutRouteOverride } from '../links/routeOverride';
import { mapRoute } from '../mapper/mapRoute';
import { getRouteMappings } from '../mapper/routeMappings';
import { resolveRoute } from '../registry/resolveRoute';

/** The web's counterpart at start-up: the route that the page's query asks for, if it asks for one. */
export function resolveWebDeeplinkOverride(search: string): string | null {
  const params = new URLSearchParams(search.replace(/^\?/, ''));
  const override = getRouteOverride(params);
  if (!override || override.toLowerCase() === RETAIL_MODE_DEEPLINK_VALUE.toLowerCase()) return null;
  return resolveRoute({ ...mapRoute(override, getRouteMappings()), queryParams: withoutRouteOverride(params) });
}
