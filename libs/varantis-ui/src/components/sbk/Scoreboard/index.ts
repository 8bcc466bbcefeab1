export { buildColumns, getActiveColumnIndex, toCell } from './columns';
export type { PeriodScore, ScoreboardCell, ScoreboardColumn } from './columns';
export { Scoreboard, ScoreboardPeriodGroup, ScoreboardSummaryGroup, ScoreboardWrapper } from './Scoreboard';
export { ScoreboardStyles, useScoreboard } from './useScoreboard';
export type { ScoreboardProps } from './useScoreboard';
