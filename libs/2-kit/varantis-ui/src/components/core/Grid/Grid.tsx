import { View } from 'react-native';
import { GridCell } from './GridCell';
import { GridContext } from './GridContext';
import { GridRow } from './GridRow';
import { useGrid } from './useGrid';
import type { GridProps } from './useGrid';

const GridView = (props: GridProps) => {
  const { columns, gap, gapX, gapY, flush, className, style, children, _classes, _isWeb, _nativeStyle, ...rest } =
    useGrid(props)._props;
  return (
    <GridContext.Provider value={{ columns, gap, gapX, gapY }}>
      <View
        {...rest}
        // Another number of columns is another grid: the platform would keep the old cells' measures.
        key={`grid-${columns}`}
        className={`${_classes} ${className ?? ''}`.trim()}
        style={[_nativeStyle, style]}
      >
        {children}
      </View>
    </GridContext.Provider>
  );
};

/** Equal columns with gutters; cells flow from the start edge and wrap. */
export const Grid = Object.assign(GridView, { Cell: GridCell, Row: GridRow, displayName: 'Grid' });
