import { useIsInSight } from '@varantis/sportsbook-shared';
import type { ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';
import { useEffect, useState } from 'react';

import { closeGroup } from '../groups/closeGroup';

/** A list that was just opened may still be an old one from the cache. */
const OPENING_MS = 3000;

const closeEvent = (event: ViewEvent): ViewEvent => ({
  ...event,
  keyMarketGroups: event.keyMarketGroups?.map((group) => closeGroup(group, Boolean(event.started))),
});

/** The fresh list in the order of the one on screen. What has left it stays there, closed. */
export function keepPlaces(shown: readonly ViewCompetition[], fresh: readonly ViewCompetition[]): ViewCompetition[] {
  const freshById = new Map(fresh.map((competition) => [competition.id, competition]));
  const kept = shown.map((competition) => {
    const next = freshById.get(competition.id);
    freshById.delete(competition.id);
    const events = new Map(next?.events.map((event) => [event.id, event]));
    const placed = competition.events.map((event) => {
      const update = events.get(event.id);
      events.delete(event.id);
      return update ?? closeEvent(event);
    });
    return { ...competition, ...next, events: [...placed, ...events.values()] };
  });
  return [...kept, ...freshById.values()];
}

/**
 * While a player looks at a list, no refetch may pull a price from under a finger: a match that has ended keeps its
 * place until the player refreshes the list, leaves it or chooses another tab.
 */
export function useKeptPlaces(
  competitions: ViewCompetition[],
  { tabKey, isReplaced }: { tabKey: string; isReplaced: boolean },
): ViewCompetition[] {
  const isInSight = useIsInSight();
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (!isInSight) return;
    const timer = setTimeout(() => setIsOpen(true), OPENING_MS);
    return () => {
      clearTimeout(timer);
      setIsOpen(false);
    };
  }, [isInSight]);

  const mayMove = isReplaced || !isOpen;
  const [last, setLast] = useState({ tabKey, competitions, mayMove, shown: competitions });
  if (last.tabKey === tabKey && last.competitions === competitions && last.mayMove === mayMove) return last.shown;
  let shown = competitions;
  if (last.tabKey === tabKey && !mayMove) {
    if (last.competitions === competitions) shown = last.shown;
    // The response to a refresh arrives together with the end of the wait for it.
    else if (!last.mayMove) shown = keepPlaces(last.shown, competitions);
  }
  setLast({ tabKey, competitions, mayMove, shown });
  return shown;
}
