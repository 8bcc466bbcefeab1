/*
 * Turns the sports menu of the API into the items shown, with each sport's flat list of
 * competitions gathered into groups by collection.
 */
import type { MenuCompetition, SportsMenu } from '../api';

interface CompetitionGroup {
  /** Absent for the competitions that belong to no collection. */
  collectionName: string | undefined;
  competitions: MenuCompetition[];
}

export type SportsMenuItem = Omit<SportsMenu[number], 'competitions'> & { competitionGroups: CompetitionGroup[] };

/** Collections stand in the order in which they first appear. */
function groupCompetitionsByCollection(competitions?: readonly MenuCompetition[]): CompetitionGroup[] {
  // A Map returns its groups in order of insertion and accepts undefined as a key. Competitions
  // with the collections A, none, A give two groups: A with two entries, then the nameless one.
  const groups = new Map<string | undefined, CompetitionGroup>();
  for (const competition of competitions ?? []) {
    if (!competition) continue;
    // Null and undefined must become one key, or competitions without a collection would split
    // into two groups.
    const collectionName = competition.collectionName ?? undefined;
    const group = groups.get(collectionName) ?? { collectionName, competitions: [] };
    groups.set(collectionName, group);
    group.competitions.push(competition);
  }
  return [...groups.values()];
}

export const transformSportsMenu = (menu: SportsMenu): SportsMenuItem[] =>
  menu.map(({ sportId, name, eventCount, displayOrder, groupedCompetitionsView, competitions }) => ({
    sportId,
    name,
    eventCount,
    displayOrder,
    groupedCompetitionsView,
    competitionGroups: groupCompetitionsByCollection(competitions),
  }));
