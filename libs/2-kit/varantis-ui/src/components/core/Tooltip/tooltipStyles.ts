/*
 * Maps a placement to the bubble's position beside its anchor and to the arrow that points back.
 * Both tables share the same placement names.
 */
import { tv } from '../../../styling/tv';
import type { CalloutArrowPosition } from '../Callout/types';

/**
 * `bottom-full` sets the bubble's lower edge on the wrapper's top, and the margin adds the gap.
 * With `top-left` the left edges line up and the bubble runs on to the right, so its arrow sits at
 * the bottom left.
 */
export const tooltipStyles = tv({
  slots: { wrapper: 'relative items-center', calloutWrapper: 'absolute z-50' },
  variants: {
    placement: {
      top: { calloutWrapper: 'bottom-full mb-xs' },
      'top-left': { calloutWrapper: 'bottom-full self-start mb-xs' },
      'top-right': { calloutWrapper: 'bottom-full self-end mb-xs' },
      bottom: { calloutWrapper: 'top-full mt-xs' },
      'bottom-left': { calloutWrapper: 'top-full self-start mt-xs' },
      'bottom-right': { calloutWrapper: 'top-full self-end mt-xs' },
      left: { calloutWrapper: 'right-full top-1/2 -translate-y-1/2 mr-xs' },
      right: { calloutWrapper: 'left-full top-1/2 -translate-y-1/2 ml-xs' },
      'middle-left': { calloutWrapper: 'right-full top-1/2 -translate-y-1/2 mr-xs' },
      'middle-right': { calloutWrapper: 'left-full top-1/2 -translate-y-1/2 ml-xs' },
    },
  },
  defaultVariants: { placement: 'top' },
});

/**
 * Taken from the variants, so a new placement must also get an arrow below before it compiles.
 */
export type TooltipPlacement = keyof typeof tooltipStyles.variants.placement;

/** The arrow is on the side of the bubble that faces the anchor. */
export const arrowPositions: Record<TooltipPlacement, CalloutArrowPosition> = {
  top: 'bottom',
  'top-left': 'bottom-left',
  'top-right': 'bottom-right',
  bottom: 'top',
  'bottom-left': 'top-left',
  'bottom-right': 'top-right',
  left: 'right',
  right: 'left',
  'middle-left': 'right',
  'middle-right': 'left',
};
