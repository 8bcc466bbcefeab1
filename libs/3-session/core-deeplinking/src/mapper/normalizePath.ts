/** Of a web address the path, of any other everything behind the scheme: "app://betslip/x" is "betslip/x". */
export function extractPathFromUrl(url: string): string {
  const end = url.indexOf('://');
  if (end < 0) return url;
  const scheme = url.slice(0, end).toLowerCase();
  const rest = url.slice(end + 3);
  if (scheme !== 'http' && scheme !== 'https') return rest;
  const slash = rest.indexOf('/');
  return slash < 0 ? '' : rest.slice(slash);
}

/** Everything after the first "?", possibly nothing; null without a "?". */
export function extractQueryParams(url: string): string | null {
  const mark = url.indexOf('?');
  return mark < 0 ? null : url.slice(mark + 1);
}

function decoded(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

export function normalizePath(
  url: string,
  { preserveQuery = true }: { preserveQuery?: boolean } = {},
): { path: string; query: string | null } {
  const path = decoded(extractPathFromUrl(url.split('?', 1)[0] ?? ''));
  return {
    path: path.replace(/^\/+|\/+$/g, '').toLowerCase(),
    query: preserveQuery ? extractQueryParams(url) : null,
  };
}
