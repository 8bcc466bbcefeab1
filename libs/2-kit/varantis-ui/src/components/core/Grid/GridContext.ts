/*
 * Hands a grid's columns and gaps down to its cells and rows; twelve columns apply outside a grid.
 */
import { createContext, useContext } from 'react';

interface GridContextValue {
  columns: number;
  gap?: string;
  gapX?: string;
  gapY?: string;
}

export const GridContext = createContext<GridContextValue | undefined>(undefined);

export const useGridColumns = (): number => useContext(GridContext)?.columns || 12;
