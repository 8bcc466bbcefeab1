import type { Bets } from '../store/betslipStore';
import type { BetslipSegment, StraightModel } from '../store/models';

/**
 * The betslip says which suspended selections the quote has left out of a parlay, and shows the price of the
 * others. Only a suspension that came after the quote stops the bet.
 */
function withoutLeftOut({ straights, parlays }: Bets): StraightModel[] {
  const quoted = new Set(
    parlays
      .filter(({ wager }) => wager > 0)
      .flatMap(({ legs }) => (legs ?? []).filter(({ included }) => included))
      .map(({ selectionId }) => selectionId),
  );
  return straights.filter(({ isSuspended, selectionId }) => !isSuspended || quoted.has(selectionId));
}

/**
 * What the check before a placement looks at: bets of other segments must not fail it. Parlays look up
 * their legs among the straights.
 */
export function buildValidationSnapshot(snapshot: Bets, segment?: BetslipSegment): Bets {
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
