/** What the casino's content tells of one game: for the guard before a launch, and for the game's page. */
import { reportError, ServiceError } from '@varantis/casino-bridge/runner';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, fetchChecked, isRefused, pathSegment } from '@varantis/core-networking';
import { z } from 'zod';

export class GameInfoServiceError extends ServiceError {
  override name = 'GameInfoServiceError';
}

/** The casino doesn't offer the game: trying again is of no use. */
export class GameUnavailableError extends GameInfoServiceError {
  override name = 'GameUnavailableError';

  readonly errorCode: string;

  constructor(gameId: string, errorCode?: string) {
    super(errorCode ? `Game unavailable: ${errorCode}` : `Game ${gameId} is unavailable`, 'NOT_FOUND');
    this.errorCode = errorCode ?? 'GAME_UNAVAILABLE';
  }
}

/** Comes in a game's place, with whatever status. */
const RefusalSchema = z.object({ errorCode: z.union([z.string().min(1), z.number()]).transform(String) });

export interface GameInfoService<T> {
  getGameInfo: (gameId: string, accountId?: string) => Promise<T>;
}

export class HttpGameInfoService<T> implements GameInfoService<T> {
  private readonly url: string;

  /**
   * `context` leads from the base URL to the casino's content. `schema` has the fields that the caller
   * needs: an odd value in any other one shuts nobody out.
   */
  constructor(
    baseUrl: string,
    context: string,
    private readonly brandHeader: string,
    private readonly schema: z.ZodType<T>,
  ) {
    this.url = `${baseUrl.replace(/\/+$/, '')}/${context}/lobby/game`;
  }

  async getGameInfo(gameId: string, accountId?: string): Promise<T> {
    const query = accountId ? `?accountId=${encodeURIComponent(accountId)}` : '';
    const url = `${this.url}/${pathSegment(gameId)}${query}`;
    const headers = { 'X-AppBranding': this.brandHeader };
    monitoring.recordBreadCrumb('GameInfoService:FetchStarted', { gameId, hasAccountId: Boolean(accountId), url });
    const answer = await fetchChecked(() => ApiGatewayClient.get(url, headers), z.unknown());

    const response = answer.kind === 'status' ? answer.response : undefined;
    const refusal = RefusalSchema.safeParse(
      answer.kind === 'ok' ? answer.data : await response?.json().catch(() => undefined),
    );
    if (answer.kind !== 'ok') {
      const context = { gameId, statusCode: response?.status, statusText: response?.statusText };
      reportError(answer.error, 'game_info.fetch_error', context);
    }
    if (refusal.success) throw new GameUnavailableError(gameId, refusal.data.errorCode);
    if (answer.kind !== 'ok') {
      if (isRefused(answer.error)) throw new GameUnavailableError(gameId);
      throw new GameInfoServiceError(`Failed to fetch game info for ${gameId}`, 'NETWORK_ERROR', answer.error);
    }

    const game = this.schema.safeParse(answer.data);
    if (game.success) {
      monitoring.recordBreadCrumb('GameInfoService:FetchSuccess', { gameId });
      return game.data;
    }
    const { issues } = game.error;
    const message = `Schema validation failed for game ${gameId}`;
    const error = new GameInfoServiceError(message, 'VALIDATION_ERROR', game.error);
    reportError(error, 'game_info.parse_error', {
      gameId,
      issueCount: issues.length,
      firstPath: issues[0]?.path.join('.'),
    });
    throw error;
  }
}
