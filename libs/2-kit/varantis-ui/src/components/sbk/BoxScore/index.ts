export { BoxScore } from './BoxScore';
export type { BoxScoreCompetitorData, BoxScoreEventDetails, BoxScoreProps } from './types';
