/*
 * Defines the classes of the card and of its skeleton, one slot for each styled element, with
 * variants that adjust several slots together. Both card layouts draw on the same set and share
 * the body and pre-footer slots.
 */
import { tv } from '../../../styling/tv';

/**
 * The right padding of `headerContent` keeps the title clear of the 40-wide picture laid over that
 * corner. `disabled` fades both base slots because a card draws just one of them, while `fluid`
 * touches only `base`: the minimal row is full width anyway.
 */
export const quickPickStyles = tv({
  slots: {
    base: 'overflow-hidden rounded-lg bg-bg-default',
    header: 'w-full flex-row',
    headerContent: 'pointer-events-none min-h-14 flex-1 flex-row items-center py-xs pr-[60px] pl-sm',
    headerTitle: 'flex-1 flex-row items-center gap-xs',
    headerTitleText: 'display-sm-bold shrink text-left text-fg-global-white',
    avatarContainer: 'absolute top-2 right-2 z-30',
    body: 'grow px-sm pt-sm',
    preFooter: 'z-20 px-2xs',
    footer: 'z-10 bg-bg-default px-sm pt-xs pb-sm',
    footerActions: 'flex-row items-center gap-xs',
    footerMarketButtonWrapper: 'flex-1',
    expandButton: 'z-40 self-start',
    editButton: '',
    minimalBase: 'w-full flex-row items-center justify-between gap-sm',
    minimalLegs: 'flex-1',
    minimalActions: 'w-[132px] items-center gap-2xs',
    minimalTitleWrapper: 'flex-row items-center gap-xs',
    minimalTitleText: 'display-xs-bold shrink text-fg-default',
  },
  variants: {
    variant: { default: { base: 'border border-border-moderate' }, minimal: { body: 'px-0 pt-xs', preFooter: 'px-0' } },
    fluid: { false: { base: 'w-[300px]' }, true: { base: 'w-full' } },
    fullHeight: { true: { base: 'h-full' } },
    isExpandable: { true: { preFooter: 'pt-2xs' } },
    disabled: { true: { base: 'opacity-50', minimalBase: 'opacity-50' } },
  },
  defaultVariants: { variant: 'default', fluid: false },
});

/**
 * The default width of 300 repeats that of the card when it isn't fluid, so a row keeps its layout
 * when content replaces the skeleton.
 */
export const quickPickSkeletonStyles = tv({
  slots: { base: '', header: 'flex-row items-center justify-between', body: 'flex-1 gap-xs' },
  variants: {
    variant: {
      default: { base: 'min-h-[212px] w-[300px] gap-sm rounded-lg border border-border-moderate bg-bg-default p-sm' },
      minimal: { base: 'w-full flex-row items-center gap-sm' },
    },
    fluid: { true: { base: 'w-full' } },
  },
  defaultVariants: { variant: 'default' },
});
