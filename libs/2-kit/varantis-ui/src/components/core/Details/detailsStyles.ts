/*
 * Keeps the classes of the line and those of a single item in it. The line's variants are named
 * for what they take away, so by default it has padding, wraps and keeps a minimum height.
 */
import { tv } from '../../../styling/tv';

export const detailsStyles = tv({
  slots: { container: 'flex-row items-center gap-y-0.5' },
  variants: {
    noPad: { true: {}, false: { container: 'py-1' } },
    noWrap: { true: { container: 'flex-nowrap' }, false: { container: 'flex-wrap' } },
    noMinHeight: { true: {}, false: { container: 'min-h-[26px]' } },
  },
  defaultVariants: { noPad: false, noWrap: false, noMinHeight: false },
});

/**
 * The first item is padded only towards the next and the last only towards the one before, which
 * leaves the line's outer ends flush.
 */
export const detailStyles = tv({
  slots: { wrapper: 'flex-row items-center gap-1 rounded-sm', text: '' },
  variants: {
    position: {
      first: { wrapper: 'pr-1' },
      last: { wrapper: 'pl-1' },
      middle: { wrapper: 'px-1' },
      only: {},
    },
    hasBackground: { true: { wrapper: 'mx-1' }, false: {} },
    noMargin: { true: { wrapper: 'mx-0' }, false: {} },
    allowTextWrap: { true: {}, false: { wrapper: 'whitespace-nowrap' } },
    padRight: { true: { wrapper: 'pr-1' }, false: {} },
  },
  defaultVariants: { position: 'middle', hasBackground: false, noMargin: false, allowTextWrap: false, padRight: false },
});
