/*
 * Asks for, checks on and opens year-end summaries through one win-loss address, built from the
 * jurisdiction, the API universe and the player. The status answer passes through the schema, so
 * the views get either a known status or an error.
 */
import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, pathSegment, ResponseNotOKError } from '@varantis/core-networking';
import { IdSchema, TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';
import { openPdf } from '../openDocument/openPdf';
import { getJson } from '../service/getJson';

/**
 * Whole cents or null. A bad value such as "12" or 12.5 becomes null instead of failing the whole
 * report, and the page then shows that one total as unknown.
 */
const Cents = z.int().nullish().catch(null);

/** The status decides. Nothing beside it may keep a player from their statement. */
export const YearEndSummaryReportSchema = z.object({
  status: z.enum(['not_requested', 'in_progress', 'completed', 'errored']),
  requestedAt: TimeSchema.optional(),
  /** Of the finished document. */
  win_loss_id: IdSchema.nullish().catch(null),
  statement: z
    .object({ amount_deposited: Cents, amount_withdrawn: Cents, amount_wagered: Cents, amount_won: Cents })
    .nullish(),
});

export type YearEndSummaryReport = z.infer<typeof YearEndSummaryReportSchema>;

const base = (jurisdictionCode: string, playerId: string) =>
  `${getGlobalPamBaseUrl(jurisdictionCode)}/win-loss/1/${getCurrentApiUniverse() ?? ''}/${pathSegment(playerId)}`;

/** `key` is the year. */
export async function fetchYearEndSummaryStatus(
  jurisdictionCode: string,
  playerId: string,
  key: string,
): Promise<YearEndSummaryReport> {
  try {
    return await getJson(`${base(jurisdictionCode, playerId)}/${pathSegment(key)}`, YearEndSummaryReportSchema);
  } catch (thrown) {
    // A 404 is an ordinary answer here, meaning that nothing was requested for that year. All
    // other errors go on to the caller.
    if (thrown instanceof ResponseNotOKError && thrown.response.status === 404) return { status: 'not_requested' };
    throw thrown;
  }
}

/**
 * The year travels in the body here, while the status call has it in the path.
 */
export async function requestYearEndSummary(jurisdictionCode: string, playerId: string, year: number): Promise<void> {
  await ApiGatewayClient.post(base(jurisdictionCode, playerId), JSON.stringify({ year }));
}

/** Opens the document on the device. */
export const fetchYearEndSummaryPdf = (jurisdictionCode: string, playerId: string, documentId: string) =>
  openPdf(`${base(jurisdictionCode, playerId)}/${pathSegment(documentId)}`, documentId);
