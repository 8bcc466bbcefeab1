import { tv } from '@varantis/ui/styling';

/** The amount stands under its label, which is drawn over the upper part of the frame. Locked, it still counts. */
export const amountClasses = tv({
  slots: { frame: 'h-[52px] px-sm opacity-100', amount: 'heading-md-bold pt-5 tabular-nums' },
  variants: { isActive: { true: { frame: 'ring-2 ring-fg-focus' }, false: {} } },
});
