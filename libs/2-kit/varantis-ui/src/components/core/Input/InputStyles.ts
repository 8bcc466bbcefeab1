/*
 * Holds the classes for the parts of an input: the frame, the text, two icon places and the inset
 * label. Each variant adds classes to the parts it concerns, and the compound variants add more
 * where several conditions meet. hasLeadingIcon and _isWeb bring no classes themselves; they are
 * there for the compound variants to ask about.
 */
import { tv } from '../../../styling/tv';

/**
 * With a leading icon the inset label moves to where the text begins. At md that is 8 of padding,
 * 16 of icon and 8 of gap, so 32 pixels or left-8; lg has a 20 pixel icon and gets left-9. Whoever
 * changes a padding, gap or icon size must change these too. The search-input sets ring-0 a second
 * time there because disabled, status and isFocused add rings after its own variant.
 */
export const InputStyles = tv({
  slots: {
    wrapper: 'relative w-full flex-row items-center bg-bg-default ring-1 ring-fg-subtle',
    input: 'min-w-0 flex-1 self-stretch bg-transparent p-0 text-fg-default outline-none',
    leadingIcon: 'items-center justify-center',
    trailingIcon: 'items-center justify-center',
    insetLabel: 'body-xs absolute -top-[9px] left-2 z-10 px-2 text-fg-subtle',
  },
  variants: {
    size: {
      xs: { wrapper: 'h-8 gap-1 px-2', input: 'body-sm', leadingIcon: 'size-3', trailingIcon: 'size-3' },
      sm: { wrapper: 'h-9 gap-2 px-1', input: 'body-sm', leadingIcon: 'size-4', trailingIcon: 'size-4' },
      md: { wrapper: 'h-10 gap-2 px-2', input: 'body-md', leadingIcon: 'size-4', trailingIcon: 'size-4' },
      lg: { wrapper: 'h-12 gap-2 px-2', input: 'body-lg', leadingIcon: 'size-5', trailingIcon: 'size-5' },
      xl: { wrapper: 'h-[54px] gap-2 px-2', input: 'body-xl', leadingIcon: 'size-6', trailingIcon: 'size-6' },
    },
    inputType: {
      default: { wrapper: 'rounded-md' },
      'search-input': {
        wrapper: 'h-auto overflow-visible rounded-lg bg-bg-layer-two py-2 ring-0',
        input: 'body-md h-5 text-fg-moderate',
        leadingIcon: 'text-fg-moderate',
        trailingIcon: 'text-fg-moderate',
      },
    },
    disabled: {
      true: {
        wrapper: 'cursor-not-allowed bg-bg-layer-two opacity-50 ring-1 ring-fg-subtle',
        input: 'text-fg-moderate',
      },
      false: { wrapper: 'hover:ring-fg-focus active:ring-2 active:ring-fg-focus' },
    },
    status: {
      positive: { wrapper: 'ring-status-positive-subtle' },
      negative: { wrapper: 'bg-status-negative-minimal ring-2 ring-status-negative-subtle' },
      pending: { wrapper: 'ring-fg-subtle' },
    },
    isFocused: { true: { wrapper: 'ring-2 ring-fg-focus' }, false: {} },
    hasLeadingIcon: { true: {}, false: {} },
    hasTrailingIcon: { true: {}, false: {} },
    hasInsetLabel: { true: { input: 'pt-2' }, false: {} },
    _isWeb: { true: {}, false: {} },
  },
  compoundVariants: [
    { _isWeb: false, isFocused: true, class: { wrapper: 'ring-fg-focus' } },
    { inputType: 'search-input', class: { wrapper: 'ring-0 hover:ring-0 active:ring-0' } },
    { hasInsetLabel: true, hasLeadingIcon: true, size: 'md', class: { insetLabel: 'left-8' } },
    { hasInsetLabel: true, hasLeadingIcon: true, size: 'lg', class: { insetLabel: 'left-9' } },
    { hasInsetLabel: true, hasLeadingIcon: true, size: 'xl', class: { insetLabel: 'left-10' } },
  ],
  defaultVariants: {
    size: 'lg',
    inputType: 'default',
    disabled: false,
    isFocused: false,
    hasLeadingIcon: false,
    hasTrailingIcon: false,
    hasInsetLabel: false,
    _isWeb: true,
  },
});
