/*
 * Answers the app's leaderboard calls from world.boards and lets a tester change a board, its
 * rivals or a player's points. Small helpers turn a board and an optional account into the parts
 * of an answer: common and statsOf feed info for the lists, and common also feeds details for a
 * single board. The account comes from the session in the authorization header, and without one
 * the helpers give a guest's view. Ranks, prizes and player counts are worked out from
 * boards.standings on each call, so nothing is cached on the server here.
 */
import type {
  BoardDetailsSchema,
  BoardInfoSchema,
  HowToPlaySchema,
  PlayerBoardStatsSchema,
  ScoresSchema,
} from '@varantis/casino-leaderboards/api';
import type { GameLeaderboardsResponseSchema } from '@varantis/game-launcher/schemas';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import type { Board, Standing } from '../../world/casino/boards';
import { isoTime } from '../../world/clock';
import { TIERS } from '../../world/loyalty/Loyalty';
import type { Account } from '../../world/player';
import { drawBoard } from './drawBoard';

type Entry = z.input<typeof ScoresSchema>['topScores'][number];

const ROOT = '/casino/leaderboards';
/** Calls of players, of guests, and those that answer for both. */
const V1 = `${ROOT}/v1`;
const PUBLIC = `${ROOT}/public`;
const V2 = `${ROOT}/v2`;
const INFO = `${ROOT}/info`;
const TOP = 10;

/**
 * Shows cents only when there are some: 500000 gives "$5,000" and 150 gives "$1.50".
 */
const dollars = (cents: number) =>
  `$${(cents / 100).toLocaleString('en-US', { minimumFractionDigits: cents % 100 ? 2 : 0 })}`;
/**
 * Strict, so a misspelt switch is refused rather than ignored. The tier codes come from TIERS,
 * which keeps this list in step with the loyalty programme.
 */
const Change = z.strictObject({
  rivals: z.int().min(0).max(20_000).optional(),
  endsAt: z.number().optional(),
  username: z.string().optional(),
  points: z.int().min(0).optional(),
  tier: z.enum(TIERS.map(({ code }) => code)).optional(),
});

/** Leaderboards, ranked by the rounds that were played. */
export const area: Area = {
  name: 'leaderboards',
  routes(app, { world }) {
    const { boards } = world;
    // Undefined for a guest or an unknown session. Each route decides whether that means a 401 or
    // a guest's answer.
    const accountOf = (c: Context): Account | undefined => world.sessionOf(c.req.header('authorization'))?.account;
    // An id that is no number becomes NaN, which equals no board's id.
    const boardOf = (c: Context): Board | undefined => boards.find(Number(c.req.param('id')));

    // The end is tested first, so a member of a finished board sees COMPLETED and not ACTIVATED.
    const statusOf = (board: Board, account?: Account) => {
      if (boards.hasEnded(board)) return 'COMPLETED';
      return account && boards.isMember(board, account) ? 'ACTIVATED' : 'OPEN';
    };
    // Ranks start at 1 and the list at 0: rank 1 reads prizesCents[0]. A rank past the end of the
    // list has no prize and gives undefined.
    const prizeOf = ({ prizesCents }: Board, rank: number) => {
      const cents = prizesCents[rank - 1];
      return cents === undefined ? undefined : dollars(cents);
    };
    /** What a board's tier takes, and how far the player has come. */
    const tierOf = (board: Board, account?: Account) => ({
      creditsNeeded: TIERS.find(({ code }) => code === board.tier)?.from ?? 0,
      currentCredits: (account && world.loyalty.standing(account)?.tierCredits) ?? 0,
    });
    // With a gameId the button leads to that game, otherwise to the collection named by the
    // board's kind. The one that is undefined drops out of the JSON.
    const common = (board: Board, account?: Account) => ({
      id: board.id,
      name: board.name,
      status: statusOf(board, account) as 'OPEN' | 'ACTIVATED' | 'COMPLETED',
      cta: { title: 'Play Now', gameId: board.gameId, gameCollectionId: board.gameId ? undefined : board.kind },
      endAt: isoTime(board.endsAt),
      topPrize: prizeOf(board, 1),
      totalPrizes: dollars(board.prizesCents.reduce((sum, cents) => sum + cents, 0)),
      playerCount: boards.standings(board).length,
    });
    // A guest, or a player who is not in the standings, gets null for both. A player ranked below
    // the last prize keeps the rank and gets a null prize.
    const statsOf = (board: Board, account?: Account) => {
      const own = account && boards.standings(board, account).find(({ isOwn }) => isOwn);
      return { currentRank: own?.rank ?? null, currentPrize: own ? (prizeOf(board, own.rank) ?? null) : null };
    };
    // The picture's address is absolute and built from the origin of the request, so it fits
    // whatever host the app called. The tier fields are left out altogether for a board without a
    // tier.
    const info = (c: Context, board: Board, account?: Account): z.input<typeof BoardInfoSchema> => ({
      ...common(board, account),
      ...statsOf(board, account),
      priority: board.priority,
      eventType: board.counts,
      tileImageUrl: `${new URL(c.req.url).origin}${ROOT}/pictures/${board.id}.png`,
      ...(board.tier && { targetTier: board.tier, ...tierOf(board, account) }),
    });

    // Open to guests too: without a session the boards come back with status OPEN and no rank.
    app.get(`${V2}/current`, (c) => {
      const running = boards.list().filter((board) => !boards.hasEnded(board));
      return c.json(running.map((board) => info(c, board, accountOf(c))));
    });
    app.get(`${PUBLIC}/boards`, (c) => {
      const running = boards.list().filter((board) => !boards.hasEnded(board));
      return c.json(running.map((board) => info(c, board)));
    });
    // Must stay ahead of the route for /boards/:id, since Hono tries routes in the order they are
    // added and would otherwise take "completed" for an id. hasEnded is passed without its object,
    // so it has to work as a bare function.
    app.get(`${V1}/boards/completed`, (c) =>
      c.json(
        boards
          .list()
          .filter(boards.hasEnded)
          .map((board) => info(c, board, accountOf(c))),
      ),
    );
    /** Those on which a game's rounds count, for the menu over the running game. */
    app.get(`${V1}/:game/current`, (c) => {
      const [game, gameType, account] = [c.req.param('game'), c.req.query('gameType'), accountOf(c)];
      // An unset gameId or kind sets no limit, and a board with both set needs both to match. A
      // board with only a kind counts for each game whose gameType query equals that kind.
      const counted = boards
        .list()
        .filter((board) => !boards.hasEnded(board))
        .filter((board) => (!board.gameId || board.gameId === game) && (!board.kind || board.kind === gameType));
      return c.json(
        counted.map((board) => info(c, board, account)) satisfies z.input<typeof GameLeaderboardsResponseSchema>,
      );
    });
    app.get(`${INFO}/how-to-play`, (c) =>
      c.json({ slug: 'how-leaderboards-work' } satisfies z.input<typeof HowToPlaySchema>),
    );

    // Shared by the guest and the player route. The guest route passes no account, so its status
    // is OPEN or COMPLETED even if the caller has a session.
    const details = (c: Context, account?: Account) => {
      const board = boardOf(c);
      if (!board) return c.json({ message: 'There is no such leaderboard.' }, 404);
      const pays =
        board.counts === 'STAKE' ? 'Each dollar you play is a point.' : 'The best win of a single round counts.';
      return c.json({
        ...common(board, account),
        startAt: isoTime(board.startsAt),
        tos: `<p>${board.about}</p><ul><li>${pays}</li><li>Prizes are paid in cash within 24 hours of the end.</li><li>Rounds before you join don’t count.</li></ul>`,
      } satisfies z.input<typeof BoardDetailsSchema>);
    };
    app.get(`${PUBLIC}/boards/:id`, (c) => details(c));
    app.get(`${V1}/boards/:id`, (c) => {
      const account = accountOf(c);
      return account ? details(c, account) : c.json({ message: 'Please log in again.' }, 401);
    });

    app.get(`${V1}/boards/:id/scores`, (c) => {
      const board = boardOf(c);
      const account = accountOf(c);
      if (!account) return c.json({ message: 'Please log in again.' }, 401);
      if (!board) return c.json({ message: 'There is no such leaderboard.' }, 404);
      const standings = boards.standings(board, account);
      const entry = ({ rank, userName, points }: Standing): Entry => ({
        rank,
        userName,
        score: points,
        prize: prizeOf(board, rank),
      });
      const own = standings.find(({ isOwn }) => isOwn);
      // Rows are counted from 1 and both ends are included: from=21&to=30 becomes slice(20, 30),
      // the 21st to the 30th row. A missing, zero or unreadable number falls back to the default,
      // and a from below 1 is raised to 1.
      const from = Math.max(1, Number(c.req.query('from')) || 1);
      // The cap of from + 200 keeps a single call from fetching the whole board.
      const to = Math.min(from + 200, Number(c.req.query('to')) || from + TOP);
      return c.json({
        topScores: standings.slice(0, TOP).map(entry),
        rangeScores: standings.slice(from - 1, to).map(entry),
        totalCount: standings.length,
        currentScore: own && entry(own),
      } satisfies z.input<typeof ScoresSchema>);
    });

    app.post(`${V1}/boards/:id/opt-in`, (c) => {
      const board = boardOf(c);
      const account = accountOf(c);
      if (!account) return c.json({ message: 'Please log in again.' }, 401);
      // An unknown board gets the same 409 as one that has ended. These checks come before join,
      // so a refused request changes nothing.
      if (!board || boards.hasEnded(board)) return c.json({ message: 'This leaderboard has ended.' }, 409);
      const { currentCredits, creditsNeeded } = tierOf(board, account);
      // A board without a tier needs 0 credits and so lets everyone through. A player with exactly
      // the needed credits may join.
      if (currentCredits < creditsNeeded) return c.json({ message: 'This leaderboard is for a higher tier.' }, 409);
      // The first request has done it: a second one is the app's mistake, and shows.
      if (!boards.join(board, account)) return c.json({ message: 'You have joined already.' }, 409);
      return c.json(statsOf(board, account) satisfies z.input<typeof PlayerBoardStatsSchema>);
    });

    app.get(`${ROOT}/pictures/:file`, (c) => {
      // parseInt stops at the dot, so "7.png" finds board 7, where Number would give NaN. The
      // drawing is SVG in spite of the name, and browsers go by the content type.
      const board = boards.find(parseInt(c.req.param('file'), 10));
      if (!board) return c.notFound();
      return c.body(drawBoard(board), 200, {
        'content-type': 'image/svg+xml',
        'cache-control': 'public, max-age=3600',
      });
    });

    app.put('/sandbox/leaderboards/:id', async (c) => {
      const board = boardOf(c);
      if (!board) return c.json({ error: 'no such board' }, 404);
      // Takes the player's part out of the body, so that boards.change gets only rivals, endsAt
      // and tier. Points need a username that finds an account.
      const { username, points, ...rest } = await checkedBody(c, Change);
      boards.change(board, rest);
      const account = username ? world.accountByUsername(username) : undefined;
      if (account && points !== undefined) boards.setPoints(board, account, points);
      return c.json({ ok: true });
    });
  },
};
