import type { DimensionValue, ViewProps } from 'react-native';
import { SkeletonStyles } from './skeletonStyles';

export interface SkeletonProps extends ViewProps {
  /** Pixels, or a percentage such as "100%". */
  width?: DimensionValue;
  height?: DimensionValue;
  minWidth?: DimensionValue;
  rounded?: 'none' | 'sm' | 'md' | 'lg' | 'full';
  /** Pulses unless false. */
  animation?: boolean;
  'data-testid'?: string;
}

export function useSkeleton(props: SkeletonProps) {
  const { width, height, minWidth, rounded, animation = true, style, ...rest } = props;
  const { 'data-testid': testID, ...others } = rest;
  const size = { width, height, minWidth };
  // An absent size must not undo one that the caller's classes give.
  const given = Object.fromEntries(Object.entries(size).filter(([, value]) => value !== undefined));
  return {
    _props: {
      ...others,
      testID: others.testID ?? testID,
      animation,
      skeletonClasses: SkeletonStyles({ rounded }) ?? '',
      _style: [given, style],
    },
  };
}
