import type { BetLeg, BetModelLeg, StraightModel } from '../models';

type Maybe<T> = T | null | undefined;

/** Groups without legs are dropped. */
export const keepLegRefs = (betLegs: readonly BetLeg[], isKept: (selectionId: string) => boolean): BetLeg[] =>
  betLegs
    .map((betLeg) => ({ ...betLeg, legRefs: betLeg.legRefs.filter(isKept) }))
    .filter(({ legRefs }) => legRefs.length > 0);

export const deriveParlayIsSuspended = (legs: Maybe<readonly BetModelLeg[]>): boolean =>
  !!legs?.length && legs.every(({ isSuspended }) => isSuspended);
