/*
 * Turns the sports menu into navigation entries. `useNavigationItems` queries the sports of a
 * jurisdiction and maps them through `toNavigationItem`, while the loading, error and refetch
 * values pass through unchanged.
 */
import { useAllSportsQuery, type SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { useMemo } from 'react';
import { menuEntriesOf, sportPagePath, type CompetitionEntry } from '../../allSports/menuEntries';

export interface SportNavigationItem extends Pick<SportsMenuItem, 'sportId' | 'displayOrder'> {
  type: 'SPORT';
  displayName: string;
  path: string;
  competitions: CompetitionEntry[];
}

export function toNavigationItem(sport: SportsMenuItem): SportNavigationItem {
  const { sportId, name, displayOrder } = sport;
  // Stands last in `competitions`, so that list is never empty. For `football` named "Soccer" the
  // id is `all-football` and the label "All Soccer".
  const wholeSport = { id: `all-${sportId}`, displayName: `All ${name}`, path: sportPagePath(sportId) };
  return {
    type: 'SPORT',
    sportId,
    displayName: name,
    displayOrder,
    path: `/sport/${sportId}`,
    competitions: [...menuEntriesOf(sport), wholeSport],
  };
}

export function useNavigationItems(jurisdictionCode: string) {
  const { data: sports, isLoading, isError, refetch } = useAllSportsQuery(jurisdictionCode);
  // An empty list becomes undefined: `data` alone doesn't tell whether sports are still loading,
  // failed or don't exist.
  const data = useMemo(() => (sports.length > 0 ? sports.map(toNavigationItem) : undefined), [sports]);
  return { data, isLoading, isError, refetch };
}
