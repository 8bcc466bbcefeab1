/*
 * Turns a group of tickets into a list of reasons why the player can't pay for them together.
 * Nothing is charged or marked as used, and nothing is thrown. `Book` throws a `BetRefused` when
 * the list isn't empty, both on placement and when a referral is accepted.
 */
import type { FreeBet } from '../bonuses/Bonuses';
import type { Account } from '../player';
import { sum } from '../sports/dice';
import type { World } from '../world';
import type { Problem, Ticket } from './Bet';

/** Of one bet, over all its lines. */
export const LIMITS = { minStakeCents: 10, maxStakeCents: 500_000, maxWinCents: 25_000_000 };

/**
 * Both stake limits are inclusive: 10 and 500,000 cents pass. Only the first breach is reported.
 */
function limitOf({ stakeCents, potentialReturnsCents }: Ticket): string | undefined {
  if (stakeCents < LIMITS.minStakeCents) return 'The stake is below the minimum';
  if (stakeCents > LIMITS.maxStakeCents) return 'The stake is above the maximum';
  return potentialReturnsCents > LIMITS.maxWinCents ? 'The bet could win more than the maximum' : undefined;
}

/** Each free bet pays for one bet, and for all of its stake. */
export function freeBetProblems(owned: readonly FreeBet[], tickets: readonly Ticket[]): Problem[] {
  // A copy, because each match is taken out below. A second ticket with the same free bet then
  // finds nothing and is refused.
  const left = [...owned];
  return tickets.flatMap(({ paidBy, freeBetId, stakeCents }, bet): Problem[] => {
    if (paidBy !== 'freeBet') return [];
    const index = left.findIndex(({ id, amountCents }) => id === freeBetId && amountCents === stakeCents);
    if (index >= 0) left.splice(index, 1);
    return index < 0 ? [{ reason: 'bonus', message: 'This Bonus Bet is no longer available', bet }] : [];
  });
}

/** Why the player can't pay for all of these bets together. */
export function paymentProblems({ ledger, limits, bonuses }: World, account: Account, tickets: Ticket[]): Problem[] {
  const problems = tickets.flatMap((ticket, bet): Problem[] => {
    const message = limitOf(ticket);
    return message ? [{ reason: 'limit', message, bet }] : [];
  });
  const due = (paidBy: Ticket['paidBy']) =>
    sum(tickets.map((ticket) => (ticket.paidBy === paidBy ? ticket.stakeCents : 0)));

  // Stakes that aren't cash stay in as 0, so that positions still match those of the tickets.
  const cashStakes = tickets.map(({ paidBy, stakeCents }) => (paidBy === 'cash' ? stakeCents : 0));
  problems.push(
    ...limits.betProblems(account, cashStakes).map((problem) => ({ reason: 'limit' as const, ...problem })),
  );

  problems.push(...freeBetProblems(bonuses.freeBetsOf(account), tickets));
  for (const { campaignId, usesLeft } of bonuses.boostsOf(account)) {
    // With one use left, two tickets on the same campaign are one too many.
    if (tickets.filter(({ boost }) => boost?.campaignId === campaignId).length <= usesLeft) continue;
    problems.push({ reason: 'bonus', message: 'This bonus can’t be used on so many bets' });
  }

  const owned = ledger.balanceCents(account);
  const tax = sum(tickets.map(({ taxCents }) => taxCents));
  // Tax is due in cash even when the stake isn't: a 1000 cash stake plus 25 tax on a free bet
  // needs 1025.
  if (owned.cash < due('cash') + tax || owned.credits < due('credits')) {
    problems.push({ reason: 'funds', message: 'You do not have enough funds' });
  }
  return problems;
}
