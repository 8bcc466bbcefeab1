/*
 * Reads a game's active bonuses and its leaderboards through the API gateway and checks each
 * answer against a zod schema before handing it on. The exported data types are inferred from
 * those schemas, so a change to a schema changes what callers receive. The two HTTP readers part
 * ways on an answer of the wrong shape: both report it, but the bonus reader then throws, while
 * the leaderboard reader returns an empty list. The mocks fulfil the same interfaces from memory,
 * without a request.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { IdSchema, listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

export const ActiveBonusesResponseSchema = listOf(z.object({ bonusInstanceId: IdSchema, image: z.string() }));
export type ActiveBonus = z.output<typeof ActiveBonusesResponseSchema>[number];

export const GameLeaderboardsResponseSchema = listOf(
  z.object({
    id: z.number(),
    name: z.string(),
    status: z.string(),
    bannerUrl: z.string().nullish(),
    tileImageUrl: z.string().nullish(),
    topPrize: z.string().nullish(),
    currentPrize: z.string().nullish(),
    currentRank: z.number().nullish(),
    playerCount: z.number().nullish(),
    endAt: z.string().nullish(),
  }),
);
export type GameLeaderboard = z.output<typeof GameLeaderboardsResponseSchema>[number];

/**
 * Wraps failures of either kind, transport or shape, so a caller has one error type to handle and
 * finds the origin in `cause`.
 */
class BonusesFetchError extends Error {
  override name = 'BonusesFetchError';
}

export interface ActiveBonusesService {
  getActiveBonuses: (gameId: string, accountId: string) => Promise<ActiveBonus[]>;
}

export interface IGELeaderboardsService {
  getBoardsByGame: (gameId: string, gameType: string, playerId?: string) => Promise<GameLeaderboard[]>;
}

/** The bonuses that a player may use up in a game. */
export class HttpActiveBonusesService implements ActiveBonusesService {
  constructor(
    private readonly bonusBaseUrl: string,
    private readonly brandHeader: string,
  ) {}

  async getActiveBonuses(gameId: string, accountId: string): Promise<ActiveBonus[]> {
    const path = `promotions/${pathSegment(gameId)}/account/${pathSegment(accountId)}/active`;
    let body: unknown;
    try {
      const headers = { 'X-AppBranding': this.brandHeader };
      body = await (await ApiGatewayClient.get(`${this.bonusBaseUrl}/${path}`, headers)).json();
    } catch (cause) {
      // A failed request and a body that isn't JSON both end here. Neither is reported at this
      // point, unlike the wrong shape below.
      throw new BonusesFetchError('Failed to fetch active bonuses', { cause });
    }
    const parsed = ActiveBonusesResponseSchema.safeParse(body);
    if (parsed.success) return parsed.data;
    reportError(parsed.error, 'bonuses.get_active_bonuses_failure');
    throw new BonusesFetchError('Invalid bonuses response shape', { cause: parsed.error });
  }
}

/** The boards on which a game's rounds count. */
export class HttpIGELeaderboardsService implements IGELeaderboardsService {
  constructor(
    private readonly leaderboardsBaseUrl: string,
    private readonly jurisdiction: string,
    private readonly brandHeader: string,
  ) {}

  async getBoardsByGame(gameId: string, gameType: string, playerId?: string): Promise<GameLeaderboard[]> {
    // The gateway's current Authorization header doubles as the session id: `Bearer abc` yields
    // `abc`. Without that header the result is empty, and the spread below leaves `sessionid` out
    // altogether.
    const sessionId = (ApiGatewayClient.getHeaders().Authorization ?? '').replace('Bearer ', '');
    const response = await ApiGatewayClient.get(
      `${this.leaderboardsBaseUrl}/${pathSegment(gameId)}/current?gameType=${encodeURIComponent(gameType)}`,
      {
        'X-Jurisdiction': this.jurisdiction,
        'X-AppBranding': this.brandHeader,
        ...(playerId && { 'X-PlayerId': playerId }),
        ...(sessionId && { sessionid: sessionId }),
      },
    );
    // Neither the request nor `json()` is caught here, so those failures reject to the caller.
    // Only JSON of the wrong shape turns into an empty list.
    const parsed = GameLeaderboardsResponseSchema.safeParse(await response.json());
    if (parsed.success) return parsed.data;
    reportError(parsed.error, 'leaderboards.get_boards_failure', { gameId, gameType });
    return [];
  }
}

const SAMPLE_BONUSES: ActiveBonus[] = ['bonus-1', 'bonus-2'].map((bonusInstanceId) => ({
  bonusInstanceId,
  image: `https://content.varantis.example/bonuses/${bonusInstanceId}.webp`,
}));

export class MockActiveBonusesService implements ActiveBonusesService {
  constructor(private readonly options: { bonuses?: ActiveBonus[]; shouldFail?: boolean } = {}) {}

  async getActiveBonuses(): Promise<ActiveBonus[]> {
    if (this.options.shouldFail) throw new BonusesFetchError('Mock bonuses fetch failed');
    // Just a missing list falls back to the samples. An empty array is kept, which lets a caller
    // show a game without bonuses.
    return this.options.bonuses ?? SAMPLE_BONUSES;
  }
}

export class MockIGELeaderboardsService implements IGELeaderboardsService {
  constructor(private readonly boards: GameLeaderboard[] = []) {}

  getBoardsByGame = async (): Promise<GameLeaderboard[]> => this.boards;
}
