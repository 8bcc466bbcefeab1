import { getMovingLinePrice, type BetslipMovingLines } from '@varantis/betslip-data/bets';
import type { BetslipPrice, StraightModel } from '@varantis/betslip-data/store';
import { lineForSide } from '@varantis/sportsbook-shared/odds';
import { getDecimalOdds, normalizePrice } from '@varantis/ui/sbk/Odds';

export interface LineOffer {
  /** In the selection's own terms. */
  line: number;
  price: BetslipPrice;
}

type Lines = StraightModel['movingLinesData'] | BetslipMovingLines;

/** The lines that a selection can be moved to, from the lowest to the highest, each at its own side's price. */
export function activeLines(movingLines: Lines, selectionType: string): LineOffer[] {
  if (movingLines?.active === false || movingLines?.display === false) return [];
  return (movingLines?.linePrices ?? [])
    .filter(({ active, display }) => active !== false && display !== false)
    .flatMap((linePrice) => {
      const line = lineForSide(selectionType, linePrice.line);
      const price = getMovingLinePrice({ linePrices: [linePrice] }, line, selectionType)?.selections[0]?.price;
      return price && getDecimalOdds(price) > 0 ? { line, price: normalizePrice(price) } : [];
    })
    .sort((a, b) => a.line - b.line);
}

/** The line itself or, once it has closed, its neighbour. */
export const closestLine = (lines: readonly LineOffer[], wanted = 0): LineOffer | undefined =>
  lines.reduce<LineOffer | undefined>(
    (best, offer) => (best && Math.abs(best.line - wanted) <= Math.abs(offer.line - wanted) ? best : offer),
    undefined,
  );
