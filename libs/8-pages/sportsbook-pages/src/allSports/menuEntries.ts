import { ROUTES } from '@varantis/sportsbook-shared';
import type { SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';

export interface CompetitionEntry {
  id: string;
  displayName: string;
  path: string;
  /** The competitions of a collection. */
  children?: CompetitionEntry[];
}

/** Always in the tab of the menu, which the desktop's side bar shows beside every page. */
export const sportPagePath = (sportId: string, competitionId = '') =>
  ROUTES.SPORT.path(encodeURIComponent(sportId), ROUTES.ALL_SPORTS.name, encodeURIComponent(competitionId));

/** A sport's collections, or its competitions. One that belongs to no collection is always listed by itself. */
export function menuEntriesOf({ sportId, groupedCompetitionsView, competitionGroups }: SportsMenuItem) {
  return competitionGroups.flatMap(({ collectionName, competitions }): CompetitionEntry[] => {
    const children = competitions.map(({ id, name }) => ({ id, displayName: name, path: sportPagePath(sportId, id) }));
    if (!groupedCompetitionsView || !collectionName) return children;
    const path = ROUTES.ALL_SPORTS_COLLECTION.path(encodeURIComponent(sportId), encodeURIComponent(collectionName));
    return [{ id: collectionName, displayName: collectionName, path, children }];
  });
}
