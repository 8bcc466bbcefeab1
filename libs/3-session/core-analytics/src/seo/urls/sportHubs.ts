/*
 * Judges paths by the tables of features, sports and reserved routes. Comparisons are exact apart
 * from trailing slashes, so a path must already be in lower case; resolveUrlAction formats it
 * first. The sitemap is built from the same tables that isIndexablePath consults.
 */
import { segmentsOf, withoutTrailingSlashes } from './paths';
import { RESERVED_TOP_LEVEL_ROUTES, VALID_FEATURE_PATHS, VALID_SPORTS } from './urlTables';

export const isValidSport = (id: string): boolean => VALID_SPORTS.includes(id);

/**
 * Null for the home page and for two or more segments.
 */
function onlySegment(path: string): string | null {
  const [segment, ...more] = segmentsOf(path);
  return segment !== undefined && more.length === 0 ? segment : null;
}

/**
 * "/basketball/" passes, but "/Basketball" and "/basketball/nba" don't.
 */
export function isIndexablePath(path: string): boolean {
  const plain = withoutTrailingSlashes(path);
  if (VALID_FEATURE_PATHS.includes(plain)) return true;
  const segment = onlySegment(plain);
  return segment !== null && isValidSport(segment);
}

/** Looks like the page of a sport, whether or not there is such a sport. */
export function isSportHubShape(path: string, reservedRoutes: readonly string[] = []): boolean {
  const plain = withoutTrailingSlashes(path);
  const segment = onlySegment(plain);
  return (
    segment !== null &&
    !VALID_FEATURE_PATHS.includes(plain) &&
    !RESERVED_TOP_LEVEL_ROUTES.includes(segment) &&
    !reservedRoutes.includes(segment)
  );
}

/** Every indexable page of the site. */
export function buildFlatSitemapUrls(baseUrl: string): string[] {
  // The paths start with a slash, so one at the end of the base would be doubled.
  const base = baseUrl.replace(/\/+$/, '');
  const paths = [...VALID_FEATURE_PATHS, ...VALID_SPORTS.map((sport) => `/${sport}`)];
  return [...new Set(paths.map((path) => base + path))].sort();
}
