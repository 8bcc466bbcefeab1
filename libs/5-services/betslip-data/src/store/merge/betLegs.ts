import type { BetLeg, BetModelLeg, StraightModel } from '../models';

type Maybe<T> = T | null | undefined;

/** Groups without legs are dropped. */
export const keepLegRefs = (betLegs: readonly BetLeg[], isKept: (selectionId: string) => boolean): BetLeg[] =>
  betLegs
    .map((betLeg) => ({ ...betLeg, legRefs: betLeg.legRefs.filter(isKept) }))
    .filter(({ legRefs }) => legRefs.length > 0);

/** The groups with only the legs that count in the parlay. */
export function getIncludedOnlyBetLegs(betLegs: Maybe<BetLeg[]>, legs: Maybe<readonly BetModelLeg[]>): Maybe<BetLeg[]> {
  if (!betLegs || !legs) return betLegs;
  const included = new Set(legs.filter((leg) => leg.included).map(({ selectionId }) => selectionId));
  return keepLegRefs(betLegs, (selectionId) => included.has(selectionId));
}

/** Without the plain groups whose selections are all suspended. */
export function filterBetLegsForSuperParlay(betLegs: readonly BetLeg[], straights: readonly StraightModel[]): BetLeg[] {
  const suspended = new Set(straights.filter(({ isSuspended }) => isSuspended).map(({ selectionId }) => selectionId));
  return betLegs.filter(({ type, legRefs }) => type !== 'standard' || legRefs.some((ref) => !suspended.has(ref)));
}

export const deriveParlayIsSuspended = (legs: Maybe<readonly BetModelLeg[]>): boolean =>
  !!legs?.length && legs.every(({ isSuspended }) => isSuspended);
