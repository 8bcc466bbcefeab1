/*
 * Fetches the games similar to one game and sorts the outcome into a list, an empty list or an
 * error. `fetchChecked` does the request and the schema check, and the switch decides what each
 * kind of answer means to the caller. Unreadable answers and 4xx statuses end as an empty list,
 * while a missing answer or another failing status throws, so that the caller can offer a retry.
 */
import { reportError, ServiceError } from '@varantis/casino-bridge/runner';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, fetchChecked, pathSegment } from '@varantis/core-networking';
import { z } from 'zod';

import { type SimilarGame, SimilarGamesResponseSchema } from './schema';

class SimilarGamesServiceError extends ServiceError {
  override name = 'SimilarGamesServiceError';
}

/** The games like one game. Without them its page is whole as well, so most failures give an empty list. */
export class HttpSimilarGamesService {
  private readonly url: string;

  constructor(
    baseUrl: string,
    context: string,
    private readonly brandHeader: string,
  ) {
    // Slashes at the end are cut first: "host/" and "host//" both give
    // "host/context/similar-games" for the context "context".
    this.url = `${baseUrl.replace(/\/+$/, '')}/${context}/similar-games`;
  }

  async getSimilarGames(gameId: string, accountId?: string | null): Promise<SimilarGame[]> {
    // Null, undefined and an empty id all leave the query out.
    const query = accountId ? `?accountId=${encodeURIComponent(accountId)}` : '';
    const url = `${this.url}/${pathSegment(gameId)}${query}`;
    const headers = { 'X-AppBranding': this.brandHeader };
    monitoring.recordBreadCrumb('HttpSimilarGamesService:FetchStarted', {
      gameId,
      hasAccountId: Boolean(accountId),
      url,
    });
    const answer = await fetchChecked(() => ApiGatewayClient.get(url, headers), SimilarGamesResponseSchema);
    switch (answer.kind) {
      case 'ok':
        monitoring.recordBreadCrumb('HttpSimilarGamesService:FetchSuccess', { gameId, count: answer.data.length });
        return answer.data;
      case 'noJson':
        monitoring.recordBreadCrumb('HttpSimilarGamesService:ParseFailure', { gameId });
        return [];
      case 'wrongFields': {
        // Another kind of error has no issues: the count is then 0 and the path undefined. A wrong
        // name in the third game is reported as "2.name".
        const issues = answer.error instanceof z.ZodError ? answer.error.issues : [];
        const message = `Schema validation failed for similar games ${gameId}`;
        reportError(
          new SimilarGamesServiceError(message, 'VALIDATION_ERROR', answer.error),
          'similar_games.parse_error',
          { gameId, issueCount: issues.length, firstPath: issues[0]?.path.join('.') },
        );
        return [];
      }
      case 'noAnswer':
        // Reported with the original error, then thrown as this service's own error, which keeps
        // the original as its cause argument.
        reportError(answer.error, 'similar_games.fetch_error', { gameId });
        throw new SimilarGamesServiceError(
          `Network request failed for similar games ${gameId}`,
          'NETWORK_ERROR',
          answer.error,
        );
      case 'status': {
        const { status: statusCode, error } = answer;
        const { statusText } = answer.response;
        reportError(error, 'similar_games.fetch_error', { gameId, statusCode, statusText });
        // A 404 goes on to the empty list below, while a 503 throws.
        if (statusCode < 400 || statusCode >= 500) {
          throw new SimilarGamesServiceError(`Failed to fetch similar games for ${gameId}`, 'NETWORK_ERROR', error);
        }
        monitoring.recordBreadCrumb('HttpSimilarGamesService:NoSimilarGames', { gameId, statusCode });
        return [];
      }
    }
  }
}
