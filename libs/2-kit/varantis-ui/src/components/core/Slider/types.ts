/*
 * Describes what a caller may pass to the slider: value and bounds, marks, colours and looks. Only
 * types live here; the defaults are applied where the props are read.
 */
import type { ReactNode, Ref } from 'react';
import type { View, ViewStyle } from 'react-native';
import type { ButtonProps } from '../Button/types';
import type { TypographyProps } from '../Typography/useTypography';

type MarkStyle = ViewStyle & { markIndicatorOpacity?: number };
/**
 * Either the label itself or an object with label and style. A React element counts as a label
 * although it is an object too.
 */
export type MarkEntry = ReactNode | { label?: ReactNode; style?: MarkStyle };
/**
 * Keys are read as numbers, and one that gives no finite number is left out of the stops.
 */
export type Marks = Record<string | number, MarkEntry>;

export interface SliderStyleOptions {
  tickHeight?: number;
  markTextSize?: TypographyProps['size'];
  markColor?: string;
  markActiveColor?: string;
  markStyle?: 'tick' | 'dot';
  dotSize?: number;
  /**
   * Has an effect only together with a defaultValue, since the marks are judged against it.
   */
  showMarksInRangeOnly?: boolean;
  thumbBorderWidth?: number;
}

export interface SliderColors {
  thumbColor?: string;
  thumbColorActive?: string;
  thumbColorDisabled?: string;
  thumbBorderColor?: string;
  thumbBorderColorActive?: string;
  thumbBorderColorDisabled?: string;
  fillColor?: string;
  fillColorDisabled?: string;
  thumbIconColor?: string;
}

export interface SliderProps {
  /** The track, which takes the focus. */
  ref?: Ref<View>;
  /**
   * Wins over defaultValue, and a later change of it is copied into the slider's own store.
   */
  value?: number;
  defaultValue?: number;
  /**
   * Called a moment after a move, with the last value of a quick series.
   */
  onChange?: (value: number) => void;
  min?: number;
  max?: number;
  /**
   * Has no effect on a slider with marks, which moves from stop to stop.
   */
  step?: number;
  /** Stops by value; with them the slider rests nowhere else. */
  marks?: Marks;
  disabled?: boolean;
  origin?: 'left' | 'center';
  /** Keeps its own value when `defaultValue` changes later. */
  stableValue?: boolean;
  withButtons?: boolean;
  buttonType?: ButtonProps['type'];
  showCenterMark?: boolean;
  showFirstAndLastMarks?: boolean;
  /** Draws the filled part of the track. */
  included?: boolean;
  size?: 'md' | 'lg' | 'xl';
  customColors?: SliderColors;
  styleOptions?: SliderStyleOptions;
  className?: string;
  testID?: string;
  accessibilityLabel?: string;
}
