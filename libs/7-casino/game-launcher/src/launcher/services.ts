/*
 * Provides the two services that the root machine asks: one for the address of a game's page, one
 * for its pictures. Each has an HTTP and a mock form, and the factory functions choose by the
 * `version` in the configuration. They fail differently on purpose of their contracts:
 * getLauncherUrl rejects, since no game can open without an address, while getGameAssets resolves
 * with a status of 'error', so its caller needs no catch.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { parseSessionToken } from '@varantis/core-auth';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, BasicClient, pathSegment } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';
import { z } from 'zod';

import { extractApiErrorBody, LauncherError, logAndThrow, SchemaValidationError } from '../guard/errors';
import type { CustomGameAssets } from './launcherStore';

interface LaunchUrlRequest {
  gameId: string;
  mode: 'real' | 'demo';
  playerId?: string;
  /** The player's token: its session is the lobby session. */
  lobbySessionId?: string;
}

/**
 * The address and the session id are both required; an answer that lacks either is rejected as a
 * whole.
 */
const LauncherResponseSchema = z.object({
  url: z.string(),
  gameSessionId: z.string(),
  errorCode: z.string().nullish(),
});

export type LaunchUrl = Pick<z.infer<typeof LauncherResponseSchema>, 'url' | 'gameSessionId'>;

export interface GameLauncherService {
  getLauncherUrl: (request: LaunchUrlRequest) => Promise<LaunchUrl>;
}

/** Asks the casino for the address of a game's page. */
class HttpGameLauncherService implements GameLauncherService {
  constructor(
    private readonly baseUrl: string,
    private readonly context: 'android' | 'web',
    private readonly brandHeader: string,
  ) {}

  async getLauncherUrl({ gameId, mode, playerId, lobbySessionId }: LaunchUrlRequest): Promise<LaunchUrl> {
    // Prefers the session id inside the token and falls back on the token itself. Without either,
    // JSON.stringify leaves the field out of the body and the header is sent empty.
    const sid = parseSessionToken(lobbySessionId).sid ?? lobbySessionId;
    monitoring.recordBreadCrumb('GameLauncherService:FetchStarted', { gameId, mode });
    try {
      const response = await ApiGatewayClient.post(
        `${this.baseUrl}/${this.context}/launcher?mode=${mode}`,
        JSON.stringify({ gameId, accountId: playerId, lobbySessionId: sid }),
        {
          'Content-Type': 'application/json',
          'X-Requested-With': 'com.varantis.vrn.casino.cert',
          Accept: 'application/json',
          'x-lobbysessionid': sid ?? '',
          'x-appbranding': this.brandHeader,
        },
      );
      const answer = LauncherResponseSchema.safeParse(await response.json());
      if (!answer.success) throw new SchemaValidationError('Launcher');
      // A refusal can come inside an answer that otherwise succeeded. A code that is null, missing
      // or empty counts as none.
      if (answer.data.errorCode) throw new LauncherError(answer.data.errorCode);
      monitoring.recordBreadCrumb('GameLauncherService:FetchSuccess', { gameId });
      return answer.data;
    } catch (error) {
      // Errors thrown on purpose above pass through unchanged. Anything else came from the request
      // or from reading its answer.
      if (error instanceof LauncherError || error instanceof SchemaValidationError) throw error;
      const refusal = await extractApiErrorBody(error);
      // A refusal in the body of a failed request becomes the same kind of error as one in a good
      // answer, so the root machine can pass on its code either way.
      if (refusal) throw new LauncherError(refusal.errorCode, refusal.errorMessage);
      return logAndThrow(error, 'launcher.fetch_error', { gameId });
    }
  }
}

interface MockLauncherOptions {
  delayMs?: number;
  shouldFail?: boolean;
}

/**
 * Without a positive delay no timer is set, so the mock answers without waiting for the clock.
 */
const pause = (ms = 0) => (ms > 0 ? new Promise<void>((resolve) => setTimeout(resolve, ms)) : undefined);

/** Opens every game at an address that nobody answers. */
export class MockGameLauncherService implements GameLauncherService {
  /**
   * With no options it neither waits nor fails, and this is how createLauncherService builds it.
   */
  constructor(private readonly options: MockLauncherOptions = {}) {}

  async getLauncherUrl({ gameId, mode }: LaunchUrlRequest): Promise<LaunchUrl> {
    await pause(this.options.delayMs);
    if (this.options.shouldFail) throw new Error('Mock launcher error');
    return {
      url: `https://mock-games.varantis.example/play/${pathSegment(gameId)}?mode=${mode}`,
      gameSessionId: `mock-session-${platformNow()}`,
    };
  }
}

type LauncherServiceConfig = { version: 'http'; baseUrl: string; context: 'android' | 'web' } | { version: 'mock' };

export const createLauncherService = (config: LauncherServiceConfig, brandHeader: string): GameLauncherService =>
  config.version === 'http'
    ? new HttpGameLauncherService(config.baseUrl, config.context, brandHeader)
    : new MockGameLauncherService();

/**
 * Reduces an asset to its address. A missing or null asset becomes null, but one with a malformed
 * address fails the whole answer, and with it the pictures of all games.
 */
const Asset = z
  .object({ url: z.url(), filename: z.string().nullish() })
  .nullish()
  .transform((asset) => asset?.url ?? null);

const CustomGameAssetsResponseSchema = z.object({
  games: z
    .array(
      z.object({
        game: z
          .object({
            gameId: z.string(),
            mobileGameLoadAsset: Asset,
            webGameLoadAsset: Asset,
            igePortraitAsset: Asset,
            igeLandscapeAsset: Asset,
          })
          .nullish(),
      }),
    )
    .nullish(),
});

/**
 * One object is handed out for every game without pictures, so whoever receives it must not change
 * it.
 */
const ALL_NULL_ASSETS: CustomGameAssets = {
  gameLoad: null,
  gameLoadWeb: null,
  igePortrait: null,
  igeLandscape: null,
};

/** "error" where nothing is known. A game opens without its pictures just as well. */
type GameAssetsAnswer = { status: 'ok'; assets: CustomGameAssets } | { status: 'error'; error: Error };

export interface CustomGameAssetsService {
  getGameAssets: (gameId: string) => Promise<GameAssetsAnswer>;
}

/** Pictures of single games. One request brings those of all. */
class HttpCustomGameAssetsService implements CustomGameAssetsService {
  /**
   * Holds the promise and not its result, so games asked for while the request is still running
   * share it too.
   */
  private all: Promise<Map<string, CustomGameAssets>> | undefined;

  constructor(
    private readonly baseUrl: string,
    private readonly brandHeader: string,
  ) {}

  async getGameAssets(gameId: string): Promise<GameAssetsAnswer> {
    const endpoint = `${this.baseUrl}/custom_game_assets`;
    try {
      this.all ??= this.fetchAll(endpoint);
      // A game that the answer does not mention is still 'ok', with all pictures null. Only a
      // failed request or an unreadable answer gives 'error'.
      return { status: 'ok', assets: (await this.all).get(gameId) ?? ALL_NULL_ASSETS };
    } catch (error) {
      // A rejected promise kept here would fail every later call as well. Once it is cleared, the
      // next game asks again.
      this.all = undefined;
      reportError(error, 'CustomGameAssetsService:FetchError', { endpoint });
      return { status: 'error', error: error instanceof Error ? error : new Error(String(error)) };
    }
  }

  private async fetchAll(endpoint: string): Promise<Map<string, CustomGameAssets>> {
    monitoring.recordBreadCrumb('CustomGameAssetsService:FetchStarted', { endpoint });
    const response = await BasicClient.get(endpoint, { 'x-appbranding': this.brandHeader });
    const parsed = CustomGameAssetsResponseSchema.safeParse(await response.json());
    if (!parsed.success) {
      throw new Error(`CustomGameAssets: schema validation failed — ${parsed.error.message}`);
    }
    const assets = new Map<string, CustomGameAssets>();
    // Entries without a game are skipped, and a later entry replaces an earlier one with the same
    // id. Three entries, one of them null and two with different ids, give a map of 2.
    for (const { game } of parsed.data.games ?? []) {
      if (!game) continue;
      assets.set(game.gameId, {
        gameLoad: game.mobileGameLoadAsset,
        gameLoadWeb: game.webGameLoadAsset,
        igePortrait: game.igePortraitAsset,
        igeLandscape: game.igeLandscapeAsset,
      });
    }
    monitoring.recordBreadCrumb('CustomGameAssetsService:FetchSuccess', { gameCount: assets.size });
    return assets;
  }
}

const SAMPLE_HOST = 'https://content.varantis.example/games';
const SAMPLE_ASSETS: CustomGameAssets = {
  gameLoad: `${SAMPLE_HOST}/game-loader.json`,
  gameLoadWeb: `${SAMPLE_HOST}/game-loader-web.json`,
  igePortrait: `${SAMPLE_HOST}/ige-portrait.webp`,
  igeLandscape: `${SAMPLE_HOST}/ige-landscape.webp`,
};

/**
 * With 'success' the given assets override single samples, so { igePortrait: null } takes away
 * just that picture. The default scenario, which createCustomAssetsService uses, answers as if no
 * game had pictures.
 */
class MockCustomGameAssetsService implements CustomGameAssetsService {
  constructor(
    private readonly scenario: 'success' | 'success-null' | 'error' = 'success-null',
    private readonly assets: Partial<CustomGameAssets> = {},
  ) {}

  async getGameAssets(): Promise<GameAssetsAnswer> {
    if (this.scenario === 'error') return { status: 'error', error: new Error('Mock custom assets error') };
    return {
      status: 'ok',
      assets: this.scenario === 'success' ? { ...SAMPLE_ASSETS, ...this.assets } : ALL_NULL_ASSETS,
    };
  }
}

/**
 * Call it once and keep the service: the fetched pictures live in the instance, and a new one
 * would request them again.
 */
export const createCustomAssetsService = (
  config: { version: 'http'; baseUrl: string } | { version: 'mock' },
  brandHeader: string,
): CustomGameAssetsService =>
  config.version === 'http'
    ? new HttpCustomGameAssetsService(config.baseUrl, brandHeader)
    : new MockCustomGameAssetsService();
