import type { Account } from '../../world/player';
import type { World } from '../../world/world';
import { historyOf, type HistoryRow } from './historyRows';

const secondsOf = (time: string) => time.slice(0, 19);

/** What went in and out of an account in a span of time, whose ends are ISO times. */
export function totalsOf(world: World, account: Account, { from = '', to = '9' }: { from?: string; to?: string } = {}) {
  const rows = historyOf(world, account).filter(
    ({ transactionDateTime }) =>
      secondsOf(transactionDateTime) >= secondsOf(from) && secondsOf(transactionDateTime) < secondsOf(to),
  );
  const sum = (...types: HistoryRow['transactionType'][]) =>
    rows.filter(({ transactionType }) => types.includes(transactionType)).reduce((all, { amount }) => all + amount, 0);
  return {
    depositedCents: sum('Deposit'),
    withdrawnCents: 0 - sum('Withdrawal', 'WithdrawalPending', 'WithdrawalCancelled', 'Refund'),
    stakedCents: 0 - sum('BetPlaced', 'BetCancelled', 'BetTax', 'BetTaxCancelled'),
    wonCents: sum('BetSettled'),
  };
}
