import { useHoldsStill } from '@varantis/sportsbook-shared';
import type { ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';
import { useState } from 'react';

import { closeGroup } from '../groups/closeGroup';
import { filterInactiveCompetitions } from './listRules';

const closeEvent = (event: ViewEvent): ViewEvent => ({
  ...event,
  keyMarketGroups: event.keyMarketGroups?.map((group) => closeGroup(group, Boolean(event.started))),
});

/** A competition as the list shows it. */
export interface ListedCompetition extends ViewCompetition {
  /** The competition's own id, where `id` is that of a second card for it. */
  competitionId?: string;
}

const ownId = ({ id, competitionId }: ListedCompetition) => competitionId ?? id;

/**
 * The fresh list in the order of the one on screen. What has left it stays there, closed unless it is still `offered`
 * elsewhere on the page; what is new stands below everything else.
 */
function keepPlaces(
  shown: readonly ListedCompetition[],
  fresh: readonly ViewCompetition[],
  offered = fresh,
): ListedCompetition[] {
  const placeOf = (competition: ListedCompetition, { id }: ViewEvent) => `${ownId(competition)} ${id}`;
  const updates = new Map(offered.flatMap((one) => one.events.map((event) => [placeOf(one, event), event])));
  const places = new Set<string>();
  const listed: ListedCompetition[] = shown.map((competition) => ({
    ...competition,
    events: competition.events
      .filter(({ display }) => display)
      .map((event) => {
        const place = placeOf(competition, event);
        places.add(place);
        const update = updates.get(place);
        return update?.display ? update : closeEvent(event);
      }),
  }));
  for (const competition of fresh) {
    const events = competition.events.filter((event) => !places.has(placeOf(competition, event)));
    if (!filterInactiveCompetitions({ ...competition, events })) continue;
    const last = listed.at(-1);
    if (last && ownId(last) === competition.id) last.events.push(...events);
    else if (!listed.some(({ id }) => id === competition.id)) listed.push({ ...competition, events });
    else
      listed.push({ ...competition, events, id: `${competition.id}/${events[0]!.id}`, competitionId: competition.id });
  }
  return listed;
}

interface KeptPlacesOptions {
  tabKey: string;
  isReplaced: boolean;
  offered: readonly ViewCompetition[] | undefined;
}

/**
 * While a player looks at a list, no refetch may move a price under a finger: a match that has ended keeps its
 * place until the player refreshes the list, leaves it or chooses another tab.
 */
export function useKeptPlaces(
  competitions: ViewCompetition[],
  { tabKey, isReplaced, offered }: KeptPlacesOptions,
): ListedCompetition[] {
  const holdsStill = useHoldsStill();
  const mayMove = isReplaced || !holdsStill;
  const [last, setLast] = useState({ tabKey, competitions, mayMove, shown: competitions as ListedCompetition[] });
  if (last.tabKey === tabKey && last.competitions === competitions && last.mayMove === mayMove) return last.shown;
  let shown: ListedCompetition[] = competitions;
  if (last.tabKey === tabKey && !mayMove) {
    if (last.competitions === competitions) shown = last.shown;
    // The response to a refresh arrives together with the end of the wait for it.
    else if (!last.mayMove) shown = keepPlaces(last.shown, competitions, offered);
  }
  setLast({ tabKey, competitions, mayMove, shown });
  return shown;
}
