import { type Bet, getSlipSymbol } from '@varantis/betslip-data/store';
import { bonusIcon } from '../offers/offers';

/** How a to-win field shows a boost: its mark, and the win without it where that is another. */
export const boostFields = ({ selectedBonus, originalPayout = 0, payout }: Bet) => ({
  icon: selectedBonus ? bonusIcon(selectedBonus) : undefined,
  note:
    originalPayout > 0 && originalPayout !== payout ? `Was ${getSlipSymbol()}${originalPayout.toFixed(2)}` : undefined,
});
