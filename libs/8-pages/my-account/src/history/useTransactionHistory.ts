import { useInfiniteQuery, type InfiniteData } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { useApiUniverse, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { reportAndRethrow } from '../service/reportFailure';
import type { TransactionHistoryTab } from './filterTypes';
import {
  fetchTransactionHistory,
  toHistoryTime,
  type Transaction,
  type TransactionHistoryPage,
} from './transactionHistoryApi';

const KEY = ['transaction-history'];
playerScope.register({ name: 'transaction history', keys: [KEY] });

interface PageStart {
  page: number;
  transactionDateTime?: string;
}

/** Pages of a day's payments end with an empty one, those of casino rounds with a null cursor. */
export function nextPageOf(tab: TransactionHistoryTab, last: TransactionHistoryPage): PageStart | undefined {
  if (tab === 'Casino')
    return last.paginationDateTime ? { page: 1, transactionDateTime: last.paginationDateTime } : undefined;
  return last.transactions.length > 0 ? { page: last.page + 1 } : undefined;
}

interface ListedTransaction extends Transaction {
  key: string;
}

/**
 * A transaction that happens between two requests moves all older ones down, some of them to the next page again.
 * Within a page every row counts: one id may stand for several, such as two stakes of one casino round.
 */
export function rowsOf({ pages }: Pick<InfiniteData<TransactionHistoryPage>, 'pages'>): ListedTransaction[] {
  const rows = new Map<string, ListedTransaction>();
  for (const { transactions } of pages) {
    const alike = new Map<string, number>();
    for (const row of transactions) {
      const content = [row.transactionId, row.transactionType, row.transactionDateTime, row.amountCents].join(' ');
      const count = (alike.get(content) ?? 0) + 1;
      alike.set(content, count);
      const key = `${content} ${count}`;
      rows.set(key, { ...row, key });
    }
  }
  return [...rows.values()];
}

export function useTransactionHistory(tab: TransactionHistoryTab, range: { start: Date; end: Date }) {
  const playerId = useUser().user?.id ?? '';
  const { jurisdictionCode } = useCurrentJurisdiction();
  const universe = useApiUniverse();
  const from = toHistoryTime(range.start);
  const to = toHistoryTime(range.end);
  return useInfiniteQuery({
    queryKey: [...KEY, tab, from, to, jurisdictionCode, playerId],
    queryFn: ({ pageParam }) => {
      if (!jurisdictionCode) throw new Error('Jurisdiction required');
      if (!universe) throw new Error('Universe required');
      return fetchTransactionHistory({ jurisdictionCode, universe, playerId, tab, from, to, ...pageParam }).catch(
        reportAndRethrow('transaction_history.fetch_error'),
      );
    },
    enabled: Boolean(playerId && jurisdictionCode && universe),
    initialPageParam: { page: 1 } as PageStart,
    getNextPageParam: (last) => nextPageOf(tab, last),
    select: rowsOf,
    staleTime: 0,
    gcTime: 0,
    retry: false,
    // It would ask for every loaded page again, one after another.
    refetchOnWindowFocus: false,
  });
}
