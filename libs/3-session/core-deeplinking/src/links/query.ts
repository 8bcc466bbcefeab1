/** Mapping parameters first: they win over the link's own for every key that they set. */
export function mergeQueries(mappingParams?: string | null, linkQuery?: string | null): string | null {
  if (!mappingParams || !linkQuery) return mappingParams || linkQuery || null;
  const merged = new URLSearchParams(mappingParams);
  const taken = new Set(merged.keys());
  for (const [key, value] of new URLSearchParams(linkQuery)) if (!taken.has(key)) merged.append(key, value);
  return merged.toString() || null;
}

export const toQuery = (record: Record<string, string>): string => new URLSearchParams(record).toString();
