/*
 * Holds the looks of a price: badge presets by status, the icon and badge sizes that go with each
 * price size, and the class slots for the price and for a container with a slanted line across it.
 * usePrice picks its preset and sizes here and resolves PriceStyles with the price's size and
 * whether it can be pressed. The keys of badgePresets are also the status names that usePrice
 * recognises.
 */
import { tv } from '../../../styling/tv';
import type { BadgeProps } from '../../core/Badge';

/**
 * Spread first in a preset, so that suspended can put its own className in place of this ring
 * colour.
 */
const settled = { type: 'minimal', shape: 'square', fgColor: 'fg-moderate', className: 'ring-fg-subtle' } as const;

export const badgePresets = {
  push: { ...settled, text: 'Push' },
  noContest: { ...settled, text: 'NC' },
  void: { ...settled, text: 'Void' },
  canceled: { text: 'Canceled', type: 'minimal', shape: 'square', status: 'alert' },
  suspended: {
    ...settled,
    text: 'Suspended',
    bgColor: 'bg-layer-two',
    className: 'ring-transparent',
    icon: 'ui_locked',
    iconColor: 'fg-moderate',
  },
} satisfies Record<string, BadgeProps>;

/**
 * An lg price gets an md icon and an sm badge. A new price size needs a key in both maps and in
 * PriceStyles.
 */
export const iconSizeMap = { md: 'sm', lg: 'md' } as const;
export const badgeSizeMap = { md: 'xs', lg: 'sm' } as const;

export const PriceStyles = tv({
  slots: {
    base: 'min-h-5 flex-row items-center gap-2xs',
    priceContainer: 'w-auto flex-row items-center rounded-xs',
    priceValue: 'text-fg-default tabular-nums',
    flashContainer: 'relative flex-row gap-[2px] rounded-xs px-[2px]',
    flashOverlay: 'pointer-events-none absolute inset-0 rounded-xs',
    contentWrapper: 'z-10 flex-row items-center gap-[2px]',
    pressable: 'active:bg-bg-layer-two',
  },
  variants: {
    size: { md: { priceValue: 'heading-md-bold' }, lg: { priceValue: 'heading-lg-bold' } },
    clickable: { true: { priceContainer: 'cursor-pointer' }, false: {} },
  },
  defaultVariants: { size: 'md', clickable: false },
});

export const WasStyles = tv({
  slots: {
    container: 'relative self-start',
    overlay: 'pointer-events-none absolute inset-0 items-center justify-center',
    line: 'h-[1.5px] w-full -rotate-45 bg-fg-default',
  },
});
