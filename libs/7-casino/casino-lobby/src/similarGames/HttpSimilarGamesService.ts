import { reportError, ServiceError } from '@varantis/casino-bridge/runner';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, pathSegment, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';

import { type SimilarGame, SimilarGamesResponseSchema } from './schema';

class SimilarGamesServiceError extends ServiceError {
  override name = 'SimilarGamesServiceError';
}

/** The games like one game. Without them its page is whole as well, so most failures give an empty list. */
export class HttpSimilarGamesService {
  private readonly headers: { 'X-AppBranding': string };

  constructor(
    private readonly contentUrl: string,
    brandHeader: string,
  ) {
    this.headers = { 'X-AppBranding': brandHeader };
  }

  async getSimilarGames(gameId: string, accountId?: string | null): Promise<SimilarGame[]> {
    const url = new URL(`${this.contentUrl}/similar-games/${pathSegment(gameId)}`);
    if (accountId) url.searchParams.set('accountId', accountId);
    const context = { gameId, hasAccountId: Boolean(accountId), url: url.toString() };
    monitoring.recordBreadCrumb('HttpSimilarGamesService:FetchStarted', context);

    const response = await this.ask(gameId, url.toString());
    if (!response) return [];
    let body: unknown;
    try {
      body = await response.json();
    } catch {
      monitoring.recordBreadCrumb('HttpSimilarGamesService:ParseFailure', { gameId });
      return [];
    }
    const parsed = SimilarGamesResponseSchema.safeParse(body);
    if (parsed.success) {
      monitoring.recordBreadCrumb('HttpSimilarGamesService:FetchSuccess', { gameId, count: parsed.data.length });
      return parsed.data;
    }
    const { issues } = parsed.error;
    reportError(
      new SimilarGamesServiceError(
        `Schema validation failed for similar games ${gameId}`,
        'VALIDATION_ERROR',
        parsed.error,
      ),
      'similar_games.parse_error',
      { gameId, issueCount: issues.length, firstPath: issues[0]?.path.join('.') },
    );
    return [];
  }

  private async ask(gameId: string, url: string): Promise<Response | undefined> {
    const fail = (message: string, error: unknown) => new SimilarGamesServiceError(message, 'NETWORK_ERROR', error);
    try {
      return await ApiGatewayClient.get(url, this.headers);
    } catch (error) {
      if (error instanceof ResponseNotOKError) {
        const { status: statusCode, statusText } = error.response;
        reportError(error, 'similar_games.fetch_error', { gameId, statusCode, statusText });
        if (statusCode < 400 || statusCode >= 500) throw fail(`Failed to fetch similar games for ${gameId}`, error);
        monitoring.recordBreadCrumb('HttpSimilarGamesService:NoSimilarGames', { gameId, statusCode });
        return undefined;
      }
      if (error instanceof RequestFailedError) {
        reportError(error, 'similar_games.fetch_error', { gameId });
        throw fail(`Network request failed for similar games ${gameId}`, error);
      }
      throw fail(`Unexpected error fetching similar games for ${gameId}`, error);
    }
  }
}
