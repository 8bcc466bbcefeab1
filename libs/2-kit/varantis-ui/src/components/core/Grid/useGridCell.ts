import { useContext } from 'react';
import type { Ref } from 'react';
import type { View, ViewProps, ViewStyle } from 'react-native';
import { GridContext, useGridColumns } from './GridContext';
import { _isWeb, gapValue, resolveEffectiveSpan, toPercent } from './gridMath';
import type { Placement } from './gridMath';

export interface GridCellProps extends ViewProps, Placement {
  ref?: Ref<View>;
  rowStart?: number;
  rowSpan?: number;
  rowEnd?: number | 'last' | 'auto';
  items?: 'center' | 'end';
  /** The cell keeps its natural size and has no gutter. */
  collapse?: boolean;
}

/** Placement classes of a cell: none, because every platform flows its cells by width. */
const getGridCellClassName = (_cell: GridCellProps): string => '';

/** The style of a cell on every platform. */
export const asCrossPlatformStyle = <T>(style: T): T => style;

export const useGridCell = ({ colSpan = 1, rowSpan = 1, collapse = false, ...rest }: GridCellProps) => {
  const context = useContext(GridContext);
  const columns = useGridColumns();
  const props = { ...rest, colSpan, rowSpan, collapse };
  const gutter = gapValue(context?.gapX) / 2;
  const nativeStyle: ViewStyle | undefined = collapse
    ? undefined
    : {
        width: toPercent(resolveEffectiveSpan(props, columns), columns),
        paddingLeft: gutter,
        paddingRight: gutter,
        marginBottom: gapValue(context?.gapY),
        // Rounded widths can add up to 100.02 %, which would push the last cell onto the next line.
        marginEnd: '-0.01%',
      };
  return { _props: { ...props, _classes: getGridCellClassName(props), _isWeb, _nativeStyle: nativeStyle } };
};
