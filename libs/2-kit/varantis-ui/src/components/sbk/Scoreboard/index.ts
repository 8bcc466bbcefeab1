export { buildColumns, getActiveColumnIndex } from './columns';
export type { PeriodScore, ScoreboardColumn } from './columns';
export { Scoreboard } from './Scoreboard';
