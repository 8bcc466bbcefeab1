/*
 * Fetches leaderboards for the casino's screens and enters players onto them. Methods choose an
 * address from the config, and all their calls end in `read`, which checks the answer against a
 * schema and turns failures into this module's errors. The original failure stays as the `cause`,
 * which is how an unknown board is told from other trouble.
 */
import { ApiGatewayClient, fetchChecked, pathSegment, ResponseNotOKError } from '@varantis/core-networking';
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import type { LeaderboardsConfig } from './config';
import { BoardDetailsSchema, BoardInfoSchema, HowToPlaySchema, PlayerBoardStatsSchema, ScoresSchema } from './records';

export class CasinoLeaderboardsError extends Error {
  override name = 'CasinoLeaderboardsError';
}

/** Its message is the service's own, for the player to read. */
export class LeaderboardRefusal extends CasinoLeaderboardsError {}

/** The service knows no such board, and won't however often it is asked. */
export const isUnknownBoard = (error: Error | null): boolean =>
  error?.cause instanceof ResponseNotOKError && error.cause.response.status === 404;

/**
 * An empty message is no use to a player, so it doesn't count as a refusal.
 */
const Refusal = z.object({ message: z.string().min(1) });

/** Without either it says nothing of the player, and whether they have joined is looked up. */
const JoinedSchema = PlayerBoardStatsSchema.refine((stats) => 'currentRank' in stats || 'currentPrize' in stats);

interface ServiceOptions {
  config: LeaderboardsConfig;
  jurisdiction: string;
  brand: string;
}

/** The boards, their rankings, and the way onto them. A guest sees what is public. */
export class LeaderboardsHttpV1V2Service {
  readonly jurisdiction: string;
  private readonly config: LeaderboardsConfig;
  private readonly headers: Record<string, string>;

  constructor({ config, jurisdiction, brand }: ServiceOptions) {
    this.config = config;
    this.jurisdiction = jurisdiction;
    this.headers = { 'X-AppBranding': brand, 'X-Jurisdiction': jurisdiction };
  }

  /**
   * Players and guests ask different addresses, but both answers have to fit the same list of
   * boards.
   */
  getCurrentBoards(isAuthenticated: boolean) {
    const { apiV2Url, apiNoAuthUrl } = this.config;
    return this.get(isAuthenticated ? `${apiV2Url}/current` : `${apiNoAuthUrl}/boards`, listOf(BoardInfoSchema));
  }

  /**
   * An arrow function, so it can be handed on as a callback without losing `this`.
   */
  getCompletedBoards = () => this.get(`${this.config.apiV1Url}/boards/completed`, listOf(BoardInfoSchema));

  /**
   * A missing slug and a null one both come out as null; a failed request still throws.
   */
  async getHowToPlaySlug(): Promise<string | null> {
    return (await this.get(`${this.config.apiInfoUrl}/how-to-play`, HowToPlaySchema)).slug ?? null;
  }

  getBoardDetails(boardId: string, isAuthenticated: boolean) {
    const base = isAuthenticated ? this.config.apiV1Url : this.config.apiNoAuthUrl;
    return this.get(`${base}/boards/${pathSegment(boardId)}`, BoardDetailsSchema);
  }

  /** The top, and the ranks of the range, both ends included. */
  getScores(boardId: string, from: number, to: number) {
    const url = `${this.config.apiV1Url}/boards/${pathSegment(boardId)}/scores?from=${from}&to=${to}`;
    return this.get(url, ScoresSchema);
  }

  /**
   * An answer of `{ currentRank: null }` passes as joined, since only the key has to be there.
   * `{}` doesn't, and the call rejects although the request itself may have gone through.
   */
  optIn(boardId: string, playerId: string) {
    const url = `${this.config.apiV1Url}/boards/${pathSegment(boardId)}/opt-in`;
    // A copy, so the content type doesn't get into the headers that the other calls share.
    const headers = { ...this.headers, 'Content-Type': 'application/json' };
    return this.read(() => ApiGatewayClient.post(url, JSON.stringify({ playerId }), headers), JoinedSchema);
  }

  private get = <T>(url: string, schema: z.ZodType<T>) =>
    this.read(() => ApiGatewayClient.get(url, this.headers), schema);

  private async read<T>(call: () => Promise<Response>, schema: z.ZodType<T>): Promise<T> {
    const answer = await fetchChecked(call, schema);
    if (answer.kind === 'ok') return answer.data;
    // Only an answer with a failing status can carry the service's own message; other failures go
    // straight to the general error.
    if (answer.kind === 'status') {
      // A body that isn't JSON becomes undefined and fails the parse, so the error about the
      // status is thrown and not one about the JSON.
      const refusal = Refusal.safeParse(await answer.response.json().catch(() => undefined));
      if (refusal.success) throw new LeaderboardRefusal(refusal.data.message, { cause: answer.error });
    }
    // Keeps the cause, as the refusal above does, so isUnknownBoard recognises a 404 in either.
    throw new CasinoLeaderboardsError(answer.error.message, { cause: answer.error });
  }
}

export const createLeaderboardsService = (config: LeaderboardsConfig) =>
  new LeaderboardsHttpV1V2Service({ config, jurisdiction: config.jurisdiction, brand: config.brand });
