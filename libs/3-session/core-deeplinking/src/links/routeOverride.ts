/** The query keys by which a link names its target, whatever its path says. The first one wins. */
export const ROUTE_OVERRIDE_PARAMS = ['deep_link_value', 'dl'] as const;

export function getRouteOverride(searchParams: URLSearchParams): string | null {
  for (const key of ROUTE_OVERRIDE_PARAMS) {
    const value = searchParams.get(key);
    if (value) return value;
  }
  return null;
}

/** The query without the override keys; null when nothing remains. */
export function withoutRouteOverride(searchParams: URLSearchParams): string | null {
  const rest = new URLSearchParams(searchParams.toString());
  for (const key of ROUTE_OVERRIDE_PARAMS) rest.delete(key);
  return rest.toString() || null;
}
