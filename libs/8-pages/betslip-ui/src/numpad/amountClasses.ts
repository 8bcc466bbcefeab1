import { tv } from '@varantis/ui/styling';

/** The amount stands under its label, which is drawn over the upper part of the frame. Locked, it still counts. */
export const amountClasses = tv({
  slots: { frame: 'h-[52px] gap-0 px-sm opacity-100', amount: 'pt-5 tabular-nums' },
  variants: {
    isActive: { true: { frame: 'ring-2 ring-fg-focus' }, false: {} },
    isLong: { true: { amount: 'heading-sm-bold' }, false: { amount: 'heading-md-bold' } },
  },
  defaultVariants: { isLong: false },
});

/** Longer than "$1,234,567.89", as the win of a parlay of many legs may be: a small phone would cut off its end. */
export const isLongAmount = (shown: string) => shown.length > 13;
