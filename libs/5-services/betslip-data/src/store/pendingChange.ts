import { getPriceMove } from '@varantis/ui/sbk/Odds';

import { betslipStore$, setPendingPriceOrLineChange } from './betslipStore';
import type { ModelChangeReason, StraightModel } from './models';
import { placeWagerStore$, shouldAutoAcceptOddsChange } from './placeWagerStore';
import { patchStraight } from './straights';

type Terms = NonNullable<StraightModel['agreed']>;

/** What the player has to be asked about. Their preference speaks of odds only: a new line is always asked about. */
function findChange({ odds, line, requestedLine }: StraightModel, agreed: Terms): ModelChangeReason | null {
  const isSameLine = requestedLine != null || agreed.line == null || line === agreed.line;
  const direction = getPriceMove(odds ?? {}, agreed.odds);
  const isAccepted = shouldAutoAcceptOddsChange(betslipStore$.oddsPreference.peek(), direction) === true;
  if (isSameLine) return isAccepted ? null : 'oddsChanged';
  return direction === 'none' ? 'lineChange' : 'lineAndOddsChanged';
}

/**
 * Called after a selection's price or line may have moved, with the selection as it was before. Asks the
 * player to accept what differs from the terms that they last agreed to, and takes the question back when
 * those have returned.
 */
export function notePriceOrLineChange(before: StraightModel): void {
  const agreed = before.agreed ?? { odds: before.odds, line: before.line };
  patchStraight(before.selectionId, (after) => {
    const modelChangeReason = findChange(after, agreed);
    if (modelChangeReason) return { agreed, modelChangeReason };
    return before.agreed && { agreed: undefined, modelChangeReason: null };
  });
  const isWaiting = betslipStore$.straights.peek().some((straight) => straight.agreed);
  // What a placement was refused for may be the price of a whole parlay: that question stays until it is answered.
  if (isWaiting || placeWagerStore$.autoAcceptState.peek() === null) setPendingPriceOrLineChange(isWaiting);
}

/** Whatever has moved is agreed to. */
export function agreeToChanges(): void {
  const { straights } = betslipStore$;
  straights.set(
    straights.peek().map((straight) =>
      straight.modelChangeReason || straight.agreed
        ? {
            ...straight,
            agreed: undefined,
            modelChangeReason: null,
            priceChangeDirection: 'none' as const,
            previousOdds: undefined,
          }
        : straight,
    ),
  );
  setPendingPriceOrLineChange(false);
  placeWagerStore$.autoAcceptState.set(null);
}
