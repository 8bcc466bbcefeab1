export { buildColumns, getActiveColumnIndex } from './columns';
export type { PeriodScore } from './columns';
export { Scoreboard } from './Scoreboard';
