/*
 * Class names for the pagination row and its dots; by default the row is visible and a dot is
 * inactive.
 */
import { tv } from '../../../styling/tv';

export const paginationStyles = tv({
  slots: {
    wrapper: 'vui__carousel-pagination flex-row items-center justify-center gap-1 py-xs',
    dot: 'h-2 w-2 rounded-full',
  },
  variants: {
    visible: { true: {}, false: { wrapper: 'hidden' } },
    active: { true: { dot: 'bg-fg-default' }, false: { dot: 'bg-fg-subtle' } },
  },
  defaultVariants: { visible: true, active: false },
});
