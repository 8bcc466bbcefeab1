export { BoardDetailsSchema, BoardInfoSchema, HowToPlaySchema, PlayerBoardStatsSchema, ScoresSchema } from './records';
