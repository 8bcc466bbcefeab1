/*
 * Holds the board's styles and turns its props into an observable store plus plain settings for
 * drawing. The store is made once, from the first props, and keeps its identity; a layout effect
 * writes later props into it, so that the columns listening to it can update on their own.
 */
import { observable, type Observable } from '@varantis/state';
import { useLayoutEffect, useState } from 'react';
import { tv } from '../../../styling/tv';
import type { ScoreboardColumn } from './columns';

// The cells have a fixed height: a dot is lower than a figure, and the rows must stay level.
export const ScoreboardStyles = tv({
  slots: {
    wrapper: 'flex-row items-start',
    periodGroup: 'flex-row',
    summaryGroup: 'flex-row',
    column: 'items-center',
    headerCell: 'h-4 items-center',
    scoreCell: 'items-center justify-center',
  },
  variants: {
    size: {
      xs: {
        wrapper: 'gap-1.5',
        periodGroup: 'gap-[3px]',
        summaryGroup: 'gap-[3px]',
        column: 'min-w-3',
        scoreCell: 'h-6',
      },
      sm: { wrapper: 'gap-sm', periodGroup: 'gap-xs', summaryGroup: 'gap-xs', column: 'min-w-5', scoreCell: 'h-7' },
      md: { wrapper: 'gap-sm', periodGroup: 'gap-xs', summaryGroup: 'gap-xs', column: 'min-w-6', scoreCell: 'h-8' },
    },
  },
  defaultVariants: { size: 'sm' },
});

export type ScoreboardSize = 'xs' | 'sm' | 'md';

interface ScoreboardState {
  periodColumns: ScoreboardColumn[];
  summaryColumns: ScoreboardColumn[];
  /**
   * Counts from 0 among the period columns; null makes none of them bold.
   */
  activeColumnIndex: number | null;
  animate: boolean;
}

export interface ScoreboardProps extends Partial<ScoreboardState> {
  size?: ScoreboardSize;
  /**
   * Space between the two rows; the second row gets none below it.
   */
  rowGap?: number;
  headerMarginBottom?: number;
  className?: string;
}

/**
 * Built once per size, so that `_classes` stays the same object between renders and the memo of
 * the columns holds.
 */
const classes = {
  xs: ScoreboardStyles({ size: 'xs' }),
  sm: ScoreboardStyles({ size: 'sm' }),
  md: ScoreboardStyles({ size: 'md' }),
};

/**
 * One shared array, since a `[]` as the default would be new on each render and run the effect
 * below each time.
 */
const NO_COLUMNS: ScoreboardColumn[] = [];

export function useScoreboard({
  periodColumns = NO_COLUMNS,
  summaryColumns = NO_COLUMNS,
  activeColumnIndex = null,
  animate = false,
  size = 'sm',
  className = '',
  rowGap,
  headerMarginBottom,
}: ScoreboardProps) {
  const [$state] = useState<Observable<ScoreboardState>>(() =>
    observable({ periodColumns, summaryColumns, activeColumnIndex, animate }),
  );
  // The store compares by value and tells only the columns that differ.
  useLayoutEffect(() => {
    $state.set({ periodColumns, summaryColumns, activeColumnIndex, animate });
  }, [$state, periodColumns, summaryColumns, activeColumnIndex, animate]);

  return { $state, _props: { size, className, rowGap, headerMarginBottom, _classes: classes[size], _scoreSize: size } };
}
