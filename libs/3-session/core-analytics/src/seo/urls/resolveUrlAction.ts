import { formatUrl, type FormatOptions } from './formatUrl';
import { segmentsOf, withoutTrailingSlashes } from './paths';
import { isSportHubShape, isValidSport } from './sportHubs';
import { REDIRECT_MAP } from './urlTables';

export interface UrlOptions extends FormatOptions {
  /** Further first segments that are no sport hubs. */
  reservedRoutes?: readonly string[];
}

type UrlAction =
  | { type: 'redirect'; destination: string; reason: 'legacy-path' | 'static-map' | 'formatting' }
  | { type: 'not-found'; reason: 'invalid-sport' }
  | { type: 'ok' };

const LEGACY_START = '/sport/';

/** "/sport/<id>" of the former site is "/<id>" now. */
function resolveLegacyPath(path: string): string | null {
  if (!path.toLowerCase().startsWith(LEGACY_START)) return null;
  const [segment, ...more] = segmentsOf(path.slice(LEGACY_START.length));
  return segment !== undefined && more.length === 0 ? `/${segment}` : null;
}

function resolveRedirect(path: string): string | null {
  const key = withoutTrailingSlashes((path.split('?')[0] ?? '').toLowerCase());
  return Object.hasOwn(REDIRECT_MAP, key) ? (REDIRECT_MAP[key] ?? null) : null;
}

/** What a web site does with an address that a search engine sent. */
export function resolveUrlAction(path: string, search = '', options: UrlOptions = {}): UrlAction {
  const legacy = resolveLegacyPath(path);
  const working = legacy ?? path;
  const redirect = resolveRedirect(working);
  if (redirect) return { type: 'redirect', destination: redirect, reason: legacy ? 'legacy-path' : 'static-map' };

  const formatted = formatUrl(working, search, options);
  const mapped = resolveRedirect(formatted.path);
  const destination = mapped ?? formatted.path;
  // Before the redirect: a badly written address of no sport is not found, rather than tidied up.
  if (
    !mapped &&
    isSportHubShape(destination, options.reservedRoutes) &&
    !isValidSport(segmentsOf(destination)[0] ?? '')
  ) {
    return { type: 'not-found', reason: 'invalid-sport' };
  }
  if (legacy) return { type: 'redirect', destination, reason: 'legacy-path' };
  return formatted.redirect ? { type: 'redirect', destination, reason: 'formatting' } : { type: 'ok' };
}
