import { platformNow, type PlayerMark, playerScope } from '@varantis/platform';

/** A bet on its way: from the press until it is placed, refused or given up, a trader's review included. */
export interface Placement {
  readonly startedAt: number;
  /** The same moment by the clock that nobody can set, for what is reported. */
  readonly pressedAt: number;
  readonly player: PlayerMark;
}

let current: Placement | null = null;

/** Nothing while another placement or its referral is under way: the press is then ignored. */
export function takePlacementLock(): Placement | null {
  if (current) return null;
  current = { startedAt: platformNow(), pressedAt: performance.now(), player: playerScope.mark() };
  return current;
}

/** Asked after each wait: a placement that has ended must not touch the next one. */
export const isUnderWay = (placement: Placement): boolean => current === placement;

export const isPlacementLocked = (): boolean => current !== null;

export const resetPlacementLock = (): void => {
  current = null;
};
