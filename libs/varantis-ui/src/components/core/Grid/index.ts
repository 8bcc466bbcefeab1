export { Grid } from './Grid';
export { GridCell } from './GridCell';
export { GridContext } from './GridContext';
export { GridRow } from './GridRow';
export { _isWeb, GAP_VALUES, resolveColSpan, resolveColStart, resolveEffectiveSpan } from './gridMath';
export { useGrid } from './useGrid';
export type { GridProps } from './useGrid';
export { asCrossPlatformStyle, getGridCellClassName, useGridCell } from './useGridCell';
export type { GridCellProps } from './useGridCell';
