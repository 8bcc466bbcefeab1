import { Platform } from 'react-native';

export const GAP_VALUES: Record<string, number> = { '2xs': 4, xs: 8, sm: 12, md: 16, lg: 24, none: 0 };

export const _isWeb = Platform.OS === 'web';

type ColSpan = number | 'full';
type ColStart = number | 'halfway';
type ColEnd = number | 'last' | 'auto';

export interface Placement {
  colSpan?: ColSpan;
  colStart?: ColStart;
  colEnd?: ColEnd;
}

export const gapValue = (token: string | undefined): number => GAP_VALUES[token ?? '2xs'] ?? 4;

/** A share of the grid's width, as a percentage of at most two decimals. */
export const toPercent = (columns: number, ofColumns: number): `${number}%` =>
  `${Math.round((columns / ofColumns) * 10000) / 100}%`;

const resolveColSpan = (span: unknown, columns: number): number => {
  if (typeof span === 'number') return span;
  return span === 'full' ? columns : 1;
};

/** The column at which a cell starts, counted from 1; 0 when it follows the cell before. */
export const resolveColStart = (start: unknown, columns: number): number => {
  if (start === 'halfway') return Math.floor(columns / 2) + 1;
  return typeof start === 'number' ? start : 0;
};

export const resolveEffectiveSpan = ({ colSpan, colStart, colEnd }: Placement, columns: number): number => {
  if (colEnd && colEnd !== 'auto' && colStart) {
    const end = colEnd === 'last' ? columns + 1 : typeof colEnd === 'number' ? colEnd : 0;
    if (end !== 0) return Math.max(1, end - resolveColStart(colStart, columns));
  }
  return resolveColSpan(colSpan, columns);
};
