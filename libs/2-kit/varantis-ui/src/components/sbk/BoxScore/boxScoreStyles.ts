/*
 * Holds the class names for the parts of the box score and for a competitor before the game.
 * Calling a style function with the variants gives one function per slot, which components call
 * for their class string, adding classes of their own where needed. Some variants change no
 * classes themselves and matter only in combination with others.
 */
import { tv } from '../../../styling/tv';

/**
 * Gives both sides an equal part of the row, which keeps the centre in the middle. The zero
 * minimum width lets a long name shrink instead of pushing the other side away.
 */
const share = 'min-w-0 flex-1 flex-row items-center justify-center';

/**
 * Variants and compound variants often set a property that the slot already sets, such as py-2xs
 * over py-sm, so the later class has to win. Without a score the horizontal centre has a fixed
 * share of 28%. With one, in the default look, it grows by 2.5 against 1 for each side: of 450
 * points it gets about 250 and the sides 100 each. The empty variants merely declare which values
 * are accepted.
 */
export const BoxScoreStyles = tv({
  slots: {
    root: 'relative w-full',
    content: 'w-full',
    horizontalWrapper: 'w-full items-center justify-center py-xs',
    verticalWrapper: 'w-full items-center justify-center',
    horizontalContent: 'w-full max-w-xl items-center px-xs',
    horizontalMain: 'w-full flex-row items-center py-sm',
    horizontalLeft: share,
    horizontalRight: share,
    horizontalCenter: 'flex-1 items-center justify-center px-2xs',
    horizontalCenterTop: 'items-center',
    horizontalCenterMiddle: 'w-full flex-row items-center justify-center gap-xs',
    horizontalCenterBottom: 'items-center',
    horizontalBottom: 'min-h-5.5 w-full flex-row items-center',
    horizontalBottomCenter: 'flex-1 items-center',
    eventInfoWrapper: 'items-center py-2xs',
    eventInfoRow: 'flex-row items-center justify-center gap-2xs',
    minimalWrapper: 'w-full py-xs',
    minimalLeft: 'min-w-0 flex-1 flex-row items-center justify-end',
    minimalCenter: 'min-w-30 items-center px-2xs',
    minimalRight: share,
    compactWrapper: 'w-full items-center justify-center overflow-hidden rounded-sm py-2xs',
    compactContent: 'w-full flex-row items-center justify-between px-sm',
    compactLeft: 'min-w-0 flex-1 flex-row items-center gap-xs overflow-hidden',
    compactRight: 'min-w-0 flex-1 flex-row items-center justify-end gap-xs overflow-hidden',
    compactCenter: 'shrink-0 flex-row items-center justify-center gap-xs px-5',
  },
  variants: {
    variant: { horizontal: {}, vertical: {} },
    size: { sm: {}, md: {}, lg: {} },
    type: { default: {}, minimal: { compactWrapper: 'border border-fg-minimal bg-bg-layer-one' } },
    hasScore: { true: { horizontalMain: 'py-2xs' }, false: { horizontalCenter: 'w-[28%] min-w-24 flex-none' } },
    isNarrow: {
      true: {
        minimalCenter: 'px-0',
        compactContent: 'px-2xs',
        compactLeft: 'gap-2xs',
        compactRight: 'gap-2xs',
        compactCenter: 'px-2xs',
      },
      false: {},
    },
    wrapperOverflow: {
      hidden: { horizontalWrapper: 'overflow-hidden' },
      visible: { horizontalWrapper: 'overflow-visible' },
    },
  },
  compoundVariants: [
    { isNarrow: true, hasScore: false, class: { horizontalCenter: 'min-w-22 px-0' } },
    { type: 'default', hasScore: true, class: { horizontalCenter: 'flex-[2.5]' } },
    { type: 'minimal', variant: 'horizontal', class: { minimalWrapper: 'flex-row items-center justify-center px-xs' } },
  ],
  defaultVariants: { variant: 'horizontal', size: 'lg', type: 'default', hasScore: false, isNarrow: false },
});

/**
 * The position pushes the content towards the centre from either side. Without a logo the name
 * fills the whole half. With a logo but no abbreviation it may shrink, so that a long name gives
 * way to the logo.
 */
export const BoxScoreCompetitorStyles = tv({
  slots: { pregameWrapper: 'min-w-0 flex-1 flex-row items-center', pregameName: 'min-w-0 overflow-hidden' },
  variants: {
    position: { left: { pregameWrapper: 'justify-end' }, right: { pregameWrapper: 'justify-start' } },
    hasVisualLogo: { true: {}, false: { pregameName: 'flex-1 items-center' } },
    hasAbbreviation: { true: {}, false: {} },
  },
  compoundVariants: [{ hasVisualLogo: true, hasAbbreviation: false, class: { pregameName: 'shrink' } }],
  defaultVariants: { hasVisualLogo: true, hasAbbreviation: false },
});
