/*
 * Holds the class names of the slider's parts as slots, adjusted by size and by whether the slider
 * is disabled. A component calls it with its variants and then calls the slot it needs; without
 * variants it gets the large, enabled look.
 */
import { tv } from '../../../styling/tv';

/**
 * The thumb's negative margin must be half its size, so that its left offset marks its centre: the
 * large one is 24 wide and moved back by 12. Focus sits on the track wrapper, so the thumb draws
 * its ring through the group variant.
 */
export const sliderStyles = tv({
  slots: {
    wrapper: 'w-full flex-col select-none',
    gridContainer: '',
    flexContainer: 'flex-row items-start gap-3',
    trackColumn: 'min-w-0 flex-1 flex-col',
    // A sideways drag is the slider's, an upward one still scrolls the page.
    trackWrapper: 'group relative w-full touch-pan-y justify-center outline-none',
    trackRail: 'absolute rounded-full bg-fg-minimal',
    trackFilled: 'absolute rounded-full bg-fg-focus',
    thumb:
      'absolute z-10 items-center justify-center rounded-full border border-fg-primary-strong bg-bg-default group-focus-visible:ring-2 group-focus-visible:ring-fg-focus group-focus-visible:ring-offset-2',
    centerMark: 'absolute left-1/2 w-px self-center bg-fg-subtle',
    marksContainer: 'w-full',
    markItem: 'flex-col items-center',
    markTick: 'bg-fg-subtle',
    markDot: 'rounded-full bg-fg-subtle',
    mark: 'body-xs mt-2 text-center',
    tooltip: 'absolute -top-8 z-50 items-center self-center rounded-sm bg-bg-primary px-2 py-0.5',
    tooltipText: 'whitespace-nowrap text-fg-inverse',
    buttonWrapper: 'items-center justify-center',
  },
  variants: {
    size: {
      md: { trackWrapper: 'h-4', thumb: '-ml-1.5 size-3', centerMark: 'h-2' },
      lg: { trackWrapper: 'h-6', thumb: '-ml-3 size-6', centerMark: 'h-3' },
      xl: { trackWrapper: 'h-6', thumb: '-ml-2.5 size-5', centerMark: 'h-4' },
    },
    disabled: {
      true: {
        trackWrapper: 'cursor-not-allowed select-none',
        thumb: 'border-fg-subtle bg-bg-layer-two',
        trackFilled: 'bg-fg-subtle',
        mark: 'text-fg-subtle',
      },
      false: { trackWrapper: 'cursor-pointer' },
    },
  },
  defaultVariants: { size: 'lg', disabled: false },
});
