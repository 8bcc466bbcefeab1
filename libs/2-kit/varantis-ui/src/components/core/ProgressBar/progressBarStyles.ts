/*
 * Holds the look of the progress bar: class names for each of its parts, colour tokens for each
 * status and pixel heights for each size. Components call ProgressBarStyles with the variants they
 * know and then call the slot they need, while code that needs a number reads the height tables.
 * Heights therefore exist both as classes and as numbers, and the two have to change together.
 */
import { tv } from '../../../styling/tv';

/**
 * Each slot's classes are its base plus whatever the chosen variants add; a variant left out takes
 * its default. The offset of trackLabel depends on two variants at once, hence the compound
 * entries: it goes one spacing step beyond the bar's height, so an md bar (h-3) puts a top label
 * at bottom-4 and a bottom label at top-4. A new size needs an entry under size and one compound
 * entry for each label position.
 */
export const ProgressBarStyles = tv({
  slots: {
    container: 'relative w-full overflow-visible',
    track: 'w-full flex flex-row',
    bar: 'w-full',
    marker: 'relative flex z-[3] -left-[2px]',
    thresholdLines: 'absolute left-0 top-0 flex flex-row z-[2]',
    thresholdLine: 'z-[2]',
    trackLabel: 'absolute text-fg-default text-center w-10 -left-5 body-xs',
    ticksLayer: 'absolute inset-0 z-[3]',
    tickLine: 'absolute z-[3] w-[2px] top-0 bottom-0',
    tickLabel: 'absolute top-full mt-1 body-xs text-fg-moderate',
  },
  variants: {
    size: {
      xs: { container: 'h-1', track: 'h-1', bar: 'h-1', thresholdLines: 'h-1', thresholdLine: 'h-1' },
      sm: { container: 'h-2', track: 'h-2', bar: 'h-2', thresholdLines: 'h-2', thresholdLine: 'h-2' },
      md: { container: 'h-3', track: 'h-3', bar: 'h-3', thresholdLines: 'h-3', thresholdLine: 'h-3' },
      lg: { container: 'h-4', track: 'h-4', bar: 'h-4', thresholdLines: 'h-4', thresholdLine: 'h-4' },
    },
    barType: {
      leading: { bar: 'rounded-l-md' },
      trailing: { bar: 'rounded-r-md' },
      both: { bar: 'rounded-md' },
      none: {},
    },
    colorType: { solid: { bar: 'opacity-100' }, subtle: { bar: 'opacity-35' } },
    hasTopLabels: { true: { container: 'mt-5' }, false: { container: 'mt-2' } },
    hasBottomLabels: { true: { container: 'mb-5' }, false: { container: 'mb-2' } },
    labelPosition: { top: {}, bottom: {} },
    thresholdActive: { true: { thresholdLine: 'border-r border-fg-inverse' } },
    tickActive: { true: { tickLine: 'bg-fg-global-white' }, false: { tickLine: 'bg-fg-moderate' } },
    tickLabelAlign: {
      first: { tickLabel: 'left-0' },
      middle: { tickLabel: 'left-1/2 -translate-x-1/2' },
      last: { tickLabel: 'right-0' },
    },
  },
  compoundVariants: [
    { labelPosition: 'top', size: 'xs', class: { trackLabel: 'bottom-2' } },
    { labelPosition: 'top', size: 'sm', class: { trackLabel: 'bottom-3' } },
    { labelPosition: 'top', size: 'md', class: { trackLabel: 'bottom-4' } },
    { labelPosition: 'top', size: 'lg', class: { trackLabel: 'bottom-5' } },
    { labelPosition: 'bottom', size: 'xs', class: { trackLabel: 'top-2' } },
    { labelPosition: 'bottom', size: 'sm', class: { trackLabel: 'top-3' } },
    { labelPosition: 'bottom', size: 'md', class: { trackLabel: 'top-4' } },
    { labelPosition: 'bottom', size: 'lg', class: { trackLabel: 'top-5' } },
  ],
  defaultVariants: {
    size: 'sm',
    barType: 'both',
    colorType: 'solid',
    hasTopLabels: false,
    hasBottomLabels: false,
    labelPosition: 'bottom',
    thresholdActive: false,
    tickActive: false,
    tickLabelAlign: 'middle',
  },
});

export type BarStatus = 'default' | 'positive' | 'negative' | 'alert' | 'info' | 'accent';

/**
 * These are bare colour tokens, not class names: they carry no bg- or text- prefix.
 */
interface StatusColors {
  bar: string;
  badge: string;
  badgeText: string;
}

/**
 * The Record type demands an entry for every BarStatus, so extending the union fails to type-check
 * until its colours are added here.
 */
export const progressBarColors: { status: Record<BarStatus, StatusColors> } = {
  status: {
    default: { bar: 'fg-moderate', badge: 'fg-default', badgeText: 'fg-inverse' },
    positive: { bar: 'status-positive', badge: 'status-positive-strong', badgeText: 'status-positive-minimal' },
    negative: { bar: 'status-negative', badge: 'status-negative-strong', badgeText: 'status-negative-minimal' },
    alert: { bar: 'status-alert', badge: 'status-alert-strong', badgeText: 'status-alert-minimal' },
    info: {
      bar: 'status-informational',
      badge: 'status-informational-strong',
      badgeText: 'status-informational-minimal',
    },
    accent: { bar: 'highlight-accent', badge: 'highlight-accent', badgeText: 'highlight-accent-minimal' },
  },
};

/**
 * Numeric twins of the h-1 to h-4 classes in the size variant, at 4 per spacing step: md is h-3,
 * so 12.
 */
export const SIZE_TO_HEIGHT = { xs: 4, sm: 8, md: 12, lg: 16 } as const;
/** Height of the band that ticks occupy. */
export const TICK_HEIGHT = { xs: 4, sm: 8, md: 12, lg: 16 } as const;
