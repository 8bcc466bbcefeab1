import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';
import { IdSchema, listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';
import { getJson } from '../service/getJson';

const Cents = z.int();

/** A prize that is reported to the tax authority. Amounts are in cents. */
export const TrwRecordSchema = z.object({
  id: IdSchema,
  /** As it is shown. */
  timestamp: z.object({ time: z.string() }),
  gameName: z.string(),
  walletTransactionId: IdSchema,
  wagerAmount: Cents.nullish(),
  winnings: z.object({ gross: Cents, net: Cents }),
  withholdings: z.object({ federal: Cents, state: Cents }),
  /** "VOID" has no tax form, "PendingDebtCheck" is not paid out yet. Others are only shown. */
  status: z.string(),
});

export type TrwRecord = z.infer<typeof TrwRecordSchema>;

const PrizesSchema = z.object({ trws: listOf(TrwRecordSchema).nullish() }).nullish();
export const TrwByDateSchema = z.object({ sports: PrizesSchema, igaming: PrizesSchema });

export const TrwLastSeenSchema = z.object({ hasNewTRW: z.boolean() });

/** A day with prizes, and how many. */
const TrwDaySchema = z.object({ date: z.iso.date(), count: z.int(), grossWinnings: Cents });
export const TrwSummarySchema = z.union([
  listOf(TrwDaySchema),
  z.object({ summary: listOf(TrwDaySchema).nullish() }).transform(({ summary }) => summary ?? []),
]);

/** Of all calls about these winnings. */
export const winningsBaseUrl = (jurisdictionCode: string) =>
  `${getRegionPamBaseUrl(jurisdictionCode)}/tax-reportable-winnings`;

/** The prizes of a calendar day ("2025-03-05"). */
export async function fetchTRWByDate(jurisdictionCode: string, date: string) {
  const url = `${winningsBaseUrl(jurisdictionCode)}/v2/trw?on=${encodeURIComponent(date)}`;
  const { sports, igaming } = await getJson(url, TrwByDateSchema);
  return { sportsbookTRWs: sports?.trws ?? [], igamingTRWs: igaming?.trws ?? [] };
}

export const fetchTRWRecords = (jurisdictionCode: string): Promise<TrwRecord[]> =>
  getJson(`${winningsBaseUrl(jurisdictionCode)}/trw`, listOf(TrwRecordSchema).catch([]));

/** Whether there are prizes that the player has not been told of. */
export const fetchTRWLastSeen = (jurisdictionCode: string) =>
  getJson(`${winningsBaseUrl(jurisdictionCode)}/trw/last-seen`, TrwLastSeenSchema);

export async function patchTRWLastSeen(jurisdictionCode: string): Promise<void> {
  await ApiGatewayClient.patch(`${winningsBaseUrl(jurisdictionCode)}/trw/last-seen`);
}

/** The days with prizes, of a span that includes both its ends. */
export const fetchTRWSummary = (jurisdictionCode: string, from: string, to: string) =>
  getJson(`${winningsBaseUrl(jurisdictionCode)}/v2/trw/summary?${new URLSearchParams({ from, to })}`, TrwSummarySchema);
