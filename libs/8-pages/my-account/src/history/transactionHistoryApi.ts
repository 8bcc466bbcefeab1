/*
 * Fetches one page of transactions and brings two kinds of answers into one shape. Casino rounds
 * come in dollars and continue from a time given in the answer, while Wallet and Sports come in
 * whole cents and are counted by page number. Callers get `amountCents` and need not know which
 * kind it was.
 */
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { pathSegment } from '@varantis/core-networking';
import { DollarsSchema, historyOf, IdSchema, TimeSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { dollarsToCents } from '@varantis/platform';
import { z } from 'zod';
import { getJson } from '../service/getJson';
import { getDefaultActionString, type TransactionHistoryTab } from './filterTypes';

/**
 * The fields that both answers share. An unreadable description turns into null, so it does not
 * cost the player the whole row.
 */
const RowSchema = z.object({
  transactionId: IdSchema,
  /** A key of the tab's filter table. */
  transactionType: z.string(),
  transactionDateTime: TimeSchema,
  description: z.string().nullish().catch(null),
});

export const TransactionListSchema = historyOf(
  RowSchema.extend({ amount: WholeNumberSchema.pipe(z.int()).describe('in cents') }),
);

export const CasinoTransactionsSchema = z.object({
  dataset: historyOf(
    RowSchema.extend({ amount: DollarsSchema.describe('in dollars'), supplier: z.string().nullish().catch(null) }),
  ).nullish(),
  paginationDateTime: z.string().nullish(),
});

export interface Transaction extends z.infer<typeof RowSchema> {
  /**
   * Signed: 2500 is $25.00 coming in, and a stake of $19.99 is -1999.
   */
  amountCents: number;
  /** Of a casino round: the studio behind the game. */
  supplier?: string | null;
}

export interface TransactionHistoryPage {
  transactions: Transaction[];
  /** Where the next page of casino transactions begins; null after the last. */
  paginationDateTime: string | null;
  /**
   * The number from the request, handed back so that the next one can be worked out from it. For
   * casino rounds it is not part of the query.
   */
  page: number;
}

interface HistoryRequest {
  jurisdictionCode: string;
  playerId: string;
  universe: string;
  tab: TransactionHistoryTab;
  from: string;
  to: string;
  page?: number;
  perPage?: number;
  /**
   * Used for casino rounds alone: the `paginationDateTime` of the page before. Left out, the list
   * starts at its beginning.
   */
  transactionDateTime?: string;
}

/** "2025-03-01T05:00:00+00:00": the service reads whole seconds only. */
export const toHistoryTime = (time: Date): string => time.toISOString().replace(/\.\d+Z$/, '+00:00');

export async function fetchTransactionHistory(request: HistoryRequest): Promise<TransactionHistoryPage> {
  const { jurisdictionCode, playerId, universe, tab, from, to, page = 1, perPage = 25, transactionDateTime } = request;
  const base = `${getRegionPamBaseUrl(jurisdictionCode)}/ui-gateway/transaction-history/api`;

  if (tab === 'Casino') {
    const query = new URLSearchParams({ from, to, pageSize: String(perPage) });
    if (transactionDateTime) query.set('transactionDateTime', transactionDateTime);
    // A missing `dataset` counts as a page without rows, and a missing `paginationDateTime`
    // becomes null, which ends the paging.
    const answer = await getJson(`${base}/v1/player/igaming?${query}`, CasinoTransactionsSchema);
    return {
      transactions: (answer.dataset ?? []).map(({ amount, ...row }) => ({
        ...row,
        amountCents: dollarsToCents(amount),
      })),
      paginationDateTime: answer.paginationDateTime ?? null,
      page,
    };
  }

  const query = new URLSearchParams({
    from,
    to,
    page: String(page),
    perPage: String(perPage),
    action: getDefaultActionString(tab),
  });
  // Both values are encoded, so a slash within one cannot change the path.
  const player = `${pathSegment(universe)}/player/${pathSegment(playerId)}`;
  // The amounts are cents already and are renamed without conversion.
  const rows = await getJson(`${base}/v0/${player}/?${query}`, TransactionListSchema);
  return {
    transactions: rows.map(({ amount, ...row }) => ({ ...row, amountCents: amount })),
    paginationDateTime: null,
    page,
  };
}
