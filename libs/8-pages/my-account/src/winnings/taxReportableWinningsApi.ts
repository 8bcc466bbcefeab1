import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';
import { IdSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';
import { getJson } from '../service/getJson';

/** One that the service doesn't know is no zero. */
const Cents = z.int().nullish();
const text = z
  .string()
  .nullish()
  .transform((value) => value ?? '');

/** A prize that is reported to the tax authority. Amounts are in cents. */
export const TrwRecordSchema = z.object({
  id: IdSchema,
  /** As it is shown. */
  timestamp: z.object({ time: text }),
  gameName: text,
  walletTransactionId: IdSchema,
  wagerAmount: Cents,
  winnings: z.object({ gross: Cents, net: Cents }),
  withholdings: z.object({ federal: Cents, state: Cents }),
  /** "VOID" has no tax form, "PendingDebtCheck" is not paid out yet. Others are only shown. */
  status: z.string(),
});

export type TrwRecord = z.infer<typeof TrwRecordSchema>;

// A prize that can't be read fails the whole list: without it the page would say that there is nothing to declare.
const PrizesSchema = z.object({ trws: z.array(TrwRecordSchema).nullish() }).nullish();
export const TrwByDateSchema = z.object({ sports: PrizesSchema, igaming: PrizesSchema });

export const TrwLastSeenSchema = z.object({ hasNewTRW: z.boolean() });

/** A day with prizes, and how many. */
const TrwDaySchema = z.object({ date: z.iso.date(), count: z.int(), grossWinnings: Cents });
export const TrwSummarySchema = z.union([
  z.array(TrwDaySchema),
  z.object({ summary: z.array(TrwDaySchema).nullish() }).transform(({ summary }) => summary ?? []),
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
  getJson(`${winningsBaseUrl(jurisdictionCode)}/trw`, z.array(TrwRecordSchema).catch([]));

/** Whether there are prizes that the player has not been told of. */
export const fetchTRWLastSeen = (jurisdictionCode: string) =>
  getJson(`${winningsBaseUrl(jurisdictionCode)}/trw/last-seen`, TrwLastSeenSchema);

export async function patchTRWLastSeen(jurisdictionCode: string): Promise<void> {
  await ApiGatewayClient.patch(`${winningsBaseUrl(jurisdictionCode)}/trw/last-seen`);
}

/** The days with prizes, of a span that includes both its ends. */
export const fetchTRWSummary = (jurisdictionCode: string, from: string, to: string) =>
  getJson(`${winningsBaseUrl(jurisdictionCode)}/v2/trw/summary?${new URLSearchParams({ from, to })}`, TrwSummarySchema);
