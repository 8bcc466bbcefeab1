import { isKnownJurisdiction } from '../tables/displayNames';

/** How web addresses begin: the maker's site puts its product in front of the country. */
const REGION_PREFIX = /^\/(?:sportsbook-and-casino\/)?(?:us|ca)(?=\/|$)/;

/** "/us/nj/bet/football" gives "/bet/football"; a path without a region stays as it is. */
export function stripRegionPrefix(path: string): string {
  const prefix = REGION_PREFIX.exec(path.toLowerCase())?.[0];
  if (prefix === undefined) return path;
  const segments = path.slice(prefix.length).replace(/^\/+/, '').split('/');
  if (isKnownJurisdiction((segments[0] ?? '').toLowerCase())) segments.shift();
  return `/${segments.join('/').replace(/\/+$/, '')}`;
}
