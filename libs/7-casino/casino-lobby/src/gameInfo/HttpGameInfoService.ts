/*
 * Fetches the record of one game and checks it against the schema. getGameInfo builds the address,
 * read sends the request and parses the JSON, and the body is then searched for a refusal before
 * it is validated. Failures on the way reach the caller as a GameUnavailableError, or as a
 * GameInfoServiceError that keeps the cause.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, pathSegment, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { UrlBuilder } from '@varantis/platform';

import { GameInfoServiceError, GameUnavailableError } from './errors';
import { type GameInfo, GameInfoSchema } from './schema';

/**
 * The operator 'in' throws on null and on plain values such as a string, so these are ruled out
 * first.
 */
const isUnavailable = (body: unknown): boolean =>
  typeof body === 'object' && body !== null && 'errorCode' in body && body.errorCode === 'GAME_UNAVAILABLE';

export class HttpGameInfoService {
  private readonly base: string;
  private readonly headers: { 'X-AppBranding': string };

  constructor(baseUrl: string, context: string, brandHeader: string) {
    // Kept as a string, so each request builds a URL of its own and no accountId stays behind for
    // the next.
    this.base = new UrlBuilder(baseUrl).buildUrl(`${context}/lobby/game`).toString();
    this.headers = { 'X-AppBranding': brandHeader };
  }

  async getGameInfo(gameId: string, accountId?: string): Promise<GameInfo> {
    const url = new UrlBuilder(this.base).buildUrl(pathSegment(gameId));
    if (accountId) url.searchParams.set('accountId', accountId);
    const context = { gameId, hasAccountId: Boolean(accountId), url: url.toString() };
    monitoring.recordBreadCrumb('HttpGameInfoService:FetchStarted', context);

    const body = await this.read(gameId, url.toString());
    // Comes before the schema: a refusal in the body would otherwise be reported as a malformed
    // record.
    if (isUnavailable(body)) throw new GameUnavailableError(gameId);
    const parsed = GameInfoSchema.safeParse(body);
    if (parsed.success) {
      monitoring.recordBreadCrumb('HttpGameInfoService:FetchSuccess', { gameId });
      return parsed.data;
    }
    const { issues } = parsed.error;
    const message = `Schema validation failed for game ${gameId}`;
    const error = new GameInfoServiceError(message, 'VALIDATION_ERROR', parsed.error);
    // Reports how many fields failed and where the first one is, with the parts of its path joined
    // by dots.
    reportError(error, 'game_info.parse_error', {
      gameId,
      issueCount: issues.length,
      firstPath: issues[0]?.path.join('.'),
    });
    throw error;
  }

  private async read(gameId: string, url: string): Promise<unknown> {
    let response: Response;
    try {
      response = await ApiGatewayClient.get(url, this.headers);
    } catch (error) {
      if (error instanceof ResponseNotOKError) {
        const { status, statusText } = error.response;
        reportError(error, 'game_info.fetch_error', { gameId, statusCode: status, statusText });
        // Any status from 400 to 499 counts as unavailable, so a 404 leads the player away from
        // the game, while a 503 becomes a NETWORK_ERROR.
        if (status >= 400 && status < 500) throw new GameUnavailableError(gameId);
        throw new GameInfoServiceError(`Failed to fetch game info for ${gameId}`, 'NETWORK_ERROR', error);
      }
      if (error instanceof RequestFailedError) {
        reportError(error, 'game_info.fetch_error', { gameId });
        throw new GameInfoServiceError(`Network request failed for game ${gameId}`, 'NETWORK_ERROR', error);
      }
      // Neither a bad status nor a failed request: wrapped for the caller, but not reported here.
      throw new GameInfoServiceError(`Unexpected error fetching game ${gameId}`, 'NETWORK_ERROR', error);
    }
    try {
      // The await keeps a body that isn't JSON inside this try; a bare return would let the raw
      // parse error out.
      return await response.json();
    } catch (error) {
      throw new GameInfoServiceError(`Failed to parse response for game ${gameId}`, 'NETWORK_ERROR', error);
    }
  }
}
