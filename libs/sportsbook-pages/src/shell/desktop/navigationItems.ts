/*
 * Turns the sports menu into the entries of the desktop's side navigation and reads from the route
 * which competition is open. The hook fetches the sports and maps each one to an item with its
 * competitions and their paths.
 */
import { ROUTES } from '@varantis/sportsbook-shared';
import { useAllSportsQuery, type SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { useMemo } from 'react';

export interface CompetitionEntry {
  /**
   * A competition's id, a collection's name, or `all-` with the sport's id for the closing entry.
   */
  id: string;
  displayName: string;
  path: string;
  /** The competitions of a collection. */
  children?: CompetitionEntry[];
}

export interface SportNavigationItem extends Pick<SportsMenuItem, 'sportId' | 'displayOrder'> {
  type: 'SPORT';
  displayName: string;
  path: string;
  competitions: CompetitionEntry[];
}

export function toNavigationItem(sport: SportsMenuItem): SportNavigationItem {
  const { sportId, name, displayOrder } = sport;
  // The side bar stands outside every tab, where a relative path has nothing to start from.
  const sportPath = (competitionId?: string) =>
    ROUTES.SPORT.path(sportId, ROUTES.HOME.name, competitionId && encodeURIComponent(competitionId));

  // In a grouped view, a named collection with two competitions gives one entry with two children;
  // without grouping or a name, it gives two entries side by side.
  const entries = sport.competitionGroups.flatMap(({ collectionName, competitions }): CompetitionEntry[] => {
    const children = competitions.map(({ id, name: displayName }) => ({ id, displayName, path: sportPath(id) }));
    if (!sport.groupedCompetitionsView || !collectionName) return children;
    const path = ROUTES.ALL_SPORTS_COLLECTION.path(sportId, encodeURIComponent(collectionName));
    return [{ id: collectionName, displayName: collectionName, path, children }];
  });
  // The entry for the whole sport comes last and is there even when the sport has no competitions.
  return {
    type: 'SPORT',
    sportId,
    displayName: name,
    displayOrder,
    path: `/sport/${sportId}`,
    competitions: [...entries, { id: `all-${sportId}`, displayName: `All ${name}`, path: sportPath() }],
  };
}

export function useNavigationItems(jurisdictionCode: string) {
  const { data: sports, isLoading, isError, refetch } = useAllSportsQuery(jurisdictionCode);
  // An empty list becomes undefined, so callers see no data rather than an empty menu. The memo
  // keeps the items' identity until the sports change.
  const data = useMemo(() => (sports.length > 0 ? sports.map(toNavigationItem) : undefined), [sports]);
  return { data, isLoading, isError, refetch };
}

export function competitionIdFromRoute(pathname: string, params: { competitionId?: string | string[] }): string | null {
  // Other pages may carry a parameter of the same name, which must not count here.
  if (!pathname.includes('/sport/')) return null;
  // A repeated parameter arrives as an array, of which the first counts: ['a', 'b'] gives 'a'. A
  // missing or empty one gives null.
  return [params.competitionId].flat()[0] || null;
}
