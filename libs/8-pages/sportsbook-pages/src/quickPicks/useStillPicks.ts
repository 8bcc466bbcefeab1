import { useIsInSight } from '@varantis/sportsbook-shared';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import { useState } from 'react';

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
 * Quick picks between prices, which must not move under a finger. The first answer settles whether they have a place.
 * While the player looks at the page, none appear where there were none, and one that is withdrawn stays, closed.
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
