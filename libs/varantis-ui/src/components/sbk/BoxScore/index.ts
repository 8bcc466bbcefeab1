export type { BoxScoreCompetitorData, BoxScoreEventDetails, BoxScoreProps } from './types';
