/*
 * Turns a grid's props into its column count, classes and margins. The count and the gaps go on to
 * the cells through the context.
 */
import type { ViewProps, ViewStyle } from 'react-native';
import { tv } from '../../../styling/tv';
import { _isWeb, gapValue } from './gridMath';

export interface GridProps extends ViewProps {
  columns?: number | string;
  gap?: string;
  gapX?: string;
  gapY?: string;
  flush?: boolean;
}

// The browser lays the cells out as the phone does, so columns and gaps need no classes of their own.
const gridStyles = tv({
  base: 'flex-row flex-wrap justify-start',
  variants: { flush: { true: '', false: '' } },
  defaultVariants: { flush: false },
});

/**
 * Avoids -0 for a gap of "none".
 */
const negative = (points: number) => (points === 0 ? 0 : -points);

/**
 * The order matters: gapX and gapY default to gap, which must be resolved before them.
 */
export const useGrid = ({ columns = 12, gap = '2xs', gapX = gap, gapY = gap, flush = false, ...rest }: GridProps) => {
  const count = typeof columns === 'string' ? Number.parseInt(columns, 10) : columns;
  // Cells pad both sides and leave a margin below, so these negative margins pull the outer
  // gutters and the last line's gap back out.
  const nativeStyle: ViewStyle = {
    marginHorizontal: negative(gapValue(gapX) / 2),
    marginBottom: negative(gapValue(gapY)),
  };
  return {
    _props: {
      ...rest,
      columns: Number.isFinite(count) && count > 0 ? count : 12,
      gap,
      gapX,
      gapY,
      flush,
      _classes: gridStyles({ flush }),
      _isWeb,
      _nativeStyle: nativeStyle,
    },
  };
};
