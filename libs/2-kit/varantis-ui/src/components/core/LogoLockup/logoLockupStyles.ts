/*
 * Holds the class names for a row of logos, split into named slots for the row itself, the box
 * around each logo and the line between them. useLogoLockup calls the recipe with a gap and then
 * calls the slots it needs as functions to get their strings. Without a gap the row falls back to
 * step 2.
 */
import { tv, type VariantProps } from '../../../styling/tv';

export const LogoLockupStyles = tv({
  base: 'vui__logo-lockup',
  slots: {
    wrapper: 'shrink-0 flex-row items-stretch',
    slotWrapper: 'shrink-0 flex-row items-center justify-center',
    divider: 'border-solid',
  },
  variants: {
    // Written out: a class put together while the app runs is not in the stylesheet.
    gap: {
      0: { wrapper: 'gap-0' },
      1: { wrapper: 'gap-1' },
      2: { wrapper: 'gap-2' },
      3: { wrapper: 'gap-3' },
      4: { wrapper: 'gap-4' },
      5: { wrapper: 'gap-5' },
      6: { wrapper: 'gap-6' },
      7: { wrapper: 'gap-7' },
      8: { wrapper: 'gap-8' },
      9: { wrapper: 'gap-9' },
      10: { wrapper: 'gap-10' },
      11: { wrapper: 'gap-11' },
      12: { wrapper: 'gap-12' },
      13: { wrapper: 'gap-13' },
      14: { wrapper: 'gap-14' },
      15: { wrapper: 'gap-15' },
      16: { wrapper: 'gap-16' },
      17: { wrapper: 'gap-17' },
      18: { wrapper: 'gap-18' },
      19: { wrapper: 'gap-19' },
      20: { wrapper: 'gap-20' },
      21: { wrapper: 'gap-21' },
      22: { wrapper: 'gap-22' },
      23: { wrapper: 'gap-23' },
      24: { wrapper: 'gap-24' },
    },
  },
  defaultVariants: { gap: 2 },
});

/**
 * Derived from the keys of the gap table, so a step added there is accepted by the `gap` prop
 * without a second edit. NonNullable drops the undefined that an optional variant carries.
 */
export type LogoLockupGap = NonNullable<VariantProps<typeof LogoLockupStyles>['gap']>;
