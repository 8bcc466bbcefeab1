import type { StyleProp, ViewStyle } from 'react-native';

/** The document of a vector animation. */
export interface AnimationDocument {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: object[];
  layers: object[];
}

export interface VectorAnimationProps {
  /** The document or its address. */
  source: AnimationDocument | string;
  width?: number;
  height?: number;
  loop?: boolean;
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
