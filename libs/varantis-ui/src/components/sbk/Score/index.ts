export { Score, ScoreAsTennis, ScoreNumber, ScoreSuperscript } from './Score';
export { getScoreClassName } from './scoreStyles';
export { ScoreWithPossession, type ScoreWithPossessionProps } from './ScoreWithPossession';
export type { ScoreProps, ScoreSize, ScoreValue, SuperscriptScore, TennisScore } from './types';
export { useScore } from './useScore';
