import { returnOf } from '../sports/prices';
import type { Bet, BetLeg, Ticket } from './Bet';
import { centsFor, returnsOf, type Outcome } from './pricing';

/** A leg that is still open counts as won. */
export const outcomeOf = ({ result = 'won' }: BetLeg): Outcome => (result === 'push' ? 'void' : result);

/** A boost is worth less when a leg was void, as the profit is. */
function boostOf({ boost, lines, stakePerLineCents, price, stakeCents }: Ticket, returnsCents: number): number {
  if (!boost) return 0;
  const fullProfitCents = centsFor(stakePerLineCents, returnOf(price) * lines) - stakeCents;
  return Math.min(boost.extraCents, Math.round((boost.extraCents * (returnsCents - stakeCents)) / fullProfitCents));
}

/** What a decided bet pays. */
export function settlementOf(bet: Ticket): { status: Bet['status']; payoutCents: number; isRefund: boolean } {
  const returnsCents = centsFor(bet.stakePerLineCents, returnsOf(bet, outcomeOf));
  const payoutCents = bet.paidBy === 'freeBet' ? Math.max(0, returnsCents - bet.stakeCents) : returnsCents;
  if (bet.legs.every((leg) => outcomeOf(leg) === 'void')) {
    const status = bet.legs.some(({ result }) => result === 'push') ? 'push' : 'void';
    return { status, payoutCents, isRefund: true };
  }
  if (payoutCents === 0) return { status: 'lost', payoutCents, isRefund: false };
  return { status: 'won', payoutCents: payoutCents + boostOf(bet, returnsCents), isRefund: false };
}
