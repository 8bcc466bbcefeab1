/*
 * Renders a grid cell from the width and gutters that useGridCell works out. A plain cell is one
 * view; a cell with its own className or style becomes two.
 */
import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { asCrossPlatformStyle, useGridCell } from './useGridCell';
import type { GridCellProps } from './useGridCell';

const alignments: Record<string, ViewStyle> = {
  center: { alignItems: 'center', justifyContent: 'center' },
  end: { alignItems: 'flex-end', justifyContent: 'flex-end' },
};

export const GridCell = (props: GridCellProps) => {
  // The placement props are taken out here so that they don't reach the View with the rest.
  const {
    ref,
    items,
    className,
    style,
    children,
    colSpan,
    colStart,
    colEnd,
    rowStart,
    rowSpan,
    rowEnd,
    collapse,
    _classes,
    _isWeb,
    _nativeStyle,
    ...rest
  } = useGridCell(props)._props;
  const alignment = items ? alignments[items] : undefined;
  const cellStyle = asCrossPlatformStyle(_nativeStyle);

  // In the two-view form the outer view keeps width and gutters, so a caller's background or
  // padding stays inside the gutter. The ref and testID then belong to the inner view.
  if (!className && !style) {
    return (
      <View {...rest} ref={ref} style={[alignment, cellStyle]}>
        {children}
      </View>
    );
  }
  return (
    <View style={cellStyle}>
      <View {...rest} ref={ref} className={`${_classes} ${className ?? ''}`.trim()} style={[alignment, style]}>
        {children}
      </View>
    </View>
  );
};
GridCell.displayName = 'GridCell';
