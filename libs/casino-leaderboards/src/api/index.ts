/** What the leaderboard service answers. */
export { BoardDetailsSchema, BoardInfoSchema, HowToPlaySchema, PlayerBoardStatsSchema, ScoresSchema } from './records';
