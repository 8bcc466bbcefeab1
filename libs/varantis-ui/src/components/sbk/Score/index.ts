export { Score, ScoreAsTennis, ScoreNumber, ScoreSuperscript } from './Score';
export { getScoreClassName } from './scoreStyles';
export { ScoreWithPossession, type ScoreWithPossessionProps } from './ScoreWithPossession';
export type {
  ScoreFont,
  ScoreProps,
  ScoreSize,
  ScoreValue,
  ScoreVariant,
  ScoreWeight,
  SuperscriptScore,
  TennisScore,
} from './types';
export { useScore } from './useScore';
