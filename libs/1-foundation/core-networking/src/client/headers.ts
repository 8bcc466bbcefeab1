export type HeaderMap = Record<string, string>;

/** Headers in any form that the platform accepts, as a plain record. */
export function toHeaderMap(headers: HeadersInit | undefined): HeaderMap {
  if (!headers) return {};
  if (Array.isArray(headers)) return Object.fromEntries(headers) as HeaderMap;
  if (typeof (headers as Headers).forEach === 'function') {
    const map: HeaderMap = {};
    (headers as Headers).forEach((value, name) => {
      map[name] = value;
    });
    return map;
  }
  return { ...(headers as HeaderMap) };
}

/**
 * Lays headers over others. Names are the same in any case: two spellings of one name would leave
 * as a single joined value. The first spelling stays, since callers read the map by it.
 */
export function mergeHeaders(base: HeaderMap, over: HeaderMap | undefined): HeaderMap {
  const merged = { ...base };
  if (!over) return merged;
  const spelling = new Map(Object.keys(merged).map((name) => [name.toLowerCase(), name]));
  for (const [name, value] of Object.entries(over)) {
    if (value === undefined || value === null) continue;
    const known = spelling.get(name.toLowerCase());
    merged[known ?? name] = value;
    if (!known) spelling.set(name.toLowerCase(), name);
  }
  return merged;
}

export const hasHeader = (headers: HeaderMap, name: string): boolean =>
  Object.keys(headers).some((each) => each.toLowerCase() === name);
