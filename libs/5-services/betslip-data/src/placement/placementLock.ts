import { platformNow, type PlayerMark, playerScope } from '@varantis/platform';

/** A bet on its way: from the press until it is placed, refused or given up, a trader's review included. */
export interface Placement {
  readonly startedAt: number;
  /** The same moment by the clock that nobody can set, for what is reported. */
  readonly pressedAt: number;
  readonly player: PlayerMark;
  /** Resolves when the player waits no longer. */
  readonly left: Promise<void>;
  hasLeft: boolean;
}

let current: Placement | null = null;
let leave = () => {};

/** Nothing while another placement or its referral is under way: the press is then ignored. */
export function takePlacementLock(): Placement | null {
  if (current) return null;
  const left = new Promise<void>((resolve) => (leave = resolve));
  current = {
    startedAt: platformNow(),
    pressedAt: performance.now(),
    player: playerScope.mark(),
    left,
    hasLeft: false,
  };
  return current;
}

/** Gives a silent service up: its answer counts as lost, and the player hears of the bet once it is found. */
export function stopWaitingForBet(): void {
  if (current) current.hasLeft = true;
  leave();
}

/** Asked after each wait: a placement that has ended must not touch the next one. */
export const isUnderWay = (placement: Placement): boolean => current === placement;

export const isPlacementLocked = (): boolean => current !== null;

export const resetPlacementLock = (): void => {
  current = null;
};
