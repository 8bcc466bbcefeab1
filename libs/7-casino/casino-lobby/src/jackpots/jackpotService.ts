/*
 * Asks the jackpot service for amounts and checks the shape of the answer before handing it on. A
 * failure is reported here, with a context that fits its kind, and then thrown, so that the caller
 * decides about another try.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import type { JackpotReference } from './topics';

const JackpotApiResultSchema = z.object({
  jackpotId: z.string(),
  gameSupplierId: z.string(),
  /** In dollars, as a decimal number. */
  jackpotValue: z.string(),
  currencyCode: z.string(),
  supplierCommStatus: z.string().nullable(),
  jackpotType: z.string().nullable(),
  jackpotName: z.string().nullable(),
  lastReceivedFromSupplier: z.union([z.string(), z.number()]).nullable(),
  gameIds: z.array(z.string()),
  hotness: z.number().nullable(),
  secondsLeftToHit: z.number().nullable(),
  status: z.string(),
  errorMsg: z.string().nullish(),
});

/**
 * Amounts pass as text, even an empty one; the poller turns them into numbers and sorts out those
 * that are none.
 */
export const JackpotApiResponseSchema = z.object({
  jackpots: listOf(JackpotApiResultSchema),
  responseTimestamp: z.string().nullish(),
});
export type JackpotApiResponse = z.infer<typeof JackpotApiResponseSchema>;

class CasinoJackpotsError extends Error {
  override name = 'CasinoJackpotsError';
}

export interface JackpotService {
  fetchJackpots: (references: readonly JackpotReference[]) => Promise<JackpotApiResponse>;
}

const JSON_HEADERS = { 'Content-Type': 'application/json', Accept: 'application/json' };

export class JackpotEngineHttpService implements JackpotService {
  constructor(
    private readonly apiBaseUrl: string,
    private readonly jurisdiction: string,
  ) {}

  /**
   * Rejects on every failure and never resolves with an empty answer, as the polling query retries
   * only what was thrown.
   */
  async fetchJackpots(references: readonly JackpotReference[]): Promise<JackpotApiResponse> {
    const body = JSON.stringify({
      jackpots: references.map(({ jackpotId, gameSupplierId }) => ({ jackpotId, gameSupplierId })),
    });
    const answer = await fetchChecked(
      () => ApiGatewayClient.post(this.apiBaseUrl, body, JSON_HEADERS),
      JackpotApiResponseSchema,
    );
    if (answer.kind === 'ok') return answer.data;

    // An answer with the wrong fields did arrive, so it gets a message and an event of its own,
    // apart from requests that failed.
    const isMisread = answer.kind === 'wrongFields';
    const error = new CasinoJackpotsError(
      isMisread ? 'Invalid fetchJackpots response' : `Jackpot Engine API request failed: ${answer.error.message}`,
      { cause: answer.error },
    );
    // Just the number of issues and the path of the first are reported, not the answer itself. A
    // path of 'jackpots', 0 and 'status' would read jackpots.0.status; an error that is not Zod's
    // counts as 0 issues without a path.
    const issues = answer.error instanceof z.ZodError ? answer.error.issues : [];
    const context = isMisread
      ? { issueCount: issues.length, firstPath: issues[0]?.path.join('.') }
      : { jurisdiction: this.jurisdiction, requestCount: references.length };
    reportError(error, isMisread ? 'jackpots.parse_error' : 'jackpots.fetch_error', context);
    throw error;
  }
}
