/*
 * Holds the sport page's rules for filtering, naming and recognising tabs, apart from any
 * fetching. The filter keeps the player's pick in state and derives the active name from the
 * options at hand, then narrows the competitions by that name.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import { buildVuiCompetitionSportIconName } from '@varantis/sportsbook-shared/liveScores';
import type { SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { useMemo, useState } from 'react';

const ALL = 'All';

interface Filterable {
  events: readonly { eventDisplay?: { navigationFilters?: readonly string[] } }[];
}

/** The pick is never reset: one that leaves the options reads as "All", and holds again when it is back. */
export function useCompetitionFilter<Competition extends Filterable>({
  navigationFilterOptions: options,
  competitions,
}: {
  navigationFilterOptions: readonly string[] | undefined;
  competitions: Competition[] | undefined;
}) {
  const [picked, setPicked] = useState<string>();
  // Without options there are no items at all, not even "All".
  const filterNavItems = useMemo(
    () => (options?.length ? [ALL, ...options].map((name) => ({ id: name, label: name })) : []),
    [options],
  );

  const fallback = options?.length ? ALL : undefined;
  // With "Today" picked, the options "Today" and "Later" keep it, "Later" alone gives "All", and
  // no options give undefined. Before a first pick it is undefined too.
  const activeFilterTabName = picked === undefined || picked === ALL || options?.includes(picked) ? picked : fallback;

  // Unfiltered, the given array itself is returned, so its identity holds for whoever memoizes on
  // it.
  const filteredCompetitions = useMemo(() => {
    if (activeFilterTabName === undefined || activeFilterTabName === ALL) return competitions;
    return competitions?.flatMap((competition) => {
      const events = competition.events.filter(({ eventDisplay }) =>
        eventDisplay?.navigationFilters?.includes(activeFilterTabName),
      );
      // The competition is copied with its remaining events, which leaves the original whole for
      // the next pick. One without events is dropped.
      return events.length > 0 ? [{ ...competition, events }] : [];
    });
  }, [competitions, activeFilterTabName]);

  const onActiveItemFilter = (id: unknown) => {
    if (typeof id === 'string') setPicked(id);
  };
  return { filterNavItems, activeFilterTabName, onActiveItemFilter, filteredCompetitions };
}

export const competitionsOf = (sport: SportsMenuItem | undefined) =>
  sport?.competitionGroups.flatMap(({ competitions }) => competitions) ?? [];

interface PageNames {
  sportId: string;
  competitionId?: string;
  competitions?: readonly { id: string; name?: string }[];
  sportName?: string;
  sports?: readonly SportsMenuItem[];
}

/** The page's title and its icon. */
export function useSportCompDisplayName({ sportId, competitionId, competitions, sportName, sports }: PageNames) {
  const sport = sports?.find((each) => each.sportId === sportId);
  const nameIn = (list: PageNames['competitions']) => list?.find(({ id }) => id === competitionId)?.name;
  // An empty competition name falls through to the next source, but an empty `sportName` is kept
  // as it is.
  const displayName = removePipes(
    competitionId ? nameIn(competitionsOf(sport)) || nameIn(competitions) : (sportName ?? sport?.name),
  );
  return { displayName, iconName: buildVuiCompetitionSportIconName(sportId, displayName) };
}

export const isQuickPicksTab = (tabId: unknown): boolean =>
  typeof tabId === 'string' && tabId.toLowerCase().includes('quick_picks');
