import { useIsInSight } from '@varantis/sportsbook-shared';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import { useEffect, useState } from 'react';

/** So long a page draws nothing below the place of its quick picks, which would push it down. */
const PATIENCE_MS = 2_000;

/** Whether a page still keeps a place for quick picks that are on their way. It is settled once. */
export function useAwaitsPicks(haveAPlace: boolean, areLoading: boolean): boolean {
  const [isSettled, setIsSettled] = useState(false);
  const isOpen = haveAPlace && !isSettled;
  if (isOpen && !areLoading) setIsSettled(true);
  useEffect(() => {
    if (!isOpen) return undefined;
    const timer = setTimeout(() => setIsSettled(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return isOpen && areLoading;
}

/** A new pick takes the place of one that was closed before, where nobody is about to press. */
function keepPlaces(shown: readonly QuickPickCard[], fresh: readonly QuickPickCard[]): QuickPickCard[] {
  const ids = new Set(shown.map(({ id }) => id));
  const added = fresh.filter(({ id }) => !ids.has(id));
  const kept = shown.map((pick) => {
    const current = fresh.find(({ id }) => id === pick.id);
    if (current) return current;
    return (pick.disabled && added.shift()) || { ...pick, disabled: true };
  });
  return [...kept, ...added];
}

/**
 * Quick picks between prices, which must not move under a finger. Those that were awaited settle whether they have a
 * place: while the player looks at the page, none appear where there were none, and one that is withdrawn stays, closed.
 */
export function useStillPicks(picks: readonly QuickPickCard[], isAwaited = false): readonly QuickPickCard[] {
  const isInSight = useIsInSight();
  const [last, setLast] = useState({ picks, isAwaited, isInSight, shown: picks });
  if (last.picks === picks && last.isAwaited === isAwaited && last.isInSight === isInSight) return last.shown;
  let shown = picks;
  if (isInSight && last.isInSight && !last.isAwaited)
    shown = last.shown.length > 0 ? keepPlaces(last.shown, picks) : [];
  setLast({ picks, isAwaited, isInSight, shown });
  return shown;
}
