import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { useEffect } from 'react';

interface SelectedRegion {
  /** A universe, "all" or "retail". */
  universe?: string;
  /** Where the player was when they chose it. */
  localUniverseAtSelection?: string;
}

/** The place by which the player filters their bets. It holds until they are in another state. */
export const selectedGlobalBetsRegion$ = observable<SelectedRegion>({});

export const setSelectedGlobalBetsRegion = (universe: string, localUniverse: string | null | undefined): void =>
  selectedGlobalBetsRegion$.set({ universe, localUniverseAtSelection: localUniverse ?? undefined });

export const resetSelectedGlobalBetsRegion = (): void => selectedGlobalBetsRegion$.set({});

playerScope.register({ name: 'place of the shown bets', reset: resetSelectedGlobalBetsRegion });

const wasChosenElsewhere = ({ localUniverseAtSelection: then }: SelectedRegion, now: string | null | undefined) =>
  Boolean(then) && then !== now;

export const getEffectiveSelectedUniverse = (
  region: SelectedRegion,
  localUniverse: string | null | undefined,
): string | undefined => (wasChosenElsewhere(region, localUniverse) ? undefined : region.universe);

export function useSelectedGlobalBetsRegion(localUniverse: string | null | undefined): string | undefined {
  const region = useValue(selectedGlobalBetsRegion$);
  const isOutdated = wasChosenElsewhere(region, localUniverse);
  useEffect(() => {
    if (isOutdated) resetSelectedGlobalBetsRegion();
  }, [isOutdated]);
  return getEffectiveSelectedUniverse(region, localUniverse);
}
