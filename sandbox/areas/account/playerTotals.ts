/*
 * Sums an account's money over a span, taking payments and bets from historyOf by row type and
 * casino play from the casino's own rounds.
 */
import { isoTime } from '../../world/clock';
import type { Account } from '../../world/player';
import { sum as total } from '../../world/sports/dice';
import type { World } from '../../world/world';
import { historyOf, type HistoryRow } from './historyRows';

const secondsOf = (time: string) => time.slice(0, 19);

/** What went in and out of an account in a span of time, whose ends are ISO times. Bets and casino rounds count alike. */
export function totalsOf(world: World, account: Account, { from = '', to = '9' }: { from?: string; to?: string } = {}) {
  // The start belongs to the span and the end doesn't, so adjoining spans share no row. The
  // defaults '' and '9' sort before and after present-day ISO times.
  const isIn = (time: string) => secondsOf(time) >= secondsOf(from) && secondsOf(time) < secondsOf(to);
  const rows = historyOf(world, account).filter(({ transactionDateTime }) => isIn(transactionDateTime));
  const sum = (...types: HistoryRow['transactionType'][]) =>
    rows.filter(({ transactionType }) => types.includes(transactionType)).reduce((all, { amount }) => all + amount, 0);
  const rounds = world.casino.roundsOf(account).filter(({ at }) => isIn(isoTime(at)));
  // Outgoing rows are negative, so subtracting from 0 makes them positive; unlike a unary minus,
  // it gives 0 rather than -0 for no rows.
  return {
    depositedCents: sum('Deposit'),
    withdrawnCents: 0 - sum('Withdrawal', 'WithdrawalPending', 'WithdrawalCancelled', 'Refund'),
    stakedCents:
      0 -
      sum('BetPlaced', 'BetCancelled', 'BetTax', 'BetTaxCancelled') +
      total(rounds.map(({ stakeCents }) => stakeCents)),
    wonCents: sum('BetSettled') + total(rounds.map(({ winCents }) => winCents)),
  };
}
