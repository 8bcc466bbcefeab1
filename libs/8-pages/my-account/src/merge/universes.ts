/*
 * Writes lists of universes for people, as a short badge or as running text. Both forms first cut
 * a universe down to its region with partOf.
 */
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';

/** "bq-nj" is New Jersey, "bq-ca-on" Ontario in Canada. */
function partOf(universe: string): string {
  const parts = universe.split('-');
  // Two parts keep the last, so "bq-nj" gives "nj". Three or more keep the last two, so "bq-ca-on"
  // gives "ca-on".
  return parts.slice(parts.length >= 3 ? -2 : -1).join('-');
}

const universeToAbbreviation = (universe: string): string => partOf(universe).toUpperCase();

/** "NJ · PA". */
export const formatMultiverseBadge = (universes: readonly string[]): string =>
  universes.map(universeToAbbreviation).join(' · ');

/** "New Jersey, Pennsylvania, and Michigan". */
export function formatMultiverseDisplayNames(universes: readonly string[]): string {
  const names = universes.map((universe) => toJurisdictionDisplayName(partOf(universe)));
  // Joining covers the short lists: none gives an empty text, one gives the name alone.
  if (names.length <= 2) return names.join(' and ');
  return `${names.slice(0, -1).join(', ')}, and ${names.at(-1)}`;
}
