/*
 * Lays the leading selections of a market out as one row of equal cells in a twelve-column grid.
 * The list is cut to the maximum first, the column count is settled from what is left, and that
 * count becomes the span of each cell. Props that the row does not use itself pass straight
 * through to the buttons.
 */
import { useMappingHelper } from '../../../hooks/useMappingHelper';
import { memo } from 'react';
import { Grid } from '../../core/Grid';
import type { MarketButtonMetadata } from '../MarketButton';
import { SELECTION_ROW_MAX_COLUMNS, type SelectionRecord } from '../MarketData';
import { SelectionButton, type SharedButtonProps } from './SelectionButton';

/**
 * Null or undefined falls back to `count`. Fractions are floored, and `|| 1` catches 0 and NaN, so
 * 0, NaN and -3 all give 1.
 */
export const resolveSelectionRowColumns = (count: number, columns?: number | null): number =>
  Math.min(Math.max(Math.floor(columns ?? count) || 1, 1), SELECTION_ROW_MAX_COLUMNS);

/**
 * Three columns give a span of 4. Whole spans need a divisor of 12: five columns would give 2.4.
 */
export const getSelectionRowColSpan = (columns: number): number => 12 / columns;

/**
 * Five items in size 2 give rows of 2, 2 and 1, and no items give no rows. The size must be above
 * 0, as the row count is divided by it.
 */
export function chunk<T>(items: readonly T[], size: number): T[][] {
  return Array.from({ length: Math.ceil(items.length / size) }, (_, row) => items.slice(row * size, (row + 1) * size));
}

interface SelectionRowProps extends SharedButtonProps {
  selections: SelectionRecord[];
  /** The number of buttons when absent. */
  columns?: number | null;
  className?: string;
  metadata?: MarketButtonMetadata;
}

/** Up to three buttons across the whole width. */
export const SelectionRow = memo(function SelectionRow({
  selections,
  columns,
  className,
  ...shared
}: SelectionRowProps) {
  // Stays above the early return, since hooks must run in the same order on every render.
  const { getMappingKey } = useMappingHelper();
  const drawn = selections.slice(0, SELECTION_ROW_MAX_COLUMNS);
  if (drawn.length === 0) return null;
  // Counts the buttons drawn, not those passed in: two without `columns` span 6 each, and with
  // `columns` at 3 they span 4.
  const colSpan = getSelectionRowColSpan(resolveSelectionRowColumns(drawn.length, columns));
  return (
    <Grid columns={12} gap="2xs" flush className={className}>
      {drawn.map((selection, index) => (
        // As tall as the tallest, whose name may take two rows.
        <Grid.Cell
          key={getMappingKey(selection.id || `sel-${index}`, index)}
          colSpan={colSpan}
          className="grow flex-row"
        >
          <SelectionButton {...shared} selection={selection} />
        </Grid.Cell>
      ))}
    </Grid>
  );
});
