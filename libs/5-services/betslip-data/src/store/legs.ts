import { batch } from '@varantis/state';
import { normalizePrice } from '@varantis/ui/sbk/Odds';

import { betslipStore$ } from './betslipStore';
import { deriveParlayIsSuspended, keepLegRefs } from './merge/betLegs';
import type { BetLeg, BetModelLeg, BetslipPrice, ParlayModel, StraightModel } from './models';

// The legs of the bets that are built from several selections. Between two quotes they follow the straights.

type Legs = readonly BetModelLeg[] | null | undefined;

/**
 * Takes the legs of removed selections out of all bets, and marks the suspended ones. Called without the
 * removed ids, legs whose selection is not on the betslip stay.
 */
export function syncAllLegsFromStraights(
  straights: readonly StraightModel[],
  removedIds: readonly string[] = [],
): void {
  const suspended = new Map(straights.map(({ selectionId, isSuspended }) => [selectionId, isSuspended]));
  const isKept = (selectionId: string) => !removedIds.includes(selectionId);
  const sync = <L extends Legs>(legs: L) =>
    legs
      ?.filter(({ selectionId }) => isKept(selectionId))
      .map((leg) => ({ ...leg, isSuspended: suspended.get(leg.selectionId) ?? leg.isSuspended })) ?? legs;

  const syncParlay = (parlay: ParlayModel): ParlayModel => {
    const legs = sync(parlay.legs) as BetModelLeg[];
    // A parlay that is no longer on offer stays suspended, whatever its legs do.
    const isWithdrawn = parlay.isSuspended === true && parlay.bettable === false;
    return {
      ...parlay,
      legs,
      betLegs: parlay.betLegs && keepLegRefs(parlay.betLegs, isKept),
      isSuspended: isWithdrawn || deriveParlayIsSuspended(legs),
    };
  };

  const { parlays, roundRobins, teaser } = betslipStore$;
  batch(() => {
    parlays.set(parlays.peek().map(syncParlay));
    roundRobins.set(roundRobins.peek().map((bet) => ({ ...bet, legs: sync(bet.legs) as BetModelLeg[] })));
    const shown = teaser.peek();
    if (shown) {
      const legs = sync(shown.legs) as BetModelLeg[];
      // Unlike a parlay it is never priced without one of its legs.
      teaser.set({ ...shown, legs, isSuspended: legs?.some(({ isSuspended }) => isSuspended) ?? false });
    }
  });
}

/**
 * A selection's new price, for the parlay groups that consist of it alone. What a whole parlay pays is for
 * the next quote to say.
 */
export function updateBetLegsPriceFromDiffusion(selectionId: string, odds: BetslipPrice): void {
  const isOwnGroup = ({ legRefs }: BetLeg) => legRefs.length === 1 && legRefs[0] === selectionId;
  const priced = (parlay: ParlayModel): ParlayModel =>
    parlay.betLegs?.some(isOwnGroup)
      ? {
          ...parlay,
          betLegs: parlay.betLegs.map((betLeg) =>
            isOwnGroup(betLeg) ? { ...betLeg, price: normalizePrice(odds) } : betLeg,
          ),
        }
      : parlay;

  const { parlays } = betslipStore$;
  const before = parlays.peek();
  const after = before.map(priced);
  if (after.some((parlay, index) => parlay !== before[index])) parlays.set(after);
}
