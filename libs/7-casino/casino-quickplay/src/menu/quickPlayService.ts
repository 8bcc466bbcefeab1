/*
 * Fetches one player's quick play games for a region and checks the answer against a schema before
 * handing on the list. An answer of the wrong shape and a failed request are reported under
 * different names. Both then reach the caller as a thrown service error, never as an empty list.
 */
import { casinoServiceUrl } from '@varantis/core-buildtime-config';
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { reportError, ServiceError } from '@varantis/casino-bridge/runner';
import { parseSessionToken } from '@varantis/core-auth';
import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { type QuickPlayGame, QuickPlayGameSchema } from './topics';

/**
 * The whole answer has to fit, although only config.games is passed on: a missing tray fails the
 * call as well.
 */
export const QuickPlayApiResponseSchema = z.object({
  id: z.string(),
  type: z.literal('gameCollection'),
  config: z.object({
    name: z.string(),
    tray: z.object({
      aspectRatio: z.number(),
      id: z.string(),
      maxSlides: z.number(),
      slidesToShow: z.number(),
    }),
    games: listOf(QuickPlayGameSchema),
    count: z.union([z.string(), z.number()]).nullish(),
    dataOrigin: z.string().nullish(),
  }),
});

class QuickPlayServiceError extends ServiceError {
  override name = 'QuickPlayServiceError';
}

export interface QuickPlayService {
  getQuickPlayGames: (accountId: string, sessionToken: string) => Promise<QuickPlayGame[]>;
}

/**
 * Has a key for each kind of failure left once "ok" and "wrongFields" are handled, so the lookup
 * below needs no default.
 */
const ERROR_TYPES = { status: 'ResponseNotOK', noAnswer: 'RequestFailed', noJson: 'Unknown' } as const;

export const createQuickPlayService = (region: CasinoRegion, brandHeader: string): QuickPlayService => ({
  async getQuickPlayGames(accountId, sessionToken) {
    const url = casinoServiceUrl(region, `casino-content/api/v3/${region.stateCode}/android/quickplay`);
    const answer = await fetchChecked(
      () =>
        ApiGatewayClient.get(`${url}?accountId=${encodeURIComponent(accountId)}`, {
          'X-AppBranding': brandHeader,
          'X-LobbySessionId': parseSessionToken(sessionToken).sid ?? '',
        }),
      QuickPlayApiResponseSchema,
    );
    if (answer.kind === 'ok') return answer.data.config.games;
    // An answer came but its fields don't fit; the error code tells this apart from a request that
    // failed.
    if (answer.kind === 'wrongFields') {
      reportError(new Error('QuickPlay response validation failed'), 'quickplay.parse_error', { error: answer.error });
      throw new QuickPlayServiceError('Invalid API response', 'VALIDATION_ERROR', answer.error);
    }
    // The url given here is the one without the query, so this field does not carry the account
    // id.
    reportError(answer.error, 'quickplay.fetch_error', { url, errorType: ERROR_TYPES[answer.kind] });
    throw new QuickPlayServiceError('Failed to fetch quickplay games', 'NETWORK_ERROR', answer.error);
  },
});
