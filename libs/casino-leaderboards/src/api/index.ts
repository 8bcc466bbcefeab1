/** The leaderboard service: its addresses, and what it answers. */
export { type LeaderboardsConfig, LeaderboardsConfigSchema } from './config';
export { CasinoLeaderboardsError } from './LeaderboardsHttpV1V2Service';
export {
  BoardDetailsSchema,
  BoardEntrySchema,
  BoardInfoSchema,
  BoardStatus,
  BoardStatusSchema,
  HowToPlaySchema,
  MyRankSchema,
  PlayerBoardStatsSchema,
  RankDirectionSchema,
  ScoresSchema,
} from './records';
