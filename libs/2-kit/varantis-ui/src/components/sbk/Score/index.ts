export { Score } from './Score';
export { ScoreWithPossession, type ScoreWithPossessionProps } from './ScoreWithPossession';
export type { ScoreProps, ScoreSize, ScoreValue, SuperscriptScore, TennisScore } from './types';
