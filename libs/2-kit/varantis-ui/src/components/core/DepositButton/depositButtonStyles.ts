/*
 * Holds the classes of the button's wrapper, icon and text, chosen by variant, disabled state and
 * platform. Compound entries add classes where several of these meet, and the variant type is read
 * off the same table, so the two can't drift apart.
 */
import { tv } from '../../../styling/tv';

/**
 * The hover and pressed colours need both the web and an enabled button; ghost has none.
 */
export const DepositButtonStyles = tv({
  slots: {
    wrapper: 'flex flex-row items-center relative',
    icon: 'items-center justify-center',
    text: '',
  },
  variants: {
    variant: {
      filled: { wrapper: 'bg-bg-layer-one rounded-full px-xs py-2xs gap-2xs' },
      outlined: {
        wrapper: 'border border-solid border-fg-minimal bg-bg-layer-one rounded-md pl-md pr-xs py-2xs',
        icon: 'absolute -left-2',
      },
      ghost: { wrapper: 'bg-neutrals-opacity-20 rounded-full px-xs py-2xs gap-2xs' },
    },
    disabled: { true: { wrapper: 'bg-neutrals-opacity-20 pointer-events-none' }, false: {} },
    highlighted: { true: {}, false: {} },
    _isWeb: { true: { wrapper: 'cursor-pointer' }, false: {} },
  },
  compoundVariants: [
    { variant: 'filled', disabled: true, class: { wrapper: 'bg-neutrals-opacity-20' } },
    { variant: 'outlined', disabled: true, class: { wrapper: 'bg-neutrals-opacity-20 border-fg-subtle' } },
    {
      variant: ['filled', 'outlined'],
      disabled: false,
      _isWeb: true,
      class: { wrapper: 'hover:bg-bg-layer-two active:bg-bg-layer-two' },
    },
  ],
  defaultVariants: { variant: 'filled', disabled: false, highlighted: false, _isWeb: true },
});

/**
 * Follows the table's keys, so a variant added there is accepted here at once.
 */
export type DepositButtonVariant = keyof typeof DepositButtonStyles.variants.variant;
