import { useIsInSight } from '@varantis/sportsbook-shared';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import { useState } from 'react';

function keepPlaces(shown: readonly QuickPickCard[], fresh: readonly QuickPickCard[]): QuickPickCard[] {
  const ids = new Set(shown.map(({ id }) => id));
  return [
    ...shown.map((pick) => fresh.find(({ id }) => id === pick.id) ?? { ...pick, disabled: true }),
    ...fresh.filter(({ id }) => !ids.has(id)),
  ];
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
