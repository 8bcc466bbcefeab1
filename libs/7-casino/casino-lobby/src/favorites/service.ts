/*
 * Reads and changes the favourites of an account over HTTP. Every request goes to the same
 * endpoint with the account in the query and the brand in a header, and leaves a breadcrumb before
 * it is sent. Failures are thrown on to the caller, so retries and the order of changes are left
 * to the manager.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { type CasinoPlace, casinoServiceUrl } from '@varantis/core-buildtime-config';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import { playerScope, UrlBuilder } from '@varantis/platform';

import { type FavoriteGame, V3FavoriteGamesResponseSchema } from './schema';

export class CasinoFavoritesError extends Error {
  override name = 'CasinoFavoritesError';
}

export interface FavoritesService {
  fetch: (accountId: string) => Promise<FavoriteGame[]>;
  /**
   * The manager calls this and remove through service[action], so both names have to match the
   * actions 'add' and 'remove'.
   */
  add: (accountId: string, gameId: string) => Promise<void>;
  remove: (accountId: string, gameId: string) => Promise<void>;
}

export interface FavoritesServiceConfig {
  version: 'v3';
  platform: string;
  brandHeader: string;
  region: CasinoPlace;
}

/** The player's favourite games at the casino. */
export class V3FavoritesService implements FavoritesService {
  static readonly ENDPOINT = 'favourite_games';
  private readonly base: string;
  private readonly headers: { 'X-AppBranding': string };

  constructor({ platform, brandHeader, region }: FavoritesServiceConfig) {
    this.base = casinoServiceUrl(region, `casino-content/api/v3/${region.stateCode}/${platform}`);
    this.headers = { 'X-AppBranding': brandHeader };
  }

  async fetch(accountId: string): Promise<FavoriteGame[]> {
    monitoring.recordBreadCrumb('V3FavoritesService:fetch', { accountId });
    // Taken before the request, so that a late failure can be compared with the player who asked.
    const player = playerScope.mark();
    const answer = await fetchChecked(
      () => ApiGatewayClient.get(this.url(accountId), this.headers),
      V3FavoriteGamesResponseSchema,
    );
    if (answer.kind === 'ok') return answer.data.games;
    // Here 'wrongFields' is the answer that came but doesn't fit the schema. Other failures are
    // thrown on as they are.
    if (answer.kind !== 'wrongFields') {
      // A timeout may end after the logout: it would be reported as the next player's.
      if (playerScope.isCurrent(player)) reportError(answer.error, 'favorites.fetch_error', { accountId });
      throw answer.error;
    }
    const error = new CasinoFavoritesError('Invalid favorites response', { cause: answer.error });
    // An error without issues still gets reported, with a count of 0 and no path.
    const { issues = [] } = answer.error as { issues?: { path: PropertyKey[] }[] };
    reportError(error, 'favorites.parse_error', { issueCount: issues.length, firstPath: issues[0]?.path.join('.') });
    throw error;
  }

  async add(accountId: string, gameId: string): Promise<void> {
    monitoring.recordBreadCrumb('V3FavoritesService:add', { accountId, gameId });
    await this.change('favorites.add_error', { accountId, gameId }, (url, body) =>
      ApiGatewayClient.post(url, body, this.headers),
    );
  }

  async remove(accountId: string, gameId: string): Promise<void> {
    monitoring.recordBreadCrumb('V3FavoritesService:remove', { accountId, gameId });
    // The query names only the account, so the game to remove travels in the body of the DELETE.
    await this.change('favorites.remove_error', { accountId, gameId }, (url, body) =>
      ApiGatewayClient.delete(url, body, this.headers),
    );
  }

  private url(accountId: string): string {
    const url = new UrlBuilder(this.base).buildUrl(V3FavoritesService.ENDPOINT);
    url.searchParams.set('accountId', accountId);
    return url.toString();
  }

  /**
   * What add and remove share; they differ in the metric and the HTTP method. The response isn't
   * read: that the request didn't reject counts as success.
   */
  private async change(
    metric: string,
    { accountId, gameId }: { accountId: string; gameId: string },
    send: (url: string, body: string) => Promise<Response>,
  ): Promise<void> {
    try {
      // Without the await a rejected request would slip past the catch and go unreported.
      await send(this.url(accountId), JSON.stringify({ accountId, gameId }));
    } catch (error) {
      reportError(error, metric, { accountId, gameId });
      // Thrown again because the manager counts a change as carried out once this resolves.
      throw error;
    }
  }
}
