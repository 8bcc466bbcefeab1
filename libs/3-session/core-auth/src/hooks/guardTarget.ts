type RouteParams = Record<string, string | string[] | undefined>;

/**
 * The address to come back to after the login. Parts of the path ("[id]") are among the router's
 * parameters too, and must not be repeated in the query.
 */
export function guardTarget(pathname: string, params: RouteParams, segments: readonly string[]): string {
  const inPath = new Set(segments.map((segment) => /^\[(?:\.\.\.)?(.+)\]$/.exec(segment)?.[1]));
  const pairs = Object.entries(params)
    .filter(([key, value]) => key !== 'redirectTo' && value != null && !inPath.has(key))
    .flatMap(([key, value]) => [value!].flat().map((each) => `${encodeURIComponent(key)}=${encodeURIComponent(each)}`));
  return pairs.length > 0 ? `${pathname}?${pairs.join('&')}` : pathname;
}
