/*
 * Turns an address into its mapping and the parts that a route is built from. The path is
 * normalized, then loses its region prefix, and only then meets the mappings, so these are written
 * without regions.
 */
import { extractLegacyRegion } from './extractLegacyRegion';
import { normalizePath } from './normalizePath';
import type { RouteMapping, RouteMappingResult } from './types';

export function mapRoute(originalPath: string, mappings: readonly RouteMapping[]): RouteMappingResult {
  const { path, query } = normalizePath(originalPath);
  const { path: normalizedPath, regionCode } = extractLegacyRegion(path);
  const mapping = mappings.find(({ match }) => match(normalizedPath));
  const params = typeof mapping?.params === 'function' ? mapping.params(normalizedPath) : mapping?.params;
  // A region alone counts as mapped: "us/nj/bet/x" gives wasMapped true with a null target when
  // nothing matches.
  return {
    originalPath,
    target: mapping?.target ?? null,
    wasMapped: mapping !== undefined || regionCode !== null,
    queryParams: query || null,
    mappingParams: params ?? null,
    normalizedPath,
    regionCode,
  };
}

export const createRouteMapper = (mappings: readonly RouteMapping[]) => ({
  map: (path: string): RouteMappingResult => mapRoute(path, mappings),
  getMappings: (): readonly RouteMapping[] => mappings,
});
