import { betslipStore$ } from '../store/betslipStore';
import type { BetslipSegment, ParlayModel, RoundRobinModel, StraightModel, TeaserModel } from '../store/models';

/** The betslip at the moment of a press. */
export interface PlacementSnapshot {
  straights: StraightModel[];
  parlays: ParlayModel[];
  roundRobins: RoundRobinModel[];
  teaser?: TeaserModel;
}

export const takeSnapshot = (): PlacementSnapshot => ({
  straights: betslipStore$.straights.peek(),
  parlays: betslipStore$.parlays.peek(),
  roundRobins: betslipStore$.roundRobins.peek(),
  teaser: betslipStore$.teaser.peek(),
});

/**
 * The betslip says which suspended selections the quote has left out of a parlay, and shows the price of the
 * others. Only a suspension that came after the quote stops the bet.
 */
function withoutLeftOut({ straights, parlays }: PlacementSnapshot): StraightModel[] {
  const quoted = new Set(
    parlays
      .filter(({ wager }) => wager > 0)
      .flatMap(({ legs }) => (legs ?? []).filter(({ included }) => included !== false))
      .map(({ selectionId }) => selectionId),
  );
  return straights.filter(({ isSuspended, selectionId }) => !isSuspended || quoted.has(selectionId));
}

/**
 * What the check before a placement looks at: bets of other segments must not fail it. Parlays look up
 * their legs among the straights.
 */
export function buildValidationSnapshot(snapshot: PlacementSnapshot, segment?: BetslipSegment): PlacementSnapshot {
  const { straights, parlays, roundRobins, teaser } = snapshot;
  const none = { straights: [], parlays: [], roundRobins: [], teaser: undefined };
  switch (segment) {
    case 'straight':
      return { ...none, straights };
    case 'parlay':
      return { ...none, straights: withoutLeftOut(snapshot), parlays };
    case 'roundRobins':
      return { ...none, roundRobins };
    case 'teasers':
      return { ...none, teaser };
    default:
      return snapshot;
  }
}
