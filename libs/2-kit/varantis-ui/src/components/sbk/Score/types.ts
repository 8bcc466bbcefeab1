import type { StyleProp, ViewStyle } from 'react-native';

export interface TennisScore {
  /** Sets won. */
  set: number | string;
  /** Games won in the current set. */
  game: number | string;
  points: number | string;
}

export interface SuperscriptScore {
  primary: number | string;
  superscript: number | string;
}

/** The text "empty" stands for a score that is yet to come and is drawn as a dot. */
export type ScoreValue = number | string | TennisScore | SuperscriptScore | null | undefined;

export type ScoreSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl' | '3xl';
export type ScoreVariant = 'default' | 'minimal';
export type ScoreWeight = 'bold' | 'regular';
export type ScoreFont = 'display' | 'body';

export interface ScoreProps {
  score?: ScoreValue;
  size?: ScoreSize;
  variant?: ScoreVariant;
  weight?: ScoreWeight;
  font?: ScoreFont;
  sport?: string;
  competitionType?: string;
  /** A new value rolls into the box; the minimal form always changes at once. */
  showAnimation?: boolean;
  skeleton?: boolean;
  className?: string;
  style?: StyleProp<ViewStyle>;
  /** No box and a quiet colour, as for the sets and games beside the points. */
  _subdued?: boolean;
}
