/*
 * The sizes and classes of the tile. One recipe dresses the real tile and its placeholder, so both
 * follow the same size, and the tables beside it give the type and icon sizes that are passed as
 * props and not as classes.
 */
import { tv } from '../../../styling/tv';

/**
 * A new size needs an entry in each table here and in the `size` variant.
 */
export type TileSize = 'sm' | 'md' | 'lg';

/**
 * Widths at which a size is meant to be shown. The recipe doesn't apply them: a tile is `w-full`
 * and takes its width from its parent or style.
 */
export const tileReferenceWidths = { sm: 110, md: 140, lg: 170 } as const;

export const tileSizePresets = {
  sm: { label: 'Compact', intent: 'Dense filters and utility trays', referenceWidth: tileReferenceWidths.sm },
  md: { label: 'Standard', intent: 'Default grids and pickers', referenceWidth: tileReferenceWidths.md },
  lg: { label: 'Prominent', intent: 'When the choice needs more emphasis', referenceWidth: tileReferenceWidths.lg },
} as const;

/**
 * Used when the caller names no title size; the bold title goes with a description one step
 * smaller, such as `sm-bold` over `xs`.
 */
export const tileTitleSizeDefaults = { sm: 'sm-bold', md: 'md-bold', lg: 'lg-bold' } as const;
export const tileDescriptionSizeDefaults = { sm: 'xs', md: 'sm', lg: 'md' } as const;
export const tileIconSizeDefaults = { sm: 'sm', md: 'md', lg: 'lg' } as const;

/**
 * `skeletonGroup` repeats the gap of `base` because the group is the only child of the box, so the
 * gap of the box never falls between its bars. `pressable` is on by default, but `useTile` passes
 * it each time, and false while loading. The compound entry names the selected border again for a
 * tile that is also disabled, so the choice stays visible when dimmed.
 */
export const tileStyles = tv({
  slots: {
    base: 'vui__tile w-full flex flex-col items-center justify-center overflow-hidden border bg-bg-layer-one border-fg-minimal',
    iconWrapper: 'items-center justify-center',
    textGroup: 'w-full flex flex-col items-center',
    title: 'text-center',
    description: 'text-center',
    skeletonGroup: 'w-full flex flex-col items-center',
    skeletonIcon: 'rounded-full',
    skeletonTitle: 'rounded-md',
    skeletonDescription: 'rounded-md',
  },
  variants: {
    rounded: {
      none: { base: 'rounded-none' },
      sm: { base: 'rounded-sm' },
      md: { base: 'rounded-md' },
      lg: { base: 'rounded-lg' },
      inherit: { base: 'rounded-[inherit]' },
    },
    size: {
      sm: {
        base: 'p-sm gap-2xs',
        skeletonGroup: 'gap-2xs',
        skeletonIcon: 'w-6 h-6',
        skeletonTitle: 'h-3 w-1/2',
        skeletonDescription: 'h-3 w-2/3',
      },
      md: {
        base: 'p-md gap-xs',
        skeletonGroup: 'gap-xs',
        skeletonIcon: 'w-8 h-8',
        skeletonTitle: 'h-4 w-1/2',
        skeletonDescription: 'h-4 w-2/3',
      },
      lg: {
        base: 'p-lg gap-sm',
        skeletonGroup: 'gap-sm',
        skeletonIcon: 'w-10 h-10',
        skeletonTitle: 'h-5 w-1/2',
        skeletonDescription: 'h-5 w-2/3',
      },
    },
    selected: { true: { base: 'border-fg-primary bg-bg-primary-minimal' } },
    disabled: { true: { base: 'opacity-40 pointer-events-none' } },
    pressable: {
      true: {
        base: 'cursor-pointer hover:bg-bg-layer-two active:bg-bg-layer-three',
      },
      false: { base: 'cursor-default' },
    },
    skeleton: { true: { base: 'border-transparent bg-bg-layer-one' } },
  },
  compoundVariants: [{ selected: true, disabled: true, class: { base: 'border-fg-primary' } }],
  defaultVariants: {
    rounded: 'md',
    size: 'md',
    selected: false,
    disabled: false,
    pressable: true,
    skeleton: false,
  },
});
