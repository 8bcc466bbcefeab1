/*
 * Resolves the class names of the market rows' slots when the module loads, and keeps them as
 * plain strings under the slot names.
 */
import { tv } from '../../../styling/tv';

/**
 * Has no variants, and must stay so: each slot is resolved once without arguments, so a variant
 * could not reach the stored string.
 */
const marketStyles = tv({
  slots: {
    wrapper: 'vui__market',
    rowWrapper: 'vui__market_row_wrapper relative overflow-visible',
    colWrapper: 'vui__market-col flex-1 flex-col justify-end gap-2xs',
    competitorCell: 'min-w-0 flex-1 flex-row items-center',
    competitorWrapper: 'vui__market-competitor-wrapper w-full flex-col',
    gridRowBase: 'vui__market_row relative flex-row items-center',
    colCompetitorCell: 'min-h-9 flex-row items-center justify-center',
    selectionCellMulti: 'pb-xs',
    inlineLabel: 'min-w-0 flex-1 text-center',
  },
});

const slots = marketStyles();

/** Worked out once: a long list draws hundreds of rows. */
export const marketClasses = Object.fromEntries(
  Object.entries(slots).map(([slot, classes]) => [slot, (classes as () => string)()]),
) as Record<keyof typeof slots, string>;
