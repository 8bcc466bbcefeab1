/*
 * Turns the props of a market header into what its parts draw from: filled-in defaults, a flag for
 * non-empty details and the style slots for the chosen variant, background and border. It keeps no
 * state and calls no React hook, so the result is worked out anew on each call. The width classes
 * are shared with MarketRow, so changing them moves the header's labels and the rows' buttons
 * together.
 */
import { tv } from '../../../styling/tv';
import type { DetailItem } from '../../core/Details';
import { _isWeb } from '../../core/Grid';
import type { TypographySize } from '../../core/Typography';
import type { MarketHeaderRecord } from '../MarketData';

/**
 * Two variants, hasTitle and hasSGPOnly, are left open when the slots are built and are given by
 * MetaData when it calls its slot. Without a title the meta row is held to exactly 26 pixels; with
 * one it may grow as the text wraps. The border sits on the root slot, which the compact layout
 * does not use.
 */
const MarketHeaderStyles = tv({
  base: 'vui__market-header',
  slots: {
    root: 'w-full',
    metaData: 'min-h-[26px] flex-row items-center justify-start',
    caption: 'w-full items-center border-b border-fg-primary-minimal pb-2xs',
    description: 'mb-2xs w-full',
    label: 'mb-2xs w-full flex-row items-center justify-center',
    labelCompact: 'flex-1 flex-row items-center justify-center',
    sgpIconSpacing: 'mr-[2px]',
    sgpIconCompactSpacing: 'mr-2xs',
    compact: 'w-full flex-row items-center py-2xs pl-2xs',
    compactHeader: 'flex-[6] flex-row',
    compactDetails: 'min-h-[26px] flex-row flex-wrap items-center',
    compactDescriptionRow: 'min-h-[26px] flex-1 flex-row items-center',
    compactLabels: 'flex-[6] flex-row',
    compactLabelCell: 'min-h-[26px] flex-[2] items-center justify-center',
    sideSgp: 'flex-row items-center gap-2xs',
  },
  variants: {
    _isWeb: { true: {}, false: {} },
    variant: { default: {}, compact: {} },
    bg: {
      'neutrals-transparent': {},
      'bg-layer-three': { root: 'bg-bg-layer-three', compact: 'bg-bg-layer-three' },
      'fg-default': { root: 'bg-fg-default', compact: 'bg-fg-default' },
    },
    noBorder: { true: {}, false: { root: 'border-b border-fg-minimal pb-2xs' } },
    hasSGPOnly: { true: { metaData: '-ml-[2px]' } },
    hasTitle: { true: {}, false: { metaData: 'max-h-[26px]' } },
  },
  defaultVariants: { _isWeb: true, variant: 'default', bg: 'neutrals-transparent', noBorder: false, hasTitle: false },
});

export type MarketHeaderClasses = ReturnType<typeof MarketHeaderStyles>;

/**
 * The share of a row that one, two or three columns of buttons take. Labels use it too, or they
 * would not stand above their columns.
 */
export const selectionsWidthClass = (columns: number) =>
  columns >= 3
    ? 'w-1/2 max-w-96 min-w-44 min-[1094px]:min-w-71'
    : columns === 2
      ? 'w-2/5 max-w-64 min-w-29'
      : 'w-1/4 max-w-32';

export interface MarketHeaderProps extends MarketHeaderRecord {
  /**
   * Drawn by the default layout only, where a caption alone is enough to make the header appear.
   */
  caption?: string;
  details?: DetailItem[];
  bg?: 'neutrals-transparent' | 'bg-layer-three' | 'fg-default';
  noBorder?: boolean;
  noLabels?: boolean;
  /** Keeps the place of the rows' competitors free; without it the labels take the whole width. */
  preserveGridCells?: boolean;
  variant?: 'default' | 'compact';
  /**
   * These four text settings act on the default layout only; the compact one keeps its own size
   * and colour.
   */
  labelTextSize?: TypographySize;
  labelTextColor?: string;
  descriptionTextSize?: TypographySize;
  descriptionTextColor?: string;
}

export function useMarketHeader(props: MarketHeaderProps = {}) {
  // The defaults replace undefined only. Both bg and noBorder stay without one here, so an
  // undefined value falls through to defaultVariants, and neither is passed on in the result.
  const {
    labels = [],
    bg,
    noBorder,
    preserveGridCells = true,
    useSideSGPLabel = false,
    variant = 'default',
    ...rest
  } = props;
  return {
    _props: {
      ...rest,
      labels,
      preserveGridCells,
      useSideSGPLabel,
      variant,
      numLabels: labels.length,
      hasDetailsArray: Array.isArray(rest.details) && rest.details.length > 0,
      _classes: MarketHeaderStyles({ variant, bg, noBorder, _isWeb }),
    },
  };
}
