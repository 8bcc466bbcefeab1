/*
 * Declares the classes of the bar's two slots, the outer wrapper and the row of items inside it.
 * Variants choose the gaps, the alignment and the widths of these slots. Options with empty
 * objects add no class, yet they remain accepted names for callers to pass.
 */
import { tv } from '../../../styling/tv';

export const navStyles = tv({
  slots: {
    wrapper: 'vui__nav w-full',
    innerNav: 'vui__nav-inner flex-row items-center',
  },
  variants: {
    variant: { tab: {}, pill: { innerNav: 'gap-xs' }, stacked: { innerNav: 'items-start' } },
    type: { default: {}, minimal: {}, ghost: {} },
    size: { xs: {}, sm: {}, md: {}, lg: {} },
    showBottomBorder: { true: {}, false: {} },
    fullWidth: { true: { innerNav: 'w-full' }, false: {} },
    equalWidth: { true: { innerNav: 'w-full' }, false: {} },
    forceMaxWidth: { true: { wrapper: 'max-w-full overflow-hidden' }, false: {} },
    simple: { true: {}, false: {} },
    isWeb: { true: {}, false: {} },
  },
  compoundVariants: [
    // A switch between two or three views: its pills sit in one common box.
    { simple: true, variant: 'pill', class: { innerNav: 'gap-2xs' } },
  ],
  defaultVariants: { variant: 'tab', type: 'default', size: 'md', simple: false, isWeb: false },
});
