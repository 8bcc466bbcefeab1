import { getRouteOverride } from '../links/routeOverride';
import { extractQueryParams } from '../mapper/normalizePath';
import { OneLinkHandler } from '../oneLink/OneLinkHandler';

/** Attribution links name their target in the query alone; without one they lead home. */
export function resolveOneLinkPath(url: string): string {
  const params = new URLSearchParams(extractQueryParams(url) ?? '');
  const override = getRouteOverride(params);
  if (!override) return '/';
  return OneLinkHandler.resolvePath({ ...Object.fromEntries(params), deep_link_value: override }) || '/';
}
