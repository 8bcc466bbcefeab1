import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

export interface GradientTextProps {
  colors: readonly string[];
  /** A text, or a text element such as a heading. */
  children?: ReactNode;
  /** The style of the content when it is a plain text. */
  style?: StyleProp<TextStyle>;
  /** Degrees as the web counts them; 180, from top to bottom, by default. */
  angle?: number;
  className?: string;
  testID?: string;
}
