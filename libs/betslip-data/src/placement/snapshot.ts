import { betslipStore$ } from '../store/betslipStore';
import type { BetslipSegment, ParlayModel, RoundRobinModel, StraightModel, TeaserModel } from '../store/models';
import { selectParlays } from '../store/selectors';

/** The betslip at the moment of a press. */
export interface PlacementSnapshot {
  straights: StraightModel[];
  /** Each once, the super parlay first. */
  parlays: ParlayModel[];
  roundRobins: RoundRobinModel[];
  teaser?: TeaserModel;
}

export const takeSnapshot = (): PlacementSnapshot => ({
  straights: betslipStore$.straights.peek(),
  parlays: selectParlays({ parlays: betslipStore$.parlays.peek(), superParlay: betslipStore$.superParlay.peek() }),
  roundRobins: betslipStore$.roundRobins.peek(),
  teaser: betslipStore$.teaser.peek(),
});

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
      return { ...none, straights, parlays };
    case 'roundRobins':
      return { ...none, roundRobins };
    case 'teasers':
      return { ...none, teaser };
    default:
      return snapshot;
  }
}
