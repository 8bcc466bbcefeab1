/*
 * Describes the boards, rankings and player standings that the leaderboards service sends, and
 * derives the types that the screens use from the same schemas. Smaller records are extended into
 * larger ones, so a change to a player's standing or to an entry reaches the records built on it.
 */
import { BoardStatus } from '@varantis/casino-ui/leaderboards';
import { z } from 'zod';

export { BoardStatus };

/**
 * Built from the UI's own enum, so a new status is added there. Until then a board with an unknown
 * status fails its check.
 */
export const BoardStatusSchema = z.enum(BoardStatus);

/**
 * Lets null and a missing key through as they are, without a default, so readers have to expect
 * both.
 */
const optional = <T extends z.ZodType>(schema: T) => schema.nullish();

const Cta = z.object({
  gameId: optional(z.string()),
  gameCollectionId: optional(z.string()),
  title: optional(z.string()),
});

/** Nobody has a rank before the first round. */
export const PlayerBoardStatsSchema = z.object({
  currentRank: optional(z.number()),
  currentPrize: optional(z.string()),
});

/**
 * Built on the player's standing, so a board in a list can carry rank and prize along;
 * BoardDetailsSchema has neither.
 */
export const BoardInfoSchema = PlayerBoardStatsSchema.extend({
  id: z.number(),
  name: z.string(),
  status: BoardStatusSchema,
  priority: z.number(),
  cta: optional(Cta),
  targetTier: optional(z.string()),
  currentCredits: optional(z.number()),
  creditsNeeded: optional(z.number()),
  tileImageUrl: optional(z.string()),
  eventType: optional(z.string()),
  endAt: optional(z.string()),
  topPrize: optional(z.string()),
  totalPrizes: optional(z.string()),
  playerCount: optional(z.number()),
});

export const BoardDetailsSchema = z.object({
  id: z.number(),
  name: z.string(),
  status: BoardStatusSchema,
  /** As HTML. */
  tos: optional(z.string()),
  cta: optional(Cta),
  totalPrizes: optional(z.string()),
  topPrize: optional(z.string()),
  playerCount: optional(z.number()),
  startAt: optional(z.string()),
  endAt: optional(z.string()),
});

/**
 * The prize may be missing, but an entry without rank, name or score fails the whole ranking.
 */
export const BoardEntrySchema = z.object({
  rank: z.number(),
  userName: z.string(),
  score: z.number(),
  prize: optional(z.string()),
});

/** The player's own entry. */
export const MyRankSchema = BoardEntrySchema.extend({
  inRange: z.boolean(),
  /** In a list that begins with the first rank. */
  index: z.number(),
});

export const RankDirectionSchema = z.enum(['up', 'down', 'none']);

/**
 * The top and the asked range are separate lists, so a reader who joins them has to watch for
 * entries that stand in both. `currentScore` is a plain entry, without the `inRange` and `index`
 * of MyRankSchema.
 */
export const ScoresSchema = z.object({
  topScores: z.array(BoardEntrySchema),
  rangeScores: z.array(BoardEntrySchema),
  totalCount: z.number(),
  currentScore: optional(BoardEntrySchema),
});

export const HowToPlaySchema = z.object({ slug: optional(z.string()) });

export type BoardInfo = z.output<typeof BoardInfoSchema>;
export type BoardDetails = z.output<typeof BoardDetailsSchema>;
export type BoardEntry = z.output<typeof BoardEntrySchema>;
export type MyRank = z.output<typeof MyRankSchema>;
export type RankDirection = z.output<typeof RankDirectionSchema>;
export type PlayerBoardStats = z.output<typeof PlayerBoardStatsSchema>;
export type ScoresSnapshot = z.output<typeof ScoresSchema>;
